namespace Vardholm.Client;

/// <summary>The card of the shop that gives something for an advert, once in a while.</summary>
public sealed class ShopAdsItem : Card
{
    readonly AutoRewardPrefab reward = new(150);
    readonly YesButton showAdButton = new() { Name = "WatchAdvert" };
    readonly Label adTimerTMP = new() { Style = Theme.Small, Align = .5f };

    public ShopAdsItem()
    {
        showAdButton.Clicked = () => _ = AdvertGift.Take(AdvertGift.InShop, "AdsShop");
        adTimerTMP.Add(new Ticker(Refresh));
        Add(
            new Column
            {
                Margin = 16,
                Gap = 12,
                Align = .5f,
                Children = [new Stack { Children = [reward], Grow = 1 }, adTimerTMP, showAdButton],
            }
        );
    }

    string Refresh()
    {
        bool isWaitingNextAd = !AdvertGift.IsAvailable;
        showAdButton.Interactable = !isWaitingNextAd;
        (showAdButton.Key, showAdButton.Icon) = AdvertGift.IsVip ? ("VH_CLAIM", "gift") : ("VH_WATCHAD", "watch-ad");
        if (GameSettings.adsReward.GetRewardDict() is [var (key, amount), ..])
            reward.Setup(key, amount);
        return !isWaitingNextAd ? Utils.Text("VH_AVAILABLE")
            : AdvertGift.UntilNext > TimeSpan.Zero ? Utils.FormatDate2Infos(AdvertGift.UntilNext)
            : "-";
    }
}
