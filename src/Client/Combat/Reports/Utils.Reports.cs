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
            Gain(report, report.fromXP, report.fromGold.sc + report.fromGold.w);
            if (report.reportType == ReportType.REPORT)
                ComeHome(report.fromArmyBefore - report.fromArmyAfter, report.GetDetailFrom(AttackerSurvival));
            me.woundedArmy += report.fromWoundedArmy;
        }
        else
        {
            Gain(report, report.toXP, report.toGold.sa + report.toGold.c);
            ComeHome(report.toArmyBefore - report.toArmyAfter, report.GetDetailTo(DefenderSurvival));
            me.woundedArmy += report.toWoundedArmy;
        }
    }

    public static void CalculateLocal(PveBattleReportData report)
    {
        Gain(report, 0, report.hasWon ? report.goldPve.re : 0);
        ComeHome(report.fromArmyBefore - report.fromArmyAfter, report.GetDetailFrom(AttackerSurvival));
        me.woundedArmy += report.fromWoundedArmy;
    }

    /// <summary>The server may have told a sum since the battle: then its gain is in it.</summary>
    static void Gain(BattleReportData report, double xp, double gold)
    {
        if (report.endDate > me.xpTold)
            me.xp += xp;
        if (report.endDate > me.goldTold)
            me.gold += gold;
    }

    static void ComeHome(long lost, int percent) => hub.gameData.AddCityArmy(me.mainCityLoc, (float)lost * percent / 100);
}
