namespace Vardholm.Client;

/// <summary>
/// Turns what was paid for into goods. The game server alone says what they are; the store keeps the purchase until they have arrived, so
/// nothing is lost on the way and nothing comes twice.
/// </summary>
public sealed class ShopPurchaseProcessor
{
    const int Plenty = 2000,
        Known = Codes.AlreadyGranted,
        KnownSapphires = Codes.SapphiresAlreadyGranted;

    /// <summary>What a product brings, and which answers mean that it has brought it before.</summary>
    sealed record Kind(string Tracking, Action<RewardData> Receive, params int[] GrantedBefore);

    /// <param name="isLate">Paid for in an earlier run.</param>
    public async Task HandIn(Purchase purchase, bool isLate)
    {
        if (KindOf(purchase.Key) is not { } kind)
        {
            hub.httpService.SendSlackCritical($"Purchase of an unknown product: {purchase.Key} {purchase.Id}");
            ShopController.Tell("VH_PURCHASE_WAITS");
            return;
        }
        var choices = purchase.Key == ProductIds.CustomPack ? hub.gameInfo.pFUserData.pendingCustomPack : "";
        var order = VHApi.Buy(purchase.Receipt, "", ProductIds.ProductiIDToSKU(purchase.Key), purchase.Id, choices);
        DebugTool_PurchasesToSlack.Track("Handed in", order);
        if (await Orders.Give(order, Known, KnownSapphires, Codes.Refused) is not { } answer)
            return;
        if (answer.Granted && answer.Read<RewardData>() is { } reward)
        {
            kind.Receive(reward);
            await Confirm(purchase);
            Track(purchase, kind, reward);
        }
        else if (kind.GrantedBefore.Contains(answer.vhCode.code))
        {
            await Confirm(purchase);
            hub.popup.SetShopKeeper(Utils.Text("VH_PURCHASE_ARRIVED"), null, "selling");
        }
        else if (!isLate)
            ShopController.Tell("VH_PURCHASE_WAITS");
    }

    static Kind? KindOf(string key) =>
        key switch
        {
            ProductIds.OneTimeBundle => new(GameSettings.oneTimeBundleV2?.TrackingKey ?? "", Reveal, Known, KnownSapphires),
            ProductIds.ClassicSeasonPass => new("BUY_PACKSB", ReceiveSeasonPass, Known),
            ProductIds.SeasonPass => new("BUY_PACKSBROG", ReceiveSeasonPass, Known, KnownSapphires),
            ProductIds.MonthlyPass => new("BUY_PACKMB", ReceiveMonthlyPass, Known, KnownSapphires),
            ProductIds.CustomPack => new(key, reward => ReceiveCustomPack(key, reward), Known, KnownSapphires),
            _ when hub.bundlesManager.CompareBundle(key) is { } bundle => new(
                bundle.TrackingKey,
                reward => ReceiveBundle(bundle, reward),
                Known,
                KnownSapphires
            ),
            _ when ProductIds.IsEventPack(key) => new(ProductIDToTrackKey(key), Reveal, Known, KnownSapphires),
            _ when Array.IndexOf(ProductIds.Sapphires, key) is >= 0 and var pack => new($"BUY_PACK{pack + 1}", ReceiveSapphires, KnownSapphires),
            _ => null,
        };

    /// <summary>Over the map, not over the shop.</summary>
    static void Reveal(RewardData reward)
    {
        Ways.Close();
        hub.rewardList.SetupReward(reward);
    }

    static void ReceiveBundle(ProgressiveBundle bundle, RewardData reward)
    {
        Reveal(reward);
        hub.bundlesManager.OnBuyBundle(bundle.index);
    }

    static void ReceiveCustomPack(string name, RewardData reward)
    {
        Reveal(reward);
        hub.bundlesManager.OnCustomPackBuy(name);
    }

    /// <summary>It lasts as long as the weapon master whom it brings.</summary>
    static void ReceiveSeasonPass(RewardData reward)
    {
        (me.IsSeasonBundleAlreadyBought, me.dateSeasonBundle) = (true, WireDate.Read(reward.wmD));
        Reveal(reward);
    }

    static void ReceiveMonthlyPass(RewardData reward)
    {
        (me.IsMonthlyBundleAlreadyBought, me.dateMonthlyBundle) = (true, WireDate.Read(reward.wmD));
        reward.noAds = 1;
        Reveal(reward);
    }

    /// <summary>The shop stays open.</summary>
    static void ReceiveSapphires(RewardData reward)
    {
        hub.rewardList.SetupRewardWithoutAnimation(reward);
        hub.popup.SetShopKeeper(Utils.Text("VH_THANKSPURCHASE"), null, reward.saphirs > Plenty ? "hard_selling_gold" : "selling_gold");
    }

    static async Task Confirm(Purchase purchase)
    {
        hub.uiManager.RatingController.HasMadeFirstIAP = !me.iap;
        me.iap = true;
        if (ProductIds.Sapphires.Contains(purchase.Key) && !me.iapSa)
        {
            me.iapSa = true;
            UIEventManager.TriggerEvent(Events.OnFirstSapphirPurchase);
        }
        if (purchase.Key == ProductIds.OneTimeBundle)
            hub.bundlesManager.OnBuyOneTimeBundle();
        await hub.shopController.store.Confirm(purchase);
        if (ProductIds.Passes.Contains(purchase.Key))
            await hub.shopController.SetSubscriptionInitialisation();
        if (purchase.Key != ProductIds.CustomPack)
            return;
        hub.gameInfo.pFUserData.pendingCustomPack = ""; // not before: a purchase that comes again needs its choices
        hub.playfabService.SetUserData(new() { [PFUserData.CUSTOMPACK] = "" });
    }

    /// <summary>Last of all: nobody may lose his goods to it.</summary>
    static void Track(Purchase purchase, Kind kind, RewardData reward)
    {
        if (!hub.shopController.itemInfoDict.TryGetValue(purchase.Key, out var product))
            return;
        hub.vhTracking.TrackIAPSapphirEvent(new() { localizePrice = product.Price, devise = product.Currency }, purchase.Id);
        hub.vhTracking.Track(Tracker.All, "FIRST_IAP", 1);
        hub.vhTracking.Track(Tracker.All, kind.Tracking);
        hub.vhTracking.RecordIapTransaction(product, reward);
    }

    /// <summary>The event's own name and the number of the pack.</summary>
    static string ProductIDToTrackKey(string key) => (hub.gamePlayEventLiveOpsManager.currentEventScriptable?.trackingKey ?? "") + key[^1];
}
