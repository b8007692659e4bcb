namespace Vardholm.LocalServer;

/// <summary>What hampers attacks on much weaker players.</summary>
sealed record DemotivationSettings(float TriggerRatioInpercent, int MaxSimultaneousAttacksInclusive, float WallMult, float SpeedMult);
