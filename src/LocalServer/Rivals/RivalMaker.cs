namespace Vardholm.LocalServer;

/// <summary>Gives a new land its computer players, each with a small realm.</summary>
static class RivalMaker
{
    const int Count = 30,
        MostCities = 8,
        Sanctuaries = 3,
        FromHomes = 26,
        FromEachOther = 24,
        RealmRadius = 22;

    /// <summary>The share of the common power that the weakest has in the first season, and how many times as much the strongest.</summary>
    const double Weakest = 0.01,
        Span = 900;

    /// <summary>Places among all, from the weakest, of those who live nearest to the first home: equals of most visitors come first.</summary>
    static readonly int[] neighbours = [17, 21, 12, 25, 8, 3],
        laterNeighbours = [21, 25, 16, 29, 12, 7];

    /// <summary>For a new world.</summary>
    public static void Make(Game game)
    {
        var homes = Homes(game);
        var capitals = Capitals(game, homes, Count);
        var looks = DataFile.Read<string[][]>("Looks.json");
        game.Random.Shuffle(looks);
        foreach (var (capital, place) in capitals.Zip(Order(game, neighbours)))
            Settle(game, Create(game, place, looks[place % looks.Length]), capital, homes);
    }

    /// <summary>
    /// The same lords on the new land of a new season, each with other luck. To be called when the land is there, the players have their
    /// new homes and leagues, and their past season is in their books.
    /// </summary>
    /// <param name="played">The players who took part in the season that has ended: the lords are to be a match for them.</param>
    public static void Renew(Game game, IReadOnlyCollection<Player> played)
    {
        var lords = Lords(game);
        if (played.Count == 0)
            played = [.. game.World.People];
        double land = Fortunes.Land(played);
        int league = played.MaxBy(player => player.Seasons.LastOrDefault()?.Power)?.League ?? 0;
        var homes = Homes(game);
        var near = Strangers(game, homes[0], lords);
        foreach (var (capital, place) in Capitals(game, homes, lords.Count).Zip(Order(game, near).Where(lords.ContainsKey)))
        {
            var lord = lords[place];
            lord.League = league;
            lord.Level = FirstLevel(place);
            lord.Stock.Gold = 0;
            lord.GoldDate = game.Now;
            lord.Reports.Clear();
            Fortunes.Draw(lord.Rival!, place / (Count - 1.0), land, game.Random);
            Settle(game, lord, capital, homes);
        }
    }

    /// <summary>By their places. A world that never noted these takes the order of the last season.</summary>
    static Dictionary<int, Player> Lords(Game game)
    {
        var lords = game.World.Rivals.OrderBy(lord => lord.Rival!.Ambition).ToList();
        for (int i = 0; i < lords.Count; i++)
            lords[i].Rival!.Place ??= i * (Count - 1) / Math.Max(1, lords.Count - 1);
        return lords.ToDictionary(lord => lord.Rival!.Place!.Value);
    }

    /// <summary>The neighbours' places, with two in front whom the player of the first home may attack.</summary>
    static int[] Strangers(Game game, Loc home, Dictionary<int, Player> lords)
    {
        var player = game.World.People.FirstOrDefault(p => game.World.HomeOf(p).Loc == home);
        bool isFriend(int place) => player != null && lords.TryGetValue(place, out var lord) && game.Realm.AreAllies(lord, player);
        int[] first = [.. laterNeighbours.Where(place => !isFriend(place)).Take(2)];
        return [.. first, .. laterNeighbours.Except(first)];
    }

    /// <summary>Where people live or will begin, the best place first: rivals settle away from these.</summary>
    static List<Loc> Homes(Game game)
    {
        var taken = game.World.People.Select(player => game.World.HomeOf(player).Loc).OrderBy(home => home.StepsTo(game.World.Regions[0])).ToList();
        return [.. taken, .. game.Settlement.Homes(FromHomes).Take(Sanctuaries - taken.Count).Select(city => city.Loc)];
    }

    /// <summary>As many in each region, the first region included; the nearest to the first home first.</summary>
    static IEnumerable<City> Capitals(Game game, List<Loc> homes, int count)
    {
        var sites = game.World.Cities.Values.Where(c => Settlement.IsFree(c) && IsFarFrom(homes, c)).ToArray();
        game.Random.Shuffle(sites);
        var capitals = new List<City>();
        for (int i = 0; i < count; i++)
        {
            var region = game.World.Regions[i % game.World.Regions.Count];
            int room(City site) => capitals.Select(other => other.Loc.StepsTo(site.Loc)).DefaultIfEmpty(int.MaxValue).Min();
            var capital = sites.FirstOrDefault(site => site.Region == region && room(site) >= FromEachOther) ?? sites.MaxBy(room)!;
            capital.Type = TileTypes.MainCity;
            capitals.Add(capital);
        }
        return capitals.OrderBy(capital => capital.Loc.StepsTo(homes[0]));
    }

    static bool IsFarFrom(List<Loc> homes, City city) => homes.TrueForAll(home => home.StepsTo(city.Loc) >= FromHomes);

    /// <summary>All places, those of the neighbours first.</summary>
    static IEnumerable<int> Order(Game game, int[] near)
    {
        int[] others = [.. Enumerable.Range(0, Count).Except(near)];
        game.Random.Shuffle(others);
        return near.Concat(others);
    }

    static int FirstLevel(int place) => 4 + place / 3;

    static Player Create(Game game, int place, string[] look)
    {
        var lord = new Player
        {
            Id = game.World.NewId("p"),
            Name = game.Names.Propose(),
            Look = [.. look],
            Created = game.Now.AddDays(-game.Random.Next(5, 60)),
            GoldDate = game.Now,
            LastSeen = game.Now,
            Level = FirstLevel(place),
            Rival = new() { Place = place, Ambition = Weakest * Math.Pow(Span, place / (Count - 1.0)) },
        };
        lord.Stock.Prestige = game.Random.Next(0, 10 + place * 8);
        game.World.Players.Add(lord.Id, lord);
        return lord;
    }

    static void Settle(Game game, Player lord, City capital, List<Loc> homes)
    {
        lord.MainCity = capital.Id;
        Take(capital);
        var around = game
            .World.Cities.Values.Where(c => Settlement.IsFree(c) && c.Loc.StepsTo(capital.Loc) <= RealmRadius && IsFarFrom(homes, c))
            .OrderBy(c => c.Loc.StepsTo(capital.Loc));
        foreach (var city in around.Take(MostCities * lord.Rival!.Place!.Value / Count).ToList())
        {
            city.Type = TileTypes.OwnedCity;
            Take(city);
        }

        void Take(City city)
        {
            city.Level = 1;
            game.Settlement.Give(city, lord, 20 * city.Level);
            city.OwnerSince = null; // his since ever: walls stand and count
        }
    }
}
