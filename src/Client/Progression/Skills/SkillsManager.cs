namespace Vardholm.Client;

/// <summary>What the own player's skills are worth, in percent: from the skill tree, from items, from temples and their templars.</summary>
public sealed class SkillsManager : Component
{
    /// <summary>The worth of a level of each skill that a temple strengthens.</summary>
    readonly Dictionary<int, float> _skillFromTemples = [];

    /// <summary>From tree and items. The base that everybody has and the temples come on top.</summary>
    public float GetSkill(int skillId, bool skillTreeOnly = false)
    {
        if (!me.skillTree.TryGetValue(skillId, out int level))
            return 0;
        float items = skillTreeOnly ? 0 : hub.inventoryData.inventoryStats.GetValueOrDefault(skillId),
            own = items + SkillDatabase.GetPercentFor(skillId, level);
        int limit = SkillDatabase.GetMaxClamp(skillId);
        return limit == SkillDatabase.NoClamp ? own : Math.Clamp(own, 0, limit);
    }

    public int GetSkillTreeStat(int id) => me.skillTree.GetValueOrDefault(id);

    /// <summary>Whole percents from items.</summary>
    public int GetInventoryStat(int id) => (int)MathF.Round(hub.inventoryData.inventoryStats.GetValueOrDefault(id));

    /// <summary>Percent from the temples that count for the player.</summary>
    /// <param name="getTemplar">Their templars too.</param>
    public float GetSkillByTempleId(int skillDescriptionId, bool getTemplar = false)
    {
        float temple = _skillFromTemples.GetValueOrDefault(skillDescriptionId) * GameSettings.templeBonus;
        return temple != 0 && getTemplar ? temple + GetTemplarBonusByID(skillDescriptionId) : temple;
    }

    /// <summary>How many templars serve a skill: those of the whole clan.</summary>
    public static int GetTemplarMultByID(int skillDescriptionId) =>
        me.IsInClan ? hub.clanController.templar(skillDescriptionId) : me.templar.GetValueOrDefault(skillDescriptionId);

    /// <summary>Percent that templars add to a temple's skill.</summary>
    public float GetTemplarBonusByID(int skillDescriptionId) =>
        GameSettings.templars.TryGetValue(skillDescriptionId, out var kind) ? kind.mB * GetTemplarMultByID(skillDescriptionId) : 0;

    /// <summary>Several temples of a kind help once.</summary>
    public void InitSkillsFromTemples()
    {
        _skillFromTemples.Clear();
        foreach (int skill in GetListTemple().Select(temple => temple.SkillDescriptionId))
            _skillFromTemples[skill] = SkillDatabase.GetMultiplicator(skill);
        UIEventManager.TriggerEvent(Events.RefreshTempleBonuses);
    }

    /// <summary>For a member of a clan those of the clan.</summary>
    public List<TempleItemData> GetListTemple() =>
        hub.gameData.MyClan is { } clan
            ? [.. clan.temples]
            :
            [
                .. me
                    .cities.Select(hub.gameData.GetCity)
                    .OfType<CityData>()
                    .Where(city => city.templeType != TempleType.None)
                    .Select(city => city.ToTempleItem()),
            ];

    /// <summary>Whether a temple of this kind would help: a second one adds nothing.</summary>
    public bool CanAttackTemple(TempleType type) => !_skillFromTemples.ContainsKey(SkillDatabase.GetSkillFromTempleType(type));

    public int GetDifferentTempleCount() => _skillFromTemples.Count;
}
