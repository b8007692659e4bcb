using SkiaSharp;

namespace Vardholm.Client;

/// <summary>
/// Gives each themed piece of the game's look: the event's while a themed period runs and its content holds the piece, the usual one
/// otherwise. The event's content may arrive after the first ones have asked; they keep what they got until they are set up again.
/// </summary>
public sealed class LiveOpsContentServices : Component
{
    const string IsEventActive = "isEventActive",
        Currency = "event-token";
    readonly SplashScreenScriptableObject baseSplash = new();
    readonly MapContentScriptable baseMap = new(new(), new Dictionary<string, SKImage>());
    bool isEventActive,
        isInit;

    public SplashScreenContentScriptable? eventSplashScriptable;
    public MapContentScriptable? eventMapScriptable;
    public ShopLiveOpsContentScriptable? eventShopLiveOpsScriptable;

    /// <summary>Until the settings arrive the last run's decision holds.</summary>
    protected override void OnStart() => isEventActive |= !isInit && hub.preferences.Int(IsEventActive) == 1;

    /// <summary>Decides once a run whether the themed period is on.</summary>
    public void Init()
    {
        if (isInit)
            return;
        var dates = GameSettings.addressableLiveOpsDate;
        isEventActive = WireDate.Read(dates.startDate) < Utils.dateNow && Utils.dateNow < WireDate.Read(dates.endDate);
        hub.preferences.Set(IsEventActive, isEventActive ? 1 : 0);
        isInit = true;
    }

    public SplashScreenScriptableObject GetSplashScreenScriptable() => Event(eventSplashScriptable?.splashScreenScriptable) ?? baseSplash;

    /// <summary>The map is built on other threads, which may use what this gives.</summary>
    public MapContentScriptable GetMapContent() => Event(eventMapScriptable) ?? baseMap;

    public string GetIconShopLiveOps() => Event(eventShopLiveOpsScriptable?.iconShopLiveOps) ?? "shop";

    /// <summary>None: the market that every fair has.</summary>
    public SKImage? GetImageShopLiveOps() => Event(eventShopLiveOpsScriptable?.imageShopLiveOps);

    public string GetIconHarvest() => Event(eventShopLiveOpsScriptable?.iconHarvest) ?? Currency;

    public string GetIconCurrency() => Event(eventShopLiveOpsScriptable?.iconCurrency) ?? Currency;

    /// <summary>The sprite that stands for the currency in texts.</summary>
    public string GetCurrencySpriteAsset() => Event(eventShopLiveOpsScriptable?.currencySpriteAsset) ?? Currency;

    T? Event<T>(T? piece)
        where T : class => isEventActive ? piece : null;
}
