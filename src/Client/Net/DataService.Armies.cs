namespace Vardholm.Client;

/// <summary>Armies on their way, and what became of those that have arrived.</summary>
partial class DataService
{
    public async Task SyncMovements(MultiMovementData[] outgoing, MultiMovementData[] incoming)
    {
        await Store.GetMovementMissingData(outgoing, incoming);
        foreach (var record in outgoing)
            ShowOwn(record);
        foreach (var record in incoming)
            ShowForeign(record);
    }

    public Task SyncMovementsFrom(MultiMovementData[] movements) => SyncMovements(movements, []);

    /// <summary>New reports; those that the store holds already are not counted again.</summary>
    public void SyncBattleReport(BattleReport[]? reports)
    {
        Log.Info(reports == null ? "SyncBattleReport : Aucun Rapports" : $"SyncBattleReport: {reports.Length} reports loaded");
        int fresh = 0;
        var ordered = (reports ?? []).OrderBy(report => WireDate.Read(report.tD)).ToList();
        foreach (var report in ordered.OfType<PvpBattleReport>().Select(report => report.ToReportData()))
        {
            if (!Store.AddReport(report) || report.reportType == ReportType.INTERNAL)
                continue;
            Store.SetLastKnowArmiesByCityPosition(report.toLoc, report.armyAfterBattle, report.endDate);
            Utils.SetBattleReportAchievement(report);
            fresh++;
        }
        hub.xpController.CheckXP();
        fresh += ordered.OfType<PveBattleReport>().Count(report => Store.AddPveReport(report.ToReportData()));
        hub.notifUI.AddNotification(Badges.BattleReport, fresh);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        hub.uiManager.UpdateBrButton();
    }

    /// <summary>A regroup is one entry of the store, but each of its armies marches on the map.</summary>
    void ShowOwn(MultiMovementData record)
    {
        MovementData[] legs = record.t == MovementKind.Marauders ? record.LoadDataToPveMovementData(true) : record.LoadDataToMovementData(true);
        foreach (var leg in legs.Where(leg => !Store.dataMovements.from.ContainsKey(leg._id)))
        {
            if (record.t != MovementKind.Regroup)
                Store.AddMovements(leg);
            hub.actionController.CreateMovementInScene(leg, ArmyMovementMono.Type.From);
        }
        if (record.t == MovementKind.Regroup && record.LoadDataRegroupToOneMovementData() is { } whole)
            Store.AddMovements(whole);
    }

    /// <summary>Clan-mates are no threat, so their armies are not shown.</summary>
    void ShowForeign(MultiMovementData record)
    {
        if (WireDate.Read(record.fD) is var departure && departure > Store.lastMvtTo)
            Store.lastMvtTo = departure;
        bool camp = record.t == MovementKind.Marauders;
        MovementData[] legs = camp ? record.LoadDataToPveMovementData(false) : record.LoadDataToMovementData(false);
        foreach (var leg in legs.Where(leg => !Store.dataMovements.to.ContainsKey(leg._id)))
        {
            if (!camp && leg.fromPlayer is { } sender && Store.IsInMyClan(sender._id))
                continue;
            Store.AddMovements(leg);
            hub.actionController.CreateMovementInScene(leg, ArmyMovementMono.Type.ToEnemy);
        }
    }
}
