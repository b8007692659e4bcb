/*
 * Serves what follows a battle: reading reports, healing the wounded, refilling supplies and
 * asking for the camp reward rate. Healing and refilling check and take payment first and change
 * the player only afterwards, so a refusal leaves him as he was.
 */
namespace Vardholm.LocalServer;

/// <summary>Reports, the wounded and supplies.</summary>
sealed class BattleCalls(Game game) : ICalls
{
    const int SuppliesPrice = 500;

    public void Declare(Routes routes)
    {
        routes.Read("/report", call => Answer.Ok(game.Reports.Since(call.Me, call.Read<Since>().D)));
        routes.Post("/player/getWounded", Heal);
        routes.Post("/player/supplies", RefillSupplies);
        routes.Get("/player/getPveReward", call => Answer.Ok(game.Camps.RewardRate(call.Me)));
    }

    Answer Heal(Call call)
    {
        var me = call.Me;
        var s = game.Settings;
        var league = s.ServersParameters[me.League];
        double standing = game.Realm.Standing(me);
        // The last band that still covers the standing counts. With bands of 100, 50 and 10 in
        // that order, a standing of 30 falls under 50. One band has to match, or Last throws.
        if (league.Rank.Last(band => standing <= band.Percent) is { WoundedAllowed: false })
            return new(Codes.NothingToHeal);
        var price = BattleRules.HealPrice(
            me.Stock.Wounded,
            me.Level,
            new(s.RewardMultiplicator, s.WoundedArmyCurveAmplitude, s.WoundedArmyCurvedelay, s.WoundedArmyLimitMax, s.WoundedArmyLowLevel),
            league.WoundedArmyPriceMultiplicator
        );
        if (!game.Purse.PaySapphires(me, price))
            return new(Codes.HealingTooDear);
        // Keeps the number before the stock is emptied, since garrison and report both need it.
        if (me.Stock.Wounded is > 0 and var healed)
        {
            me.Stock.Wounded = 0;
            game.Garrisons.Add(game.World.HomeOf(me), healed);
            // Kept but not delivered: there is no movement a client could wait for, so it is read
            // through /report.
            game.Reports.Keep(
                me,
                new()
                {
                    Id = game.World.NewId("h"),
                    Kind = BattleReport.Healed,
                    Start = game.Now,
                    End = game.Now,
                    Sent = healed,
                }
            );
        }
        return Answer.Done;
    }

    /// <summary>Players with purchases pay; for the others an advert pays, with a pause until the next.</summary>
    Answer RefillSupplies(Call call)
    {
        var me = call.Me;
        var nextAdvert = me.Dailies.SuppliesDate?.AddMilliseconds(game.Settings.SuppliesTimeoutForWatchAdInMs);
        // A buyer pays each time and has no pause. For others a missing date compares as false, so
        // the first refill goes through; with a timeout of 600000 ms, one at 12:00 blocks the next
        // until 12:10.
        if (me.Purchases.Any ? !game.Purse.PaySapphires(me, SuppliesPrice) : nextAdvert > game.Now)
            return Answer.Refused;
        me.Dailies.SuppliesDate = game.Now;
        return Answer.Ok(game.Granter.Grant(me, new() { Supplies = Purse.DailySupplies(me) }));
    }

    sealed record Since(DateTime D);
}
