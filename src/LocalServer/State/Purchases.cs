namespace Vardholm.LocalServer;

/// <summary>What was bought in the store, and which offers follow from it.</summary>
sealed class Purchases
{
    /// <summary>Transactions already granted; the store repeats them until they are confirmed.</summary>
    public HashSet<string> Transactions { get; init; } = [];
    public bool Any { get; set; }
    public bool Sapphires { get; set; }

    /// <summary>When each pass ends or has ended; none was never bought.</summary>
    public DateTime? SeasonPass { get; set; }
    public DateTime? MonthlyPass { get; set; }

    /// <summary>Passes that go on for another month at their end.</summary>
    public HashSet<string> Renewing { get; init; } = [];

    /// <summary>Index of the last progressive bundle, and when it was bought.</summary>
    public int BundleIndex { get; set; }
    public DateTime? BundleDate { get; set; }

    /// <summary>When each bundle of the store was bought last: none comes twice in a turn, that of the first day never again.</summary>
    public Dictionary<string, DateTime> Bundles { get; init; } = [];

    /// <summary>Bundles bought for sapphires, and the last time: they count while the same one is on offer.</summary>
    public int PromoBundles { get; set; }
    public DateTime PromoDate { get; set; }

    /// <summary>Custom packs bought, by name.</summary>
    public Dictionary<string, int> Packs { get; init; } = [];
    public Dictionary<string, EventItemCount> EventItems { get; init; } = [];
    public HashSet<string> Codes { get; init; } = [];

    /// <summary>A new period has begun for the packs that are limited by it.</summary>
    public void Renew(CustomPack[] packs, PackPeriod period)
    {
        foreach (var pack in packs.Where(pack => pack.Periodicity == period))
            Packs.Remove(pack.Name);
    }
}
