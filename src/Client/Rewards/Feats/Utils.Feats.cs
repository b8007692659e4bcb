/*
 * Turns battle reports and item finds into achievement counters. Set marks things that need to
 * happen once, Add keeps running totals; both go to the achievement manager by tag.
 */
namespace Vardholm.Client;

/// <summary>What counts for a feat.</summary>
public static partial class Utils
{
    public static void SetBattleReportAchievement(PvpBattleReportData br)
    {
        if (br.reportType != ReportType.REPORT || br.fromArmyBefore <= 1) // nobody fought
            return;
        var achievements = hub.achievementManager;
        // hasWon is read as the attacker's result, so a defence counts as won when it is false.
        if (br.isAttack && br.hasWon)
        {
            achievements.SetAchievement(br.isNeutral ? "CON_NEU" : "CON_ENE", 1);
            achievements.AddAchievement("WIN_ATT", 1);
        }
        else if (!br.isAttack && !br.hasWon)
            achievements.AddAchievement("WIN_DEF", 1);
        // Losses of both sides: an attack that goes from 100 to 70 against 50 to 0 adds 50 to KIL
        // and 30 to LOS.
        var (attackers, defenders) = (br.fromArmyBefore - br.fromArmyAfter, br.toArmyBefore - br.toArmyAfter);
        achievements.AddAchievement("KIL", br.isAttack ? defenders : attackers);
        achievements.AddAchievement("LOS", br.isAttack ? attackers : defenders);
    }

    /// <param name="rarity">From common, 0, to legendary, 4.</param>
    public static void SetItemsAchievement(int rarity)
    {
        if (rarity is >= 0 and <= 4)
            hub.achievementManager.SetAchievement(new[] { "ITE_COM", "ITE_RAR", "ITE_EPI", "ITE_MYT", "ITE_LEG" }[rarity], 1);
    }
}
