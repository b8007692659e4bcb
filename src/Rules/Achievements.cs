using System.Text.Json;

namespace Vardholm.Rules;

/// <summary>One achievement: what it counts, its goal, the achievement to be done before it, and the sapphires it pays.</summary>
public sealed record AchievementRule(string Id, string Tag, long Max, string Req, int Reward);

/// <summary>The achievements, from Achievements.json. Clients count them and show them; servers pay.</summary>
public static class Achievements
{
    public static readonly IReadOnlyList<AchievementRule> All = Read();

    static readonly Dictionary<string, AchievementRule> ById = All.ToDictionary(rule => rule.Id);

    public static AchievementRule? Find(string id) => ById.GetValueOrDefault(id);

    static AchievementRule[] Read()
    {
        using var stream = typeof(Achievements).Assembly.GetManifestResourceStream("Achievements.json")!;
        return JsonSerializer.Deserialize<AchievementRule[]>(stream, JsonSerializerOptions.Web)!;
    }
}
