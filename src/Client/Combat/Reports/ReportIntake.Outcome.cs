namespace Vardholm.Client;

/// <summary>What a battle has changed.</summary>
partial class ReportIntake
{
    /// <summary>False when it brings nothing new to the player.</summary>
    bool Apply(BattleReportData report)
    {
        var battle = report as PvpBattleReportData;
        bool isMove = report.reportType == ReportType.INTERNAL,
            isFarAway = battle != null && !isMove && !data.IsCity(battle.toLoc);
        if (report.reportType == ReportType.RESURECT || isFarAway || !Keep(report))
            return false;
        if (isMove)
            UpdateCityFromBattleReport(battle!);
        else if (battle != null)
            Fight(battle);
        else
            Raid((PveBattleReportData)report);
        return !isMove;
    }

    /// <summary>Of a battle that the record has brought. Its city has changed already, so there is nothing left to watch.</summary>
    public void TellOutcome(BattleReportData report)
    {
        if (report.reportType == ReportType.RESURECT)
            return;
        if (report is PvpBattleReportData battle)
            Tell(battle);
        else
            EndRaid((PveBattleReportData)report);
    }

    static void Fight(PvpBattleReportData report)
    {
        bool isSeen = ShowOutcome(report, report.endDate);
        Utils.CalculateLocal(report);
        UpdateCityFromBattleReport(report);
        Remember(report);
        Utils.SetBattleReportAchievement(report);
        if (!isSeen)
            Tell(report);
        Count(report);
    }

    /// <summary>On the map, while the city still is as it was before. False when nobody would see it.</summary>
    public static bool ShowOutcome(PvpBattleReportData report, DateTime when) =>
        data.GetCity(report.toLoc) is { } city && BattleOutcome.Of(report, city) is { } end && hub.battleStage.Show(end, when);

    static void Remember(PvpBattleReportData report)
    {
        if (!report.isError) // or the army that came home would count as that of the city
            data.SetLastKnowArmiesByCityPosition(report.toLoc, report.armyAfterBattle, report.endDate);
    }

    /// <summary>Scouts and armies that found no battle neither win nor lose.</summary>
    static void Tell(PvpBattleReportData report)
    {
        if (report.fromArmyBefore > 1 && !report.isError)
            Tell(report.hasWon, report.isAttack, report.toLoc);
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

    public static void UpdateCityFromBattleReport(PvpBattleReportData report)
    {
        if (data.GetCity(report.toLoc) is not { } city)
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
            city.armyAmount = report.toArmyAfter - LeftSince(report);
        else
        {
            bool isDefended = !report.hasWon && Utils.isMe(city.player_id);
            if (!isDefended) // the player may have raised it since
                city.level = report.toCityLevelAfter;
            city.armyAmount = report.hasWon ? report.fromArmyAfter : report.toArmyAfter - LeftSince(report);
            if (report.hasWon)
                ChangeHands(city, report.fromPlayerData?._id);
            else
                city.player_id = city.isNeutral ? "" : report.toPlayerData?._id;
        }
        data.UpdateCity(city, true);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        UIEventManager.TriggerEvent(Events.RefreshTerritories);
    }

    /// <summary>The report tells how the city stood then. Soldiers that the player has sent away meanwhile are not there any more.</summary>
    static double LeftSince(PvpBattleReportData report) =>
        data
            .dataMovements.from.Values.Where(sent => sent.fromLoc == report.toLoc && WireDate.Read(sent.fromDate) > report.endDate)
            .Sum(sent => sent.fromArmy);

    static void ChangeHands(CityData city, string? winner)
    {
        hub.vhTracking.Track(Tracker.All, city.isNeutral ? "FIRST_NEUTRAL" : "FIRST_PLAYER");
        if (city.isNeutral && !city.isTemple)
            city.cityType = TileTypes.OwnedCity;
        city.player_id = winner;
        city.dateChanged = Utils.dateNow;
    }

    void Raid(PveBattleReportData report)
    {
        Utils.CalculateLocal(report);
        if (report.hasWon)
            hub.rewardList.SetupRewardWithoutAnimation(new() { items = report.fromInventory });
        EndRaid(report);
    }

    /// <summary>What is to be seen of it.</summary>
    void EndRaid(PveBattleReportData report)
    {
        raidersRest = Utils.dateNow.AddMilliseconds(GameSettings.marauders.delayReturnMovement);
        var camp = report.isError
            ? null
            : hub.pveManager.listCampPos.Values.LastOrDefault(camp => camp.isAlive && camp.level == report.marauderLevel);
        bool isSeen = camp != null && hub.battleStage.Show(BattleOutcome.Of(report, camp), report.endDate);
        if (camp != null && !isSeen)
            Tell(report.hasWon, true, camp.position);
        if (!report.hasWon)
            return;
        if (camp == null)
        {
            UIEventManager.TriggerEvent(Events.AnimatedGold, $"{report.goldPve.re}");
            return;
        }
        if (!isSeen && !hub.camController.IsLocked) // not across a screen that is open
            Counters.Fly(Events.AnimatedGoldLoc, report.goldPve.re, camp.worldPos);
        hub.pveManager.DestroyPveCamp(camp.position);
        hub.mapDrawer.RefreshMarauderListAfterSuccessfulAttack();
    }
}
