using System.Text.RegularExpressions;

namespace Vardholm.Client;

/// <summary>Everything that is sold for real money, and what it is called by whom.</summary>
public static partial class ProductIds
{
    public const string CustomPack = "cpclassic",
        OneTimeBundle = "onetimebundle",
        MonthlyPass = "MonthlyBundle",
        ClassicSeasonPass = "SeasonBundle",
        SeasonPass = "SeasonBundleROG";

    const string Vendor = "com.corvanti.vardholm.";

    /// <summary>From the smallest to the largest.</summary>
    public static readonly string[] Sapphires = ["Handful", "Bag", "Sack", "Chest", "Barrels", "Cart"];
    public static readonly string[] Passes = [MonthlyPass, ClassicSeasonPass, SeasonPass];
    static readonly string[] eventPacks = [.. Enumerable.Range(1, 6).Select(number => $"gpeventbundle{number}")];

    /// <summary>Where the store's name differs from ours.</summary>
    static readonly Dictionary<string, string> suffixes = new()
    {
        ["Handful"] = "firstpack",
        ["Bag"] = "secondpack",
        ["Sack"] = "thirdpack",
        ["Chest"] = "fourthpack",
        ["Barrels"] = "fifthpack",
        ["Cart"] = "sixthpack",
        [MonthlyPass] = "monthlybundle",
        [ClassicSeasonPass] = "seasonbundle",
        [SeasonPass] = "seasonbundlerog",
    };

    /// <summary>All of it, in the order in which it is declared to the store.</summary>
    public static IReadOnlyList<Offer> Catalogue() =>
        [.. Keys().Where(key => key != "").Distinct().Select(key => new Offer(key, ProductiIDToSKU(key), Passes.Contains(key)))];

    static string[] Keys() =>
        [CustomPack, .. GameSettings.progressiveBundleV2.Select(bundle => bundle.IAPName), OneTimeBundle, .. Passes, .. Sapphires, .. eventPacks];

    /// <summary>What the store and the game server call a product.</summary>
    public static string ProductiIDToSKU(string key) => Vendor + ProductIDtoOfferID(key);

    public static string ProductIDtoOfferID(string key) => suffixes.GetValueOrDefault(key, key);

    public static bool IsEventPack(string key) => EventPack().IsMatch(key);

    [GeneratedRegex("^gpeventbundle[1-6]$")]
    private static partial Regex EventPack();
}
