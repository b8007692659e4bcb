namespace Vardholm.Client;

/// <summary>The shop: one strip of sections, and tabs that jump along it. It follows the offers while it is open.</summary>
public sealed partial class ShopPanel : Component
{
    const double Glance = 1,
        Quiet = 1.5;

    ShopStock? stock;
    double nextLook;

    /// <summary>Asked for before the shop was open.</summary>
    string? pos;

    /// <summary>The detail of one offer, and of one bundle, over the shop.</summary>
    public static ShopDetailPanel DetailPanel => hub.uiManager.shopPanel.detail;
    public static BundlesPanel BundlesPanel => hub.uiManager.shopPanel.bundles;

    protected override void OnSetUp()
    {
        UIEventManager.StartListening(Events.ShopPanelMoveTo, SetPositionTo, Life);
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.LoadComplete), _ => Run(FurnishAhead), Life);
    }

    /// <summary>So much hangs in the shop that its first opening would be felt: it is furnished while the player rests.</summary>
    async Task FurnishAhead()
    {
        var (input, clock, at, since) = (Scene.Input, Scene.Clock, Scene.Input.Pointer, Scene.Clock.Now);
        await Scene.Until(
            () =>
            {
                if (input.Down || input.Pointer != at)
                    (at, since) = (input.Pointer, clock.Now);
                return clock.Now - since > Quiet;
            },
            Life
        );
        if (Node.Active || GameManager.Data == null)
            return;
        Look();
        await Scene.Until(() => !Scene.Stale, Life); // once all that is seen has been painted
        if (!Node.Active)
            view.Prepare();
    }

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        foreach (var news in (string[])[Events.IAPsInitialized, Events.OnFirstSapphirPurchase, Events.BuySubscription])
            UIEventManager.StartListening(news, _ => nextLook = 0, WhileShown);
        detail.ForgetClicks();
        Run(FillPurse);
        Look();
        if (pos == null)
            Greet();
        Place(pos ?? ShopSection.All[0].Key);
        pos = null;
    }

    /// <summary>Once a day the keeper says hello to whoever comes to look around.</summary>
    static void Greet()
    {
        const string CatShopDate = "CatShopDate";
        var today = Utils.dateNow.ToString("yyyy-MM-dd", System.Globalization.CultureInfo.InvariantCulture);
        if (hub.preferences.Text(CatShopDate) == today)
            return;
        hub.preferences.Set(CatShopDate, today);
        hub.popup.SetShopKeeper(Utils.Text("VH_GAME_SHOP_ENTER0"), null, "not_enough_money");
    }

    /// <summary>Its counter listens from the next frame on.</summary>
    async Task FillPurse()
    {
        await NextFrame();
        UIEventManager.TriggerEvent(Events.Sapphire, NumberFormat.Saphirs(me.sapphire));
    }

    protected override void OnDisable()
    {
        CloseAll();
        Return = null;
    }

    public void CloseAll()
    {
        detail.Close();
        bundles.Close();
    }

    /// <summary>What is on offer follows the server's clock, and what the player has done meanwhile.</summary>
    void Look()
    {
        nextLook = Scene.Clock.Now + Glance;
        var now = ShopStock.Now();
        if (now == stock)
            return;
        stock = now;
        Furnish(now);
    }

    protected override void OnUpdate()
    {
        if (Scene.Clock.Now >= nextLook)
            Look();
        FollowView();
    }

    /// <summary>Shows a section: at once when the shop is open, else on the next opening.</summary>
    public void SetPositionTo(string key)
    {
        if (!Node.Active)
        {
            pos = key;
            return;
        }
        CloseAll();
        MoveTo(key);
    }
}
