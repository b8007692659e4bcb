namespace Vardholm.Client;

/// <summary>A skill that took part in a battle, and its percentage.</summary>
public readonly record struct SkillBonus(int Skill, int Value);
