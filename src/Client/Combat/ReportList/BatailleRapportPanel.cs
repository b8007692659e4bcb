/*
 * Filters, sorts and pages the player's battle reports. Opening the panel or choosing a filter
 * runs SetList, which merges the city and camp reports, then BuildRapport, which draws the current
 * page. SetList also counts the pages, and BuildRapport relies on that count for woundedRows, so
 * the order matters. A RebuildReport event recounts at once but only raises reBuild, and OnUpdate
 * then draws, so several events in a row cost one build.
 */
namespace Vardholm.Client;

/// <summary>The own battles, newest first, page by page, with the kinds that the player wants to see.</summary>
public sealed partial class BatailleRapportPanel : Component
{
    const int pageLength = 5;

    /// <summary>One report in full.</summary>
    public CompleteBattleReport cbr { get; init; } = new();

    List<BattleReportData> orderedReport = [];
    bool reBuild;

    /// <summary>The wounded take a row of the first page. Counted with the pages, so that whoever turns these meets every report once.</summary>
    int woundedRows;

    static GameData data => hub.gameData;

    protected override void OnSetUp()
    {
        UIEventManager.StartListening(Events.RebuildReport, RebuildReport, Life);
        UIEventManager.StartListening(Events.ResetReports, ResetReports, Life);
    }

    void RebuildReport(string _)
    {
        // Stays on the page being read and leaves orderedReport as it is; new reports come in only
        // through SetList.
        CountPages(pagination.Page);
        reBuild = true;
    }

    void ResetReports(string _) => orderedReport.Clear();

    protected override void OnCreate()
    {
        foreach (var filter in filters)
            filter.On = hub.preferences.Int(filter.Preference, 1) != 0;
    }

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        cbr.QuitBattleReport();
        // Taken before SetList, which replaces the list and goes back to the first page. After
        // ResetReports there is no newest report, so the panel starts on the first page.
        var newest = orderedReport.FirstOrDefault();
        int page = pagination.Page;
        SetList();
        if (newest != null && orderedReport.FirstOrDefault() == newest)
            pagination.Show(page, pagination.Pages); // nothing new: the player reads on
        BuildRapport();
        hub.uiManager.popUpPromo.CheckPromoMotivNotif();
    }

    void Choose(ReportFilter filter)
    {
        hub.preferences.Set(filter.Preference, filter.On ? 1 : 0);
        SetList();
        BuildRapport();
    }

    void SetList()
    {
        IEnumerable<BattleReportData> all = [.. data.pvpBattleReport, .. data.pveBattleReport];
        orderedReport =
        [
            .. all.Where(report => report._id.Length > 0 && report.reportType != ReportType.INTERNAL && filters.Any(f => f.On && f.Takes(report)))
                .OrderByDescending(report => report.endDate),
        ];
        CountPages(0);
    }

    void CountPages(int page)
    {
        woundedRows = data.player.woundedArmy > 0 ? 1 : 0;
        // Rounds up: 11 reports and the wounded row make 12 rows, and (12 + 4) / 5 gives 3 pages.
        pagination.Show(page, (orderedReport.Count + woundedRows + pageLength - 1) / pageLength);
    }

    void BuildRapport()
    {
        reBuild = false;
        ReportIntake.MarkRead();
        int pageNumber = pagination.Page;
        bool showsWounded = pageNumber == 0 && woundedRows > 0;
        // With the wounded row the first page holds only 4 reports, so page 1 starts at 1 * 5 - 1
        // = 4 and page 2 at 9. Without the shift one report would be skipped.
        int from = pageNumber == 0 ? 0 : pageNumber * pageLength - woundedRows;
        var reports = orderedReport.Skip(from).Take(pageLength - (showsWounded ? 1 : 0)).Select(report => new BatailleRapport(report, cbr));
        list.Show(showsWounded ? [new WoundedArmyPanel().Layout(), .. reports] : reports);
    }

    protected override void OnUpdate()
    {
        if (reBuild)
            BuildRapport();
    }
}
