namespace Vardholm.Client;

/// <summary>The live event: its picture, its packs, and the goals with their rewards.</summary>
public sealed partial class GamePlayEventPanel : Component
{
    static GamePlayEventLiveOpsManager events => hub.gamePlayEventLiveOpsManager;

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        UIEventManager.StartListening(Events.RefreshGamePlayEvent, _ => Refresh(), WhileShown);
        Refresh();
    }

    void Refresh()
    {
        GamePlayEventLiveOpsManager.NotePacksSeen();
        if (events is { currentEvent: { } running, currentEventScriptable: { } look })
            Show(running, look);
        else
            Ways.Close();
    }

    /// <summary>The lightest first; what the store does not sell leaves its place empty.</summary>
    static IEnumerable<RewardData> Packs(GamePlayEvent running) => running.iapGain.OrderBy(pack => pack.weight).Take(3);
}
