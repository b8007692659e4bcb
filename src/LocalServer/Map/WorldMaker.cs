using System.Security.Cryptography;

namespace Vardholm.LocalServer;

/// <summary>Makes a new world from a seed, and settles it.</summary>
static class WorldMaker
{
    /// <summary>The first region and its six neighbours. A client with one region alone would never finish loading.</summary>
    const int Rings = 1;

    /// <summary>More than these find too little room on the first regions.</summary>
    const int FewPeople = 20;

    public static World Create(int seed, DateTime now) =>
        new()
        {
            Id = NewId(),
            Seed = seed,
            Secret = RandomNumberGenerator.GetBytes(32),
            SavedAt = now,
            Began = now,
            Day = now.Date,
            Season = Season.From(now),
            Regions = RegionGrid.Centres(Rings),
        };

    /// <summary>The same world on another land, which has room for all its players and is still empty.</summary>
    public static World Renew(World world, int seed, DateTime now)
    {
        if (world.People.Count() > FewPeople)
            world.Regions.AddRange(RegionGrid.Centres(Rings + 1).Except(world.Regions).ToList());
        world.Id = NewId();
        world.Seed = seed;
        world.Began = world.SavedAt = now;
        return world;
    }

    static string NewId() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(8));

    /// <summary>A second ring of regions, for whoever needs more room than the world has.</summary>
    public static void Extend(Game game)
    {
        List<Loc> added = [.. RegionGrid.Centres(Rings + 1).Except(game.World.Regions)];
        game.World.Regions.AddRange(added);
        game.Atlas.Chart();
        Settle(game, added);
        Arm(game, added, game.World.Regions[0]);
    }

    /// <summary>Puts a neutral city or temple on every place that the regions keep for one.</summary>
    public static void Settle(Game game)
    {
        Settle(game, game.World.Regions);
        Arm(game, game.World.Regions, game.Settlement.Homes(0).First().Loc);
    }

    /// <summary>The farther from where the first players begin, the stronger.</summary>
    static void Arm(Game game, List<Loc> regions, Loc home)
    {
        foreach (var city in game.World.Cities.Values.Where(city => regions.Contains(city.Region)))
            city.Level = Wilds.Level(game.World.Seed, city, home);
    }

    static void Settle(Game game, List<Loc> centres)
    {
        var places =
            from region in game.Atlas.Regions
            where centres.Contains(region.Centre)
            orderby centres.IndexOf(region.Centre)
            from tile in Enumerable.Range(0, RegionGrid.Tiles)
            where TileTypes.IsCity(region.Type(tile))
            select (region, tile);
        // A world that grows goes on where its names ended.
        var names = PlaceNames.Deal(new(game.World.Seed)).Skip(game.World.Cities.Count);
        foreach (var ((region, tile), name) in places.Zip(names))
            Found(game, region, tile, name);
    }

    static void Found(Game game, RegionData region, int tile, string name)
    {
        var city = new City
        {
            Id = game.World.NewId("c"),
            Loc = region.Centre + RegionGrid.Offsets[tile],
            Region = region.Centre,
            Type = region.Type(tile),
            Name = name,
        };
        game.World.Cities.Add(city.Id, city);
    }
}
