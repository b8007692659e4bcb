namespace Vardholm.Client;

/// <summary>A battle for a marauder camp.</summary>
public sealed partial class PveBattleReportData : BattleReportData
{
    public GoldPve goldPve = new();
    public int marauderLevel;
}
