namespace Vardholm.Client;

/// <summary>One bundle and its price, or the pack that the player fills himself. It stands alone on the map or over the shop.</summary>
public sealed partial class BundlesPanel : Component
{
    FixedContentBundle? bundle;

    /// <summary>Leaves the screen; in the shop only the bundle.</summary>
    public Action? Leave { get; init; }

    public void Setup(FixedContentBundle bundle)
    {
        this.bundle = bundle;
        hub.bundlesManager.Seen(bundle);
        Show(bundle);
    }

    public void Setup(CustomPack pack)
    {
        bundle = null;
        hub.bundlesManager.HideCustomPackNotification();
        Show(pack);
    }

    public void Close()
    {
        if (Leave == null)
            Node.Active = false;
        else
            Leave();
    }

    /// <summary>What is no longer on offer closes. A pack that can be had again opens.</summary>
    protected override void OnUpdate()
    {
        if (OwnPack is { IsOutdated: true, Pack: var pack })
            Show(pack);
        if (bundle is not { } shown || shown.EndDate > Utils.dateNow)
            return;
        bundle = null;
        Close();
    }

    void OnClickBuy(FixedContentBundle wanted)
    {
        if (wanted is ProgressiveBundle sold)
            hub.shopController.BuyProductID(sold.IAPName);
        else if (wanted is PromoBundle promo)
            BuySapphireBundle(promo, promo.GetPrice());
    }

    void BuySapphireBundle(PromoBundle promo, int price)
    {
        if (Utils.CanIBuy(price))
            Run(() => Buy(promo, price));
        else if (Leave == null)
            NoSapphires.Offer(() => Setup(promo));
        else
            NoSapphires.Offer();
    }

    /// <summary>The next one costs more.</summary>
    async Task Buy(PromoBundle promo, int price)
    {
        if ((await Orders.Give(VHApi.BuyEventBundle(promo.type)))?.Read<RewardData>() is not { } reward)
            return;
        hub.gameData.AddSapphir(-price);
        me.promoBundleBought++;
        Close();
        hub.rewardList.SetupReward(reward);
        hub.vhTracking.RecordSoftTransaction("promobundle", price, VC.Sapphire, reward);
        hub.vhTracking.Track(Tracker.All, "BUY_HCPROMOBUNDLE");
    }
}
