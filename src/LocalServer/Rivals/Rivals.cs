namespace Vardholm.LocalServer;

/// <summary>
/// The computer players' life. Each grows with the world at his own share and takes neutral cities. What they do to visitors is told in
/// <see cref="Raids"/>.
/// </summary>
sealed class Rivals(Game game) : ICalls
{
    static readonly TimeSpan Turn = TimeSpan.FromMinutes(5),
        Foothold = TimeSpan.FromDays(1);
    const int MostCities = 20,
        ExpansionRadius = 25,
        FromVisitors = 16,
        GarrisonHours = 3;
    const double ExpansionChance = 0.12,
        GarrisonShareOfAge = 0.25;

    readonly Raids raids = new(game);

    public void Declare(Routes routes) { }

    /// <summary>While the server was off they built, but neither earned nor fought.</summary>
    public void Resume()
    {
        var absence = game.Now - game.World.SavedAt;
        foreach (var rival in game.World.Rivals)
        {
            rival.GoldDate += absence;
            foreach (var city in game.World.CitiesOf(rival.Id))
                city.ArmyDate += absence;
            Grow(rival);
        }
        foreach (var movement in game.World.Movements.Values.Where(m => game.World.Players[m.Player].Rival != null))
            game.Marches.Delay(movement, absence);
        game.Again(Turn, TakeTurn);
        raids.Resume();
        game.SmallTalk.Resume();
    }

    /// <summary>A machine may sleep over the end of a season, and the board is to show them as they are by then.</summary>
    public void Grow()
    {
        foreach (var rival in game.World.Rivals)
            Grow(rival);
    }

    void TakeTurn()
    {
        foreach (var rival in game.World.Rivals.ToList())
        {
            Grow(rival);
            if (game.Random.NextDouble() < ExpansionChance)
                Expand(rival);
        }
        game.Again(Turn, TakeTurn);
    }

    /// <summary>
    /// His cities rise to what his share of the common power asks of them. Soldiers beyond a fair garrison go home. What he has just taken
    /// stays as it fell to him for a day, so that it can be won back; and no more than a player does he raise what an army marches on.
    /// </summary>
    void Grow(Player rival)
    {
        game.Purse.Settle(rival);
        List<City> cities = [.. game.World.CitiesOf(rival.Id).Where(c => !TileTypes.IsTemple(c.Type))];
        int level = game.Realm.LevelWorth(Aim(rival) / Math.Max(1, cities.Count));
        foreach (var city in cities)
        {
            double hours = GarrisonHours + GarrisonShareOfAge * Age.TotalHours,
                most = hours * CityRules.PerHour(game.Settings.ArmyPerHour, game.Settings.ArmyMultiplicator, city.Level);
            game.Garrisons.Set(city, Math.Min(game.Garrisons.Army(city), most));
            if (!(city.OwnerSince + Foothold > game.Now) && !game.Marches.Threatens(city))
                city.Level = Math.Max(city.Level, level);
        }
        rival.Level = Math.Max(rival.Level, (int)(4 * Math.Log10(10 + game.Realm.Power(rival))));
    }

    /// <summary>Of the land. It stands still once the season is over, however long the server slept.</summary>
    public TimeSpan Age => (game.Now < game.World.Season.End ? game.Now : game.World.Season.End) - game.World.Began;

    double Aim(Player rival) => Fortunes.Power(rival.Rival!, Age);

    void Expand(Player rival)
    {
        var cities = game.World.CitiesOf(rival.Id).ToList();
        if (cities.Count >= MostCities || game.Realm.Power(rival) > Aim(rival))
            return;
        var source = cities.MaxBy(city => game.Garrisons.Army(city))!;
        long army = (long)game.Garrisons.Army(source) / 2;
        var settled = game.World.Cities.Values.Where(c => c.Owner is { } owner && game.World.Players[owner].Rival == null).ToList();
        var target = game
            .World.Cities.Values.Where(c => Settlement.IsFree(c))
            .Where(c => settled.All(s => s.Loc.StepsTo(c.Loc) >= FromVisitors))
            .Where(c => c.Loc.StepsTo(source.Loc) <= ExpansionRadius && game.Sieges.Defence(c) < army)
            .MinBy(c => c.Loc.StepsTo(source.Loc));
        if (target != null)
            March(rival, source, target, army);
    }

    void March(Player rival, City source, City target, long army)
    {
        if (game.Atlas.FindPath(source.Loc, target.Loc) is not { } path)
            return;
        game.Garrisons.Add(source, -army);
        var way = game.Marches.Duration(rival, path.Length, army);
        game.Marches.Start(rival, MovementKind.March, way, [new(army, HexPath.Reduce(path), source.Id, target.Id)]);
    }
}
