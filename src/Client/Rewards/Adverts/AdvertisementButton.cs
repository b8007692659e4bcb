namespace Vardholm.Client;

/// <summary>
/// On the advert's button on the map. It shares its place with the boxes, which go first; a subscriber sees a gift instead of an advert.
/// </summary>
public sealed class AdvertisementButton : Component
{
    Medallion Button => (Medallion)Node;

    protected override void OnSetUp()
    {
        Button.Active = false;
        Button.Clicked = () => AdvertGift.Take(AdvertGift.OnMap, "AdsUIG").Alone();
    }

    /// <summary>Asked once a second, also while it is hidden.</summary>
    public void Refresh()
    {
        bool available = AdvertGift.IsAvailable;
        if (available != hub.notifUI.GetNotification(Badges.AdsCanBeSeen) > 0)
            hub.notifUI.SetNotification(Badges.AdsCanBeSeen, available ? 1 : 0);
        Button.Active = available && hub.notifUI.GetNotification(Badges.LootBox) == 0;
        if (Button.Active)
            (Button.Icon, Button.Gain) = (AdvertGift.IsVip ? "gift" : "watch-ad", Gain(GameSettings.adsReward));
    }

    /// <summary>The icon of the money that the gift brings; empty for other gifts.</summary>
    public static string Gain(RewardData gift) =>
        gift.curr.Count > 0 ? hub.liveOpsContentServices.GetIconCurrency()
        : gift.saphir > 0 || gift.saphirs > 0 ? "sapphire"
        : "";
}
