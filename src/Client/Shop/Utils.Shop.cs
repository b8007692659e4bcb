namespace Vardholm.Client;

/// <summary>What a chest holds and what a subscription costs at first.</summary>
public static partial class Utils
{
    /// <summary>How many items of each rarity a chest of that size holds for certain.</summary>
    public static Dictionary<string, int> CalculateGaranteed(int itemNB)
    {
        (string Rarity, int Threshold)[] thresholds =
        [
            ("rare", GameSettings.rareItemPT),
            ("epic", GameSettings.epicItemPT),
            ("mythical", GameSettings.mythicalItemPT),
            ("legendary", GameSettings.legendaryItemPT),
        ];
        return thresholds.Where(t => itemNB >= t.Threshold).ToDictionary(t => t.Rarity, t => itemNB / t.Threshold);
    }

    /// <param name="introductoryPrice">As the store shows it; empty or "0" for a free first period.</param>
    public static string GetSubIntroducyPrice(string introductoryPrice) =>
        introductoryPrice is "" or "0" ? texts["VH_FREEWEEK"] : texts.Format("VH_FIRSTMONTH", introductoryPrice);
}
