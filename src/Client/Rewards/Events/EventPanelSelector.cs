/*
 * Puts the contest and the stalls of the live events behind two tabs in one window. The
 * constructor builds both pages and switches them off, and OnSetUp initialises the selector. Each
 * OnEnable then works out anew which tabs to offer and selects a page, or closes the screen if
 * neither event runs.
 */
namespace Vardholm.Client;

/// <summary>The screen of the live events: what runs now has a page there.</summary>
public sealed class EventPanelSelector : Component
{
    const string Contest = "GPE",
        Stalls = "LiveOpsShop";
    readonly Tab contest = new("event") { Key = "VH_EVENTS_CONTEST" },
        stalls = new("shop") { Key = "VH_EVENTS_STALLS" };
    readonly PanelSelectorController selector;
    readonly ShopLiveOpsPanel shop = new();

    public EventPanelSelector()
    {
        contest.Badge.Add(new NotificationUI { notificationName = Badges.GamePlayEvent, also = [Badges.PricingChanged] });
        selector = new() { panels = [new(Contest, contest, new GamePlayEventPanel().Layout()), new(Stalls, stalls, shop.Layout())] };
        foreach (var tab in selector.panels)
            tab.panel!.Active = false; // a page without its event would close the screen
    }

    public Widget Layout() =>
        new Stack
        {
            Name = "EventPanel",
            Active = false,
            Components = [this, new Door(Screen.GamePlayEvent)],
            Children =
            [
                new Window
                {
                    TitleKey = "VH_EVENTS",
                    Close = Ways.Close,
                    Page = selector.Layout(),
                },
                shop.Question,
            ],
        };

    protected override void OnSetUp() => selector.Init(false);

    protected override void OnEnable()
    {
        // The tabs are cleared here because Offer can only switch them on. A tab whose event ends
        // while the screen is open therefore stays until the next opening.
        contest.Active = stalls.Active = false;
        Offer();
        UIEventManager.StartListening(Events.RefreshGamePlayEvent, _ => Offer(), WhileShown);
        // When both run, the stalls are selected first. This happens on opening only, so a later
        // refresh may add a tab but does not move the player to another page.
        if (contest.Active || stalls.Active)
            selector.ForceSelectPanel(stalls.Active ? Stalls : Contest);
        else
            Ways.Close();
    }

    /// <summary>What begins meanwhile gets its page too; what has ended says so on its own.</summary>
    void Offer()
    {
        contest.Active |= hub.gamePlayEventLiveOpsManager.currentEvent != null;
        stalls.Active |= hub.shopLiveOpsManager.isEventActive;
    }
}
