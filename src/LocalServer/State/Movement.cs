using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>Armies under way with one arrival for all legs.</summary>
sealed class Movement
{
    public required string Id { get; init; }
    public required string Player { get; init; }
    public MovementKind Kind { get; init; }
    public DateTime Start { get; set; }
    public DateTime Arrival { get; set; }

    /// <summary>Sped up already; it cannot be done twice.</summary>
    public bool Hasty { get; set; }

    /// <summary>Level of the camp attacked; -1 for none.</summary>
    public int Camp { get; init; } = -1;
    public required List<Leg> Legs { get; init; }

    /// <summary>None for an army that is not to fight, or that an earlier version has sent out.</summary>
    public Promise? Promise { get; init; }

    [JsonIgnore]
    public bool IsScout => Kind is MovementKind.Scout or MovementKind.ManyScouts;

    /// <summary>It never fights: should its city have fallen, it goes on to the main city.</summary>
    [JsonIgnore]
    public bool ComesHome => Kind is MovementKind.Regroup or MovementKind.Homeward;
}

/// <summary>Path: target first, source last, corners only. A camp is no city: an army to it has no `To`, one from it no `From`.</summary>
sealed record Leg(long Army, Loc[] Path, string? From = null, string? To = null);

/// <summary>The numbers are those of the wire.</summary>
enum MovementKind
{
    March,
    Scout,
    ManyScouts,
    Regroup,
    Camp,
    Homeward,
}
