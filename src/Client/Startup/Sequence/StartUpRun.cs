namespace Vardholm.Client;

/// <summary>
/// Loading, step by step. Whatever it waits for, it goes on only while no error has ended it.
/// </summary>
sealed partial class StartUpRun(VHStartUp owner, GameData store)
{
    /// <summary>Seconds in which the game itself may act on an answer that did not reach its step: a dialog, a restart.</summary>
    const double Grace = 1.5;

    readonly CancellationToken ended = VHTask.CancellationToken;

    /// <summary>The code under which a failure is known right now.</summary>
    string fault = "PA_1_01_S";

    static SplashScreen Splash => hub.mainScreen;
    static GameInfo Session => hub.gameInfo;
    static VHNetworkSettingsScriptable Network => hub.NetworkSettings;
    static VhPlayfab Account => hub.playfabService;

    public Task Run() => Guarded(Steps);

    async Task Steps()
    {
        (string Text, string Fault, Func<Task> Step)[] steps =
        [
            ("Connecting to the external service Playfab...", "PA_1_02_D", LoginWithPlayfab),
            ("Synchronizing Playfab data...", "PA_2_05_D", GetAllPlayfabData),
            ("Connecting to the game server...", "CS_1_02_D", GetServerUrls),
            ("", "CS_2_01_C", CheckServerState),
            ("Authentifying player...", "CS_3_01_C", GetToken),
            ("Loading player data...", "GD_1_01_D", LoadPlayer),
            ("Loading the server's settings...", "GD_2_01_D", GetAllSettings),
            ("Loading game data...", "GD_3_01_C", SetupGameData),
            ("Synchronizing game and player Data...", "GD_4_01_D", SyncAllData),
            ("Loading map data...", "LM_1_01_D", store.PreloadCitiesAndPlayersArroundMainCity),
            ("", "LM_2_01_C", GetAllRegionsLoc),
            ("Loading main map region...", "LM_3_01_DC", DownloadRegions),
        ];
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
        await NextFrame();
        if (await hub.accounts == "")
        {
            // A client without an account service has nothing to load.
            Splash.StopAlertTimer();
            if (hub.notices.Closed is var (reason, detail))
                hub.popup.Set(hub.Scene.Texts.Format(reason, Markup.Plain(detail)), VHPopupAction.Quit);
            return;
        }
        foreach (var (text, code, step) in steps)
        {
            if (text != "")
                owner.SetLoadingStep(text);
            fault = code;
            await step();
            Live();
        }
    }

    /// <summary>A failure ends loading under the code of its step, unless it has ended already.</summary>
    async Task Guarded(Func<Task> act)
    {
        try
        {
            await act();
        }
        catch (OperationCanceledException) { }
        catch (Exception e) when (!ended.IsCancellationRequested)
        {
            Splash.ThrowLoadingError(fault, e.Message);
        }
    }

    /// <summary>Ends loading where it stands when something has failed.</summary>
    void Live() => ended.ThrowIfCancellationRequested();

    Task NextFrame() => Until(() => true);

    Task Until(Func<bool> done) => hub.Scene.Until(done, ended);

    /// <summary>Between two questions to a server that has nothing to say yet.</summary>
    Task Pause()
    {
        const double seconds = 2;
        var (clock, next) = (hub.Scene.Clock, hub.Scene.Clock.Now + seconds);
        return Until(() => clock.Now >= next);
    }

    /// <summary>Waits for the account service. When it stays silent too long, loading ends under the code given.</summary>
    async Task<T> Answer<T>(string code, Task<T> call)
    {
        Live();
        Splash.SetLoadingErrorCode(code);
        VHTask.AddWaitedCallback(code, true);
        var answer = await call;
        Live();
        VHTask.GotAndRemoveWaitedCallback(code);
        return answer;
    }

    /// <summary>Loading ends with a dialog whose button is the way on.</summary>
    static OperationCanceledException Stop(string text, VHPopupAction action)
    {
        VHTask.CancelAllTasks();
        hub.popup.Set(Utils.Text(text), action);
        return new();
    }

    static OperationCanceledException Stop(int code = 500, VHPopupAction action = VHPopupAction.Restart)
    {
        VHTask.CancelAllTasks();
        hub.popup.Set(code, action);
        return new();
    }

    /// <summary>An answer of the game server.</summary>
    async Task<VHResponseInfo> Load(VHRequestInfo request) => await Ask(request) ?? throw await Unanswered($"No answer to {request.endPoint}");

    async Task<VHResponseInfo?> Ask(VHRequestInfo request)
    {
        var answer = await hub.httpService.ISendRequest(request, VHService.Base);
        Live();
        return answer;
    }

    /// <summary>
    /// The game has told the player why an answer did not come, and most often offers a restart. Where it does not, this run must:
    /// nobody may sit before a bar that will never move again.
    /// </summary>
    async Task<Exception> Unanswered(string what)
    {
        var (clock, due) = (hub.Scene.Clock, hub.Scene.Clock.Now + Grace);
        await Until(() => clock.Now >= due && !hub.popup.PopupIsActive && !hub.webViewPanel.IsOpen);
        return new InvalidOperationException(what);
    }
}
