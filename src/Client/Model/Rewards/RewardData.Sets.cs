/*
 * Builds default rewards in code: three months of daily gifts and the contents of several bundles.
 */
namespace Vardholm.Client;

/// <summary>The sets that hold until the server's settings arrive. Each call builds new records.</summary>
public sealed partial class RewardData
{
    /// <summary>
    /// The day is passed as a function so that all 28 days get records of their own;
    /// RewardGrant.Apply writes into the reward it gives, which would show in every day of a shared
    /// one.
    /// </summary>
    public static RewardData[][] multiDailyRewardSetting =>
        [Month(() => new() { saphirs = 50 }), Month(() => new() { sd = 10 }), Month(() => new() { chest = 1 })];

    public static RewardData localClassicSB =>
        new()
        {
            saphirs = 400,
            wmDay = 30,
            coDay = 30,
        };

    public static RewardData localRogSB => new() { wmDay = 30, coDay = 30 };

    public static RewardData localMonthlyBundle =>
        new()
        {
            wmDay = 30,
            coDay = 30,
            waDay = 30,
            reDay = 30,
            sapphirEachDay = 50,
            noAds = 1,
        };

    /// <summary>
    /// Five separate draws of one item. Rarity 2 with the slot left open gives the card key
    /// "epicItem", so five cards of amount 1 appear.
    /// </summary>
    public static RewardData oneTimeBundle => new() { itemRand = [.. Enumerable.Range(0, 5).Select(_ => new ItemRand { n = 1, r = [2] })] };

    static RewardData[] Month(Func<RewardData> day) => [.. Enumerable.Range(0, 28).Select(_ => day())];
}
