namespace Vardholm.Client;

/// <summary>What is known of each skill, by its id.</summary>
public sealed class SkillDatabase
{
    /// <summary>Icons, by skill id.</summary>
    public static readonly IReadOnlyList<string> skillIcone =
    [
        "help",
        "skill-knight",
        "skill-recruiter",
        "skill-striker",
        "skill-rusher",
        "skill-hunter",
        "skill-scavenger",
        "skill-cautious",
        "skill-salvager",
        "skill-prosperous",
        "skill-guardian",
        "skill-fearless",
        "skill-brave",
    ];

    /// <summary>All kinds of gems.</summary>
    public static readonly IReadOnlyList<InventoryGemScriptableObject> gems = [.. Gems.All.Select(kind => new InventoryGemScriptableObject(kind))];

    static readonly Dictionary<string, InventoryGemScriptableObject> gemsById = gems.ToDictionary(gem => gem._id);

    public static InventoryGemScriptableObject? GetGemSOFromID(int id) =>
        gemsById.GetValueOrDefault(id.ToString(System.Globalization.CultureInfo.InvariantCulture));

    /// <summary>What one point of the skill adds, in percent.</summary>
    public static float GetMultiplicator(int skillId) => GameSettings.skills?.GetValueOrDefault(skillId)?.value ?? 0;

    public static float GetPercentFor(int skillID, float points) => GetMultiplicator(skillID) * points;

    /// <summary>The most that the skill can give, as a fraction; 0 without a limit.</summary>
    public static float GetMaxBonus(int skillId) => GameSettings.skills?.GetValueOrDefault(skillId) is { max: not 9999 } skill ? skill.max * .01f : 0;

    public static string GetName(int skillId) => Utils.Text($"VH_SKILL_NAME_{skillId}");

    /// <summary>The skill that a temple strengthens; 0 for none.</summary>
    public static int GetSkillFromTempleType(TempleType templeType) =>
        templeType switch
        {
            TempleType.Army => Skills.Recruiter,
            TempleType.Gold => Skills.Prosperous,
            TempleType.Attack => Skills.Striker,
            TempleType.Defence => Skills.Guardian,
            TempleType.MvntExt => Skills.Rusher,
            _ => 0,
        };

    /// <summary>Of the skill that a temple strengthens.</summary>
    public static string IconOf(CityData temple) => skillIcone[GetSkillFromTempleType(temple.templeType)];
}
