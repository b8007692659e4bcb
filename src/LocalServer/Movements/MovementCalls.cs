/*
 * Turns requests to move soldiers into movements of the world and answers with their records.
 * Sending, scouting and regrouping first check ownership, paths and limits through Orders, then
 * take soldiers out of the garrisons, and at last call Marches.Start, which stores the movement
 * and schedules its arrival. Garrisons, stocks and movements are shared through the game, so these
 * handlers refuse before they change them and have nothing to undo. Scouting and regrouping put
 * many legs into one movement with one arrival.
 */
namespace Vardholm.LocalServer;

/// <summary>Orders to armies, and the lists of those under way.</summary>
sealed class MovementCalls(Game game) : ICalls
{
    /// <summary>
    /// Both many-leg orders take 1 to 400 legs, tested before any path is walked.
    /// </summary>
    const int MostLegs = 400;

    public void Declare(Routes routes)
    {
        routes.Post("/movement", Send);
        routes.Post("/movement/scout", ScoutMany);
        routes.Post("/movement/regroup", Regroup);
        routes.Get("/movement/from", call => Answer.Ok(game.Marches.From(call.Me)));
        routes.Read("/movement/to", call => Answer.Ok(game.Marches.To(call.Me)));
        routes.Post("/movement/accel", Hurry);
    }

    /// <summary>
    /// An arrival depends on a callback on the timeline, so each movement held by the world needs
    /// one again or its army would never arrive.
    /// </summary>
    public void Resume()
    {
        foreach (var movement in game.World.Movements.Values)
            game.Marches.Await(movement);
    }

    Answer Send(Call call)
    {
        var order = call.Read<Order>();
        // At least one soldier must be asked for: Leave subtracts the number from the garrison,
        // and a negative one would add to it.
        if (order.FA < 1 || game.World.OwnCity(call.Me, order.FC) is not { } source || !game.Orders.MaySendMore(call.Me))
            return Answer.Refused;
        return order.TC == null ? SendToCamp(call.Me, order, source) : SendToCity(call.Me, order, source);
    }

    Answer SendToCity(Player me, Order order, City source)
    {
        if (!game.World.Cities.TryGetValue(order.TC!, out var target) || target == source)
            return Answer.Refused;
        // Walk expects the path from the target back to the source, and gives 0 when it cannot be
        // walked.
        int tiles = game.Orders.Walk(order.Path, source.Loc, target.Loc);
        // One soldier sent to a city of somebody else is a scout; one sent to an own city is an
        // ordinary march.
        bool own = target.Owner == me.Id,
            scout = order.FA == 1 && !own;
        if (tiles == 0 || game.Orders.IsDetour(tiles, source.Loc, target.Loc) || !own && !game.Orders.MayAttack(me, target))
            return Answer.Refused;
        // With a limit of 3, three running attacks refuse a fourth. Scouts and marches between own
        // cities are exempt.
        if (!own && !scout && game.Marches.Attacks(me).Count() >= game.Settings.MaxSimultaneousMovements)
            return Answer.Refused;
        if (!scout && game.Orders.IsBullying(me, target))
            return new(Codes.TargetTooWeak);
        // Soldiers leave here, so every refusal has to stand above. From here on the army counts
        // as it really is, which may be less than was asked for.
        if (Leave(source, order.FA) is not (var army, var code))
            return Missing(source);
        // Without a voucher, or toward a foreign city, the wish for haste is passed over and the
        // army goes at its normal pace.
        bool hasty = order.IA && own && me.Stock.SpeedUps > 0;
        if (hasty)
            me.Stock.SpeedUps--;
        var duration = game.Marches.Duration(me, tiles, army, game.Realm.IsDemotivated(me, target));
        if (!own)
            FeatBook.March(me, army);
        var kind = scout ? MovementKind.Scout : MovementKind.March;
        return new(code, MovementRecord.Of(game.Marches.Start(me, kind, duration, [new(army, order.Path, source.Id, target.Id)], hasty)));
    }

