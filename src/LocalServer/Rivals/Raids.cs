namespace Vardholm.LocalServer;

/// <summary>
/// What the computer's players do to a visitor: one greets, later a scout comes, and after it an army. It all goes by the minutes that
/// the visitor has played, so nobody suffers for being away.
/// </summary>
sealed class Raids
{
    readonly Game game;

    static readonly TimeSpan Minute = TimeSpan.FromMinutes(1),
        Alarm = 5 * Minute,
        ShortestMarch = 3 * Minute,
        Patience = 3 * Minute;
    const int Greeting = 4,
        Between = 45,
        FromLevel = 5,
        FewestCities = 5,
        Radius = 90,
        Tries = 20;

    /// <summary>Sizes in turn, as shares of the defence that an army meets when nobody sends help.</summary>
    static readonly double[] strengths = [1.15, 0.7, 0.9, 1.3, 0.8];

    public Raids(Game game)
    {
        this.game = game;
        game.Woke += absence =>
        {
            foreach (var visitor in game.World.People)
                Halt(visitor, absence);
        };
    }

    public void Resume() => game.Again(Minute, Watch);

    void Watch()
    {
        foreach (var visitor in game.World.People)
            if (IsHere(visitor))
                Attend(visitor);
            else
                Halt(visitor, Minute);
        game.Again(Minute, Watch);
    }

    /// <summary>Connected, or about to be, and with a hand on the game: not in a minute that is caught up after a sleep.</summary>
    bool IsHere(Player visitor) =>
        (game.Connections.Of(visitor.Id).Any() || game.Now - visitor.LastSeen <= Minute)
        && (game.Present - visitor.Attention.LastTouch <= Patience || HasJustMarched(visitor));

    /// <summary>How long a hand has rested, only the client can say. Nobody sends armies and is away.</summary>
    bool HasJustMarched(Player visitor) =>
        game.World.Movements.Values.Any(m => m.Player == visitor.Id && m.Kind != MovementKind.Homeward && game.Present - m.Start <= Patience);

    void Attend(Player visitor)
    {
        if (++visitor.Attention.Minutes == Greeting && Nearest(visitor) is { } neighbour)
            game.SmallTalk.Greet(neighbour, visitor);
        if (visitor.Attention.Minutes >= visitor.Attention.NextRaid && MayBeRaided(visitor))
            Scout(visitor);
    }

    /// <summary>Armies wait where they are until he is back to meet them. None is put back behind its gate, where he would not see it.</summary>
    void Halt(Player visitor, TimeSpan absence)
    {
        foreach (var movement in game.Marches.Running.Where(m => IsRaid(m, visitor)).ToList())
            game.Marches.Delay(movement, new[] { absence, game.Present - movement.Start }.Min());
    }

    bool IsRaid(Movement movement, Player visitor) =>
        game.World.Players[movement.Player].Rival != null
        && movement.Legs.Any(leg => leg.To is { } city && game.World.Cities[city].Owner == visitor.Id);

    Player? Nearest(Player visitor)
    {
        var home = game.World.HomeOf(visitor).Loc;
        return game.World.Rivals.MinBy(p => game.World.HomeOf(p).Loc.StepsTo(home));
    }

    bool MayBeRaided(Player visitor) =>
        visitor.Level >= FromLevel
        && visitor.Deeds.LossesToday == 0
        && !game.Watchers.Protects(visitor)
        && game.World.CitiesOf(visitor.Id).Count(city => !TileTypes.IsTemple(city.Type)) >= FewestCities;

    /// <summary>The scout is the alarm: the army sets out when it has seen the city.</summary>
    void Scout(Player visitor)
    {
        if (Choose(visitor) is not { } raid)
            return;
        var attention = visitor.Attention;
        attention.NextRaid = attention.Minutes + Between;
        double strength = strengths[attention.Raids++ % strengths.Length];
        var scout = game.Marches.Start(
            raid.Raider,
            MovementKind.Scout,
            game.Marches.Duration(raid.Raider, raid.Path.Length, 1),
            [new(1, HexPath.Reduce(raid.Path), raid.Source.Id, raid.Target.Id)]
        );
        var battle = game.Now + Alarm;
        game.Timeline.At(scout.Arrival, Follow);

        void Follow()
        {
            if (scout.Arrival > game.Now)
                game.Timeline.At(scout.Arrival, Follow); // it was halted on the way
            else if (raid.Target.Owner == visitor.Id && raid.Source.Owner == raid.Raider.Id && raid.Target.Type == TileTypes.OwnedCity)
                Attack(raid, strength, battle - game.Now);
        }
    }

    void Attack(Raid raid, double strength, TimeSpan time)
    {
        var march = time > ShortestMarch ? time : ShortestMarch;
        double power = BattleRules.AttackPower(1, game.Bonuses.Full(raid.Raider, Skills.Striker));
        long army = (long)Math.Ceiling(strength * game.Sieges.Defence(raid.Target, march) / power);
        Muster(raid, army);
        game.Marches.Start(raid.Raider, MovementKind.March, march, [new(army, HexPath.Reduce(raid.Path), raid.Source.Id, raid.Target.Id)]);
    }

    /// <summary>What the nearest city lacks comes from the others, and what they lack is hired.</summary>
    void Muster(Raid raid, double army)
    {
        foreach (var city in game.World.CitiesOf(raid.Raider.Id).OrderBy(city => city.Loc.StepsTo(raid.Source.Loc)))
        {
            double called = Math.Min(army, game.Garrisons.Army(city));
            game.Garrisons.Add(city, -called);
            army -= called;
        }
    }

    /// <summary>The outlying city that lies nearest to a rival's, with a way between them.</summary>
    Raid? Choose(Player visitor) =>
        (
            from target in game.World.CitiesOf(visitor.Id)
            where target.Type == TileTypes.OwnedCity
            from source in game.World.Cities.Values
            where source.Owner is { } owner && game.World.Players[owner] is { Rival: not null } rival && !game.Realm.AreAllies(rival, visitor)
            let distance = source.Loc.StepsTo(target.Loc)
            where distance <= Radius
            orderby distance
            select (Source: source, Target: target)
        )
            .Take(Tries)
            .Select(pair =>
                game.Atlas.FindPath(pair.Source.Loc, pair.Target.Loc) is { } path
                    ? new Raid(game.World.Players[pair.Source.Owner!], pair.Source, pair.Target, path)
                    : null
            )
            .FirstOrDefault(raid => raid != null);

    sealed record Raid(Player Raider, City Source, City Target, Loc[] Path);
}
