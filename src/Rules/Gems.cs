namespace Vardholm.Rules;

/// <summary>A gem is of a skill, of one of six rarities (the leagues), and of a level.</summary>
public static class Gems
{
    public static readonly IReadOnlyList<GemKind> All = RuleFile.Read<GemKind[]>("Gems.json");

    public const int Rarities = 6;

    /// <summary>Two gems of a level make one of the next.</summary>
    public const int ForNextLevel = 2;

    /// <summary>Skill levels that a gem gives.</summary>
    public static float SkillPoints(int rarity, int level) => (rarity + 1) * 0.5f * level;
}
