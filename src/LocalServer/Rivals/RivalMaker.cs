namespace Vardholm.LocalServer;

/// <summary>Gives a new world its computer players, each with a small realm.</summary>
static class RivalMaker
{
    const int Count = 30,
        MostCities = 8,
        Sanctuaries = 3,
        FromHomes = 26,
        FromEachOther = 24,
        RealmRadius = 22;

    /// <summary>The share of the common power that the weakest has, and how many times as much the strongest.</summary>
    const double Weakest = 0.01,
        Span = 900;

    /// <summary>Places among all, from the weakest, of those who live nearest to the first home: equals of most visitors come first.</summary>
    static readonly int[] neighbours = [17, 21, 12, 25, 8, 3];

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
            // As many in each region, the first region included.
            var region = game.World.Regions[i % game.World.Regions.Count];
            if (sites.FirstOrDefault(c => c.Region == region && capitals.All(o => o.Loc.StepsTo(c.Loc) >= FromEachOther)) is { } capital)
                capitals.Add(capital);
        }
        int[] others = [.. Enumerable.Range(0, Count).Except(neighbours)];
        game.Random.Shuffle(others);
        var order = neighbours.Concat(others);
        foreach (var (capital, place) in capitals.OrderBy(c => c.Loc.StepsTo(homes[0])).Zip(order))
            Found(game, capital, place, looks[place % looks.Length], homes);
    }

    static void Found(Game game, City capital, int place, string[] look, List<Loc> homes)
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
            Level = 4 + place / 3,
            Rival = new() { Ambition = Weakest * Math.Pow(Span, place / (Count - 1.0)) },
        };
        player.Stock.Prestige = game.Random.Next(0, 10 + place * 8);
        game.World.Players.Add(player.Id, player);
        capital.Type = TileTypes.MainCity;
        Take(capital);
        var around = game
            .World.Cities.Values.Where(c =>
                c is { Type: TileTypes.NeutralCity, Owner: null }
                && c.Loc.StepsTo(capital.Loc) <= RealmRadius
                && homes.All(h => h.StepsTo(c.Loc) >= FromHomes)
            )
            .OrderBy(c => c.Loc.StepsTo(capital.Loc));
        foreach (var city in around.Take(MostCities * place / Count).ToList())
        {
            city.Type = TileTypes.OwnedCity;
            Take(city);
        }

        void Take(City city)
        {
            city.Level = 1;
            game.Settlement.Give(city, player, 20 * city.Level);
            city.OwnerSince = null; // his since ever: walls stand and count
        }
    }
}
