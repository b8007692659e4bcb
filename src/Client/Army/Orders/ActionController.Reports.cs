/*
 * Turns a server answer into PvP and PvE reports and works each kind off in the order of tD.
 * gameData.AddReport and AddPveReport act as the gate: what they refuse changes nothing more. An
 * accepted PvP battle goes through Apply, which shows it, writes the result into the city and
 * counts achievements; an accepted PvE battle goes to the other Apply, which pays gold and removes
 * the camp. Both paths end in Announce for the badge. The tutorial also calls
 * UpdateCityFromBattleReport, with reports of its own.
 */
namespace Vardholm.Client;

/// <summary>
/// Takes battle reports, however they arrive, each once and in the order of the battles: cities change hands, the player gains and loses.
/// </summary>
public sealed partial class ActionController
{
    public void OnGetSelectiveReport(VHResponseInfo answer) => OnGetSelectiveReport(answer, false);

    /// <param name="reSendIfNull">A report is due: ask once more if there is none yet.</param>
    public void OnGetSelectiveReport(VHResponseInfo answer, bool reSendIfNull)
    {
        if (hub.verbose)
            Log.Info("OnGetSelectiveReport ---------------------------------------> respInfo : " + answer.dataAsText);
        // A failed or unreadable answer ends here, so even with reSendIfNull set no second request
        // follows.
        if (answer.vhCode.code != 200 || answer.Read<BattleReport[]>() is not { } reports)
            return;
        ProcessReports([.. reports.OfType<PvpBattleReport>()], reSendIfNull);
        ProcessReports([.. reports.OfType<PveBattleReport>()]);
    }

    public void ProcessReports(PvpBattleReport[] reports, bool reSendIfNull)
    {
        int fresh = 0;
        bool hasWon = false;
        // Each report overwrites level, garrison and owner of its city, so the latest battle must
        // come last. The ordinal sort relies on tD being text that sorts by time.
        foreach (var report in reports.OrderBy(r => r.tD, StringComparer.Ordinal).Select(r => r.ToReportData()))
        {
            if (report.reportType == ReportType.RESURECT)
                continue;
            // Only the garrison changes here: such a report is neither shown, announced nor
            // counted as a win.
            if (report.reportType == ReportType.INTERNAL)
            {
                if (gameData.AddReport(report))
                    UpdateCityFromBattleReport(report);
                continue;
            }
            // The place is checked first, so a report about a place without a city is not even
            // stored.
            if (!gameData.IsCity(report.toLoc) || !gameData.AddReport(report))
                continue;
            hasWon |= !report.isError && report.IWin;
            Apply(report);
            fresh++;
        }
        // Tests what arrived, not what was new: an answer holding only known reports still
        // refreshes the map and asks for nothing.
        if (reports.Length > 0)
            UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        else if (reSendIfNull)
            After(2, ResendGetSelectiveReport);
        // Only a newly accepted report can set hasWon, so an answer without one does not start
        // another round of requests.
        if (hasWon)
        {
            if (hub.verbose)
                Log.Info("new city captured => Send GetReport");
            ResendGetSelectiveReport();
            hub.synchronizer.RefreshMovementTo();
        }
        hub.skillsManager.InitSkillsFromTemples();
        Announce(fresh);
        hub.xpController.CheckXP();
    }

    /// <summary>
    /// The steps depend on their order: BattleOutcome needs the old garrison and owner, which
    /// UpdateCityFromBattleReport overwrites.
    /// </summary>
    void Apply(PvpBattleReportData report)
    {
        // While the city still is as it was before.
        bool isSeen =
            gameData.GetCity(report.toLoc) is { } city && BattleOutcome.Of(report, city) is { } end && hub.battleStage.Show(end, report.endDate);
        Utils.CalculateLocal(report);
        UpdateCityFromBattleReport(report);
        gameData.SetLastKnowArmiesByCityPosition(report.toLoc, report.armyAfterBattle, report.endDate);
        // The toast stands in for a battle that the stage did not show. An attacking army of 1
        // gets none.
        if (!isSeen && report.fromArmyBefore > 1 && !report.isError)
            Tell(report.hasWon, report.isAttack, report.toLoc);
        Count(report);
        Utils.SetBattleReportAchievement(report);
    }

    /// <summary>In a toast.</summary>
    static void Tell(bool hasWon, bool isAttack, Loc place)
    {
        var told = new NotificationPanel.VDNotif
        {
            isVictory = hasWon,
            isAttack = isAttack,
            cityLoc = new() { x = place.X, y = place.Y },
        };
        UIEventManager.TriggerEvent(Events.BattleReportNotification, Json.Write(told));
    }

