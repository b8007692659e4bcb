using System.Globalization;

namespace Vardholm.Client;

/// <summary>Leaving, coming back, starting anew in place, and the end.</summary>
public sealed partial class GameManager
{
    Task? ending;

    /// <summary>The window is minimised.</summary>
    public bool isPaused { get; private set; }

    bool IsPlaying => gameData.IsInitialized && synchronizer.IsSynchronizeActive;

    protected override void OnFocus(bool on) => CallOnApplicationFocus(on);

    public void CallOnApplicationFocus(bool isFocus)
    {
        if (!IsPlaying)
            return;
        if (isFocus)
            ComeBack();
        else
        {
            gameInfo.lastConnectionTime = Utils.dateNow;
            Save();
        }
        isPaused = !isFocus;
    }

    void ComeBack()
    {
        Run(new ResumeCheck(this).Run);
        UIEventManager.TriggerEvent(Events.ComebackFromPause);
        customMetaDataManager.SetLastFocused($"{Scene.Clock.Frame}");
    }

    /// <summary>A machine that has slept brings no focus back, yet the player was away.</summary>
    void OnClockLeapt(string leap)
    {
        if (!IsPlaying || isPaused)
            return;
        gameInfo.lastConnectionTime = Utils.dateNow - TimeSpan.Parse(leap, CultureInfo.InvariantCulture);
        ComeBack();
    }

    /// <summary>A desktop game is rarely minimised, so what is saved then is saved once a minute too.</summary>
    async Task SaveEachMinute()
    {
        while (true)
        {
            await RealSeconds(60);
            Save();
        }
    }

    void Save()
    {
        Log.Info("SAVE");
        gameData.SaveGameData();
        clanController.SaveMessage();
        achievementManager.SaveLocalAchievementOnPlayfab();
    }

    /// <summary>Before the program ends or the game starts anew: what the player has done reaches the server.</summary>
    public Task Leave() => gameInfo.GameIsLoaded ? ending ??= SendLastDeeds() : Task.CompletedTask;

    /// <summary>Some screens save as they close, so they close first.</summary>
    async Task SendLastDeeds()
    {
        cityGrowth.Send(); // it may still be waiting for more taps
        achievementManager.SaveLocalAchievementOnPlayfab(); // at once: on a slow line there is time for little more
        if (!fsmController.IsInState("NeutralState"))
        {
            var open = uiManager.Node.All<Door>().Where(door => door.Node.Shown).ToList(); // closing them may open another
            Ways.Close();
            await Until(() => !open.Exists(door => door.Node.Shown)); // they fade first
            achievementManager.SaveLocalAchievementOnPlayfab(); // what closing has added
        }
        do await NextFrame();
        while (httpService.IsWaiting || playfabService.IsWaiting);
    }

    protected override void OnQuit()
    {
        if (gameInfo.GameIsLoaded && !gameRestarting)
            Save();
    }

    /// <summary>In place, without leaving the program. What still goes on ends with the scene.</summary>
    public void RestartGame()
    {
        if (gameRestarting)
            return;
        Log.Warning("RESTART GAME");
        gameRestarting = true;
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "lock");
        if (gameInfo.GameIsLoaded && !startUpService.mustUnlinkAndRestart)
        {
            gameData.SaveGameData();
            clanController.SaveMessage();
        }
        socket.Disconnect();
        Node.Add(new GameRestart(Leave()));
    }

    /// <summary>Nobody has asked for it, so it is no sign-in: a device on which the player has signed in meanwhile stays the latest.</summary>
    public void RestartByItself()
    {
        gameInfo.NextToken = gameInfo.Token;
        RestartGame();
    }

    public void RestartGameWithDelay() => After(1.1, RestartGame);

    public void UnlinkAndRestartGameWithDelay() => After(1.1, RestartGameAndUnlinkAndCleanCache);

    /// <summary>The next loading makes a new player.</summary>
    public void RestartGameAndUnlinkAndCleanCache()
    {
        CleanCache();
        preferences.Delete(UserNameInputField.USER_NAME);
        startUpService.mustUnlinkAndRestart = true;
        RestartGame();
        Log.Warning("RESTART GAME AND UNLINK AND CLEAN CACHE");
    }

    /// <summary>The server answers again after a pause. Loading opens the realtime channel by itself, once it has a token for it.</summary>
    public void OnGameReconnect()
    {
        bool wasGivenUp = popup.EndOutage();
        if (gameInfo.GameIsLoaded && !gameRestarting)
        {
            ReopenSocket();
            if (wasGivenUp && !gameInfo.IsInOnboardingTutorial)
                ledger.Settle();
        }
        uiManager.DestroyDecoPopup();
    }

    public void ReopenSocket()
    {
        socket.Disconnect();
        socket.Open();
    }

    /// <summary>Deletes what can be fetched again. The player's choices are not among it.</summary>
    public void CleanCache() => gameData.CleanGameCache();
}
