/*
 * Steers the button it sits on. Refresh runs on three events and sets visibility and icon, while
 * OnUpdate rewrites the remaining time at intervals.
 */
namespace Vardholm.Client;

/// <summary>On the button of the events: shown while one runs, with its icon and the time that is left. The shop of an event goes first.</summary>
public sealed class GamePlayEventButtonUIG : Component
{
    double next;

    static GamePlayEventLiveOpsManager events => hub.gamePlayEventLiveOpsManager;

    static ShopLiveOpsManager shop => hub.shopLiveOpsManager;

    /// <summary>
    /// The component must hang on a Medallion; on another kind of node the cast throws.
    /// </summary>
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
        // The && binds tighter than the ||, so the check of player and level applies to the
        // contest only.
        Button.Active = shop.isEventActive || events.currentEvent != null && data.player.CheckNewPlayerAndLevel(GameSettings.gpeRewardLevel);
        Button.Icon = shop.isEventActive ? hub.liveOpsContentServices.GetIconShopLiveOps() : events.currentEventScriptable?.eventIcon ?? "event";
    }

    protected override void OnUpdate()
    {
        if (Scene.Clock.Now < next)
            return;
        next = Scene.Clock.Now + 1;
        // Without any event the end date is the present moment, so nothing is left and the caption
        // becomes empty.
        var left = (shop.isEventActive ? shop.endDate : events.getCurrentEndDate) - Utils.dateNow;
        (Button.CaptionKey, Button.Caption) = ("", left > TimeSpan.Zero ? Utils.FormatDate2Infos(left) : "");
    }
}
