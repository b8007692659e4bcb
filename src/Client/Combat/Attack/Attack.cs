namespace Vardholm.Client;

/// <summary>An army about to leave for a city: chosen on the map, confirmed on a screen, then sent.</summary>
/// <param name="Path">Every tile, from the target back to the start.</param>
public sealed record Attack(CityData From, CityData Target, Loc[] Path)
{
    /// <summary>What the server is told.</summary>
    public PreMovementPvp Order(long soldiers, bool isHurried = false) =>
        new()
        {
            fC = From._id,
            tC = Target._id,
            fA = soldiers,
            path = HexPath.Reduce(Path),
            length = Path.Length,
            iA = isHurried,
        };
}
