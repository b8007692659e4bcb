using SkiaSharp;

namespace Vardholm.Client;

/// <summary>
/// Gives each themed piece of the game's look: the event's while a themed period runs and its content holds the piece, the usual one
/// otherwise. The period begins and ends, and content arrives, while others show what they got: they ask again when they are set up, the
/// map at every frame.
/// </summary>
public sealed class LiveOpsContentServices : Component
{
    const string IsEventActive = "isEventActive",
        Currency = "event-token";
    readonly SplashScreenScriptableObject baseSplash = new();
    readonly MapContentScriptable baseMap = new(new(), new Dictionary<string, SKImage>());

    /// <summary>None until the settings have arrived.</summary>
    (DateTime Start, DateTime End)? period;

    public SplashScreenContentScriptable? eventSplashScriptable;
    public MapContentScriptable? eventMapScriptable;
    public ShopLiveOpsContentScriptable? eventShopLiveOpsScriptable;

    /// <summary>Until the settings arrive, what the last run knew holds.</summary>
    bool isEventActive => period is var (start, end) ? start < Utils.dateNow && Utils.dateNow < end : hub.preferences.Int(IsEventActive) == 1;

    /// <summary>Each time the settings arrive. With another period comes other content.</summary>
    public void Init()
    {
        var dates = GameSettings.addressableLiveOpsDate;
        var (before, now) = (period, (WireDate.Read(dates.startDate), WireDate.Read(dates.endDate)));
        period = now;
        hub.preferences.Set(IsEventActive, isEventActive ? 1 : 0);
        if (before == null || before == now)
            return;
        Scene.First<AddressableSplashScreen>()?.Load();
        Scene.First<AddressableMapContent>()?.Load();
        Scene.First<AddressableShopLiveOps>()?.Load();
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
