namespace Vardholm.Client;

/// <summary>What would have helped the player most in a battle.</summary>
public readonly record struct BattleTip(string Text, string Icon)
{
    public static BattleTip? Of(PvpBattleReportData br)
    {
        var skills = hub.skillsManager;
        var tree = GameManager.Data!.player.skillTree;
        // The skill that counted on the own side, and the one that did not.
        var (used, other) = br.isAttack ? (Skills.Striker, Skills.Guardian) : (Skills.Guardian, Skills.Striker);
        var (survival, had) = br.isAttack ? (Skills.Fearless, br.GetDetailFrom(Skills.Fearless)) : (Skills.Brave, br.GetDetailTo(Skills.Brave));
        return skills.GetInventoryStat(used) < skills.GetInventoryStat(other) ? Tip("VH_TIP_ITEMS", "inventory")
            : tree.GetValueOrDefault(used) < tree.GetValueOrDefault(other) ? Tip("VH_TIP_SKILLTREE", "skills")
            : SkillDatabase.GetMaxBonus(survival) * 100 > had ? Tip("VH_TIP_REVIVE", "heal")
            : br.isAttack && Strength.OfAttacker(br).Total < Strength.OfDefender(br).Wall ? Tip("VH_TIP_WALLS", "wall")
            : skills.GetSkillByTempleId(used, true) <= 0 ? Tip("VH_TIP_TEMPLES", "temple")
            : null;

        BattleTip Tip(string key, string icon) => new(Utils.texts.Format(key, SkillDatabase.GetName(used), SkillDatabase.GetName(other)), icon);
    }
}
