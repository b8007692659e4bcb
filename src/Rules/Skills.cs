namespace Vardholm.Rules;

/// <summary>Skill ids, as trees, items, temples and reports name them.</summary>
public static class Skills
{
    /// <summary>The `max` of a skill without a cap.</summary>
    public const int NoLimit = 9999;

    public const int Knight = 1,
        Recruiter = 2,
        Striker = 3,
        Rusher = 4,
        Hunter = 5,
        Scavenger = 6,
        Cautious = 7,
        Salvager = 8,
        Prosperous = 9,
        Guardian = 10,
        Fearless = 11,
        Brave = 12,
        Savior = 13,
        Reclaimer = 14;

    /// <summary>
    /// The part of a skill that comes from tree and items, in percent points. It may only fill what the base value leaves
    /// below `max`; a `max` of <see cref="NoLimit"/> means no limit.
    /// </summary>
    public static float OwnPart(float value, int treeLevel, float items, int max, int baseValue)
    {
        float sum = items + value * treeLevel;
        int limit = max == NoLimit ? 0 : max;
        return limit == 0 ? sum : Math.Clamp(sum, 0, limit - baseValue);
    }
}
