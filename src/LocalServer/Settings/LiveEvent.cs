namespace Vardholm.LocalServer;

/// <summary>A week-long event that rewards steps of one counter.</summary>
sealed record LiveEvent(string Name, string Field, RewardStep[] Steps, RewardData[] IapGain);

sealed record RewardStep(long Goal, RewardData Gain);
