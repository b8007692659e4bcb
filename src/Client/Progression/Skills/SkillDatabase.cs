namespace Vardholm.Client;

/// <summary>What is known of each skill, by its id.</summary>
public sealed class SkillDatabase
{
    /// <summary>Of a skill that has no limit.</summary>
    public const int NoClamp = -1;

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

    /// <summary>What a temple adds to the skill that it strengthens, in percent.</summary>
    public static float TempleBonus(int skillId) => GetPercentFor(skillId, GameSettings.templeBonus);

    /// <summary>The most that the skill can give, as a fraction; 0 without a limit.</summary>
    public static float GetMaxBonus(int skillId) =>
        GameSettings.skills?.GetValueOrDefault(skillId) is { max: not Skills.NoLimit } skill ? skill.max * .01f : 0;

    /// <summary>What everybody has without any level, as a fraction.</summary>
    public static float GetFlatBonus(int skillId) => (GameSettings.skills?.GetValueOrDefault(skillId)?.baseValue ?? 0) * .01f;

    /// <summary>The same in whole percents.</summary>
    public static int FlatPercent(int skillId) => (int)MathF.Round(GetFlatBonus(skillId) * 100);

    /// <summary>The most that tree and items can give, in percent.</summary>
    public static int GetMaxClamp(int skillId) =>
        (int)MathF.Round(GetMaxBonus(skillId) * 100) is not 0 and var max ? max - FlatPercent(skillId) : NoClamp;

    public static string GetName(int skillId) => Utils.Text($"VH_SKILL_NAME_{skillId}");

    /// <summary>What opens the skill.</summary>
    public static string GetRequires(int skillId) => Utils.Text($"VH_SKILL_REQUIRE_{skillId}");

    /// <summary>What a level gives, what comes without one, and how far it goes.</summary>
    public static string GetDesc(int skillId)
    {
        var key = skillId == Skills.Scavenger ? "VH_SKILL_DESC_6-2" : $"VH_SKILL_DESC_{skillId}";
        var text = Utils.texts.Format(key, Percent(GetMultiplicator(skillId)) + " ");
        int flat = FlatPercent(skillId),
            limit = GetMaxClamp(skillId);
        if (flat > 0)
            text += $" <b>{Utils.texts.Format("VH_SKILLTREE_BASESURVIVAL", flat)}</b>";
        if (limit > 0)
            text += $" {Utils.texts.Format("VH_MAX", NumberFormat.Percent($"{limit + flat}"))}";
        return text;
    }

    /// <summary>Percents as they are written everywhere: without digits that say nothing.</summary>
    public static string Number(float percent) => percent.ToString("0.##", Utils.texts.Culture);

    /// <summary>What something gives to a skill.</summary>
    public static string Percent(float gain) => NumberFormat.Percent($"+{Number(gain)}");

    public static TempleType GetTempleType(int skillId) =>
        skillId == 0 ? TempleType.None : Array.Find(Enum.GetValues<TempleType>(), type => GetSkillFromTempleType(type) == skillId);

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
