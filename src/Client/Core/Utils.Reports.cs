/*
 * Books a battle report into the local player data and into the achievements. CalculateLocal adds
 * to the running totals, so the same report passed twice counts twice, and it needs the own player
 * to be loaded already.
 */
namespace Vardholm.Client;

/// <summary>What a battle report changes at once, before the server's next word on the own player.</summary>
public static partial class Utils
{
    /// <summary>Skills whose value in a report is the percentage of the dead that survive, for attacker and defender.</summary>
    const int AttackerSurvival = Skills.Fearless,
        DefenderSurvival = Skills.Brave;

    public static void CalculateLocal(PvpBattleReportData report)
    {
        var player = Player;
        // Whoever is not the sender is treated as the defender, so the report must concern the own
        // player.
        if (isMe(report.fromPlayerData?._id))
        {
            player.xp += report.fromXP;
            player.gold += report.fromGold.sc + report.fromGold.w;
            // The type decides only whether survivors return; the wounded below are added for each
            // type.
            if (report.reportType == ReportType.REPORT)
                ComeHome(report.fromArmyBefore - report.fromArmyAfter, report.GetDetailFrom(AttackerSurvival));
            player.woundedArmy += report.fromWoundedArmy;
        }
        else
        {
            player.xp += report.toXP;
            player.gold += report.toGold.sa + report.toGold.c;
            ComeHome(report.toArmyBefore - report.toArmyAfter, report.GetDetailTo(DefenderSurvival));
            player.woundedArmy += report.toWoundedArmy;
        }

        // The cast comes before the division, so fractions survive: 255 lost at 10 percent return
        // 25.5 to the main city.
        void ComeHome(long lost, int percent) => GameManager.Data!.AddCityArmy(player.mainCityLoc, (float)lost * percent / 100);
    }

    public static void SetBattleReportAchievement(PvpBattleReportData br)
    {
        var achievements = GameManager.instance!.achievementManager;
        // A defence counts as won when hasWon is false, so the flag is read as the attacker's
        // result.
        if (br.isAttack && br.hasWon)
        {
            achievements.SetAchievement(br.isNeutral ? "CON_NEU" : "CON_ENE", 1);
            achievements.AddAchievement("WIN_ATT", 1);
        }
        else if (!br.isAttack && !br.hasWon)
            achievements.AddAchievement("WIN_DEF", 1);
        // Losses are before minus after. If the attacker falls from 1000 to 700 and the defender
        // from 500 to 0, an attacking player gets KIL 500 and LOS 300, a defending one the
        // reverse.
        var (attackers, defenders) = (br.fromArmyBefore - br.fromArmyAfter, br.toArmyBefore - br.toArmyAfter);
        achievements.AddAchievement("KIL", br.isAttack ? defenders : attackers);
        achievements.AddAchievement("LOS", br.isAttack ? attackers : defenders);
    }

    /// <param name="rarity">From common, 0, to legendary, 4.</param>
    public static void SetItemsAchievement(int rarity)
    {
        // The check keeps the index inside the array; other rarities are ignored.
        if (rarity is >= 0 and <= 4)
            GameManager.instance!.achievementManager.SetAchievement(new[] { "ITE_COM", "ITE_RAR", "ITE_EPI", "ITE_MYT", "ITE_LEG" }[rarity], 1);
    }
}
