/*
 * Shows the expeditions on offer as posters, with a countdown and a paid reroll beneath them.
 * Refresh compares the posters with the manager's offer, hangs new ones when they differ, and then
 * renews the prices. Between refreshes OnUpdate keeps just the countdown moving. Launching and
 * rerolling are handed to ExpeditionManager, whose changed offer shows here at the next Refresh.
 */
namespace Vardholm.Client;

/// <summary>A poster for each way on offer, and the way to other ones.</summary>
public sealed class ExpeditionChoiceSubPanel : Component
{
    readonly Row posters = new() { Gap = 24, Grow = 1 };
    readonly Label timerTMP = new() { Style = Theme.Strong, Grow = 1 };
    readonly Icon clock = new("clock", 52);
    readonly PriceButton rerollBtn = new() { Name = "RerollExpedition", Icon = "refresh" };

    static ExpeditionManager expeditionManager => hub.expeditionUpdater.expeditionManager;

    IEnumerable<ExpeditionItemInfo> Posters => posters.Children.OfType<ExpeditionItemInfo>();

    public Widget Layout()
    {
        rerollBtn.Clicked = OnClickReroll;
        return new Column
        {
            Gap = 20,
            Components = [this],
            Children =
            [
                posters,
                new Row
                {
                    Gap = 20,
                    Height = 76,
                    Children = [clock, timerTMP, rerollBtn],
                },
            ],
        };
    }

    /// <summary>
    /// With no posters left, the next Refresh finds a difference and builds them anew, with the
    /// first one open.
    /// </summary>
    protected override void OnDisable() => posters.DestroyChildren();

    protected override void OnUpdate() => ShowTime();

    /// <summary>The first trip of each day is free.</summary>
    void ShowTime()
    {
        clock.Active = expeditionManager.expeditionLaunchToday > 0;
        // Counts down to the next midnight of Utils.dateNow.
        timerTMP.Text = clock.Active ? Utils.texts.Format("VH_EXPEDITION_FREEIN", Utils.TimeUtils(Utils.dateNow.Date.AddDays(1))) : "";
    }

    public void Refresh()
    {
        int price = expeditionManager.RerollPrice();
        rerollBtn.Text = $"{Utils.Text("VH_EXPEDITION_REROLL")}  {SpriteFormat.Price(price, me.freeExpeditionReroll)}";
        // One voucher is enough to lift the block, whatever the price.
        rerollBtn.Blocked = me.freeExpeditionReroll <= 0 && !Utils.CanIBuy(price);
        // Order counts too. An unchanged offer keeps its widgets, and with them the open poster.
        if (!Posters.Select(poster => poster.Type).SequenceEqual(expeditionManager.availableExpeditions))
            HangPosters();
        foreach (var poster in Posters)
            poster.ShowPrice();
        ShowTime();
    }

    /// <summary>The way that the player has chosen stays open for as long as it is on offer.</summary>
    void HangPosters()
    {
        // Must be read before the posters are destroyed. It is null on the first hanging, and then
        // the first poster opens.
        var chosen = Posters.FirstOrDefault(poster => poster.IsOpen)?.Type;
        posters.DestroyChildren();
        foreach (var (i, type) in expeditionManager.availableExpeditions.Index())
        {
            var poster = new ExpeditionItemInfo(type, Toggle, () => Run(() => expeditionManager.LaunchExpedition(type)));
            posters.Add(poster);
            poster.ComesIn(i);
        }
        if (Posters.Any())
            Toggle(Posters.FirstOrDefault(poster => poster.Type == chosen) ?? Posters.First());
    }

    /// <summary>One is open at a time.</summary>
    void Toggle(ExpeditionItemInfo chosen)
    {
        foreach (var poster in Posters)
            poster.IsOpen = poster == chosen;
    }

    void OnClickReroll()
    {
        // Tests the balance at the moment of the click, as it may have changed since Refresh set
        // Blocked.
        if (me.freeExpeditionReroll <= 0 && !Utils.CanIBuy(expeditionManager.RerollPrice()))
            NoSapphires.Offer();
        else
            hub.popup.Ask(Utils.Text("VH_EXPEDITION_POPUP_REROLL"), () => Run(expeditionManager.Reroll), VHPopUpType.PLAYER);
    }
}
