namespace Vardholm.Client;

/// <summary>The first armies of the onboarding march without the server: their reports are written beforehand and arrive in time.</summary>
public sealed class TutorialMovements
{
    /// <summary>The enemy's attack while it waits.</summary>
    (PvpBattleReportData Report, int TravelTime)? tutoEnemyData;
    Widget? pauseIcon;

    static GameData data => hub.gameData;

    static void Schedule(Action what, double seconds) => VHScheduler.GetInstance()?.ScheduleIn(what, Utils.dateNow.AddSeconds(seconds));

    /// <summary>An order of the player.</summary>
    public void CreateTutorialMovement(Attack attack, long unitsSelected, int travelTimeInSec, PvpBattleReportData report)
    {
        data.AddCityArmy(attack.From.cubePosition, -unitsSelected);
        var movement = new PvpMovementData
        {
            _id = report._id,
            path = attack.Path,
            fromCity = attack.From,
            fromPlayer = data.player,
            fromArmy = unitsSelected,
            fromLoc = attack.From.cubePosition,
            fromDate = Utils.DateToString(Utils.dateNow),
            toCity = attack.Target,
            toDate = Utils.DateToString(Utils.dateNow.AddSeconds(travelTimeInSec)),
            toLoc = attack.Target.cubePosition,
        };
        Show(movement, ArmyMovementMono.Type.From);
        Schedule(() => SetupTutorialMovement(report), travelTimeInSec);
    }

    /// <summary>An attack on the player that stops on its way, so that there is time to explain it.</summary>
    public void CreateTutorialNeutralAttack(PvpMovementData movement, int travelTimeInSec, PvpBattleReportData report, Widget? icon)
    {
        movement.fromCity?.armyAmount = -1;
        Show(movement, ArmyMovementMono.Type.ToEnemy);
        (pauseIcon, tutoEnemyData) = (icon, (report, travelTimeInSec));
        Schedule(FakeWaitAttack, travelTimeInSec / 2);
    }

    static void Show(PvpMovementData movement, ArmyMovementMono.Type type)
    {
        data.AddMovements(movement);
        hub.actionController.CreateMovementInScene(movement, type);
        Ways.Close();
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
        if (tutoEnemyData is var (report, travelTime))
            Schedule(() => SetupTutorialMovement(report), travelTime / 2);
    }

    /// <summary>The army is there.</summary>
    void SetupTutorialMovement(PvpBattleReportData report)
    {
        if (report.reportType != ReportType.INTERNAL)
        {
            Schedule(() => CreateFakeReport(report, true), 1);
            return;
        }
        data.AddCityArmy(report.toLoc, report.fromArmyBefore);
        Schedule(() => hub.pendingReports.RemovePendingReport(report._id), 1);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        UIEventManager.TriggerEvent(Events.TutorialSetTrigger, "Defense");
    }

    /// <summary>Takes a report as if the server had sent it.</summary>
    /// <param name="calculateLocal">False for battles of steps already passed: their gains are counted.</param>
    public void CreateFakeReport(PvpBattleReportData report, bool calculateLocal)
    {
        data.AddReport(report);
        if (calculateLocal)
        {
            ReportIntake.ShowOutcome(report, Utils.dateNow);
            Utils.CalculateLocal(report);
        }
        hub.pendingReports.RemovePendingReport(report._id);
        ReportIntake.UpdateCityFromBattleReport(report);
        data.player.SetValorPoint(data.player.cities.Sum(place => data.GetCity(place)?.KingdomPoint ?? 0)); // else the server tells it
        data.SetLastKnowArmiesByCityPosition(report.toLoc, report.armyAfterBattle, report.endDate);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        ReportIntake.Announce(1);
        hub.battleStage.Then(() =>
        {
            UIEventManager.TriggerEvent(Events.TutorialSetTrigger, "GettingReport");
            hub.xpController.CheckXP();
        });
    }
}
