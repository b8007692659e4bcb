/*
 * Sorts players by power or prestige and clans by the summed power of their members, the highest
 * first. Nothing is kept between calls: each asks the realm or the stock for the present figures.
 * The orders are sorted only when they are walked, and again on each walk, so callers that need
 * one more than once make a list first.
 */
namespace Vardholm.LocalServer;

/// <summary>Who stands where. Places count from 1.</summary>
sealed class Ranking(Game game)
{
    public (double Power, int Place) Of(Clan clan)
    {
        var all = Clans().ToList();
        var (_, power) = all.Find(entry => entry.Clan == clan);
        // Equals share a place: with 50, 40, 40 and 10, both clans with 40 are second. A clan that
        // is not found has power 0.
        return (power, 1 + all.Count(entry => entry.Score > power));
    }

    /// <summary>Place in an order that holds the player.</summary>
    public static int Place(Player player, IEnumerable<(Player Player, double Score)> order) =>
        order.TakeWhile(entry => entry.Player != player).Count() + 1;

    public IEnumerable<(Player Player, double Score)> ByPower()
    {
        // Fetched once for the whole order; a player without an entry counts as 0.
        var powers = game.Realm.Powers();
        return Order(game.World.Players.Values, player => powers.GetValueOrDefault(player.Id));
    }

    public IEnumerable<(Player Player, double Score)> ByPrestige() => Order(game.World.Players.Values, player => player.Stock.Prestige);

    public IEnumerable<(Clan Clan, double Score)> Clans()
    {
        var powers = game.Realm.Powers();
        return Order(game.World.Clans.Values, clan => clan.Members.Sum(id => powers.GetValueOrDefault(id)));
    }

    /// <summary>
    /// The rank is passed on as given, and callers here count it from 0.
    /// </summary>
    public LeaderboardEntry Entry(Player player, double score, int rank) =>
        new(player.Id, player.Name, rank, score, [], player.Look, game.World.HomeOf(player).Loc, player.Stock.Prestige);

    /// <summary>The board by power and its best players, as they stand now.</summary>
    public (Leaderboard Board, List<SeasonLeader> Leaders) Final()
    {
        const int Kept = 100,
            Podium = 10;
        var order = ByPower().ToList();
        // Leaders count from 1, unlike the entries of the board below. The cast cuts off the
        // fraction of the power.
        var leaders = order.Take(Podium).Select((entry, rank) => Leader(entry.Player, (long)entry.Score, rank + 1));
        return (
            new(order.Count, Leaderboard.Unranked, [.. order.Take(Kept).Select((entry, rank) => Entry(entry.Player, entry.Score, rank))]),
            [.. leaders]
        );
    }

    SeasonLeader Leader(Player player, long power, int rank) =>
        new(rank, player.Name, game.World.ClanOf(player)?.Name ?? "", player.Level, power, player.Stock.Prestige, player.Look);

    /// <summary>
    /// The sort is stable: equal scores stay in the order in which they came.
    /// </summary>
    static IEnumerable<(T, double)> Order<T>(IEnumerable<T> all, Func<T, double> score) =>
        all.Select(one => (one, score(one))).OrderByDescending(entry => entry.Item2);
}
