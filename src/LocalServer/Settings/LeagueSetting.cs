namespace Vardholm.LocalServer;

/// <summary>Rules of a league. Its bands run from the whole league down to the best.</summary>
sealed record LeagueSetting(float WoundedArmyPriceMultiplicator, float FearlessBonus, float BraveBonus, LeagueBand[] Rank);

/// <summary>The best `Percent` (1 is everybody) of a league: which way they go at the end of a season, and what they get.</summary>
sealed record LeagueBand(double Percent, int LeagueMove, RewardData Gain, bool WoundedAllowed = true);
