namespace Vardholm.Client;

/// <summary>What a battle report changes at once, before the server's next word on the own player.</summary>
public static partial class Utils
{
    /// <summary>Skills whose value in a report is the percentage of the dead that survive, for attacker and defender.</summary>
    const int AttackerSurvival = Skills.Fearless,
        DefenderSurvival = Skills.Brave;

    public static void CalculateLocal(PvpBattleReportData report)
    {
        if (isMe(report.fromPlayerData?._id))
        {
            me.xp += report.fromXP;
            me.gold += report.fromGold.sc + report.fromGold.w;
            if (report.reportType == ReportType.REPORT)
                ComeHome(report.fromArmyBefore - report.fromArmyAfter, report.GetDetailFrom(AttackerSurvival));
            me.woundedArmy += report.fromWoundedArmy;
        }
        else
        {
            me.xp += report.toXP;
            me.gold += report.toGold.sa + report.toGold.c;
            ComeHome(report.toArmyBefore - report.toArmyAfter, report.GetDetailTo(DefenderSurvival));
            me.woundedArmy += report.toWoundedArmy;
        }

        void ComeHome(long lost, int percent) => hub.gameData.AddCityArmy(me.mainCityLoc, (float)lost * percent / 100);
    }
}
