namespace Vardholm.LocalServer;

/// <summary>
/// The computer players' life. They keep pace with the strongest visitor, take neutral cities, and now and then test a
/// visitor's outlying city, never harder than a fair garrison can stand.
/// </summary>
sealed class Rivals(Game game) : ICalls
{
    static readonly TimeSpan Turn = TimeSpan.FromMinutes(5),
        BetweenRaids = TimeSpan.FromHours(2),
        ScoutLead = TimeSpan.FromMinutes(2),
        Presence = TimeSpan.FromMinutes(3);
    const int MostCities = 12,
        RaidLevel = 10,
        RaidRadius = 90,
        ExpansionRadius = 25,
        FromVisitors = 16,
        GarrisonHours = 1,
        MostSteps = 3;
    const double RaidStrength = 0.8,
        ExpansionChance = 0.12,
        CatchUp = 0.35,
        SlowGrowth = 0.001;

    public void Declare(Routes routes) { }

    /// <summary>While the server was off the world stood still for them.</summary>
    public void Resume()
    {
        var absence = game.Now - game.World.SavedAt;
        foreach (var rival in All)
        {
            rival.GoldDate += absence;
            foreach (var city in game.World.CitiesOf(rival.Id))
                city.ArmyDate += absence;
        }
        game.Timeline.At(game.Now + Turn, TakeTurn);
        game.SmallTalk.Resume();
    }

    IEnumerable<Player> All => game.World.Players.Values.Where(p => p.Rival != null);

    IEnumerable<Player> Visitors => game.World.Players.Values.Where(p => p.Rival == null);

    void TakeTurn()
    {
        double example = Visitors.Select(game.Realm.Power).DefaultIfEmpty(0).Max();
        foreach (var rival in All.ToList())
        {
            Grow(rival, example);
            if (game.Random.NextDouble() < ExpansionChance)
                Expand(rival);
        }
        foreach (var visitor in Visitors.Where(MayBeRaided).ToList())
            Raid(visitor);
        game.Timeline.At(game.Now + Turn, TakeTurn);
    }

    /// <summary>Fast while behind its ambition, else about 3 % a day.</summary>
    void Grow(Player rival, double example)
    {
        game.Purse.Settle(rival);
        // Levels that all cities lack for the power aimed at; those who lead grow by about 3 % a day.
        double lack = Math.Log(rival.Rival!.Ambition * example / game.Realm.Power(rival)) / Math.Log(game.Settings.PointMultiplicator),
            steps = Math.Clamp(lack * CatchUp, SlowGrowth, MostSteps);
        foreach (var city in game.World.CitiesOf(rival.Id).Where(c => !TileTypes.IsTemple(c.Type)))
        {
            double most =
                rival.Rival.Ambition * GarrisonHours * CityRules.PerHour(game.Settings.ArmyPerHour, game.Settings.ArmyMultiplicator, city.Level);
            game.Garrisons.Set(city, Math.Min(game.Garrisons.Army(city), most));
            city.Level += (int)(steps + game.Random.NextDouble());
        }
        rival.Level = Math.Max(rival.Level, (int)(4 * Math.Log10(10 + game.Realm.Power(rival))));
    }

    void Expand(Player rival)
    {
        var cities = game.World.CitiesOf(rival.Id).ToList();
        if (cities.Count >= MostCities)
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
