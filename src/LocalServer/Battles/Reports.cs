namespace Vardholm.LocalServer;

/// <summary>Writes the participants of reports and brings reports to their players.</summary>
sealed class Reports(Game game)
{
    /// <summary>
    /// Clients start to wait for a report when they see the army arrive. One that comes too early or too late makes them ask
    /// again and reopen the channel.
    /// </summary>
    static readonly TimeSpan Delay = TimeSpan.FromSeconds(0.4);

    public IEnumerable<BattleReport> Since(Player player, DateTime date) => player.Reports.Where(r => r.Date > date).Select(r => r.Content);

    /// <summary>The key under which a client waits for the report of a leg.</summary>
    public static string Key(Movement movement, int leg) => movement.IsScout ? $"{movement.Id}s{leg}" : movement.Id;

    public void Deliver(Player? player, Movement movement, int leg, BattleReport report)
    {
        if (player?.AccountId == null)
            return;
        Keep(player, report);
        var mvt = new
        {
            _id = movement.Id,
            f = -1,
            t = movement.IsScout ? leg : -1,
        };
        game.Timeline.At(
            game.Now + Delay,
            () =>
            {
                game.Push(player.Id, report.Camp < 0 ? "report:emit" : "report:pve:emit", new { mvt, report });
                game.Realm.TellPower(player);
            }
        );
    }

    public void Keep(Player player, BattleReport report)
    {
        player.Reports.Add(new(report.Id, report.End, report));
        if (player.Reports.Count(IsAlike) > game.Settings.BattleReportMaxLoading)
            player.Reports.RemoveAt(player.Reports.FindIndex(IsAlike));

        bool IsAlike(Report known) => known.Content.Pile == report.Pile;
    }

    public string Describe(Player player) =>
        Json.Text(
            new
            {
                _id = player.Id,
                l = player.Level,
                lB = game.Realm.Power(player),
                a = player.Look,
                u = player.Name,
                cLn = game.World.ClanOf(player)?.Name ?? "",
                iv = new { pr = player.Stock.Prestige },
            }
        );

    public static string Describe(City city) =>
        Json.Text(
            new
            {
                c = new { l = city.Level, n = city.Name },
                l = city.Loc,
                t = city.Type,
            }
        );

    /// <summary>Skills with their percent, whole as in every report: clients work out by these numbers what comes home.</summary>
    public int[][] SkillsOf(Player? player, params int[] skills) => player == null ? [] : [.. skills.Select(s => new[] { s, Percent(player, s) })];

    public int[][] SkillsOf(Movement army, params int[] skills) => [.. skills.Select(s => new[] { s, Percent(army, s) })];

    public int Percent(Player? player, int skill) => player == null ? 0 : (int)MathF.Round(game.Bonuses.Full(player, skill));

    public int Percent(Movement army, int skill) => (int)MathF.Round(game.Bonuses.Full(army, skill));
}
