namespace Vardholm.Rules;

/// <summary>One achievement: what it counts, its goal, the achievement to be done before it, and the sapphires it pays.</summary>
public sealed record AchievementRule(string Id, string Tag, long Max, string Req, int Reward);

/// <summary>The achievements, from Achievements.json. Clients count them and show them; servers pay.</summary>
public static class Achievements
{
    public static readonly IReadOnlyList<AchievementRule> All = RuleFile.Read<AchievementRule[]>("Achievements.json");

    static readonly Dictionary<string, AchievementRule> ById = All.ToDictionary(rule => rule.Id);

    public static AchievementRule? Find(string id) => ById.GetValueOrDefault(id);
}
