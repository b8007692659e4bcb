/*
 * Leads a player's expedition through its phases, which ExpeditionState tells apart: without a
 * Trip the hero is home, with a Trip but no Back he is out, with both he is returning. TripMaker
 * rolls the steps ahead when a walk starts, resumes or follows a revival; after that only the time
 * since Trip.Start decides, through DueSteps, how many of them have happened. TurnBack fixes the
 * loot and the hour of return, and Claim pays out and clears both.
 */
namespace Vardholm.LocalServer;

/// <summary>Sending a hero out, on, back, and taking the loot.</summary>
sealed class ExpeditionCalls(Game game) : ICalls
{
    /// <summary>
    /// A claim may come this much before the hero is back without paying for haste.
    /// </summary>
    static readonly TimeSpan Grace = TimeSpan.FromSeconds(2);

    readonly TripMaker maker = new(game.Settings, game.Random);
    readonly ExpeditionSettings rules = game.Settings.Expeditions;

    public void Declare(Routes routes)
    {
        routes.Post("/player/ex/reroll", Reroll);
        routes.Post("/player/ex/start", Start);
        routes.Post("/player/ex/resume", Resume);
        routes.Post("/player/ex/end", TurnBack);
        routes.Post("/player/ex/resurrection", Revive);
        routes.Post("/player/ex/claim", Claim);
    }

    /// <summary>The record inside the player's own.</summary>
    public static object Record(ExpeditionState state) =>
        new
        {
            t = state.Offer,
            s = state.Trip is { } trip ? Json.Text(trip) : null,
            start = state.LaunchesToday,
            reroll = state.RerollsToday,
            d = state.Back is { } back ? Json.Date(back) : "",
            endStep = state.Trip?.EndStep ?? 0,
        };

    Answer Reroll(Call call)
    {
        var state = call.Me.Expedition;
        if (state.Trip != null)
            return Answer.Refused;
        // The free reroll goes first, then one from stock, then sapphires. Only paid ones raise
        // the price: the first of a day costs RerollPrice once, the second twice.
        if (state.FreeReroll)
            state.FreeReroll = false;
        else if (call.Me.Stock.ExpeditionRerolls > 0)
            call.Me.Stock.ExpeditionRerolls--;
        else if (game.Purse.PaySapphires(call.Me, rules.RerollPrice * (state.RerollsToday + 1)))
            state.RerollsToday++;
        else
            return Answer.Refused;
        return Answer.Ok(state.Offer = TripMaker.Offer(game.Random, state.Offer));
    }

    Answer Start(Call call)
    {
        var state = call.Me.Expedition;
        int type = call.Read<TypeBody>().T;
        if (state.Trip != null || !state.Offer.Contains(type))
            return Answer.Refused;
        // The first launch of a day has price 0 and so uses nothing from stock; the next costs
        // StartPrice once, then twice. A launch from stock does not raise the price.
        int price = rules.StartPrice * state.LaunchesToday;
        if (price > 0 && call.Me.Stock.ExpeditionStarts > 0)
            call.Me.Stock.ExpeditionStarts--;
        else if (game.Purse.PaySapphires(call.Me, price))
            state.LaunchesToday++;
        else
            return Answer.Refused;
        return Answer.Ok(state.Trip = maker.Walk(new() { Type = type, Start = game.Now }, rules.LifeOfHero, rules.PauseAtLife));
    }

    /// <summary>After the pause the hero walks on until death, or until called back.</summary>
    Answer Resume(Call call)
    {
        var state = call.Me.Expedition;
        // A client that was restarted sees the pause one step early.
        if (state is not { Back: null, Trip: { Resumed: false } trip } || DueSteps(trip) < trip.Steps.Count - 1)
            return Answer.Refused;
        // DueSteps adds one step for a resumed trip, so the start lies one step less in the past.
        // With 5 steps so far it is set 4 back, 4 + 1 = 5 are due at once, and the first new one
        // comes a full step later.
        var start = game.Now.AddMinutes(-rules.MinutesPerStep * (trip.Steps.Count - 1));
        return Answer.Ok(state.Trip = maker.Walk(trip with { Resumed = true, Start = start }, trip.Life, 0));
    }

