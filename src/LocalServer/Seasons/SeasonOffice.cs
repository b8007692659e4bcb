namespace Vardholm.LocalServer;

/// <summary>Ends seasons: ranks everybody, pays prestige and chests, moves players between leagues, and begins the next.</summary>
sealed class SeasonOffice(Game game)
{
    const int LastLeague = 5;

    /// <summary>Time for clients to draw the curtain before the next season opens.</summary>
    static readonly TimeSpan Curtain = TimeSpan.FromMinutes(1);

    /// <summary>By band.</summary>
    static readonly int[] Prestige = [1, 2, 3, 5, 10, 20];

    public bool IsOver => game.Now >= game.World.Season.End;

    public void Resume()
    {
        if (IsOver)
            Settle();
        else
            PlanEnd();
    }

    void PlanEnd() => game.Timeline.At(game.World.Season.End + Curtain, Settle);

    void Settle()
    {
        game.Rivals.Grow();
        var season = game.World.Season;
        var order = game.Ranking.ByPower().ToList();
        for (int rank = 0; rank < order.Count; rank++)
            Settle(order[rank].Player, season, rank, order.Count, order[rank].Score);
        (season.Board, season.Leaders) = game.Ranking.Final();
        game.World.PastSeasons.Add(season);
        PartClans();
        game.World.Season = Season.From(game.Now, season.Number + 1);
        PlanEnd();
    }

    void Settle(Player player, Season season, int rank, int count, double power)
    {
        double ratio = 1 - (rank + 1.0) / count;
        var bands = game.Settings.ServersParameters[player.League].Rank;
        int band = power < game.Settings.LeaderboardMinPower ? 0 : Math.Max(0, Array.FindLastIndex(bands, b => ratio >= 1 - b.Percent));
        player.Stock.Prestige += Prestige[band];
        player.Stock.Boxes.SeasonChests++;
        player.Purchases.Renew(game.Settings.CustomPacks, PackPeriod.Season);
        player.Seasons.Add(
            new(
                season.Number,
                season.Start,
                season.End,
                player.League,
                rank + 1,
                100.0 * (rank + 1) / count,
                band,
                player.Level,
                (long)power,
                Prestige[band]
            )
        );
        int league = player.League;
        player.League = Math.Clamp(league + bands[band].LeagueMove, 0, LastLeague);
        if (player.League > league)
            game.Occasions.Risen(player);
        game.Occasions.NewSeason(player);
    }

    /// <summary>A clan plays in the league of its leader; who has left that league leaves the clan. Computer players go where their visitors go.</summary>
    void PartClans()
    {
        foreach (var clan in game.World.Clans.Values)
        {
            var members = clan.Members.Select(id => game.World.Players[id]).ToList();
            var leader = game.World.Players[clan.Leader];
            if (leader.Rival != null)
                leader = members.Where(member => member.Rival == null).MaxBy(game.Realm.Power) ?? leader;
            foreach (var rival in members.Where(member => member.Rival != null))
                rival.League = leader.League;
            foreach (var member in members.Where(member => member.League != leader.League))
                Part(member, clan);
        }
    }

    void Part(Player member, Clan clan)
    {
        game.Clans.Leave(member, clan, ChatEntry.Left);
        if (member.AccountId is { } account)
            game.World.Accounts[account].Data["KICKED_BY_LEAGUE"] = "True";
    }
}
