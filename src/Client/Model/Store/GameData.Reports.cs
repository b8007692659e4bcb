using System.Globalization;

namespace Vardholm.Client;

/// <summary>Both lists stay in order, newest first; among equal dates the earlier arrival comes first.</summary>
public sealed partial class GameData
{
    public bool AddReport(PvpBattleReportData report) => Add(pvpBattleReport, report);

    public bool AddPveReport(PveBattleReportData report) => Add(pveBattleReport, report);

    /// <summary>The report of a movement has come.</summary>
    public bool IsTold(string id) => pvpBattleReport.Exists(report => report._id == id) || pveBattleReport.Exists(report => report._id == id);

    /// <summary>How many there are to read.</summary>
    public int ReportCount => pveBattleReport.Count + pvpBattleReport.Count(report => report.reportType != ReportType.INTERNAL);

    public bool HasReports => ReportCount > 0;

    /// <summary>A list of its own; none when there is no report.</summary>
    public List<PvpBattleReportData>? GetPvpBattleReports() => pvpBattleReport.Count > 0 ? [.. pvpBattleReport] : null;

    public List<PveBattleReportData>? GetPveBattleReports() => pveBattleReport.Count > 0 ? [.. pveBattleReport] : null;

    /// <summary>Several battles may end together and one report be lost on the way: a known one is refused, a missing one is not missed.</summary>
    static readonly TimeSpan reportOverlap = TimeSpan.FromMinutes(10);

    /// <summary>From which date on the server is asked for reports.</summary>
    public DateTime GetLastReportDate() =>
        pvpBattleReport is [var newest, ..] ? newest.endDate - reportOverlap : DateTime.SpecifyKind(DateTime.FromOADate(0), DateTimeKind.Utc);

    /// <summary>Of each kind the newest stays, and so does what the server is going to send again: it would pass for news.</summary>
    void ForgetOldReports()
    {
        var asked = GetLastReportDate();
        pvpBattleReport.RemoveAll(report => report.endDate <= asked && (IsPast(report) || IsOldScout(report)));
        pveBattleReport.RemoveAll(report => report.endDate <= asked && report != pveBattleReport[0] && IsPast(report));
    }

    static bool IsPast(BattleReportData report) => Utils.dateNow - report.endDate > TimeSpan.FromDays(GameSettings.battleReportCacheDuration);

    static bool IsOldScout(PvpBattleReportData report) =>
        report.fromArmyBefore == 1 && Utils.dateNow - report.endDate > TimeSpan.FromHours(GameSettings.battleReportCacheScoutHoursDuration);

    /// <summary>The army last seen in a city, unless that was too long ago to tell anything.</summary>
    public LastKnownArmy? ArmySeen(Loc position) =>
        lastKnownArmies.GetValueOrDefault(position) is { } seen
        && Utils.dateNow - WireDate.Read(seen.dateInfo) <= TimeSpan.FromHours(GameSettings.battleReportCacheScoutHoursDuration)
            ? seen
            : null;

    /// <summary>The percent that a city's lord adds to all his garrisons, by the last own scout or attack on any of them; 0 without one.</summary>
    public int GuardianSeen(CityData city) =>
        pvpBattleReport
            .Find(report => report is { isAttack: true, isError: false, toPlayerData: { } lord } && lord._id == city.player_id)
            ?.GetDetailTo(Skills.Guardian)
        ?? 0;

    /// <summary>Remembers the army seen in a city.</summary>
    public void SetLastKnowArmiesByCityPosition(Loc position, long army, DateTime endDate)
    {
        if (lastKnownArmies.TryGetValue(position, out var known) && endDate <= WireDate.Read(known.dateInfo))
            return;
        lastKnownArmies[position] = new() { armyAmountInfo = army, dateInfo = endDate.ToString("O", CultureInfo.InvariantCulture) };
    }

    bool Add<T>(List<T> reports, T report)
        where T : BattleReportData
    {
        if (report._id.Length == 0 || reports.Exists(known => known._id == report._id))
            return false;
        MakeRoom(report);
        int older = reports.FindIndex(known => known.endDate < report.endDate);
        reports.Insert(older < 0 ? reports.Count : older, report);
        return true;
    }

    /// <summary>Battles for cities and camps share one limit.</summary>
    void MakeRoom(BattleReportData report)
    {
        List<BattleReportData> alike = [.. pveBattleReport.Concat<BattleReportData>(pvpBattleReport).Where(known => known.Pile == report.Pile)];
        if (alike.Count < GameSettings.battleReportMaxLoading)
            return;
        var oldest = alike.MinBy(known => known.endDate);
        pveBattleReport.RemoveAll(known => known == oldest);
        pvpBattleReport.RemoveAll(known => known == oldest);
    }
}
