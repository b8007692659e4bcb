/*
 * Handles the calls that hire advisors, sort items into the weapon master's categories and set the
 * watcher's hour. The four hire routes share Hire, which looks up price and length in Offer, takes
 * the sapphires and lets the granter set the end date. The other handlers check their input
 * completely before they change the player, so a refused call leaves everything as it was.
 */
namespace Vardholm.LocalServer;

/// <summary>Hiring and directing the advisors.</summary>
sealed class AdvisorCalls(Game game) : ICalls
{
    public void Declare(Routes routes)
    {
        // A refused weapon master must not reach the shop, which takes every answer for a hire.
        routes.Post("/player/advisor/weaponMaster/hire", call => Hire(call, Advisor.WeaponMaster, refusal: Answer.Bad.Code));
        routes.Post("/player/advisor/commander/hire", call => Hire(call, Advisor.Commander));
        routes.Post("/player/advisor/watcher/hire", call => Hire(call, Advisor.Watcher));
        routes.Post("/player/advisor/recolter/hire", call => Hire(call, Advisor.Harvester));
        routes.Post("/player/advisor/weaponMaster/setPreferedItems", SetItems);
        routes.Post("/player/advisor/watcher/set", SetWatch);
        routes.Post("/player/advisor/watcher/disable", StopWatch);
    }

    /// <summary>
    /// Goes through all players and has the granter plan the farewell of their advisors again from
    /// the stored world.
    /// </summary>
    public void Resume()
    {
        foreach (var player in game.World.Players.Values)
            game.Granter.PlanFarewell(player);
    }

    Answer Hire(Call call, Advisor advisor, int refusal = Codes.TooFewSapphires)
    {
        int pack = call.Read<PackBody>().Pack;
        // An unknown pack makes Offer return null, the pattern fails and nothing is paid. Payment
        // comes before the hire, so days are granted only once the sapphires are gone. Both
        // failures give the same refusal code.
        return Offer(advisor, pack) is var (price, days) && game.Purse.PaySapphires(call.Me, price)
            ? Answer.Ok(new { date = game.Granter.Hire(call.Me, advisor, days) })
            : new(refusal);
    }

    /// <summary>Watcher and harvester have one offer, whatever the pack.</summary>
    (int Price, int Days)? Offer(Advisor advisor, int pack)
    {
        var s = game.Settings;
        return (advisor, pack) switch
        {
            (Advisor.WeaponMaster, 0) => (s.WeaponMaster0Price, s.WeaponMaster0Length),
            (Advisor.WeaponMaster, 1) => (s.SaphirPriceForWM, s.DurationWM),
            (Advisor.WeaponMaster, 2) => (s.WeaponMaster2Price, s.WeaponMaster2Length),
            (Advisor.WeaponMaster, 3) => (s.WeaponMaster3Price, s.WeaponMaster3Length),
            (Advisor.Commander, 0) => (s.Commander0Price, s.Commander0Length),
            (Advisor.Commander, 1) => (s.SaphirPriceForCommander, s.DurationCommander),
            (Advisor.Commander, 2) => (s.Commander2Price, s.Commander2Length),
            (Advisor.Commander, 3) => (s.Commander3Price, s.Commander3Length),
            (Advisor.Watcher, _) => (s.SaphirPriceForWA, s.DurationWA),
            (Advisor.Harvester, _) => (s.SaphirPriceForRE, s.DurationRE),
            _ => null,
        };
    }

    Answer SetItems(Call call)
    {
        var lists = call.Read<CategoryBody[]>();
        if (
            lists.Any(list =>
                list.Cat < 0 || list.Cat >= WeaponMaster.Categories.Length || !list.Value.All(id => call.Me.Items.Exists(item => item.Id == id))
            )
        )
            return Answer.Refused;
        // Settled before the categories change, because Bonuses counts items by category while a
        // weapon master is hired.
        game.Realm.Settle(call.Me);
        // Replaces the old sorting: an item in no list ends with no category. With category 0
        // holding a and category 2 holding a and b, a gets [0, 2] and b gets [2]. Distinct covers
        // a category sent twice.
        foreach (var item in call.Me.Items)
            item.Categories = [.. lists.Where(list => list.Value.Contains(item.Id)).Select(list => list.Cat).Distinct()];
        return Answer.Done;
    }

    Answer SetWatch(Call call)
    {
        int hour = call.Read<HourBody>().Hour;
        // Hours run from 0 to 23, and the watcher must be hired at this moment.
        if (hour is < 0 or > 23 || !call.Me.Has(Advisor.Watcher, game.Now))
            return new(Codes.WatcherRefused);
        game.Watchers.SetHour(call.Me, hour);
        // OffUntil is read after SetHour, so the answer carries the state that the change left.
        return Answer.Ok(new { hour, cooldown = call.Me.Watcher.OffUntil });
    }

    Answer StopWatch(Call call)
    {
        // A negative hour means that no watch is set, so there is nothing to stop.
        if (call.Me.Watcher.Hour < 0)
            return new(Codes.WatcherRefused);
        game.Watchers.Stop(call.Me);
        return Answer.Done;
    }

    record PackBody(int Pack);

    record CategoryBody(int Cat, int[] Value);

    record HourBody(int Hour);
}
