namespace Vardholm.Rules;

/// <summary>Which skills may take levels, given the levels of the others.</summary>
public static class SkillTree
{
    /// <summary>Levels at which a skill opens others.</summary>
    public static readonly int[] Gates = [5, 10];

    public static bool IsOpen(int skill, Func<int, int> level) =>
        skill switch
        {
            Skills.Recruiter or Skills.Striker or Skills.Prosperous or Skills.Guardian => true,
            Skills.Scavenger => level(Skills.Prosperous) >= 5 || level(Skills.Striker) >= 5,
            Skills.Salvager => level(Skills.Prosperous) >= 5 || level(Skills.Guardian) >= 5,
            Skills.Fearless => level(Skills.Recruiter) >= 5 || level(Skills.Striker) >= 5,
            Skills.Brave => level(Skills.Recruiter) >= 5 || level(Skills.Guardian) >= 5,
            Skills.Rusher => level(Skills.Recruiter) >= 10,
            Skills.Cautious => level(Skills.Prosperous) >= 10,
            _ => false,
        };
}
