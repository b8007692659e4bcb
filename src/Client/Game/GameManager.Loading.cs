/*
 * Takes the client from the splash screen to a playable game through a chain of callbacks. OnStart
 * runs the start-up service; once DownloadRegion has asked for the map, its answer leads to
 * InitGame, which sets up the parts that need the player. WaitForLocalization then holds the chain
 * until the texts, and the marauders if they are active, are there. StartGame ends it in either
 * ResumeTutorial or StartNormally, and both open the game through HideSplashScreen. The steps
 * share two loaded flags, the request timeout and mainScreen.hasThrownError, which stops the
 * chain.
 */
namespace Vardholm.Client;

/// <summary>From the first loading step to the open game.</summary>
public sealed partial class GameManager
{
    /// <summary>Loading asks for much at once, so its answers may take longer.</summary>
    const int loadingPatience = 3;
    /// <summary>
    /// Read while the hub is constructed, before StartLoading raises the shared setting, so
    /// StartGame can put the normal value back. With 10 here, requests get 30 during loading and 10
    /// afterwards.
    /// </summary>
    readonly int requestTimeOut = GameSettings.requestTimeOut;
    /// <summary>
    /// A flag and not a one-time wait, so an event that comes before WaitForLocalization begins
    /// still counts.
    /// </summary>
    bool _isLocalizationLoaded;
    bool _isMaraudersLoaded;

    /// <summary>
    /// GameRestart hands its mustUnlinkAndRestart and relinkAnotherAccount on to the next scene; if
    /// either is set, the old session's ticket is not passed along.
    /// </summary>
    public VHStartUp startUpService = null!;

    /// <summary>This game ends, and another begins in its place.</summary>
    public bool gameRestarting { get; private set; }

    void ListenToLoading()
    {
        // Registered before AddressableManager.Init(), so that an event raised during that call is
        // caught too.
        UIEventManager.StartListening(Events.LocalizationLoaded, _ => _isLocalizationLoaded = true);
        Scene.First<AddressableManager>(true)?.Init();
        UIEventManager.StartListening(Events.MaraudersLoaded, _ => _isMaraudersLoaded = true);
    }

    protected override void OnStart() => StartLoading();

    void StartLoading()
    {
        Progress("LOAD00");
        GameSettings.requestTimeOut = requestTimeOut * loadingPatience;
        mainScreen.RefreshLoadingBar(.05f);
        Scene.First<AddressableSplashScreen>(true)?.Recall();
        mainScreen.Init();
        Run(() => VHTask.RunSingleTask(startUpService.StartingUpGame(gameData)));
    }

    /// <summary>The last step of loading. The map answers with "MainRegionLoaded".</summary>
    public void DownloadRegion()
    {
        // Listens before it asks, so an answer that comes at once is not missed.
        UIEventManager.StartListening(Events.MainRegionLoaded, OnMainRegionsDownloaded);
        gameData.regions.RefreshMyRegions(true);
    }

    void OnMainRegionsDownloaded(string _)
    {
        // Stops listening first, since a later "MainRegionLoaded" would otherwise run InitGame a
        // second time.
        UIEventManager.StopListening(Events.MainRegionLoaded, OnMainRegionsDownloaded);
        Step("LM_3_02_C ", () => mapDrawer.RefreshFocus(false));
        // InitGame is put off by .001 seconds, so the loading step and the waited callback below
        // are reported before it runs.
        Step("LM_3_03_C ", () => After(.001, InitGame));
        startUpService.SetLoadingStep("Game is ready...");
        VHTask.GotWaitedCallback(StartUpRun.MainRegion);
    }

    /// <summary>
    /// Shows the failure under its code and throws it again, so the steps after it in the caller do
    /// not run.
    /// </summary>
    void Step(string errorCode, Action step)
    {
        try
        {
            step();
        }
        catch (Exception e)
        {
            mainScreen.ThrowLoadingError(errorCode, e.Message);
            throw;
        }
    }

