/*
 * Keeps three offer buttons in step with the offers by looking again at short intervals instead of
 * tracking each change. Layout builds the row and wires the clicks; two events set nextLook to
 * zero, so that the next update looks at once. OnUpdate fetches the offers and hands icon and end
 * date to Show, which decides whether a button is visible. A click fetches its offer again and
 * fills the shared bundles panel before opening it.
 */
namespace Vardholm.Client;

/// <summary>The ways to what is on offer, under the next task: the bundle of the store, and one more. They come and go with their offers.</summary>
public sealed class BundlesButtonUIG : Component
{
    const double Glance = .5;
    /// <summary>
    /// From 365 days left an offer counts as lasting, and its button carries no time.
    /// </summary>
    const int PromoPriority = 5,
        ForGood = 365;

    readonly Medallion bundleButton = Way("ProgressiveBundleButton", Badges.ProgressiveBundle),
        promoButton = Way("PromoBundleButton", Badges.PromoBundle),
        packButton = Way("CustomPackButton", Badges.CustomPack);
    readonly ShaderBGBundlePack fxButtonPack = new() { image = new(), spotlights = new() };
    Stack bundlePlace = null!;
    readonly Ribbon reduc = new();
    double nextLook;

    static Medallion Way(string name, string badge)
    {
        var way = new Medallion("bundle", 104)
        {
            Name = name,
            Face = Theme.Lacquer,
            Active = false,
        };
        way.Badge.Add(new NotificationUI { notificationName = badge });
        return way;
    }

    public Widget Layout()
    {
        (bundleButton.Clicked, promoButton.Clicked, packButton.Clicked) = (OpenBundle, OpenPromo, OpenPack);
        packButton.Icon = "inventory";
        return new Row
        {
            Name = "BundleButtons",
            Gap = 48,
            Align = 1,
            Components = [this],
            Children =
            [
                bundlePlace = new Stack
                {
                    Active = false,
                    Components = [fxButtonPack],
                    Children =
                    [
                        fxButtonPack.image!,
                        fxButtonPack.spotlights!,
                        new Panel { Anchor = Anchor.Centre, Children = [bundleButton] },
                        new Panel
                        {
                            Anchor = Anchor.TopLeft,
                            Move = new(-44, 52),
                            Scale = .7f,
                            Children = [reduc],
                        },
                    ],
                },
                promoButton,
                packButton,
            ],
        };
    }

    protected override void OnSetUp()
    {
        UIEventManager.StartListening(Events.BundleManagerInitialized, LookNow, Life);
        UIEventManager.StartListening(Events.RefreshCustomPackUIGButton, LookNow, Life);
    }

    void LookNow(string _) => nextLook = 0;

    protected override void OnUpdate()
    {
        // While there is no player data nextLook is not moved, so the first update that finds data
        // looks at once.
        if (Scene.Clock.Now < nextLook || GameManager.Data == null)
            return;
        nextLook = Scene.Clock.Now + Glance;
        // Until the store is initialized and the onboarding tutorial is over, all three offers
        // become null and every button hides.
        bool isOpen = hub.shopController.IsInitialized() && !hub.gameInfo.IsInOnboardingTutorial;
        var bundle = isOpen ? hub.bundlesManager.GetCurrentProgressiveBundle() : null;
        var promo = isOpen && me.CheckNewPlayerAndLevel(GameSettings.promoBundleRewardLevel) ? BundlesManager.PromoBundle : null;
        var pack = isOpen && me.CheckNewPlayerAndLevel(GameSettings.customBundleRewardLevel) ? CustomPack.Active : null;
        Show(bundleButton, bundle?.Look.UIGIcon, bundle?.EndDate);
        // The place also holds the glow and the discount ribbon, so it must follow the button, and
        // only after Show has set it.
        bundlePlace.Active = bundleButton.Active;
        fxButtonPack.ChangeCol(bundle?.index ?? 0);
        (reduc.Active, reduc.Text) = (bundle?.Discount > 0, NumberFormat.Percent($"-{bundle?.Discount}"));
        // One of the two: the more important that can be had.
        bool isPackFirst = pack != null && (promo == null || pack.IsBuyable && pack.Priority >= PromoPriority);
        // With both on, a buyable pack of priority 5 takes the place, while one of priority 4, or
        // one that cannot be bought, leaves it to the promo. Without a promo the pack shows
        // whatever its priority.
        Show(promoButton, isPackFirst ? null : promo?.Look.UIGIcon, promo?.EndDate);
        // The pack's icon is fixed in Layout; handing it back only tells Show that the button may
        // appear.
        Show(packButton, isPackFirst ? packButton.Icon : null, pack?.EndDate);
    }

    static void Show(Medallion way, string? icon, DateTime? end)
    {
        // A missing end compares as false, so an offer without an end date stays hidden even if it
        // has an icon.
        way.Active = icon != null && end > Utils.dateNow;
        if (!way.Active)
            return;
        way.Icon = icon!;
        var left = end!.Value - Utils.dateNow;
        way.Caption = left.TotalDays < ForGood ? Utils.FormatDate1Infos(left) : "";
    }

    void OpenBundle()
    {
        // The offer may have ended since the last look, so the click asks again and does nothing
        // if it is gone.
        if (hub.bundlesManager.GetCurrentProgressiveBundle() is not { } bundle)
            return;
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.OpenBundle);
        hub.uiManager.bundlesPanel.Setup(bundle);
        Ways.Open(Triggers.OpenProgPackPanel);
    }

    void OpenPromo()
    {
        if (BundlesManager.PromoBundle is not { } promo)
            return;
        hub.uiManager.bundlesPanel.Setup(promo);
        Ways.Open(Screen.EventBundle);
    }

    void OpenPack()
    {
        if (CustomPack.Active is not { } pack)
            return;
        hub.uiManager.bundlesPanel.Setup(pack);
        Ways.Open(Screen.EventBundle);
    }
}
