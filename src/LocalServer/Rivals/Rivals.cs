namespace Vardholm.LocalServer;

/// <summary>
/// The computer players' life. Each grows with the world at his own share, takes neutral cities, and now and then tests a visitor's
/// outlying city, never harder than a fair garrison can stand.
/// </summary>
sealed class Rivals(Game game) : ICalls
{
    static readonly TimeSpan Turn = TimeSpan.FromMinutes(5),
        BetweenRaids = TimeSpan.FromHours(2),
        ScoutLead = TimeSpan.FromMinutes(2),
        Presence = TimeSpan.FromMinutes(3);
    const int MostCities = 20,
        RaidLevel = 10,
        RaidRadius = 90,
        ExpansionRadius = 25,
        FromVisitors = 16,
        GarrisonHours = 3;
    const double RaidStrength = 0.8,
        ExpansionChance = 0.12,
        GarrisonShareOfAge = 0.25;

    public void Declare(Routes routes) { }

    /// <summary>While the server was off they built, but neither earned nor fought.</summary>
    public void Resume()
    {
        var absence = game.Now - game.World.SavedAt;
        foreach (var rival in All)
        {
            rival.GoldDate += absence;
            foreach (var city in game.World.CitiesOf(rival.Id))
                city.ArmyDate += absence;
            Grow(rival);
        }
        game.Again(Turn, TakeTurn);
        game.SmallTalk.Resume();
    }

    IEnumerable<Player> All => game.World.Players.Values.Where(p => p.Rival != null);

    IEnumerable<Player> Visitors => game.World.Players.Values.Where(p => p.Rival == null);

    void TakeTurn()
    {
        foreach (var rival in All.ToList())
        {
            Grow(rival);
            if (game.Random.NextDouble() < ExpansionChance)
                Expand(rival);
        }
        foreach (var visitor in Visitors.Where(MayBeRaided).ToList())
            Raid(visitor);
        game.Again(Turn, TakeTurn);
    }

    /// <summary>His cities rise to what his share of the common power asks of them. Soldiers beyond a fair garrison go home.</summary>
    void Grow(Player rival)
    {
        game.Purse.Settle(rival);
        var age = game.Now - game.World.Began;
        List<City> cities = [.. game.World.CitiesOf(rival.Id).Where(c => !TileTypes.IsTemple(c.Type))];
        int level = Level(Aim(rival) / Math.Max(1, cities.Count));
        foreach (var city in cities)
        {
            double hours = GarrisonHours + GarrisonShareOfAge * age.TotalHours,
                most = hours * CityRules.PerHour(game.Settings.ArmyPerHour, game.Settings.ArmyMultiplicator, city.Level);
            game.Garrisons.Set(city, Math.Min(game.Garrisons.Army(city), most));
            city.Level = Math.Max(city.Level, level);
        }
        rival.Level = Math.Max(rival.Level, (int)(4 * Math.Log10(10 + game.Realm.Power(rival))));
    }

    double Aim(Player rival) => rival.Rival!.Ambition * CommonPower.After(game.Now - game.World.Began);

    /// <summary>The level at which a city is worth that much power.</summary>
    int Level(double power) => 1 + (int)Math.Max(0, Math.Log(power / game.Settings.PointBase) / Math.Log(game.Settings.PointMultiplicator));

    void Expand(Player rival)
    {
        var cities = game.World.CitiesOf(rival.Id).ToList();
        if (cities.Count >= MostCities || game.Realm.Power(rival) > Aim(rival))
            return;
        var source = cities.MaxBy(game.Garrisons.Army)!;
        var settled = game.World.Cities.Values.Where(c => c.Owner is { } owner && game.World.Players[owner].Rival == null).ToList();
        var target = game
            .World.Cities.Values.Where(c => c is { Type: TileTypes.NeutralCity, Owner: null, ReservedFor: null })
            .Where(c => settled.All(s => s.Loc.StepsTo(c.Loc) >= FromVisitors))
            .MinBy(c => c.Loc.StepsTo(source.Loc));
        if (target != null && target.Loc.StepsTo(source.Loc) <= ExpansionRadius)
            March(rival, source, target, (long)game.Garrisons.Army(source) / 2);
    }

    bool MayBeRaided(Player visitor) =>
        visitor.Level >= RaidLevel
        && game.Now - visitor.LastSeen < Presence
        && game.Now - visitor.LastRaid > BetweenRaids
        && !game.Watchers.Protects(visitor);

    /// <summary>A scout goes first; the army follows and is measured by what the scout saw.</summary>
    void Raid(Player visitor)
    {
        var choice = (
            from target in game.World.CitiesOf(visitor.Id)
            where target.Type == TileTypes.OwnedCity
            from rival in All
            where !game.Realm.AreAllies(rival, visitor)
            from source in game.World.CitiesOf(rival.Id)
            let distance = source.Loc.StepsTo(target.Loc)
            where distance <= RaidRadius
            orderby distance
            select (rival, source, target)
        ).FirstOrDefault();
        if (choice is not ({ } raider, { } from, { } at) || !March(raider, from, at, 1))
            return;
        visitor.LastRaid = game.Now;
        game.Timeline.At(
            game.Now + ScoutLead,
            () =>
            {
                if (at.Owner == visitor.Id && from.Owner == raider.Id && at.Type == TileTypes.OwnedCity)
                    March(raider, from, at, (long)Math.Min(game.Garrisons.Army(from), RaidStrength * game.Sieges.Defence(at)));
            }
        );
    }

    bool March(Player rival, City source, City target, long army)
    {
        if (army < 1 || game.Garrisons.Army(source) < army || game.Atlas.FindPath(source.Loc, target.Loc) is not { } path)
            return false;
        game.Garrisons.Add(source, -army);
        var kind = army == 1 ? MovementKind.Scout : MovementKind.March;
        game.Marches.Start(rival, kind, game.Marches.Duration(rival, path.Length, army), [new(army, HexPath.Reduce(path), source.Id, target.Id)]);
        return true;
    }
}
