namespace Vardholm.Client;

/// <summary>
/// The way to the clans, from a certain level on or once one has sent an invitation. Who has a clan keeps it when a new season begins at level 1.
/// </summary>
public sealed class ClanButtonUIG : Component
{
    static readonly string[] occasions =
    [
        Events.SetLevel,
        Events.ClanDataModified,
        Events.RefreshNoClanInvitPanel,
        nameof(FSMEvents.EventsName.LoadComplete),
    ];

    protected override void OnSetUp()
    {
        ((Button)Node).Clicked = OnClickButton;
        foreach (var occasion in occasions)
            UIEventManager.StartListening(occasion, CheckButton, Life);
    }

    public void CheckButton(string payload)
    {
        if (GameManager.Data is { player: var me })
            Node.Active = me.IsInClan || hub.clanController.invitDatas.Count > 0 || me.CheckNewPlayerAndLevel(GameSettings.clanRewardLevel);
    }

    public void OnClickButton() => Ways.Open(Screen.Clan);
}
