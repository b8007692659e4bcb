/*
 * Fights out a raid on a camp and works out how much camps yield to a player. Raid computes the
 * battle and its loot, writes them into a report, books them to the player, delivers the report
 * and sends the survivors home. The reward rate comes from the movement's promise if it has one,
 * otherwise from the player's present place on the board.
 */
namespace Vardholm.LocalServer;

/// <summary>
/// Raids on marauder camps. Clients place the camps themselves; the server knows a camp only by the tile and level of an order.
/// </summary>
sealed class Camps(Game game)
{
    const double ItemChance = 1.0 / 20;

    public void Raid(Movement movement, Player player)
    {
        var leg = movement.Legs[0];
        double enemies = game.Settings.Marauders.Army.At(movement.Camp),
            rate = movement.Promise?.Rate ?? RewardRate(player);
        // A camp has neither wall nor skills, so the number of its soldiers is also its defence
        // power.
        var fight = Fight.Of(leg.Army, BattleRules.AttackPower(leg.Army, game.Bonuses.Full(movement, Skills.Striker)), (long)enemies, enemies);
        double gold = fight.AttackerWins ? CampRules.Gold(enemies, rate) : 0;
        long freed = fight.AttackerWins ? CampRules.Prisoners(enemies, rate) : 0;
        // The chance is drawn only after a victory, and 1 in 20 of these brings an item.
        int[] items =
            fight.AttackerWins && game.Random.NextDouble() < ItemChance
                ? [Items.Id(game.Random.Next(Items.Types), 0, game.Random.Next(Items.Families))]
                : [];
        var report = new BattleReport
        {
            Id = movement.Id,
            Start = movement.Start,
            End = movement.Arrival,
            Attacker = game.Reports.Describe(player),
            From = Reports.Describe(game.World.Cities[leg.From!]),
            AttackerWon = fight.AttackerWins,
            Sent = leg.Army,
            AttackerLoss = fight.AttackerLoss,
            AttackerLoot = new(Camp: gold, Recruits: freed),
            AttackerWounded = (long)(fight.AttackerLoss * Sieges.Wounded),
            AttackerItems = items,
            SkillLists = new(
                [
                    .. game.Reports.SkillsOf(movement, Skills.Striker, Skills.Fearless),
                    [Skills.Savior, CampRules.Percent(CampRules.Savior, rate)],
                    [Skills.Reclaimer, CampRules.Percent(CampRules.Reclaimer, rate)],
                ],
                []
            ),
            Camp = movement.Camp,
        };

        player.Stock.Gold += gold;
        player.Stock.Wounded += report.AttackerWounded;
        foreach (int item in items)
            game.Granter.AddItem(player, item);
        // These fallen are back in the main city at once, on top of the wounded: of 1000 fallen,
        // 15 percent Fearless returns 150, and 200 more can be healed.
        game.Garrisons.Add(game.World.HomeOf(player), fight.AttackerLoss * game.Reports.Percent(movement, Skills.Fearless) / 100.0);
        game.Reports.Deliver(player, movement, 0, report);
        // Freed soldiers march with the survivors: 5000 sent, 1200 fallen and 300 freed make 4100.
        // With nobody left there is no march.
        if (leg.Army - fight.AttackerLoss + freed is > 0 and var left)
            game.Marches.ReturnHome(player, leg with { Army = left });
    }

    /// <summary>Factor on what a camp gives up, by the player's place on the board: the best earn most.</summary>
    public float RewardRate(Player player)
    {
        int percentile = CampRules.Percentile(Ranking.Place(player, game.Ranking.ByPower()) - 1, game.World.Players.Count);
        var rates = game.Settings.Marauders.RewardRatePerRank;
        // The first rate that reaches the percentile counts, so they must be listed from low to
        // high. With 10 and 50, a percentile of 30 takes the second, and 80 falls back to the
        // last.
        return (rates.FirstOrDefault(r => percentile <= r.Percentile) ?? rates[^1]).Rate;
    }
}
