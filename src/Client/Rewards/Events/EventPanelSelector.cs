namespace Vardholm.Client;

/// <summary>The screen of the live events: what runs now has a page there.</summary>
public sealed class EventPanelSelector : Component
{
    const string Contest = "GPE";
    readonly Tab contest = new("event") { Key = "VH_EVENTS_CONTEST" };
    readonly PanelSelectorController selector;

    public EventPanelSelector()
    {
        contest.Badge.Add(new NotificationUI { notificationName = Badges.GamePlayEvent });
        selector = new() { panels = [new(Contest, contest, new GamePlayEventPanel().Layout())] };
    }

    static GameManager hub => GameManager.instance!;

    public Widget Layout() =>
        new Window
        {
            Name = "EventPanel",
            Active = false,
            TitleKey = "VH_EVENTS",
            Close = () => hub.fsmController.SetTrigger(Triggers.ExitClick),
            Components = [this, new Door(FSMEvents.EventsName.OpenGamePlayEventPanel, FSMEvents.EventsName.CloseGamePlayEventPanel)],
            Page = selector.Layout(),
        };

    protected override void OnEnable()
    {
        if (hub.gamePlayEventLiveOpsManager.currentEvent == null)
            hub.fsmController.SetTrigger(Triggers.ExitClick);
        else
            selector.ForceSelectPanel(Contest);
    }
}
