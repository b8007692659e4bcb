namespace Vardholm.LocalServer;

/// <summary>Armies under way: how long they take, who sees them, when they arrive.</summary>
sealed class Marches(Game game)
{
    public IEnumerable<MovementRecord> From(Player player) => Running.Where(m => m.Player == player.Id).Select(MovementRecord.Of);

    /// <summary>Hostile movements toward the player's cities.</summary>
    public IEnumerable<MovementRecord> To(Player player) => Running.Where(m => Targets(m).Contains(player.Id)).Select(MovementRecord.Of);

    /// <summary>A movement that has arrived must not be seen again, or clients wait for a second report.</summary>
    public IEnumerable<Movement> Running => game.World.Movements.Values.Where(m => m.Start <= game.Now && m.Arrival > game.Now);

    public IEnumerable<Movement> Attacks(Player player) =>
        Running.Where(m => m.Player == player.Id && m.Kind == MovementKind.March && game.World.Cities[m.Legs[0].To!].Owner != player.Id);

    /// <summary>
    /// Whether a foreign army large enough to stop the city's growth is on its way. One that came while the server was off still has its
    /// battle before it.
    /// </summary>
    public bool Threatens(City city) =>
        game.Settings.LockLevelUpOnAttack
        && game.World.Movements.Values.Any(m =>
            m.Start <= game.Now
            && IsHostile(m, city)
            && m.Legs.Any(l => l.To == city.Id && BattleRules.LocksWall(l.Army, game.Settings.CityWallsLevelLock, game.Realm.Wall(city)))
        );

    public bool IsUnderAttack(City city) => Running.Any(m => IsHostile(m, city) && m.Legs.Any(l => l.To == city.Id && l.Army > 1));

    /// <summary>Whoever has taken a city has nothing to fear from armies that were coming home to it, nor from allies who marched on it too.</summary>
    bool IsHostile(Movement army, City city) =>
        !army.ComesHome && city.Owner is { } owner && !game.Realm.AreAllies(game.World.Players[army.Player], game.World.Players[owner]);

    public TimeSpan Duration(Player player, int tiles, long army, bool demotivated = false) =>
        TravelRules.Time(
            tiles,
            army,
            game.Settings.TravelTileTimeInSecond,
            game.Settings.TravelTileTimeMultiplicator,
            game.Bonuses.Full(player, Skills.Rusher),
            demotivated && army > 1 ? game.Settings.Demotivation.SpeedMult : 1
        );

    public Movement Start(
        Player player,
        MovementKind kind,
        TimeSpan duration,
        List<Leg> legs,
        bool hasty = false,
        int camp = -1,
        TimeSpan rest = default
    )
    {
        var movement = new Movement
        {
            Id = game.World.NewId("m"),
            Player = player.Id,
            Kind = kind,
            Start = game.Now + rest,
            Arrival = game.Now + rest + (hasty ? duration / game.Settings.AccelFactor : duration),
            Hasty = hasty,
            Camp = camp,
            Legs = legs,
            Promise = kind switch
            {
                MovementKind.March => game.Sieges.Promise(player, game.World.Cities[legs[0].To!]),
                MovementKind.Camp => game.Sieges.Promise(player, null),
                _ => null,
            },
        };
        game.World.Movements.Add(movement.Id, movement);
        Await(movement);
        Warn(movement);
        return movement;
    }

    void Warn(Movement movement)
    {
        foreach (var id in Targets(movement))
            game.Push(id, "attack:defender", MovementRecord.Of(movement));
    }

    /// <summary>Sends what is left of a raid back to the city it came from, after a rest that clients know.</summary>
    public void ReturnHome(Player player, Leg raid)
    {
        var path = raid.Path.Reverse().ToArray();
        var rest = TimeSpan.FromMilliseconds(game.Settings.Marauders.DelayReturnMovement);
        var duration = Duration(player, HexPath.Rebuild(path).Length, raid.Army);
        var movement = Start(player, MovementKind.Homeward, duration, [new(raid.Army, path, To: raid.From)], rest: rest);
        game.Timeline.At(movement.Start, () => game.Push(player.Id, "attack:emitter", MovementRecord.Of(movement)));
    }

    public void Hurry(Movement movement)
    {
        movement.Hasty = true;
        movement.Arrival = game.Now + (movement.Arrival - game.Now) / game.Settings.AccelFactor;
        Await(movement);
    }

    /// <summary>Its lord is gone. Whoever sees it march is told that it is there already, and that there is no battle.</summary>
    public void CallOff(Movement movement)
    {
        game.World.Movements.Remove(movement.Id);
        movement.Arrival = game.Now;
        Warn(movement);
        for (int leg = 0; leg < movement.Legs.Count; leg++)
            if (movement.Legs[leg].To is { } id && game.World.Cities[id] is { Owner: { } owner } city && owner != movement.Player)
                game.Arrivals.TellPeace(game.World.Players[owner], movement, leg, city);
    }

    /// <summary>All of it happens later, as if the army had stood still meanwhile.</summary>
    public void Delay(Movement movement, TimeSpan pause)
    {
        movement.Start += pause;
        movement.Arrival += pause;
        Await(movement);
        Warn(movement);
    }

    /// <summary>A movement whose arrival was changed waits twice; only the one that comes when it is due finds it.</summary>
    public void Await(Movement movement) =>
        game.Timeline.At(
            movement.Arrival,
            () =>
            {
                if (movement.Arrival <= game.Now && game.World.Movements.Remove(movement.Id))
                    game.Arrivals.Arrive(movement);
            }
        );

    /// <summary>Owners of the cities that it threatens.</summary>
    IEnumerable<string> Targets(Movement movement) =>
        movement
            .Legs.Where(l => l.To != null)
            .Select(l => game.World.Cities[l.To!])
            .Where(city => IsHostile(movement, city))
            .Select(city => city.Owner!)
            .Distinct();
}
