/*
 * Offers the advert gift in the shop, with its reward and the time until it is available. The
 * constructor builds the card, and a ticker on the time label calls Refresh, which returns the
 * label's text and also updates the button and the reward. A click goes through AdvertGift.Take,
 * as on the map.
 */
namespace Vardholm.Client;

/// <summary>The card of the shop that gives something for a moment's attention, once in a while.</summary>
public sealed class ShopAdsItem : Card
{
    readonly AutoRewardPrefab reward = new(96) { Anchor = Anchor.BottomRight, Margin = 10 };
    /// <summary>
    /// The button depends on a badge that AdvertisementButton.Refresh keeps up to date and
    /// AdvertGift.Claim sets to zero.
    /// </summary>
    readonly YesButton showAdButton = new()
    {
        Name = "WatchAdvert",
        Components = [new AutoInteractableButton { notificationName = Badges.AdsCanBeSeen }],
    };

    public ShopAdsItem()
    {
        Width = 400;
        showAdButton.Clicked = () => AdvertGift.Take(AdvertGift.InShop, "AdsShop").Alone();
        var adTimerTMP = new Label
        {
            Style = Theme.LightStrong.At(28),
            Align = .5f,
            Width = 150,
            Components = [new Ticker(Refresh)],
        };
        Add(
            new Column
            {
                Margin = 18,
                Gap = 12,
                Children =
                [
                    new Stage("gift", 180)
                    {
                        Light = Theme.Green,
                        Grow = 1,
                        Height = 40,
                        Children = [new TimeLeft(adTimerTMP) { Anchor = Anchor.TopLeft, Margin = 12 }, reward],
                    },
                    new Label
                    {
                        Key = "VH_ADS_GIFT",
                        Style = Theme.Strong,
                        Align = .5f,
                    },
                    showAdButton,
                ],
            }
        );
    }

    string Refresh()
    {
        bool isAvailable = AdvertGift.IsAvailable;
        (showAdButton.Key, showAdButton.Icon) = AdvertGift.IsVip ? ("VH_CLAIM", "gift") : ("VH_WATCHAD", "watch-ad");
        // Shows the first entry only. If the reward is empty, the tile stays as it was.
        if (GameSettings.adsReward.GetRewardDict() is [var (key, amount), ..])
            reward.Setup(key, amount);
        // The dash stands for a pause that is over while the gift is still unavailable, for
        // example when a player without a subscription has no advert ready.
        return isAvailable ? Utils.Text("VH_AVAILABLE")
            : AdvertGift.UntilNext > TimeSpan.Zero ? Utils.FormatDate2Infos(AdvertGift.UntilNext)
            : "-";
    }
}
