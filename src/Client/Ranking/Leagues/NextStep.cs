namespace Vardholm.Client;

/// <summary>What leads to the next band of the league.</summary>
/// <param name="Place">The worst place, from 1, that is in it.</param>
/// <param name="Valour">What the player lacks to be there; none when the board does not show that place.</param>
readonly record struct NextStep(int Place, double? Valour)
{
    /// <summary>None from the last band on.</summary>
    /// <param name="known">Lines of the board, from whatever part of it.</param>
    public static NextStep? From(LeaderBoardData board, IEnumerable<LeaderBoardItemData> known, LeagueSetting league, int band, double mine)
    {
        if (band + 1 >= (league.rank?.Length ?? 0))
            return null;
        int place = Math.Max(1, (int)MathF.Floor(league.rank![band + 1].percent * board.c + .001f));
        double least = GameSettings.leaderboardMinPower;
        if (board.rank < place) // only power keeps the player down
            return new(place, Math.Max(1, least - mine));
        return new(
            place,
            known.FirstOrDefault(entry => entry.r == place - 1) is { } holder ? Math.Max(1, Math.Max(holder.lB + 1, least) - mine) : null
        );
    }
}
