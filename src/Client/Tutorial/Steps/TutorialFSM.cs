namespace Vardholm.Client;

/// <summary>Leads through lessons, step by step. What a step teaches it does not know: that happens on the events of the bus.</summary>
public sealed partial class TutorialFSM : Component
{
    /// <summary>Preference: the player wants to see all lessons again, since then.</summary>
    public const string Replay = "REPLAY_TUT";

    /// <summary>Name of the onboarding's earlier version among the lessons.</summary>
    public const string OldTutorial = "BeginnerTut";

    const string END_STEP = "OnBoardingEnd";

    /// <summary>Seconds without anything to tap, until the lesson looks for another way.</summary>
    const double Lost = 8;

    /// <summary>The checkpoint that is reached by leaving a step.</summary>
    static readonly Dictionary<string, int> checkpoints = new()
    {
        ["OnBoarding09"] = 10,
        ["OnBoarding25WaitBis"] = 26,
        ["OnBoarding34WaitReward"] = 35,
    };

    readonly TutorialDB tutorialDB = TutorialDB.Load();
    readonly TutorialPreferences preferences = new();

    /// <summary>The neutral cities of the onboarding. They stay the same when they have been taken.</summary>
    List<Loc> neutrals = [];

    /// <summary>The view changes from one step to the next.</summary>
    bool isChangingState;

    /// <summary>The camera flies to where the step takes place.</summary>
    bool inTransition;
    bool isPaused;
    double lastTarget;

    public TutorialStep? currentState { get; private set; }

    /// <summary>Empty while no lesson runs.</summary>
    public string CurrentStateId => currentState?._id ?? "";

    public bool IsCurrentStateNull() => currentState == null;

    public TutorialStep[] tutorialSteps => tutorialDB.steps;

    /// <summary>Of the lessons that are remembered.</summary>
    public List<string> FirstSteps => tutorialDB.GetTutoList();

    public TutorialStep? GetTutorialStepByID(string id) => Array.Find(tutorialDB.steps, step => step._id == id);

    (string, Action<string>)[] Listeners =>
        [
            (Events.StartTutorialEvent, StartTurorialEvent),
            (Events.TutorialSetTrigger, SetTrigger),
            (Events.OB_FocusFirstNeutralCity, _ => Focus(SpecialPos(TutorialStep.Special.FIRST_NEUTRAL))),
            (Events.OB_FocusSecondNeutralCity, _ => Focus(SpecialPos(TutorialStep.Special.SECOND_NEUTRAL))),
            (Events.OB_FocusThirdNeutralCity, _ => Focus(SpecialPos(TutorialStep.Special.THIRD_NEUTRAL))),
            (Events.OB_FocusMyMainCity, _ => Focus(SpecialPos(TutorialStep.Special.MY_MAIN_CITY))),
            (Events.FocusClickedCity, _ => Focus(hub.actionController.clickedCity?.cubePosition ?? default)),
            (Events.OB_RestartMovement, _ => RestartMovement()),
            (Events.ExitClick, _ => Ways.Close()),
            (Events.SetMaxValue, _ => hub.Scene.First<ConfirmAttackPanel>(true)?.OnClickTutorialMaxValue()),
            (Events.ExitDetailReportPanel, _ => hub.uiManager.reportPanel.cbr?.QuitBattleReport()),
        ];

    protected override void OnSetUp()
    {
        UIEventManager.StartListening(Listeners, Life);
        Scene.Texts.Changed += Retell;
    }

    protected override void OnDestroy() => Scene.Texts.Changed -= Retell;

    void Retell()
    {
        if (currentState is { } step)
            SetAdvisorDialog(step);
    }

    /// <summary>At the end of loading.</summary>
    public void Init()
    {
        bool again = hub.preferences.Has(Replay);
        hub.preferences.Delete(Replay);
        preferences.Load(
            tutorialDB.steps.Where(step => step.saveToPref).Select(step => step.prefName),
            again ? "" : hub.gameInfo.pFUserData.tutorialSave
        );
        hub.tutorialController.Init(this);
    }

    void StartTurorialEvent(string id)
    {
        if (currentState != null)
            return;
        if (GetTutorialStepByID(id) is { } first)
            Run(() => OnChangeState(first));
        else
            CustomDebugClass.LogWarning("Trying to start a tutorial with inexistant ID", "Lesson");
    }

    async Task OnChangeState(TutorialStep next)
    {
        isChangingState = true;
        CloseHole();
        if (currentState == null)
            Begin(next);
        else
        {
            TrackOnboarding();
            await HideText();
        }
        hub.vhTracking.TrackTutorial("Step", next._id);
        currentState = next;
        next.OnEnter();
        SetAdvisorDialog(next);
        await ShowText();
        isChangingState = false;
        lastTarget = Scene.Clock.Game;
        if (!inTransition)
            Present();
    }

