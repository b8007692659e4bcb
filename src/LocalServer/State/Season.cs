namespace Vardholm.LocalServer;

sealed class Season
{
    /// <summary>Clients hide date and level of the seasons before this one.</summary>
    public const int First = 23;
    public const int Days = 28;

    public int Number { get; init; } = First;
    public DateTime Start { get; init; }
    public DateTime End { get; init; }

    /// <summary>The final board by power, once the season is settled.</summary>
    public Leaderboard? Board { get; set; }
    public List<SeasonLeader> Leaders { get; set; } = [];

    public static Season From(DateTime day, int number = First) =>
        new()
        {
            Number = number,
            Start = day.Date,
            End = day.Date.AddDays(Days),
        };
}
