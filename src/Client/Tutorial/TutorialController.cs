namespace Vardholm.Client;

/// <summary>The script of the onboarding. Its little war is played on the client alone; the server hears of the outcome at the end.</summary>
public sealed partial class TutorialController : Component
{
    /// <summary>Preference: 1 once the onboarding is over.</summary>
    public const string Done = "TutoDone";

    public const string TUTORIAL_ENEMY_ATTACK_ID = "TUTORIAL_ENEMY_ATTACK_ID";
    const int travelSeconds = 4;

    /// <summary>Tiles between the raiders and their target when they stop, at most: both are to be seen above the steward.</summary>
    const int farthestHalt = 6;
    const double ResumeDelay = 1.25;

    /// <summary>The server grants it at the end.</summary>
    const int GraduateLevel = 6;

    /// <summary>Steps that staged the battles which a returning player has behind him.</summary>
    const string scout = "OnBoarding05",
        firstAttack = "OnBoarding13",
        secondAttack = "OnBoarding25",
        defence = "OnBoarding34";

    /// <summary>Stands over the army of the raiders while it waits.</summary>
    public readonly PauseSign pauseIcon = new();

    public readonly TutorialMovements movements = new();

    TutorialFSM tutorialFSM = null!;
    int _rewardCount;

    /// <summary>The skill that was learnt in the onboarding; the server hears of it at its end.</summary>
    public string currentFakeSkillChoise = "";

    /// <summary>Told when the onboarding is over.</summary>
    public event Action? OnEndTutoDelegate;

    /// <summary>Gold and soldiers of the next level-up of the onboarding.</summary>
    public int FakeReward =>
        _rewardCount++ switch
        {
            0 => GameSettings.tutorialRewardFirstLevelUp,
            1 => GameSettings.tutorialRewardSecondLevelUp,
            2 => GameSettings.tutorialRewardThirdLevelUp,
            _ => 0,
        };

    public void Init(TutorialFSM fsm)
    {
        tutorialFSM = fsm;
        WatchForLessons();
    }

    public void GetCurrentStepAsync(Action<int> onGetStep, Action onTutorialCompleted)
    {
        bool isKnown = hub.gameInfo.pFUserData.haveFinishedTutorial;
        if (!isKnown && me.level <= 1 && !tutorialFSM.hasCompleteOldTutorial())
        {
            onGetStep(0);
            return;
        }
        if (!isKnown)
            SaveStep(PFUserData.TUTORIAL_STEP_COMPLETED_VALUE);
        onTutorialCompleted();
    }

    public static void SaveStep(int step) =>
        hub.playfabService.SetUserData(
            new() { [PFUserData.TUTORIAL_STEP_KEY] = $"{step}" },
            saved =>
            {
                if (!saved)
                    Log.Error("An error occured during the save of tutorial step");
            }
        );

    /// <summary>Brings the world to where the player left it, and goes on.</summary>
    public void ActualiseTutorial(string tutorialStep, int sliderIncrementState)
    {
        for (int i = 0; i < sliderIncrementState; i++)
            UIEventManager.TriggerEvent(Events.OnIncrementTutoSlider);
        UIEventManager.TriggerEvent(Events.GUI_DISACTIVE_ALL);
        UIEventManager.TriggerEvent(Events.GUI_ACTIVE_REPORT);
        var (home, first, second) = (
            City(TutorialStep.Special.MY_MAIN_CITY),
            City(TutorialStep.Special.FIRST_NEUTRAL),
            City(TutorialStep.Special.SECOND_NEUTRAL)
        );
        File(scout, home, first);
        if (sliderIncrementState > 1)
        {
            UIEventManager.TriggerEvent(Events.SetMaxValue);
            File(firstAttack, home, first);
            UIEventManager.TriggerEvent(Events.GUI_ACTIVE_PLAYER_PROFILE);
            File(secondAttack, home, second);
        }
        if (sliderIncrementState > 2)
            File(defence, first, second);
        Reach(sliderIncrementState);
        int levelUps = sliderIncrementState > 1 ? sliderIncrementState : 0; // the first checkpoint comes before any
        for (int i = 0; i < levelUps; i++)
            me.gold += FakeReward;
        After(ResumeDelay, () => UIEventManager.TriggerEvent(Events.StartTutorialEvent, tutorialStep));
    }

    CityData? City(TutorialStep.Special which) => hub.gameData.GetCity(tutorialFSM.SpecialPos(which));

    /// <summary>The report of a battle that was fought before.</summary>
    void File(string step, CityData? from, CityData? to)
    {
        if (from != null && to != null)
            movements.CreateFakeReport(OnboardingOrder.Of(step)!.Report(from, to), false);
    }

    static void Reach(int checkpoint)
    {
        (me.xp, me.level, me.skillPoint) = checkpoint switch
        {
            1 => (3, 1, 0),
            2 => (92, 4, 3),
            _ => (106, GraduateLevel, 5),
        };
        hub.xpController.SetXPToLevelUp();
        UIEventManager.TriggerEvent(Events.SetLevel, $"{me.level}");
        UIEventManager.TriggerEvent(Events.UpdateXpUI);
        hub.notifUI.SetNotification(Badges.SkillPoints, me.skillPoint);
    }

    /// <summary>
    /// Raiders march on the first conquest, and stop on their way so that there is time to send help. On a long road they have set out
    /// earlier, or they would stop too far off.
    /// </summary>
    void OnBoardingFakeAttack(string _)
    {
        if (City(TutorialStep.Special.THIRD_NEUTRAL) is not { } from || City(TutorialStep.Special.FIRST_NEUTRAL) is not { } to)
            return;
        const int raiders = 50;
        var way = hub.pathController.GetPathFinding(from.cubePosition, to.cubePosition, false) ?? [to.cubePosition, from.cubePosition];
        double march = Math.Max(travelSeconds, travelSeconds / 2.0 / farthestHalt * (way.Length - 1));
        var movement = new PvpMovementData
        {
            _id = TUTORIAL_ENEMY_ATTACK_ID,
            path = way,
            fromCity = from,
            fromPlayer = PlayerData.neutral,
            fromArmy = raiders,
            fromLoc = from.cubePosition,
            fromDate = Utils.DateToString(Utils.dateNow.AddSeconds(travelSeconds - march)),
            toCity = to,
            toDate = Utils.DateToString(Utils.dateNow.AddSeconds(travelSeconds)),
            toLoc = to.cubePosition,
        };
        var report = new StagedBattle
        {
            id = TUTORIAL_ENEMY_ATTACK_ID,
            player = me,
            fromCity = from,
            toCity = to,
            fromCityType = TileTypes.MainCity,
            toCityType = TileTypes.OwnedCity,
            fromDate = Utils.dateNow,
            travelTime = 6,
            army = raiders,
            lostArmy = raiders,
            toArmyBefore = 86,
            toArmyAfter = 19,
            toXp = new() { k = 100 },
            neutralAttack = true,
        }.ToReport();
        var halt = way[Math.Min(way.Length / 2, farthestHalt)];
        movements.CreateTutorialNeutralAttack(movement, travelSeconds, report.ToFakeNeutralAttackReportData(), pauseIcon.At(halt));
        hub.camController.TutorialShowMarch(halt, to.cubePosition);
        hub.notifUI.SetNotification(Badges.MovementFrom, 1);
    }
}