    void Begin(TutorialStep first)
    {
        Cover(true);
        if (first.mustFocusCity && hub.actionController.lastSelectedCity is { } city)
            hub.camController.GoToPosition(city.cubePosition);
        if (!first.IsOnboarding)
            hub.fsmController.SetBool(Flags.InTuto, true);
    }

    protected override void OnUpdate()
    {
        isPaused &= hub.popup.PopupIsActive;
        if (currentState is not { } step || isPaused || isChangingState)
            return;
        if (step._id == END_STEP)
        {
            TrackOnboarding();
            EndRun();
            hub.tutorialController.FinishTutorial();
        }
        else if (step.HasToExit)
            Leave(step);
        else if (step.lost_id != "" && HasLostTarget(step))
            TryAgain(step);
        else if (HasLostQuestion(step))
            Complete(step);
        timeBetweenTransition += Scene.Clock.Delta;
    }

    void Leave(TutorialStep step)
    {
        if (checkpoints.TryGetValue(step._id, out int checkpoint))
            TutorialController.SaveStep(checkpoint);
        var next = GetTutorialStepByID(step.exit_id);
        CustomDebugClass.LogMessage($"**********> {step.exit_id} {next?._id ?? "No more step"} <**********", "Lesson");
        if (next != null)
            Run(() => OnChangeState(next));
        else
            EndRun();
    }

    void TryAgain(TutorialStep step)
    {
        Ways.Close();
        Run(() => OnChangeState(GetTutorialStepByID(step.lost_id)!));
    }

    bool HasLostTarget(TutorialStep step)
    {
        if (step.cliquables.Any(name => Find(name) is { Shown: true }))
            lastTarget = Scene.Clock.Game;
        return Scene.Clock.Game - lastTarget > Lost;
    }

    /// <summary>Escape has said no, or news of an outage has taken its place. While the profile still closes, it is yet to come.</summary>
    static bool HasLostQuestion(TutorialStep step) =>
        step.cliquables.Contains("PopupYes") && !hub.popup.PopupIsActive && !hub.uiManager.playerPanelSelector.Node.Shown;

    /// <summary>Something has happened in the game.</summary>
    void SetTrigger(string trigger)
    {
        if (currentState is { } step && step.exitEvent == trigger)
            step.OnClick();
    }

    void EndRun()
    {
        StopRoutines();
        currentState = null;
        isChangingState = false;
        Cover(false);
        hub.fsmController.SetBool(Flags.InTuto, false);
        UIEventManager.TriggerEvent(Events.EndTutorialEvent, "-");
    }

    public void SkipTutorial() => EndRun();

    /// <summary>While the player is asked something else.</summary>
    public void SetPause() => isPaused = true;

    void TrackOnboarding()
    {
        if (currentState is not { tracking: { Length: > 0 } key })
            return;
        hub.vhTracking.Track(Tracker.All, key);
        hub.vhTracking.SendTrackOnboarding(key);
    }

    void Focus(Loc city)
    {
        inTransition = true;
        hub.camController.TutorialSmoothGoToPosition(
            city,
            () =>
            {
                inTransition = false;
                if (!isChangingState)
                    Present();
            }
        );
    }

    static void RestartMovement()
    {
        UIEventManager.TriggerEvent(Events.TUTORIAL_WAIT_ATTACK, TutorialController.TUTORIAL_ENEMY_ATTACK_ID);
        hub.tutorialController.movements.RestartFalseAttack();
    }

    /// <summary>While a step lets the player touch one city only: that city.</summary>
    public Loc? clickableCity => currentState is { City: not TutorialStep.Special.NONE and var city } ? SpecialPos(city) : null;

    public Loc SpecialPos(TutorialStep.Special special)
    {
        if (special == TutorialStep.Special.MY_MAIN_CITY)
            return GameManager.Data!.player.mainCityLoc;
        if (neutrals.Count == 0)
            neutrals = Utils.GetMyNeutrals();
        return neutrals.ElementAtOrDefault(special - TutorialStep.Special.FIRST_NEUTRAL);
    }

    public string? GetSpecialPosCityId(TutorialStep.Special special) => hub.gameData.GetCity(SpecialPos(special))?._id;

    public bool GetPref(string name) => preferences[name];

    public void SetPref(params string[] names) => preferences.Set(names);

    /// <summary>The player knows the game from an earlier version of the onboarding.</summary>
    public bool hasCompleteOldTutorial() => GetPref(OldTutorial);
}
