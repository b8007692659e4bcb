using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>Decides which bundles are on offer, and until when. All of it follows the server's clock.</summary>
public sealed class BundlesManager : Component
{
    const string OneTimeBuy = "OneTimeBuy",
        ProgressiveSeen = "BUNDLE_PROG_NOTIF",
        PromoSeen = "PromoBundleNotif",
        CustomPackSeen = "CustomPackNotif",
        NextChange = "NextBundle";
    const int NotComputed = -2;

    int activeBundleIndex = NotComputed;

    /// <summary>When the bundle that is on ends; unknown until the player's record was read.</summary>
    DateTime nextDate;

    /// <summary>The highest bundle of the series that the player has bought.</summary>
    public int maxBundleIDBought;

    /// <summary>Whenever the player's record was read.</summary>
    public void Initialize()
    {
        activeBundleIndex = NotComputed;
        ChangeActiveBundle(true);
        SetPromoBundleNotification();
        SetCustomPackNotification();
        UIEventManager.TriggerEvent(Events.BundleManagerInitialized);
    }

    // ---- what the server's settings offer ----

    public void SetupProgressiveBundles(string text) =>
        Read<JsonArray>(
            text,
            records => GameSettings.progressiveBundleV2 = [.. records.OfType<JsonObject>().Select(ProgressiveBundle.From).OfType<ProgressiveBundle>()]
        );

    public void SetupOneTimeBundle(string text) => Read<JsonObject>(text, gain => GameSettings.oneTimeBundleV2 = ProgressiveBundle.OneTime(gain));

    public void SetupPromoBundle(string text) => Read<JsonObject>(text, record => Take(PromoBundle.From(record)));

    /// <summary>The price of another one begins anew.</summary>
    static void Take(PromoBundle promo)
    {
        var before = GameSettings.promoBundleV2;
        GameSettings.promoBundleV2 = promo;
        if (GameManager.Data?.player == null || before == null || before.StartDate == promo.StartDate)
            return;
        me.promoBundleBought = 0;
        SetPromoBundleNotification();
    }

    /// <summary>An offer that cannot be read must not keep anybody from playing: the one before stays.</summary>
    void Read<T>(string text, Action<T> take)
        where T : JsonNode
    {
        try
        {
            if (text != "" && JsonNode.Parse(text) is T offer)
                take(offer);
            SetPrices();
            if (nextDate != default)
                GetCurrentProgressiveBundle()?.EndDate = nextDate; // settings that come again know nothing of it
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException)
        {
            Log.Error($"An offer of the shop cannot be read: {e.Message}");
        }
    }

    /// <summary>Once the store is open.</summary>
    public void SetPrices()
    {
        foreach (var bundle in GameSettings.progressiveBundleV2.Append(GameSettings.oneTimeBundleV2).OfType<ProgressiveBundle>())
            if (hub.shopController.itemInfoDict.TryGetValue(bundle.IAPName, out var product))
                bundle.SetPrice(product);
    }

    public ProgressiveBundle? CompareBundle(string productName) => GameSettings.progressiveBundleV2.Find(bundle => bundle.IAPName == productName);

    // ---- what is on now ----

    /// <summary>Within the first hours of a player, until he has bought it.</summary>
    public bool OneTimeBundleActive() =>
        GameSettings.oneTimeBundleV2 != null && OneTimeEnd > Utils.dateNow && hub.preferences.Text(OneTimeBuy, "") == "";

    static DateTime OneTimeEnd => me.createDate.AddHours(GameSettings.oneTimeBundleTimer);

    /// <summary>The bundle of the store that is on; none between two turns.</summary>
    public ProgressiveBundle? GetCurrentProgressiveBundle() =>
        OneTimeBundleActive() ? GameSettings.oneTimeBundleV2 : GameSettings.progressiveBundleV2.Find(bundle => bundle.index == activeBundleIndex);

    public static PromoBundle? PromoBundle => GameSettings.promoBundleV2 is { } promo && IsInside(promo, Utils.dateNow) ? promo : null;

    public static bool IsPromoBundleActive() => PromoBundle != null;

    static bool IsInside(PromoBundle promo, DateTime date) => promo.StartDate <= date && date <= promo.EndDate;

