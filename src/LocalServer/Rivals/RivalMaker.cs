namespace Vardholm.LocalServer;

/// <summary>Gives a new world its computer players, each with a small realm.</summary>
static class RivalMaker
{
    const int Count = 14,
        MostCities = 8,
        Sanctuaries = 2,
        FromHomes = 44,
        FromEachOther = 24,
        RealmRadius = 22;

    public static void Make(Game game)
    {
        // The first visitors begin in the best places, so rivals settle away from those.
        var homes = game.Settlement.Homes(0).Take(Sanctuaries).Select(c => c.Loc).ToList();
        var capitals = new List<City>();
        var sites = game.World.Cities.Values.Where(c => c.Type == TileTypes.NeutralCity && homes.All(h => h.StepsTo(c.Loc) >= FromHomes)).ToArray();
        game.Random.Shuffle(sites);
        var looks = DataFile.Read<string[][]>("Looks.json");
        game.Random.Shuffle(looks);
        for (int i = 0; i < Count; i++)
        {
            // Two to a region, the first region included.
            var region = game.World.Regions[i % game.World.Regions.Count];
            var capital = sites.FirstOrDefault(c => c.Region == region && capitals.All(o => o.Loc.StepsTo(c.Loc) >= FromEachOther));
            if (capital == null)
                continue;
            capitals.Add(capital);
            Found(game, capital, 0.4 + 2.6 * Math.Pow((i + 0.5) / Count, 2), looks[i % looks.Length], homes);
        }
    }

    static void Found(Game game, City capital, double ambition, string[] look, List<Loc> homes)
    {
        var player = new Player
        {
            Id = game.World.NewId("p"),
            Name = game.Names.Propose(),
            Look = [.. look],
            Created = game.Now.AddDays(-game.Random.Next(5, 60)),
            GoldDate = game.Now,
            LastSeen = game.Now,
            MainCity = capital.Id,
            Level = 4 + (int)(ambition * 5),
            Rival = new() { Ambition = ambition },
        };
        player.Stock.Prestige = game.Random.Next(0, 400);
        game.World.Players.Add(player.Id, player);
        capital.Type = TileTypes.MainCity;
        Take(capital, 2);
        var around = game
            .World.Cities.Values.Where(c =>
                c is { Type: TileTypes.NeutralCity, Owner: null }
                && c.Loc.StepsTo(capital.Loc) <= RealmRadius
                && homes.All(h => h.StepsTo(c.Loc) >= FromHomes)
            )
            .OrderBy(c => c.Loc.StepsTo(capital.Loc));
        foreach (var city in around.Take(game.Random.Next(1, MostCities)).ToList())
        {
            city.Type = TileTypes.OwnedCity;
            Take(city, 0);
        }

        void Take(City city, int more)
        {
            city.Level = 1 + more + game.Random.Next((int)(2 + ambition * 2));
            game.Settlement.Give(city, player, 20 * city.Level);
        }
    }
}
