namespace Vardholm.LocalServer;

/// <summary>The expeditions on offer, and the one under way.</summary>
sealed class ExpeditionState
{
    public int[] Offer { get; set; } = [];
    public Trip? Trip { get; set; }
    public int LaunchesToday { get; set; }
    public int RerollsToday { get; set; }

    /// <summary>The hero of the last trip was given up, which is worth one free offer.</summary>
    public bool FreeReroll { get; set; }

    /// <summary>When the hero is back with the loot; null while still on the way out.</summary>
    public DateTime? Back { get; set; }
}
