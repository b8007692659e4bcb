/*
 * Turns a camp report from the server into PveBattleReportData: Fill copies the common part, then
 * either FillSpecial marks a raid without a battle or the camp's strength and yield are added.
 */
namespace Vardholm.Client;

/// <summary>A battle for a marauder camp, as the server reports it.</summary>
public sealed class PveBattleReport : BattleReport
{
    public GoldPve fG = new();

    /// <summary>The camp's level.</summary>
    public int mrd;

    public override PveBattleReportData ToReportData()
    {
        var data = new PveBattleReportData();
        Fill(data);
        if (t != Fought)
        {
            FillSpecial(data, ReportType.ERROR);
            data.marauderLevel = 1;
            return data;
        }
        data.fromPlayerData ??= ReportPlayerData.neutral;
        data.marauderLevel = mrd;
        data.toArmyBefore = (long)Utils.GetMaraudersPower(mrd);
        data.goldPve = fG;
        // Recruits join only after a victory: 80 survivors and 12.7 recruits make 92.
        data.armyAfterBattle = data.fromArmyAfter + (fW ? (long)fG.sa : 0);
        return data;
    }
}
