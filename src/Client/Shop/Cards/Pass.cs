namespace Vardholm.Client;

/// <summary>A subscription that brings advisors: what it is called, what it holds, and how the player stands to it.</summary>
public sealed record Pass(string Key, string NameKey, string TextKey, Advisor[] Council)
{
    public enum State
    {
        Never,
        Lapsed,
        Subscribed,
    }

    /// <summary>All four advisors, and sapphires every day.</summary>
    public static readonly Pass Monthly = new(ProductIds.MonthlyPass, "VH_COUNCILPASS_VIP", "VH_COUNCILPASS_VIP_TEXT", MasterShopItemScript.Council);

    public static readonly Pass Season = new(
        ProductIds.SeasonPass,
        "VH_COUNCILPASS",
        "VH_COUNCILPASS_TEXT",
        [Advisor.WeaponMaster, Advisor.Commander]
    );

    public static readonly Pass[] All = [Monthly, Season];

    /// <summary>None for what is no pass, or none that is sold.</summary>
    public static Pass? Find(string key) => Array.Find(All, pass => pass.Key == key);

    public RewardData Rewards => this == Monthly ? GameSettings.monthlyBundleReward : GameSettings.rogSeasonBundleReward;

    Subscription? Known => hub.shopController.subscriptions.GetValueOrDefault(Key);

    /// <summary>As the store or the player's record told it last: a pass that renews while the line is down is news of the record alone.</summary>
    public ref DateTime End => ref this == Monthly ? ref me.dateMonthlyBundle : ref me.dateSeasonBundle;

    /// <summary>It goes on by itself until the player ends it.</summary>
    public bool Renews => Known?.Renews == true;

    bool WasBought => Known != null || (this == Monthly ? me.IsMonthlyBundleAlreadyBought : me.IsSeasonBundleAlreadyBought);

    /// <summary>The first period is a present only for those who never had one.</summary>
    public State Standing =>
        End > Utils.dateNow ? State.Subscribed
        : WasBought ? State.Lapsed
        : State.Never;

    /// <summary>None when it is not for sale.</summary>
    public VHSubscription? Subscription =>
        hub.shopController.itemInfoDict.GetValueOrDefault(Key) is { } product ? Json.Read<VHSubscription>(product.Details) : null;
}
