using System.Security.Cryptography;

namespace Vardholm.LocalServer;

/// <summary>Makes a new world from a seed, and settles it.</summary>
static class WorldMaker
{
    /// <summary>The first region and its six neighbours. A client with one region alone would never finish loading.</summary>
    const int Rings = 1;

    public static World Create(int seed, DateTime now) =>
        new()
        {
            Id = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(8)),
            Seed = seed,
            Secret = RandomNumberGenerator.GetBytes(32),
            SavedAt = now,
            Began = now,
            Day = now.Date,
            Season = Season.From(now),
            Regions = RegionGrid.Centres(Rings),
        };

    /// <summary>A second ring of regions, for whoever needs more room than the world has.</summary>
    public static void Extend(Game game)
    {
        List<Loc> added = [.. RegionGrid.Centres(Rings + 1).Except(game.World.Regions)];
        game.World.Regions.AddRange(added);
        game.Atlas.Chart();
        Settle(game, added);
    }

    /// <summary>Puts a neutral city or temple on every place that the regions keep for one.</summary>
    public static void Settle(Game game) => Settle(game, game.World.Regions);

    static void Settle(Game game, List<Loc> centres)
    {
        var random = new Random(game.World.Seed);
        foreach (var region in game.Atlas.Regions.Where(r => centres.Contains(r.Centre)).OrderBy(r => centres.IndexOf(r.Centre)))
            for (int i = 0; i < RegionGrid.Tiles; i++)
                if (TileTypes.IsCity(region.Type(i)))
                    Found(game, region, i, random);
    }

    static void Found(Game game, RegionData region, int tile, Random random)
    {
        var city = new City
        {
            Id = game.World.NewId("c"),
            Loc = region.Centre + RegionGrid.Offsets[tile],
            Region = region.Centre,
            Type = region.Type(tile),
            Name = PlaceNames.Draw(random),
        };
        city.Level = Level(city.Loc, random);
        game.World.Cities.Add(city.Id, city);
    }

    /// <summary>1 to 3 in the first region, up to 12 at the edge of the known world.</summary>
    static int Level(Loc place, Random random)
    {
        double distance = place.Ring + random.Next(-10, 11);
        return distance <= RegionGrid.Radius ? Math.Clamp((int)(distance / 26), 0, 2) + 1 : Math.Clamp((int)(distance / 19), 4, 12);
    }
}