    Answer SendToCamp(Player me, Order order, City source)
    {
        if (order.TL is not { } camp || !game.Orders.IsCamp(me, camp, order.Mrd))
            return Answer.Refused;
        int tiles = game.Orders.Walk(order.Path, source.Loc, camp),
            supplies = (int)game.Settings.Marauders.SuppliesCost.At(order.Mrd);
        if (tiles == 0 || me.Stock.Supplies < supplies)
            return Answer.Refused;
        // Supplies are taken after the soldiers, so an empty city costs none.
        if (Leave(source, order.FA) is not (var army, var code))
            return Missing(source);
        me.Stock.Supplies -= supplies;
        // The leg names no target city, which keeps a camp march out of all searches for
        // threatened owners.
        List<Leg> legs = [new(army, order.Path, source.Id)];
        return new(code, MovementRecord.Of(game.Marches.Start(me, MovementKind.Camp, game.Marches.Duration(me, tiles, army), legs, camp: order.Mrd)));
    }

    Answer ScoutMany(Call call)
    {
        var order = call.Read<ScoutOrder>();
        if (
            game.World.OwnCity(call.Me, order.FC) is not { } source
            || order.Mvt.Length is 0 or > MostLegs
            || order.Mvt.DistinctBy(m => m.TC).Count() < order.Mvt.Length
            || !game.Orders.MaySendMore(call.Me)
        )
            return Answer.Refused;
        var legs = new List<(Leg Leg, int Tiles)>();
        // One bad target rejects the whole order, while no soldier has left yet.
        foreach (var leg in order.Mvt)
        {
            if (!game.World.Cities.TryGetValue(leg.TC, out var target) || target.Owner == call.Me.Id || !game.Orders.MayAttack(call.Me, target))
                return new(Codes.TargetGone);
            // The distance is compared first because walking a path is the dearer test.
            if (
                !IsNear(source, target, game.Settings.PowerScoutDistance)
                || game.Orders.Walk(leg.Path, source.Loc, target.Loc) is not (> 0 and var tiles)
            )
                return Answer.Refused;
            legs.Add((new(1, leg.Path, source.Id, target.Id), tiles));
        }
        double army = game.Garrisons.Army(source);
        if (army < legs.Count)
            return new(Codes.TooFewSoldiers, new { s = legs.Count, a = army });
        // Payment is the last thing that can fail, so nobody pays for an order that is refused.
        if (!PayForMany(call.Me))
            return new(Codes.TooFewSapphires);
        game.Garrisons.Add(source, -legs.Count);
        call.Me.Deeds.Count("MSC", 1);
        return Start(call.Me, MovementKind.ManyScouts, legs);
    }

    Answer Regroup(Call call)
    {
        var order = call.Read<RegroupOrder>();
        if (
            game.World.OwnCity(call.Me, order.TC) is not { } target
            || order.Mvt.Length is 0 or > MostLegs
            || order.Mvt.DistinctBy(m => m.FC).Count() < order.Mvt.Length
            || !game.Orders.MaySendMore(call.Me)
        )
            return Answer.Refused;
        var legs = new List<(Leg Leg, int Tiles)>();
        foreach (var leg in order.Mvt)
        {
            if (
                game.World.OwnCity(call.Me, leg.FC) is not { } source
                || !IsNear(source, target, game.Settings.PowerGroupDistanceCommander)
                || game.Orders.Walk(leg.Path, source.Loc, target.Loc) is not (> 0 and var tiles)
            )
                return Answer.Refused;
            // The cast drops fractions: a city holding 0.8 soldiers counts as empty and is left
            // out, without spoiling the order for the others.
            if ((long)game.Garrisons.Army(source) is > 0 and var army)
                legs.Add((new(army, leg.Path, source.Id, target.Id), tiles));
        }
        if (legs.Count == 0)
            return Answer.Refused;
        if (!PayForMany(call.Me))
            return new(Codes.TooFewSapphires);
        // Armies were measured in the first loop and leave in this one. That holds because no
        // source may be named twice; otherwise its army would be sent double.
        foreach (var (leg, _) in legs)
            game.Garrisons.Add(game.World.Cities[leg.From!], -leg.Army);
        call.Me.Deeds.Count("RGP", 1);
        return Start(call.Me, MovementKind.Regroup, legs);
    }

    /// <summary>An order to many reaches as far as the map shows. Hundreds of long ways in one request would hold up the world.</summary>
    static bool IsNear(City source, City target, int distance) => source.Loc.StepsTo(target.Loc) <= distance;

