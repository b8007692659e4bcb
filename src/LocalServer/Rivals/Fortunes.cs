namespace Vardholm.LocalServer;

/// <summary>
/// What a season after the first brings to each computer player. The strong stay among the strong, but who of them wins is open, and
/// where players have climbed the league, everybody is stronger.
/// </summary>
static class Fortunes
{
    const double Form = 1.5,
        Temper = 1.4,
        Ease = 0.8;
    const int MostEases = 5;
    static readonly TimeSpan halfSeason = TimeSpan.FromDays(Season.Days / 2);

    /// <summary>By the player's league; in higher ones as in the last.</summary>
    static readonly double[] land = [1, 1, 1.5, 2.2, 3.3, 5];

    /// <summary>Share of the common power at the season's end, from the weakest lord, 0, to the strongest, 1.</summary>
    static readonly (double, double)[] standings =
    [
        (0, Math.Log(.004)),
        (.25, Math.Log(.03)),
        (.5, Math.Log(.17)),
        (.67, Math.Log(.42)),
        (.8, Math.Log(.8)),
        (.9, Math.Log(1.7)),
        (1, Math.Log(3.5)),
    ];

    /// <summary>The middle of the board catches up late, the best begin strong.</summary>
    static readonly (double, double)[] course = [(0, 1), (.3, 1.2), (.67, 2), (.9, 1), (1, .6)];

    /// <summary>What the rival is to be worth when the land is so old.</summary>
    public static double Power(Rival rival, TimeSpan age) => rival.Ambition * Math.Pow(rival.Tilt, age / halfSeason - 2) * CommonPower.After(age);

    /// <param name="place">From 0, the weakest, to 1.</param>
    public static void Draw(Rival rival, double place, double land, Random random)
    {
        rival.Ambition = Math.Exp(Polyline.At(standings, place)) * land * Luck(random, Form);
        rival.Tilt = Polyline.At(course, place) * Luck(random, Temper);
    }

    /// <summary>How strong the lords are for these players: the mean, so that a beginner beside a veteran finds his place too.</summary>
    public static double Land(IReadOnlyCollection<Player> players) =>
        players.Count == 0 ? 1 : Math.Exp(players.Average(player => Math.Log(Land(player))));

    /// <summary>Who stays in his league finds it easier each season: the best of it have moved on.</summary>
    static double Land(Player player)
    {
        int stays = player.Seasons.AsEnumerable().Reverse().TakeWhile(season => season.League == player.League).Count();
        return land[Math.Min(player.League, land.Length - 1)] * Math.Pow(Ease, Math.Min(stays, MostEases));
    }

    static double Luck(Random random, double most) => Math.Pow(most, 2 * random.NextDouble() - 1);
}
