namespace Vardholm.LocalServer;

/// <summary>Weeks begin on Monday at 00:00 UTC.</summary>
static class Calendar
{
    public static readonly DateTime FirstMonday = new(2025, 1, 6, 0, 0, 0, DateTimeKind.Utc);

    public static DateTime Monday(DateTime now) => now.Date.AddDays(-(((int)now.DayOfWeek + 6) % 7));

    /// <summary>Which of `count` weekly turns runs now.</summary>
    public static int Turn(DateTime now, int count) => (int)Math.Floor((Monday(now) - FirstMonday).TotalDays / 7) % count;

    /// <summary>For each turn the week in which it runs next, or runs now.</summary>
    public static DateTime[][] Weeks(DateTime now, int count) =>
        [
            .. Enumerable
                .Range(0, count)
                .Select(turn => Monday(now).AddDays(7 * ((turn - Turn(now, count) + count) % count)))
                .Select(start => new[] { start, start.AddDays(7).AddSeconds(-1) }),
        ];
}