    /// <summary>
    /// hasWon means that the attacker won, so for a defender it is a loss: hence "loseTemple". A
    /// defender's "resistance" grows by the attacker's dead: 120 before and 30 after add 90.
    /// </summary>
    static void Count(PvpBattleReportData report)
    {
        bool isTemple = TileTypes.IsTemple(report.toCityData?.type ?? 0);
        if (!report.isAttack)
            hub.gamePlayEventLiveOpsManager.AddValue("resistance", report.fromArmyBefore - report.fromArmyAfter);
        else if (report.hasWon && !isTemple)
        {
            hub.dailyQuestManager.AddQuest("q2", 1);
            hub.gamePlayEventLiveOpsManager.AddValue("conquest", 1);
        }
        if (isTemple && report.hasWon)
            hub.vhTracking.SendDDNATracking(report.isAttack ? "winTemple" : "loseTemple");
    }

    public void UpdateCityFromBattleReport(PvpBattleReportData report)
    {
        if (report.reportType == ReportType.RESURECT)
            return;
        if (gameData.GetCity(report.toLoc) is not { } city)
        {
            Log.Warning("Cant refresh city with battle report");
            return;
        }
        if (report.reportType == ReportType.ERROR)
        {
            // The army found no battle and has come home.
            city.armyAmount += report.fromArmyBefore;
            return;
        }
        if (report.reportType == ReportType.INTERNAL)
            city.armyAmount = report.toArmyAfter;
        else
        {
            city.level = report.toCityLevelAfter;
            // The surviving side holds the city: if 120 attack and 30 survive a victory, the
            // garrison is 30; after a repelled attack it is what the defender has left.
            city.armyAmount = report.hasWon ? report.fromArmyAfter : report.toArmyAfter;
            if (report.hasWon)
                ChangeHands(city, report.fromPlayerData?._id);
            else
                city.player_id = city.isNeutral ? "" : report.toPlayerData?._id;
        }
        gameData.UpdateCity(city, true);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        UIEventManager.TriggerEvent(Events.RefreshTerritories);
    }

    /// <summary>
    /// Reads isNeutral before the new owner is written, since tracking and type depend on the
    /// former state. A neutral city becomes an OwnedCity, while a temple keeps its type.
    /// </summary>
    static void ChangeHands(CityData city, string? winner)
    {
        hub.vhTracking.Track(Tracker.All, city.isNeutral ? "FIRST_NEUTRAL" : "FIRST_PLAYER");
        if (city.isNeutral && !city.isTemple)
            city.cityType = TileTypes.OwnedCity;
        city.player_id = winner;
        city.dateChanged = Utils.dateNow;
    }

    public void ProcessReports(PveBattleReport[] reports)
    {
        // ToList runs AddPveReport once per report. Left lazy, the loop and the count would each
        // call it again.
        var fresh = reports.OrderBy(r => r.tD, StringComparer.Ordinal).Where(r => gameData.AddPveReport(r.ToReportData())).ToList();
        foreach (var report in fresh)
            Apply(report);
        if (fresh.Count > 0)
            raidersRest = Utils.dateNow.AddMilliseconds(GameSettings.marauders.delayReturnMovement);
        Announce(fresh.Count);
    }

    void Apply(PveBattleReport report)
    {
        // The report is matched to a camp by level only; among several living ones the last in the
        // list is taken, and without a match camp is null.
        var camp = hub.pveManager.listCampPos.Values.LastOrDefault(camp => camp.isAlive && camp.level == report.mrd);
        bool isSeen = camp != null && hub.battleStage.Show(BattleOutcome.Of(report, camp), report.ToReportData().endDate);
        if (camp != null && !isSeen)
            Tell(report.fW, true, camp.position);
        if (!report.fW)
            return;
        hub.rewardList.SetupRewardWithoutAnimation(new() { gold = report.fG.re });
        // Without a camp there is no place for the gold to fly from, and nothing to remove from
        // the map.
        if (camp == null)
        {
            UIEventManager.TriggerEvent(Events.AnimatedGold, $"{report.fG.re}");
            return;
        }
        if (!isSeen)
            Counters.Fly(Events.AnimatedGoldLoc, report.fG.re, camp.worldPos);
        hub.pveManager.DestroyPveCamp(camp.position);
        hub.mapDrawer.RefreshMarauderListAfterSuccessfulAttack();
    }

    static void Announce(int reports)
    {
        hub.notifUI.AddNotification(Badges.BattleReport, reports);
        hub.uiManager.UpdateBrButton();
    }

    /// <summary>
    /// Sends the last report date as it stands at the call, so ProcessReports calls this only after
    /// its loop has stored the new reports.
    /// </summary>
    public void ResendGetSelectiveReport() =>
        hub.httpService.SendRequest(
            VHApi.GetSelectiveReport(gameData.player._id, gameData.GetLastReportDate()),
            OnGetSelectiveReport,
            VHService.Base
        );
}
