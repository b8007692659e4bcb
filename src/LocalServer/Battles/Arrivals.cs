/*
 * Settles a movement when it arrives: a camp raid goes to Camps as a whole, anything else is taken
 * leg by leg. Scouting and attacks are passed on to Sieges, while joining a city, coming home and
 * being turned back end here, with the army in a garrison and a report on its way. Who owns the
 * target and whether it may be attacked is looked up now, so changes during the march count.
 */
namespace Vardholm.LocalServer;

/// <summary>What an army does when it reaches its target.</summary>
sealed class Arrivals(Game game)
{
    public void Arrive(Movement movement)
    {
        var player = game.World.Players[movement.Player];
        if (movement.Kind == MovementKind.Camp)
            game.Camps.Raid(movement, player);
        else
            for (int leg = 0; leg < movement.Legs.Count; leg++)
                Arrive(movement, leg, player, game.World.Cities[movement.Legs[leg].To!]);
    }

    /// <summary>
    /// The order of the cases matters. A city that is the player's own by now takes the army in,
    /// whatever it was sent for. An army on its way home whose city has changed hands goes to the
    /// main city instead. Scouts come before the refusal, so neither alliance nor protection stops
    /// them.
    /// </summary>
    void Arrive(Movement movement, int leg, Player player, City target)
    {
        long army = movement.Legs[leg].Army;
        if (target.Owner == player.Id)
            Join(movement, leg, player, target, army);
        else if (movement.ComesHome)
            Join(movement, leg, player, game.World.HomeOf(player), army);
        else if (movement.IsScout)
            game.Sieges.Scout(movement, leg, player, target);
        else if (Refusal(player, target) is { } reason)
            TurnBack(movement, player, target, army, reason);
        else
            game.Sieges.Attack(movement, player, target, army);
    }

    /// <summary>Each scout is waited for by itself; one report serves all parts of a regroup.</summary>
    void Join(Movement movement, int leg, Player player, City city, long army)
    {
        game.Garrisons.Add(city, army);
        if (movement.IsScout || leg == movement.Legs.Count - 1)
            TellPeace(player, movement, leg, city);
    }

    /// <summary>Whoever sees an army arrive waits for word of it. This tells of no battle, and is not listed among his reports.</summary>
    public void TellPeace(Player player, Movement movement, int leg, City city) =>
        game.Reports.Deliver(
            player,
            movement,
            leg,
            new()
            {
                Id = Reports.Key(movement, leg),
                Kind = BattleReport.Arrived,
                Start = movement.Start,
                End = movement.Arrival,
                Target = Reports.Describe(city),
                Remaining = game.Garrisons.Army(city),
            }
        );

    /// <summary>Why an army finds the gates closed that were open when it left.</summary>
    int? Refusal(Player player, City target)
    {
        // Asked first, so that an ally's city is reported as Friendly even where MayAttack would
        // refuse it too.
        if (target.Owner is { } id && game.Realm.AreAllies(player, game.World.Players[id]))
            return BattleReport.Friendly;
        if (game.Orders.MayAttack(player, target))
            return null;
        // MayAttack has said no by now, and the owner tells the reasons apart: without one it is
        // TooManyCities, with one Protected.
        return target.Owner == null ? BattleReport.TooManyCities : BattleReport.Protected;
    }

    void TurnBack(Movement movement, Player player, City target, long army, int reason)
    {
        // The whole army is in the main city at once; there is no march back and no loss.
        game.Garrisons.Add(game.World.HomeOf(player), army);
        if (target.Owner is { } owner)
            TellPeace(game.World.Players[owner], movement, 0, target);
        game.Reports.Deliver(
            player,
            movement,
            0,
            new()
            {
                Id = movement.Id,
                Kind = reason,
                Start = movement.Start,
                End = movement.Arrival,
                Sent = army,
                Attacker = game.Reports.Describe(player),
                From = Reports.Describe(game.World.Cities[movement.Legs[0].From!]),
                Target = Reports.Describe(target),
            }
        );
    }
}
