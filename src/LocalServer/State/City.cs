namespace Vardholm.LocalServer;

/// <summary>A city or temple. Its army is an amount at a date: see <see cref="ArmyDate"/>.</summary>
sealed class City
{
    public required string Id { get; init; }
    public required Loc Loc { get; init; }
    public required Loc Region { get; init; }

    /// <summary>One of <see cref="TileTypes"/>.</summary>
    public int Type { get; set; } = TileTypes.NeutralCity;
    public string Name { get; set; } = "";
    public string? Owner { get; set; }
    public int Level { get; set; } = 1;
    public double Army { get; set; }
    public DateTime ArmyDate { get; set; }
    public DateTime? OwnerSince { get; set; }

    /// <summary>A neutral city kept for the start of the player whose main city stands there.</summary>
    public Loc? ReservedFor { get; set; }
}
