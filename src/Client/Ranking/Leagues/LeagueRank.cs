namespace Vardholm.Client;

/// <summary>One band of a league.</summary>
public sealed class LeagueRank
{
    /// <summary>Share of the leaderboard, from the top, that this band and all better ones cover.</summary>
    public float percent;

    /// <summary>Leagues gained or lost by ending the season in this band.</summary>
    public int leagueMove;
    public float xpWallMultiplicator = 1;
    public bool woundedAllowed = true;
    public RewardData? gain;
}
