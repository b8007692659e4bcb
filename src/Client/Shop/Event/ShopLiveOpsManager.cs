namespace Vardholm.Client;

/// <summary>Knows whether the shop of an event is open, and buys there.</summary>
public sealed class ShopLiveOpsManager : Component
{
    public DateTime startDate { get; private set; }
    public DateTime endDate { get; private set; }

    /// <summary>None: the settings name no event that the game knows.</summary>
    public LiveOpsScriptable? CurrentLiveOps { get; private set; }

    public bool isEventActive => startDate < Utils.dateNow && Utils.dateNow < endDate;

    /// <summary>The shop opens and closes on its day, also while the game runs.</summary>
    public void Init()
    {
        var shop = GameSettings.shopLiveOps;
        CurrentLiveOps = shop.name is { Length: > 0 } name ? LiveOpsDatabase.GetLiveOps(name) : null;
        (startDate, endDate) = CurrentLiveOps == null ? default : (WireDate.Read(shop.startDate), WireDate.Read(shop.endDate));
        DateTime[] turns = [startDate, endDate];
        VHScheduler.GetInstance()?.Replan("ShopOfEvent", Announce, turns.Where(turn => turn > Utils.dateNow).Select(turn => turn.AddSeconds(1)));
        Announce();
    }

    static void Announce() => UIEventManager.TriggerEvent(Events.RefreshGamePlayEvent);

    /// <summary>Whether it was sold.</summary>
    public static async Task<bool> BuyItem(string name, ShopLiveOpsItem item)
    {
        if (await Orders.Give(VHApi.BuyShopLiveOpsItem(name)) is not { } answer)
            return false;
        me.AddLiveOpsCurrency(GameSettings.shopLiveOps.currency ?? "", -item.price);
        me.AddBuyCountShopItem(name);
        var reward = answer.Read<RewardData>() ?? new();
        hub.vhTracking.RecordSoftTransaction("ShopLiveOps", item.price, VC.LO_Currency, reward);
        hub.rewardList.SetupReward(reward);
        return true;
    }
}
