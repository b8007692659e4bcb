namespace Vardholm.Client;

/// <summary>
/// Shows what an offer, a gift or the calendar does next without paying or waiting. The server is not asked: all of it is gone after the
/// next loading.
/// </summary>
static class OfferTrials
{
    const double soon = 3;

    public static Card Layout() =>
        DevPanel.Group(
            "Offers, as if bought or waited for",
            DevPanel.Line(
                DevPanel.Act("Next bundle", FakeBuy, "FakeBuy"),
                DevPanel.Act("First bundle", FakeBuyReset, "FakeBuyReset"),
                DevPanel.Act("One-time bundle", FakeBuyOneTime, "FakeBuyOneTime"),
                DevPanel.Act("Own pack", FakeBuyCustomPack, "FakeBuyCustomPack"),
                DevPanel.Act("Advert soon", AdvertSoon, "AdvertSoon"),
                DevPanel.Act("New gem", () => hub.preferences.Set(ShopButtonScript.DateForGemRefresh, 0), "NewGem"),
                DevPanel.Act("A day on", NextDay, "NextDay")
            )
        );

    static void FakeBuy() => hub.bundlesManager.OnBuyBundle(me.progressiveBundleIndex + 1);

    static void FakeBuyReset() => hub.bundlesManager.OnBuyBundle(0);

    static void FakeBuyOneTime()
    {
        hub.rewardList.SetupReward(GameSettings.oneTimeBundleReward);
        hub.bundlesManager.OnBuyOneTimeBundle();
    }

    /// <summary>With the goods that are chosen in the open pack.</summary>
    static void FakeBuyCustomPack()
    {
        if (hub.uiManager.bundlesPanel.OwnPack is not { } pack)
            return;
        foreach (var reward in pack.Chosen)
            hub.rewardList.SetupReward(reward);
        hub.bundlesManager.OnCustomPackBuy(pack.Pack.Key);
    }

    static void AdvertSoon() => me.nextClickedDateAds = Utils.dateNow.AddSeconds(soon);

    static void NextDay()
    {
        me.lastDailyRewardDate -= TimeSpan.FromMilliseconds(GameSettings.dailyRewardClaimTime);
        hub.Scene.First<CalendarRewardPanel>(true)!.OnClaimedReward(new() { saphirs = 50 });
    }
}
