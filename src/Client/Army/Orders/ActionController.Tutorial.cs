/*
 * Plays marches on a local timer instead of waiting for the server. CreateTutorialMovement takes
 * the soldiers out of the city, shows the march and schedules SetupTutorialMovement, which either
 * adds the army to its target or passes the prepared report to CreateFakeReport. The enemy's
 * attack takes the same road in two halves: FakeWaitAttack pauses it, and RestartFalseAttack
 * schedules the rest from tutoEnemyData, so CreateTutorialNeutralAttack must have run before.
 */
namespace Vardholm.Client;

/// <summary>The first armies of the onboarding march without the server: their reports are written beforehand and arrive in time.</summary>
public sealed partial class ActionController
{
    /// <summary>The enemy's attack while it waits half-way.</summary>
    TutoDataMovement? tutoEnemyData;
    Widget? pauseIcon;

    /// <summary>
    /// _travelTime is the whole march in seconds, also for the attack that pauses half-way.
    /// </summary>
    public sealed record TutoDataMovement(PvpBattleReportData _tutoBr, Loc _tutoTargetCity, bool _isScout, int _travelTime);

    /// <summary>
    /// Without a scheduler instance the action is dropped silently.
    /// </summary>
    static void Schedule(Action what, double seconds) => VHScheduler.GetInstance()?.ScheduleIn(what, Utils.dateNow.AddSeconds(seconds));

    /// <summary>An order of the player.</summary>
    public void CreateTutorialMovement(
        PreMovementPvp body,
        long unitsSelected,
        CityData fromCity,
        CityData toCity,
        int travelTimeInSec,
        PlayerData player,
        PvpBattleReportData report
    )
    {
        // The movement bears the id of its report, the same id by which the pending report is
        // removed on arrival.
        var movement = new PvpMovementData
        {
            _id = report._id,
            path = Utils.ReBuildPath(body.path!),
            fromCity = fromCity,
            fromPlayer = player,
            fromArmy = unitsSelected,
            fromLoc = fromCity.cubePosition,
            fromDate = Utils.DateToString(Utils.dateNow),
            toCity = toCity,
            toDate = Utils.DateToString(Utils.dateNow.AddSeconds(travelTimeInSec)),
            toLoc = toCity.cubePosition,
        };
        // The soldiers leave at departure; for an INTERNAL march SetupTutorialMovement adds them
        // to the target on arrival.
        gameData.AddCityArmy(fromCity.cubePosition, -unitsSelected);
        Show(movement, ArmyMovementMono.Type.From);
        var data = new TutoDataMovement(report, toCity.cubePosition, unitsSelected == 1, travelTimeInSec);
        Schedule(() => SetupTutorialMovement(data), travelTimeInSec);
    }

    /// <summary>An attack on the player that stops half-way, so that there is time to explain it.</summary>
    public void CreateTutorialNeutralAttack(PvpMovementData movement, int travelTimeInSec, PvpBattleReportData report, Widget? icon)
    {
        movement.fromCity?.armyAmount = -1;
        Show(movement, ArmyMovementMono.Type.ToEnemy);
        pauseIcon = icon;
        // Kept before the pause is scheduled, since RestartFalseAttack takes report and travel
        // time from here and does nothing without them.
        tutoEnemyData = new(report, movement.toLoc, false, travelTimeInSec);
        // Whole-number division: of 15 seconds, 7 pass before the pause and 7 after the restart.
        Schedule(FakeWaitAttack, travelTimeInSec / 2);
    }

    static void Show(PvpMovementData movement, ArmyMovementMono.Type type)
    {
        gameData.AddMovements(movement);
        hub.actionController.CreateMovementInScene(movement, type);
        Exit();
    }

    void FakeWaitAttack()
    {
        pauseIcon?.Active = true;
        UIEventManager.TriggerEvent(Events.TUTORIAL_WAIT_ATTACK, TutorialController.TUTORIAL_ENEMY_ATTACK_ID);
        UIEventManager.TriggerEvent(Events.TutorialSetTrigger, "OnBoardingAttackPaused");
    }

    /// <summary>The attack goes on. The tutorial lets its marker go on too.</summary>
    public void RestartFalseAttack()
    {
        pauseIcon?.Active = false;
        if (tutoEnemyData is { } attack)
            Schedule(() => SetupTutorialMovement(attack), attack._travelTime / 2);
    }

    /// <summary>The army is there.</summary>
    void SetupTutorialMovement(TutoDataMovement data)
    {
        var report = data._tutoBr;
        // A battle gets its report one second after arrival. An INTERNAL march has no battle: the
        // whole army joins the garrison and no report is stored.
        if (report.reportType != ReportType.INTERNAL)
        {
            Schedule(() => CreateFakeReport(data, true), 1);
            return;
        }
        gameData.AddCityArmy(report.toLoc, report.fromArmyBefore);
        Schedule(() => pendingReportController.RemovePendingReport(report._id), 1);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        UIEventManager.TriggerEvent(Events.TutorialSetTrigger, "Defense");
    }

    /// <summary>Takes a report as if the server had sent it.</summary>
    /// <param name="calculateLocal">False for battles of steps already passed: their gains are counted.</param>
    public void CreateFakeReport(TutoDataMovement data, bool calculateLocal)
    {
        var report = data._tutoBr;
        // The result is not looked at, unlike in ProcessReports: the steps below run whether or
        // not the report was accepted.
        gameData.AddReport(report);
        if (calculateLocal)
        {
            // Must come before UpdateCityFromBattleReport, as the outcome is worked out from the
            // city before the battle. For steps already passed nothing is shown.
            if (gameData.GetCity(report.toLoc) is { } city && BattleOutcome.Of(report, city) is { } end)
                hub.battleStage.Show(end, Utils.dateNow);
            Utils.CalculateLocal(report);
        }
        pendingReportController.RemovePendingReport(report._id);
        UpdateCityFromBattleReport(report);
        gameData.SetLastKnowArmiesByCityPosition(report.toLoc, report.armyAfterBattle, report.endDate);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        hub.notifUI.AddNotification(Badges.BattleReport, 1);
        hub.uiManager.UpdateBrButton();
        // Handed to the battle stage rather than run directly, so that the tutorial's next step
        // and the XP check are ordered after what the stage shows.
        hub.battleStage.Then(() =>
        {
            UIEventManager.TriggerEvent(Events.TutorialSetTrigger, "GettingReport");
            hub.xpController.CheckXP();
        });
    }
}