    /// <summary>Sets up what needs the loaded player. The order matters.</summary>
    public void InitGame()
    {
        if (mainScreen.hasThrownError)
            return;
        Progress("LOAD08");
        mainScreen.RefreshLoadingBar(.9f);
        gameData.bookmarks.LoadData(gameInfo.pFUserData.bookmarks);
        skillsManager.InitSkillsFromTemples();
        FollowPlayer();
        if (gameData.dataMovements.from.Count == 0) // a fresh start or a new season has taken them
            notificationManager.Cancel(NotificationManager.Arrival);
        gameGuide.Init();
        watcherBtn.Init();
        Progress("LOAD09");
        uiManager.newsButtonUIG.Init();
        uiManager.templierPanel.Init();
        Progress("LOAD10");
        shopController.Init();
        Progress("LOAD11");
        tutorialFSM.Init();
        Progress("LOAD12");
        seasonController.Init();
        clanController.Init();
        uiManager.clanNotifPanel.Init();
        Progress("LOAD13");
        mainScreen.StopAlertTimer();
        UIEventManager.TriggerEvent(Events.RefreshUIG);
        UIEventManager.TriggerEvent(Events.RefreshIconsOnInitGame);
        Log.Info("GAME IS LOADED");
        // InitGame does not wait for this task. The bar may therefore be full while the splash
        // screen still stands, until HideSplashScreen is reached.
        Run(WaitForLocalization);
        uiManager.OnGameStart();
        mainScreen.RefreshLoadingBar(1);
    }

    /// <summary>What follows from the player's record and the settings: here, and whenever the game has read them anew.</summary>
    public void FollowPlayer()
    {
        UIEventManager.TriggerEvent(Events.Sapphire, NumberFormat.Saphirs(gameData.player.sapphire));
        gameData.player.SetValorPoint(gameData.player.valorPoint);
        inventoryData.SetPreferedItems();
        xpController.Init();
        calendarReward.Init();
        bundlesManager.Initialize();
        dailyQuestManager.RefreshDailyQuests();
        gamePlayEventLiveOpsManager.Init();
        shopLiveOpsManager.Init();
        questManager.Init();
        expeditionUpdater.InitFromLoadPlayer(gameData.player.pex);
    }

    async Task WaitForLocalization()
    {
        await Until(() => _isLocalizationLoaded);
        // Without active marauders the second flag is not awaited; nothing here would ask for
        // them, and the wait might not end.
        if (seasonController.maraudersActive)
        {
            UIEventManager.TriggerEvent(Events.StartMarauder);
            await Until(() => _isMaraudersLoaded);
        }
        StartGame();
    }

    public void StartGame()
    {
        if (mainScreen.hasThrownError)
            return;
        GameSettings.requestTimeOut = requestTimeOut;
        // Exactly which callback runs decides the start. The argument of the first is ignored,
        // because ResumeTutorial reads the step from pFUserData.
        tutorialController.GetCurrentStepAsync(_ => ResumeTutorial(), StartNormally);
    }

    /// <summary>
    /// Clears the cache and resets the checkpoint while the splash screen still covers the game,
    /// and continues the tutorial only once it is gone. Unlike StartNormally, it does not call
    /// KeepUpToDate.
    /// </summary>
    void ResumeTutorial()
    {
        UIEventManager.TriggerEvent(Events.AUDIO_THEME, "Tutorial");
        gameInfo.SetInTutorial(true);
        CleanCache();
        UIEventManager.TriggerEvent(Events.ResetReports);
        var checkpoint = new TutorialCheckpoint(gameData, tutorialFSM, tutorialController);
        checkpoint.Reset();
        HideSplashScreen();
        checkpoint.Continue(gameInfo.pFUserData.tutorialStep);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
    }

    void StartNormally()
    {
        Progress("LOAD14");
        gameInfo.SetInTutorial(false);
        preferences.Set(TutorialController.Done, 1);
        KeepUpToDate();
        Progress("LOAD15");
        UIEventManager.TriggerEvent(Events.AUDIO_THEME, "Main");
        idleRecruiter.Init();
        HideSplashScreen();
        seasonController.Welcome();
        harvestManager.Init();
    }

    /// <summary>From now on the client follows the server.</summary>
    public void KeepUpToDate()
    {
        synchronizer.Init(gameData);
        // This loop has no end of its own, so a second call of KeepUpToDate on the same hub would
        // save twice a minute.
        Run(SaveEachMinute);
    }

    public void HideSplashScreen()
    {
        UIEventManager.TriggerEvent(Events.CloseSplashScreen);
        fsmController.SetTrigger(Triggers.LoadComplete);
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
        // From here on Leave, OnQuit and RestartGame treat the session as worth saving; before it,
        // Leave returns a completed task and sends nothing.
        gameInfo.SetGameIsLoad();
        Progress("LOADCOMPLETE");
    }

    void Progress(string line)
    {
        if (verbose)
            Log.Info(line);
    }
}
