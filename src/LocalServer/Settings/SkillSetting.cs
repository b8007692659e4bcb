namespace Vardholm.LocalServer;

/// <summary>Percent points of a skill for each level, its cap (<see cref="Skills.NoLimit"/>: none) and what everybody has.</summary>
sealed record SkillSetting(float Value, int Max, int BaseValue);
