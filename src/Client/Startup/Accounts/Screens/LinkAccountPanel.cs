namespace Vardholm.Client;

/// <summary>A sign-in already belongs to another account: the player chooses which of the two to play here.</summary>
public sealed partial class LinkAccountPanel : Component
{
    /// <param name="oldName">Whom the sign-in leads to.</param>
    public void Setup(string oldName, int oldLeague, Action restore, Action link)
    {
        oldAccount.Show(oldName, hub.seasonController.GetLeagueSO(oldLeague), () => Choose(restore));
        currentAccount.Show(me.username, hub.seasonController.myLeagueSO, () => Choose(link));
        tweenAnim_Open.CreateTween();
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
    }

    void Choose(Action flow)
    {
        flow();
        Node.Active = false;
    }

    void Back()
    {
        tweenAnim_Close.CreateTween();
        hub.fsmController.SetTrigger(Screen.Parameter);
    }
}
