/*
 * Holds a temple's tile, region, type and army as plain fields, and builds from them a CityData
 * whose owner is the current player.
 */
namespace Vardholm.Client;

/// <summary>A temple that the own player holds.</summary>
public sealed class Temple
{
    public Loc r;
    public Loc? l;

    /// <summary>A code of <see cref="TileTypes"/>.</summary>
    public int t;
    public TempleCity c = new();

    /// <summary>
    /// Null until both a tile and a city id are known, because the result is placed by that tile.
    /// </summary>
    public CityData? ToDetailedCityData() =>
        l is not { } place || string.IsNullOrEmpty(c._id)
            ? null
            : new()
            {
                _id = c._id,
                level = 1,
                armyAmount = c.a,
                player_id = GameManager.Data?.player._id,
                cubePosition = place,
                worldPosition = Hex.World(place),
                cityType = t,
                regionLoc = r,
            };

    public sealed class TempleCity
    {
        public string? _id;
        public double a;
    }
}
