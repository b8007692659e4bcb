namespace Vardholm.Client;

/// <summary>
/// Takes battle reports, however they arrive, each once and in the order of the battles: cities change hands, the player gains and loses.
/// </summary>
public sealed partial class ReportIntake : Component
{
    /// <summary>Reports that the player has not seen in the list. Kept, as the badge begins at 0 in every run.</summary>
    const string Unread = "unreadReports";
    DateTime raidersRest;

    static GameData data => hub.gameData;

    /// <summary>An army in battle is neither on its way nor in a city, and after a raid it rests before it sets out for home.</summary>
    public bool IsBattleOn => hub.pendingReports.IsWaiting || Utils.dateNow < raidersRest;

    /// <summary>Asks for what is newer than the newest report, also just after the same question: what is due may be newer than its answer.</summary>
    /// <param name="reSendIfNull">A report is due: ask once more if there is none yet.</param>
    public void ResendGetSelectiveReport(bool reSendIfNull = false) =>
        Run(async () =>
        {
            if (await hub.httpService.ISendRequest(VHApi.GetSelectiveReport(data.player._id, data.GetLastReportDate()), VHService.Base) is { } answer)
                OnGetSelectiveReport(answer, reSendIfNull);
        });

    public void OnGetSelectiveReport(VHResponseInfo answer, bool reSendIfNull)
    {
        if (hub.verbose)
            Log.Info("OnGetSelectiveReport ---------------------------------------> respInfo : " + answer.dataAsText);
        if (answer.vhCode.code == 200 && answer.Read<BattleReport[]>() is { } reports)
            ProcessReports(reports, reSendIfNull);
    }

    /// <summary>Those of a session are only kept: its cities, purse and feats hold their outcome already. Gives the new ones.</summary>
    public List<BattleReportData> SyncBattleReport(BattleReportData[] reports)
    {
        Log.Info(reports.Length == 0 ? "SyncBattleReport : Aucun Rapports" : $"SyncBattleReport: {reports.Length} reports loaded");
        var fresh = reports.Where(report => Keep(report) && report.reportType != ReportType.INTERNAL).ToList();
        foreach (var battle in fresh.OfType<PvpBattleReportData>())
            Remember(battle);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        Announce(fresh.Count);
        hub.xpController.CheckXP();
        return fresh;
    }

    public void ProcessReports(BattleReport[] reports, bool reSendIfNull = false)
    {
        var fresh = InOrder(reports).Where(Apply).ToList();
        if (reports.Any(report => report is PvpBattleReport))
            UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        else if (reSendIfNull)
            After(2, () => ResendGetSelectiveReport());
        if (fresh.Any(report => report is PvpBattleReportData { isError: false, IWin: true }))
        {
            if (hub.verbose)
                Log.Info("new city captured => Send GetReport");
            ResendGetSelectiveReport();
            hub.synchronizer.RefreshMovementTo();
        }
        hub.skillsManager.InitSkillsFromTemples();
        Announce(fresh.Count);
        hub.xpController.CheckXP();
        if (reports.Length > 0)
            hub.ledger.Settle();
    }

    /// <summary>The oldest first.</summary>
    public static BattleReportData[] InOrder(BattleReport[] reports) =>
        [.. reports.OrderBy(report => WireDate.Read(report.tD)).Select(report => report.ToReportData())];

    /// <summary>False for a known one.</summary>
    static bool Keep(BattleReportData report) =>
        report is PvpBattleReportData battle ? data.AddReport(battle) : data.AddPveReport((PveBattleReportData)report);

    public static void Announce(int reports)
    {
        SetUnread(Math.Min(hub.preferences.Int(Unread) + reports, data.ReportCount));
        hub.uiManager.UpdateBrButton();
    }

    public static void MarkRead() => SetUnread(0);

    static void SetUnread(int reports)
    {
        hub.preferences.Set(Unread, reports);
        hub.notifUI.SetNotification(Badges.BattleReport, reports);
    }
}