    /// <summary>Works out which bundle is on, and plans the next change.</summary>
    /// <param name="openPopup">A new one may show itself.</param>
    public void ChangeActiveBundle(bool openPopup)
    {
        int before = activeBundleIndex;
        if (OneTimeBundleActive())
        {
            nextDate = OneTimeEnd;
            GameSettings.oneTimeBundleV2!.EndDate = nextDate;
        }
        else
        {
            (activeBundleIndex, nextDate) = BundleCycle.At(
                Utils.dateNow,
                me.progressiveBundleIndex,
                me.progressiveBundleDate,
                maxBundleIDBought,
                GameSettings.progressiveBundleV2.Count
            );
            GetCurrentProgressiveBundle()?.EndDate = nextDate;
            hub.notifUI.SetNotification(Badges.ProgressiveBundle, IsNew(activeBundleIndex) ? 1 : 0);
            if (openPopup && before != NotComputed && before != activeBundleIndex)
                ShowNewOne();
        }
        VHScheduler.GetInstance()?.Replan(NextChange, () => ChangeActiveBundle(true), nextDate);
    }

    /// <summary>Not while an army is on its way to the player.</summary>
    void ShowNewOne()
    {
        if (GetCurrentProgressiveBundle() is not { } bundle || !hub.shopController.IsInitialized() || hub.gameData.dataMovements.to.Count > 0)
            return;
        hub.uiManager.bundlesPanel.Setup(bundle);
        hub.fsmController.SetTrigger(Triggers.OpenProgPackPanel);
    }

    // ---- what the player has not looked at yet ----

    /// <summary>The bundle whose badge was cleared last.</summary>
    sealed class NotifBundleData
    {
        public int i = BundleCycle.None;
        public bool v;
    }

    static bool IsNew(int index)
    {
        if (index < 0)
            return false;
        try
        {
            var seen = Json.Read<NotifBundleData>(hub.preferences.Text(ProgressiveSeen, "{}"));
            return seen.i != index || !seen.v;
        }
        catch (JsonException)
        {
            return true;
        }
    }

    /// <summary>However it came before the player's eyes.</summary>
    public void Seen(FixedContentBundle bundle)
    {
        if (bundle is PromoBundle)
            HidePromoBundleNotification();
        else
            HideBundleProgNotification();
    }

    public void HideBundleProgNotification()
    {
        hub.preferences.Set(ProgressiveSeen, Json.Write(new NotifBundleData { i = activeBundleIndex, v = true }));
        hub.notifUI.SetNotification(Badges.ProgressiveBundle, 0);
    }

    static void SetPromoBundleNotification()
    {
        bool seen = PromoBundle is not { } promo || WireDate.TryRead(hub.preferences.Text(PromoSeen), out var date) && IsInside(promo, date);
        hub.notifUI.SetNotification(Badges.PromoBundle, seen ? 0 : 1);
    }

    static void SetCustomPackNotification()
    {
        bool seen =
            CustomPack.Active is not { } pack
            || WireDate.TryRead(hub.preferences.Text(CustomPackSeen), out var date) && pack.StartDate < date && date < pack.EndDate;
        hub.notifUI.SetNotification(Badges.CustomPack, seen ? 0 : 1);
    }

    public void HidePromoBundleNotification() => Seen(PromoSeen, Badges.PromoBundle);

    public void HideCustomPackNotification() => Seen(CustomPackSeen, Badges.CustomPack);

    static void Seen(string preference, string badge)
    {
        hub.preferences.Set(preference, Utils.dateNowYYYYMMdd);
        hub.notifUI.SetNotification(badge, 0);
    }

    // ---- what a purchase changes ----

    /// <summary>The turn begins anew behind the bundle just bought.</summary>
    public void OnBuyBundle(int bundleIndex)
    {
        (me.progressiveBundleDate, me.progressiveBundleIndex) = (Utils.dateNow, bundleIndex);
        maxBundleIDBought = Math.Max(maxBundleIDBought, bundleIndex);
        hub.playfabService.SetUserData(new() { [VhPlayfab.MaxBundleIdBought] = $"{maxBundleIDBought}" });
        ChangeActiveBundle(false);
    }

    public void OnBuyOneTimeBundle()
    {
        hub.preferences.Set(OneTimeBuy, "True");
        me.progressiveBundleDate = Utils.dateNow;
        ChangeActiveBundle(false);
    }

    public void OnCustomPackBuy(string name)
    {
        me.bundlesAlreadyBought[name] = me.bundlesAlreadyBought.GetValueOrDefault(name) + 1;
        UIEventManager.TriggerEvent(Events.RefreshCustomPackUIGButton);
    }
}
