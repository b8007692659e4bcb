namespace Vardholm.Rules;

/// <summary>One achievement: what it counts, its goal, the achievement to be done before it, and the sapphires it pays.</summary>
public sealed record AchievementRule(string Id, string Tag, long Max, string Req, int Reward);

/// <summary>The achievements, from Achievements.json. Clients count them and show them; servers pay.</summary>
public static class Achievements
{
    public static readonly IReadOnlyList<AchievementRule> All = RuleFile.Read<AchievementRule[]>("Achievements.json");

    /// <summary>Tags that servers count as well. What a client adds to them is a preview: the server's number holds.</summary>
    public static readonly string[] CountedByServers =
    [
        "LVL",
        "CLV",
        "GOLD",
        "ATT",
        "ATTARM",
        "SCT",
        "MSC",
        "RGP",
        "WIN_ATT",
        "WIN_DEF",
        "CON_NEU",
        "CON_ENE",
        "KIL",
        "LOS",
        "BUY_1LB",
    ];

    static readonly Dictionary<string, AchievementRule> ById = All.ToDictionary(rule => rule.Id);

    public static AchievementRule? Find(string id) => ById.GetValueOrDefault(id);
}
