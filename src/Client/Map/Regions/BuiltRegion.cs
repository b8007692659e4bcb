/*
 * Turns the data of one region into its ground, its landscape and the lists of tiles that the map
 * needs. The constructor does all the work: File sorts each tile into the lists, then ShareLand
 * divides the land among the cities found. MapRegionCreator runs it through the Workshop and
 * afterwards merges the lists into those of the whole map.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>All that can be worked out of a region's file alone, on another thread. Tiles are places of the map.</summary>
sealed class BuiltRegion
{
    /// <param name="hasTemples">They are not there for beginners.</param>
    public BuiltRegion(RegionData data, BiomeSO biome, bool hasTemples)
    {
        Data = data;
        Biome = biome;
        var relief = new Relief(data, biome.regionMatValues.mountainElevationMultiplicator);
        // Ground and landscape get the same relief, so what stands on the ground agrees with its
        // heights.
        Ground = new(data, relief);
        Landscape = new(data, biome, relief);
        for (int i = 0; i < RegionGrid.Tiles; i++)
            File(i, hasTemples);
        // Has to follow the loop, as it needs the complete list of cities.
        ShareLand();
    }

    public RegionData Data { get; }
    public Loc Centre => Data.Centre;
    public BiomeSO Biome { get; }
    public GroundMesh Ground { get; }
    public Landscape Landscape { get; }
    public List<Tile> Cities { get; } = [];
    public List<Loc> BridgeStarts { get; } = [];
    public List<Loc> BridgeEnds { get; } = [];

    /// <summary>Where no army may go.</summary>
    public List<Loc> Blocked { get; } = [];

    /// <summary>Free for camps and treasures.</summary>
    public List<Loc> Clearings { get; } = [];

    /// <summary>The land of each city.</summary>
    public Dictionary<Loc, List<Loc>> Kingdoms { get; } = [];

    void File(int tile, bool hasTemples)
    {
        var at = Data.Centre + RegionGrid.Offsets[tile];
        int type = Data.Type(tile);
        if (type == TileTypes.BridgeStart)
            BridgeStarts.Add(at);
        else if (type == TileTypes.BridgeEnd)
            BridgeEnds.Add(at);
        // A temple left out here gets no entry in Kingdoms either, and so rules no land.
        if (TileTypes.IsCity(type) && (hasTemples || !TileTypes.IsTemple(type)))
            Cities.Add(
                new()
                {
                    l = at,
                    r = Data.Centre,
                    t = type,
                }
            );
        // A bridge start is blocked whatever its altitude, until MapRegionCreator finds its other
        // end and frees it.
        if (TileCode.Blocks(Data.Altitude(tile)) || type == TileTypes.BridgeStart)
            Blocked.Add(at);
        if (type == TileTypes.Plain && Biome.GetBiomeAssetFromID(Data.Prop(tile)) is { pve: true })
            Clearings.Add(at);
    }

    void ShareLand()
    {
        // A city without any land still needs its empty list, since RegionDrawer looks up each
        // city here.
        foreach (var city in Cities)
            Kingdoms[city.GetLoc] = [];
        // Works in offsets from the centre: with the centre at (10, 20), a city at (12, 19) goes
        // in as (2, -1), and the centre is added again below.
        var kingdoms = new Kingdoms([.. Cities.Select(c => c.GetLoc - Data.Centre)]);
        for (int i = 0; i < RegionGrid.Tiles; i++)
            if (Data.Altitude(i) == TileCode.Land && kingdoms.Find(RegionGrid.Offsets[i]) is { } city)
                Kingdoms[Data.Centre + city].Add(Data.Centre + RegionGrid.Offsets[i]);
    }
}
