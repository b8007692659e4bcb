namespace Vardholm.LocalServer;

/// <summary>A reward that a link outside the game may name.</summary>
sealed record NamedReward(string Key, RewardData Reward);
