/*
 * Answers four routes with boards that Ranking works out anew for each call. Board cuts a range
 * out of an order of players and serves three of the routes, while clans have a method of their
 * own. Ranks in the entries count from 0, and each answer also carries the length of the whole
 * order and the caller's own position.
 */
namespace Vardholm.LocalServer;

/// <summary>The boards of the running season. An empty board is answered too: clients wait for ever for an answer that never comes.</summary>
sealed class LeaderboardCalls(Game game) : ICalls
{
    const int Top = 100,
        Around = 25;

    public void Declare(Routes routes)
    {
        routes.Get("/leaderboard/valor/getTop", call => Answer.Ok(Board(call.Me, game.Ranking.ByPower(), 0, Top)));
        routes.Get("/leaderboard/valor/getAround", call => Answer.Ok(AroundMe(call.Me)));
        routes.Get("/leaderboard/prestige/getTop", call => Answer.Ok(Board(call.Me, game.Ranking.ByPrestige(), 0, Top)));
        routes.Get("/leaderboard/clan/getTop", call => Answer.Ok(ClanBoard(call.Me)));
    }

    Leaderboard AroundMe(Player me)
    {
        var order = game.Ranking.ByPower().ToList();
        int own = Ranking.Place(me, order) - 1;
        // The end is excluded. Index 40 gives 15 to 65, 51 entries; index 3 gives 0 to 28, as
        // nothing stands above the first.
        return Board(me, order, Math.Max(0, own - Around), own + Around + 1);
    }

    Leaderboard Board(Player me, IEnumerable<(Player, double)> order, int from, int to)
    {
        var all = order.ToList();
        // Numbered before the cut, so entries keep their rank in the whole order.
        var entries = all.Select((entry, rank) => game.Ranking.Entry(entry.Item1, entry.Item2, rank)).Take(from..to);
        return new(all.Count, all.FindIndex(entry => entry.Item1 == me), [.. entries]);
    }

    Leaderboard ClanBoard(Player me)
    {
        var all = game.Ranking.Clans().ToList();
        // Searched in all clans, so a clan below the first 100 still learns its place.
        int own = all.FindIndex(entry => entry.Clan.Id == me.ClanId);
        var entries = all.Take(Top)
            .Select((entry, rank) => new LeaderboardEntry(entry.Clan.Id, entry.Clan.Name, rank, entry.Score, entry.Clan.Banner));
        return new(all.Count, own < 0 ? Leaderboard.Unranked : own, [.. entries]);
    }
}
