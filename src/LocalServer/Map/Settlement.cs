namespace Vardholm.LocalServer;

/// <summary>Where players begin and how they leave the map.</summary>
sealed class Settlement(Game game)
{
    const int FirstArmy = 150,
        NeighbourFrom = 10,
        NeighbourTo = 20,
        Neighbours = 3;

    /// <summary>Steps from a new main city to the next foreign city; less only where the world is crowded.</summary>
    static readonly int[] Quiet = [24, 16, 0];

    /// <summary>Gives a new player a main city with three neutral cities of its own nearby.</summary>
    public void Found(Player player)
    {
        var home = FreeHome();
        home.Type = TileTypes.MainCity;
        home.Level = 1;
        Give(home, player, FirstArmy);
        player.MainCity = home.Id;
        foreach (var city in game.World.Cities.Values.Where(c => IsFree(c) && c.Loc.StepsTo(home.Loc) <= Wilds.Surroundings))
            city.Level = Math.Min(city.Level, Wilds.Level(game.World.Seed, city, home.Loc));
        foreach (var city in NeighboursOf(home, new(game.World.Cities.Values)).Take(Neighbours).ToList())
        {
            city.ReservedFor = home.Loc;
            city.Level = 1;
        }
    }

    public void Give(City city, Player owner, double army)
    {
        Action<Player> settle = TileTypes.IsTemple(city.Type) ? game.Realm.SettleAllies : game.Realm.Settle;
        settle(owner);
        if (city.Owner is { } loser)
            settle(game.World.Players[loser]);
        city.Owner = owner.Id;
        city.OwnerSince = game.Now;
        city.ReservedFor = null;
        game.Garrisons.Set(city, army);
    }

    /// <summary>
    /// The onboarding plays on the player's own neutral cities without telling the server. At its end the map becomes what the
    /// player saw. False when these are not such cities.
    /// </summary>
    public bool ApplyTutorial(Player player, string first, string second)
    {
        var main = game.World.HomeOf(player);
        City?[] cities = [game.World.Cities.GetValueOrDefault(first), game.World.Cities.GetValueOrDefault(second)];
        if (first == second || cities.Any(c => c?.ReservedFor != main.Loc))
            return false;
        game.Garrisons.Set(main, 436);
        foreach (var (city, army) in cities.Zip([20, 0]))
        {
            city!.Type = TileTypes.OwnedCity;
            Give(city, player, army);
        }
        return true;
    }

    /// <summary>All cities of the player turn neutral and its armies vanish.</summary>
    public void Abandon(Player player)
    {
        game.Realm.SettleAllies(player);
        var main = game.World.HomeOf(player);
        foreach (var city in game.World.Cities.Values.Where(c => c.ReservedFor == main.Loc))
            city.ReservedFor = null;
        foreach (var city in game.World.CitiesOf(player.Id).ToList())
        {
            city.Owner = null;
            city.OwnerSince = game.Now;
            city.Type = TileTypes.IsTemple(city.Type) ? city.Type : TileTypes.NeutralCity;
            game.Garrisons.Set(city, 0);
        }
        foreach (var movement in game.World.Movements.Values.Where(m => m.Player == player.Id).ToList())
            game.Marches.CallOff(movement);
    }

    /// <summary>Places made for main cities, the best first: the first region, near its middle.</summary>
    public IEnumerable<City> Homes(int quiet) => Places(quiet, IsOpen);

    /// <summary>Where the open places are taken, a quiet one among the other cities is better than a loud one.</summary>
    City FreeHome() =>
        Quiet.Select(quiet => Homes(quiet).FirstOrDefault() ?? Places(quiet, (_, _) => true).FirstOrDefault()).FirstOrDefault(c => c != null)
        ?? game.World.Cities.Values.FirstOrDefault(IsFree)
        ?? throw new InvalidOperationException("The world has no room for another player.");

    IEnumerable<City> Places(int quiet, Func<City, CityIndex, bool> fits)
    {
        var index = new CityIndex(game.World.Cities.Values);
        return game
            .World.Cities.Values.Where(IsFree)
            .OrderBy(c => game.World.Regions.IndexOf(c.Region))
            .ThenBy(c => c.Loc.StepsTo(c.Region))
            .Where(c => !index.Around(c.Loc, quiet - 1).Any(other => other.Owner != null) && fits(c, index) && IsHome(c, index));
    }

    bool IsOpen(City city, CityIndex index) =>
        index.Around(city.Loc, LandMaker.OpenRadius).All(other => other == city) && game.Atlas.Sites.IsOpen(city.Loc);

    /// <summary>With room for camps, and with first cities to take.</summary>
    bool IsHome(City city, CityIndex index) =>
        game.Atlas.Sites.HasRoomForCamps(city.Loc) && NeighboursOf(city, index).Take(Neighbours).Count() == Neighbours;

    IEnumerable<City> NeighboursOf(City home, CityIndex index) =>
        index
            .Around(home.Loc, NeighbourTo)
            .Where(c => IsFree(c) && c.Loc.StepsTo(home.Loc) >= NeighbourFrom)
            .OrderBy(c => c.Loc.StepsTo(home.Loc))
            .Where(c => game.Atlas.Sites.IsShortWalk(home.Loc, c.Loc));

    public static bool IsFree(City city) => city is { Type: TileTypes.NeutralCity, Owner: null, ReservedFor: null };
}