    /// <summary>All legs arrive together, with the slowest.</summary>
    Answer Start(Player me, MovementKind kind, List<(Leg Leg, int Tiles)> legs)
    {
        // Legs of 30 and 50 minutes both take 50. Max throws on an empty list, so callers must
        // bring at least one leg.
        var duration = legs.Max(l => game.Marches.Duration(me, l.Tiles, l.Leg.Army));
        return Answer.Ok(MovementRecord.Of(game.Marches.Start(me, kind, duration, [.. legs.Select(l => l.Leg)])));
    }

    /// <summary>Own marches between own cities take half the time from here on, for a voucher or sapphires.</summary>
    Answer Hurry(Call call)
    {
        var order = call.Read<HurryOrder>();
        var me = call.Me;
        var hurried = new List<object>();
        foreach (var id in order.Mvt.Distinct())
        {
            // Payment stands last in the chain, so a movement that is gone or may not be hurried
            // costs nothing. Those that fail are skipped and the rest go on.
            if (!game.World.Movements.TryGetValue(id, out var movement) || !MayHurry(me, movement, order.Free) || !PayHurry(me, order.Free))
                continue;
            game.Marches.Hurry(movement);
            hurried.Add(new { id, t = movement.Arrival });
        }
        return new(hurried.Count == 0 ? Codes.NothingToSpeedUp : 200, hurried);
    }

    /// <param name="watched">An advert, during which the army has marched on: it is not too late for that.</param>
    bool MayHurry(Player me, Movement movement, bool watched) =>
        movement.Player == me.Id
        && !movement.Hasty
        && movement.Legs[0].To is { } target
        && game.World.Cities[target].Owner == me.Id
        && (
            watched
            || (movement.Arrival - game.Now).TotalSeconds
                > (me.Purchases.Any ? game.Settings.AccelDelayFilter : game.Settings.AccelDelayFilterFreePlayer)
        );

    /// <summary>After an advert it costs nothing, so many times a day.</summary>
    bool PayHurry(Player me, bool free)
    {
        // The comparison with 0 merely turns the increment into true. With a limit of 3, counts 0,
        // 1 and 2 pass and become 1, 2 and 3; at 3 the count stays and the answer is no.
        if (free)
            return me.Dailies.FreeSpeedUps < game.Settings.AccelLimitForWatchAd && ++me.Dailies.FreeSpeedUps > 0;
        // Vouchers go first, sapphires when none is left.
        if (me.Stock.SpeedUps == 0)
            return game.Purse.PaySapphires(me, game.Settings.AccelCost);
        me.Stock.SpeedUps--;
        return true;
    }

    bool PayForMany(Player me) => me.Has(Advisor.Commander, game.Now) || game.Purse.PaySapphires(me, game.Settings.SaphirPriceToMultiPostMovements);

    /// <summary>Takes soldiers out of a city: those asked for, or all when there are not more. Null without any.</summary>
    (long Army, int Code)? Leave(City source, long wanted)
    {
        // Of 10.6 soldiers 10 can march. Asked for 4, it takes 4 with code 200; asked for 10 or
        // 25, it takes 10 with AllMarch.
        long held = (long)game.Garrisons.Army(source);
        if (held < 1)
            return null;
        game.Garrisons.Add(source, -Math.Min(wanted, held));
        return wanted >= held ? (held, Codes.AllMarch) : (wanted, 200);
    }

    Answer Missing(City source) =>
        new(
            Codes.TooFewSoldiers,
            new { error = "The soldiers are not there.", obj = new { tileLoc = source.Loc, cityAmount = game.Garrisons.Army(source) } }
        );

    /// <summary>
    /// Without TC the order goes to a camp, and TL and Mrd give its tile and level; IA matters for
    /// cities alone.
    /// </summary>
    sealed record Order(string FC, long FA, Loc[] Path, bool IA = false, string? TC = null, Loc? TL = null, int Mrd = 0);

    sealed record ScoutOrder(string FC, ScoutLeg[] Mvt);

    sealed record ScoutLeg(string TC, Loc[] Path);

    sealed record RegroupOrder(string TC, RegroupLeg[] Mvt);

    sealed record RegroupLeg(string FC, Loc[] Path);

    sealed record HurryOrder(string[] Mvt, bool Free = false);
}
