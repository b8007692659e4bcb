namespace Vardholm.Client;

public sealed class ShopLiveOpsItem
{
    public RewardData? reward;

    /// <summary>In the event's currency.</summary>
    public int price;

    /// <summary>0 is no limit.</summary>
    public int dailyLimit;
    public int eventLimit;
}
