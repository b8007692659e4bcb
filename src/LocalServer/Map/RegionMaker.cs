namespace Vardholm.LocalServer;

/// <summary>
/// Makes regions from the world's seed: the same seed gives the same ground. Armies are stopped by shores and foothills
/// only, and regions meet over bridges only.
/// </summary>
static class RegionMaker
{
    const int Temperate = 1,
        Desert = 2,
        Snow = 3,
        Autumn = 4;

    public static RegionData Make(Loc centre, IReadOnlyCollection<Loc> regions, int seed)
    {
        var draft = new RegionDraft(centre, seed);
        var land = new LandMaker(draft, regions);
        land.Make();
        new WaterMaker(draft, [.. land.Homes, .. land.Crossings]).Make();
        new Settler(draft, land.Homes).Make();
        new Planter(draft, land.Homes).Make();
        return draft.Finish(Biome(centre));
    }

    /// <summary>Snow in the north, desert in the south, and the first region always green.</summary>
    static int Biome(Loc centre) =>
        centre == default ? Temperate
        : Hex.World(centre).X > 60 ? Snow
        : Hex.World(centre).X < -60 ? Desert
        : centre.X > 0 ? Autumn
        : Temperate;
}
