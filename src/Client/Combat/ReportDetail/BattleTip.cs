namespace Vardholm.Client;

/// <summary>What would have helped the player most in a battle.</summary>
public readonly record struct BattleTip(string Key, string Icon)
{
    public static BattleTip? Of(PvpBattleReportData br)
    {
        var skills = hub.skillsManager;
        var tree = GameManager.Data!.player.skillTree;
        // The skill that counted on the own side, and the one that did not.
        var (used, other) = br.isAttack ? (Skills.Striker, Skills.Guardian) : (Skills.Guardian, Skills.Striker);
        var (survival, had) = br.isAttack ? (Skills.Fearless, br.GetDetailFrom(Skills.Fearless)) : (Skills.Brave, br.GetDetailTo(Skills.Brave));
        return skills.GetInventoryStat(used) < skills.GetInventoryStat(other) ? new("VH_TIP_ITEMS", "inventory")
            : tree.GetValueOrDefault(used) < tree.GetValueOrDefault(other) ? new("VH_TIP_SKILLTREE", "skills")
            : SkillDatabase.GetMaxBonus(survival) * 100 > had ? new("VH_TIP_REVIVE", "heal")
            : br.isAttack && Strength.OfAttacker(br).Total < Strength.OfDefender(br).Wall ? new("VH_TIP_WALLS", "wall")
            : skills.GetSkillByTempleId(used, true) <= 0 ? new("VH_TIP_TEMPLES", "temple")
            : null;
    }
}
