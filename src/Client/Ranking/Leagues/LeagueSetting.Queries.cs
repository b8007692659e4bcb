namespace Vardholm.Client;

/// <summary>What the bands mean for the end of the season.</summary>
public sealed partial class LeagueSetting
{
    const int Up = 1,
        Stay = 0,
        Down = -1;

    LeagueRank[] Ladder => rank ?? [];

    /// <summary>How many bands lead down, stay and lead up.</summary>
    public int[] GetRankMove() => [Count(Down), Count(Stay), Count(Up)];

    public int GetPercentToPromote() => Percent(Up);

    public int GetPercentToStay() => Percent(Stay);

    public int GetRankToPromote() => First(Up);

    public int GetMinRankToStay() => First(Stay);

    public int GetMaxRankToStay() => Last(Stay);

    public int GetMaxRankToDemote() => Last(Down);

    public bool WoundedAllAvailability() => Ladder.All(band => band.woundedAllowed);

    /// <summary>The whole percentage of a share; a half goes to the even neighbour.</summary>
    public static int Whole(float share) => (int)MathF.Round(share * 100);

    int Count(int move) => Ladder.Count(band => band.leagueMove == move);

    int Percent(int move) => Whole(Ladder.FirstOrDefault(band => band.leagueMove == move)?.percent ?? 0);

    int First(int move) => Math.Max(0, Array.FindIndex(Ladder, band => band.leagueMove == move));

    int Last(int move) => Math.Max(0, Array.FindLastIndex(Ladder, band => band.leagueMove == move));
}
