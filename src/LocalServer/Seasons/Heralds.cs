namespace Vardholm.LocalServer;

/// <summary>They count at the end of a season: who stands where, what it earns, who changes the league.</summary>
sealed class Heralds(Game game)
{
    const int LeastMinutes = 5;

    /// <summary>By band.</summary>
    static readonly int[] prestige = [1, 2, 3, 5, 10, 20];

    /// <summary>Writes the season down and rewards who played it. Of a season that nobody played nothing is kept.</summary>
    /// <returns>The players by their place.</returns>
    public List<Player> Count()
    {
        var season = game.World.Season;
        var order = game.Ranking.ByPower().ToList();
        var people = order.Select(entry => entry.Player).Where(player => player.Rival == null).ToList();
        if (people.Exists(HasPlayed))
        {
            for (int rank = 0; rank < order.Count; rank++)
                Reward(order[rank].Player, season, rank, order.Count, order[rank].Score);
            (season.Board, season.Leaders) = game.Ranking.Final();
            game.World.PastSeasons.Add(season);
        }
        foreach (var player in people)
        {
            game.FeatBook.Look(player); // what he has reached since he last asked goes with the land
            player.Purchases.Renew(game.Settings.CustomPacks, PackPeriod.Season);
            game.Occasions.NewSeason(player);
        }
        return people;
    }

    /// <summary>What the season chests hold that the player has not opened yet, the oldest first: each pays for its own season.</summary>
    public IEnumerable<RewardData> Chests(Player player) =>
        player.Seasons.TakeLast(player.Stock.Boxes.SeasonChests).Select(season => Bands(season.League)[season.Band].Gain);

    static bool HasPlayed(Player player) => player.Attention.Minutes >= LeastMinutes;

    /// <summary>A chest may come from a league that has been given up since.</summary>
    LeagueBand[] Bands(int league) => game.Settings.ServersParameters[Math.Min(league, game.Settings.LastLeague)].Rank;

    void Reward(Player player, Season season, int rank, int count, double power)
    {
        if (player.Rival == null && !HasPlayed(player))
            return;
        double ratio = 1 - (rank + 1.0) / count;
        var bands = Bands(player.League);
        int band = power < game.Settings.LeaderboardMinPower ? 0 : Math.Max(0, Array.FindLastIndex(bands, b => ratio >= 1 - b.Percent));
        player.Stock.Prestige += prestige[band];
        if (player.Rival != null)
            return;
        // Clients show the results of the newest chest alone.
        foreach (var gain in Chests(player).ToList())
            game.Mail.Send(player, Letter.System, "VH_MAIL_SEASONCHEST", gain);
        player.Stock.Boxes.SeasonChests = 1;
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
                prestige[band]
            )
        );
        int league = player.League;
        player.League = Math.Clamp(league + bands[band].LeagueMove, 0, game.Settings.LastLeague);
        if (player.League > league)
            game.Occasions.Risen(player);
    }
}
