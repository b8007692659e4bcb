/*
 * Picks a single tip for a battle report by testing shortfalls in a fixed order and stopping at
 * the first that holds: items, skill tree, revival skill, walls, temple. Of gives null when none
 * does. It also reads the player's present items, skills and season, so the same report may give
 * another tip later.
 */
namespace Vardholm.Client;

/// <summary>What would have helped the player most in a battle, of what he can change now.</summary>
public readonly record struct BattleTip(string Text, string Icon)
{
    public static BattleTip? Of(PvpBattleReportData br)
    {
        var skills = hub.skillsManager;
        // The skill that counted on the own side, and the one that did not.
        var (used, other) = br.isAttack ? (Skills.Striker, Skills.Guardian) : (Skills.Guardian, Skills.Striker);
        // The value in had is the one recorded in the report, taken from the attacker's or the
        // defender's details according to the player's side.
        var (survival, had) = br.isAttack ? (Skills.Fearless, br.GetDetailFrom(Skills.Fearless)) : (Skills.Brave, br.GetDetailTo(Skills.Brave));
        // The items tip needs something better to put on: with 20 worn against 35, a best of 30
        // gives the tip, while a best of 20 passes on to the skill tree. The largest bonus is a
        // fraction and had a percentage, so .5 is compared as 50.
        return !me.IsWeaponMasterOn && Worn(used) < Worn(other) && Worn(used) < Best(used) ? Tip("VH_TIP_ITEMS", "inventory")
            : Level(used) < Level(other) ? Tip("VH_TIP_SKILLTREE", "skills")
            : SkillTree.IsOpen(survival, Level) && SkillDatabase.GetMaxBonus(survival) * 100 > had ? Tip("VH_TIP_REVIVE", "heal")
            : br.isAttack && Strength.OfAttacker(br).Total < Strength.OfDefender(br).Wall ? Tip("VH_TIP_WALLS", "wall")
            : hub.seasonController.templeActive && skills.GetSkillByTempleId(used, true) <= 0 ? Tip("VH_TIP_TEMPLES", "temple")
            : null;

        BattleTip Tip(string key, string icon) =>
            new(Utils.texts.Format(key, SkillDatabase.GetName(used), SkillDatabase.GetName(other), SkillDatabase.GetName(survival)), icon);

        int Worn(int skill) => skills.GetInventoryStat(skill);

        // Rounded to a whole number to compare with Worn. A skill that no owned item raises counts
        // as 0.
        static int Best(int skill)
        {
            var owned = InventoryItemDabaBase.GetCalculatedBonusFromIds(hub.inventoryData.GetBestForBonuses([skill]));
            return (int)MathF.Round(owned.GetValueOrDefault(skill));
        }

        static int Level(int skill) => me.skillTree.GetValueOrDefault(skill);
    }
}
