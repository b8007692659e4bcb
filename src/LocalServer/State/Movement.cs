namespace Vardholm.LocalServer;

/// <summary>Armies under way with one arrival for all legs.</summary>
sealed class Movement
{
    public required string Id { get; init; }
    public required string Player { get; init; }

    /// <summary>0 attack or move, 1 scout, 2 power scout, 3 regroup, 4 camp, 5 without a source city.</summary>
    public int Kind { get; init; }
    public DateTime Start { get; init; }
    public DateTime Arrival { get; set; }
    public List<Leg> Legs { get; init; } = [];
}

/// <summary>Path: target first, source last, corners only.</summary>
sealed record Leg(string? From, string? To, long Army, Loc[] Path);
