namespace Vardholm.Client;

/// <summary>The worth of a skill for the own player, part by part, in percent.</summary>
public readonly record struct SkillValue(int Skill, float Tree, float Items, float Temples)
{
    public static SkillValue Of(int skill, int treeLevel)
    {
        var known = hub.skillsManager;
        return new(
            skill,
            SkillDatabase.GetPercentFor(skill, treeLevel),
            hub.inventoryData.inventoryStats.GetValueOrDefault(skill),
            known.GetSkillByTempleId(skill, true)
        );
    }

    public float Sum => Tree + Items + Temples;

    /// <summary>More would change nothing.</summary>
    public bool IsFull => SkillDatabase.GetMaxClamp(Skill) is > 0 and var limit && Sum >= limit;

    /// <summary>With what everybody has, and no more than the skill allows.</summary>
    public float Total =>
        SkillDatabase.FlatPercent(Skill)
        + (SkillDatabase.GetMaxClamp(Skill) is not SkillDatabase.NoClamp and var limit ? Math.Clamp(Sum, 0, limit) : Sum);
}
