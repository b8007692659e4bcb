namespace Vardholm.Client;

/// <summary>On the button of the events: shown while one runs, with its icon and the time that is left.</summary>
public sealed class GamePlayEventButtonUIG : Component
{
    double next;

    static GameManager hub => GameManager.instance!;
    static GamePlayEventLiveOpsManager events => hub.gamePlayEventLiveOpsManager;

    Medallion Button => (Medallion)Node;

    protected override void OnSetUp()
    {
        Button.Active = false;
        foreach (var occasion in (string[])[Events.RefreshGamePlayEvent, Events.SetLevel, nameof(FSMEvents.EventsName.LoadComplete)])
            UIEventManager.StartListening(occasion, _ => Refresh(), Life);
    }

    void Refresh()
    {
        if (GameManager.Data is not { } data)
            return;
        Button.Active = events.currentEvent != null && data.player.CheckNewPlayerAndLevel(GameSettings.gpeRewardLevel);
        Button.Icon = events.currentEventScriptable?.eventIcon ?? "event";
    }

    protected override void OnUpdate()
    {
        if (Scene.Clock.Now < next)
            return;
        next = Scene.Clock.Now + 1;
        var left = events.getCurrentEndDate - Utils.dateNow;
        (Button.CaptionKey, Button.Caption) = ("", left > TimeSpan.Zero ? Utils.FormatDate2Infos(left) : "");
    }
}