    Answer TurnBack(Call call)
    {
        var state = call.Me.Expedition;
        if (state is not { Back: null, Trip: { } trip } || DueSteps(trip) is not (> 0 and var due))
            return Answer.Refused;
        state.Offer = TripMaker.Offer(game.Random);
        bool done = due == trip.Steps.Count;
        // Life is what remains after the last rolled step, so it means death only when all steps
        // are done. A dead hero brings nothing home: the trip ends here without a claim, and the
        // next reroll is free.
        if (done && trip.Life <= 0)
        {
            state.Trip = null;
            state.FreeReroll = true;
            return Answer.Ok(trip with { NextOffer = state.Offer });
        }
        // EndStep is the index of the last step taken, hence one less than their number.
        state.Trip = trip with { EndStep = due - 1, NextOffer = state.Offer };
        // Turning back after 4 of 10 steps gives 3 + 1 = 4 units of return time; after all 10 it
        // gives 11.
        int length = done ? trip.Steps.Count : due - 1;
        state.Back = game.Now.AddMinutes(rules.FactorReturnTime * rules.MinutesPerStep * (length + 1));
        return Answer.Ok(state.Trip);
    }

    Answer Revive(Call call)
    {
        var state = call.Me.Expedition;
        if (state is not { Back: null, Trip: { Life: <= 0 } trip } || DueSteps(trip) < trip.Steps.Count)
            return Answer.Refused;
        bool free = call.Me.Stock.ExpeditionRevivals > 0;
        // A revival from stock leaves trip.Revivals alone, so it does not make the next one
        // dearer.
        if (free)
            call.Me.Stock.ExpeditionRevivals--;
        else if (!game.Purse.PaySapphires(call.Me, rules.ResPrice * trip.Revivals))
            return Answer.Refused;
        // Makes exactly the old steps due now, whichever way DueSteps counts. With 8 steps the
        // start is set 7 back if the trip was resumed (7 + 1), else 8 back.
        int first = trip.Steps.Count,
            taken = trip.Resumed ? first - 1 : first;
        var revived = trip with
        {
            Revival = Json.Date(game.Now),
            RevivalStep = first,
            Revivals = trip.Revivals + (free ? 0 : 1),
            Start = game.Now.AddMinutes(-rules.MinutesPerStep * taken),
        };
        return Answer.Ok(state.Trip = maker.Walk(revived, rules.LifeOfHero, 0));
    }

    Answer Claim(Call call)
    {
        var state = call.Me.Expedition;
        if (state is not { Back: { } back, Trip: { } trip })
            return Answer.Refused;
        // PayHaste has to stay last: it takes the payment, which may happen only when the hero is
        // still away and the client asked for haste.
        if (back > game.Now + Grace && !(call.HasBody && call.Read<ClaimBody>().ForceAccel && PayHaste(call.Me)))
            return Answer.Refused;
        state.Trip = null;
        state.Back = null;
        // EndStep 3 yields steps 0 to 3. Steps without a find are dropped, and later steps that
        // were rolled but not reached are lost.
        var finds = trip.Steps.Take(trip.EndStep + 1).Select(step => step.Gain).OfType<RewardData>().ToList();
        return Answer.Ok(finds.ConvertAll(find => game.Granter.Grant(call.Me, find)));
    }

    bool PayHaste(Player player)
    {
        if (player.Stock.ExpeditionReturns <= 0)
            return game.Purse.PaySapphires(player, rules.AccelPrice);
        player.Stock.ExpeditionReturns--;
        return true;
    }

    /// <summary>How many steps the hero has taken by now.</summary>
    int DueSteps(Trip trip)
    {
        double taken = (game.Now - trip.Start).TotalMinutes / rules.MinutesPerStep + (trip.Resumed ? 1 : 0);
        // The small addition keeps rounding from losing a step: 6.9995 counts as 7. The upper
        // limit holds the hero at the last rolled step however much time passes.
        return Math.Clamp((int)Math.Floor(taken + 0.001), 0, trip.Steps.Count);
    }

    record TypeBody(int T);

    record ClaimBody(bool ForceAccel = false);
}
