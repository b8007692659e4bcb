namespace Vardholm.Client;

/// <summary>Hands out the sapphires that waited for the player, as soon as the game is open.</summary>
public sealed class QuestsController : Component
{
    protected override void OnSetUp() => UIEventManager.StartListening(nameof(FSMEvents.EventsName.LoadComplete), _ => TopUp(), Life);

    static void TopUp()
    {
        int waiting = GameManager.Data?.sapphireToAdd ?? 0;
        if (waiting <= 0)
            return;
        hub.gameData.ResetSapphireToAdd();
        hub.rewardList.SetupReward(new() { saphirs = waiting });
    }
}
