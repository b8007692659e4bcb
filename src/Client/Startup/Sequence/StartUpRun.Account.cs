/*
 * Signs the account in and collects what the later steps need: session ticket, location, global
 * settings, achievements and the game server's entry. LoginWithPlayfab fills Session first;
 * GetAllPlayfabData then runs four requests side by side, and GetServerUrls stores the server in
 * Network.InfoServer, which CheckServerState reads. A step that cannot go on throws what Stop
 * returns, which ends the sequence at that point.
 */
namespace Vardholm.Client;

/// <summary>Who plays, and on which server.</summary>
partial class StartUpRun
{
    async Task LoginWithPlayfab()
    {
        var answer = await Answer("PA_1_01_S", Account.Login());
        // An unreachable server is no failure here: the start waits, and the answer that comes at
        // last passes through the same checks below.
        if (answer == AccountAnswer.Unreachable)
            answer = await WaitForServer();
        // The two codes with a message of their own are tested before the general Failed, which
        // would otherwise be free to claim them and offer a restart.
        if (answer.ErrorCode == AccountAnswer.AccountBanned)
            throw Stop("VH_BANNED_MESSAGE", VHPopupAction.Close);
        if (answer.ErrorCode == AccountAnswer.WorldIsFull)
            throw Stop("VH_WORLD_FULL", VHPopupAction.Quit);
        if (answer.Failed)
            throw Stop("VH_HTTP_ERROR_500", VHPopupAction.Restart);
        var login = answer.Read<LoginResult>();
        Splash.DisplayPFID(login.PlayFabId);
        Session.PlayfabId = login.PlayFabId;
        Session.SessionTicket = login.SessionTicket;
        Session.isNewlyCreated = login.NewlyCreated;
        fault = "PA_1_03_C";
        Account.IsConnected = true;
        Account.SetUserData(new() { ["push_count"] = """{ "def": 0 }""" });
        Splash.RefreshLoadingBar(.1f);
    }

    /// <summary>Goes on by itself when the server is back.</summary>
    async Task<AccountAnswer> WaitForServer()
    {
        hub.popup.ShowOutage(Utils.texts.Format("VH_SERVER_AWAY", Markup.Plain(await hub.accounts)), VHPopupAction.Restart);
        var answer = AccountAnswer.Unreachable;
        // Starts as Unreachable, so there is a pause and a new attempt at least once. Any other
        // answer ends the loop, even an error, which LoginWithPlayfab then judges.
        while (answer == AccountAnswer.Unreachable)
        {
            await Pause();
            answer = await Account.Login();
            Live();
        }
        hub.popup.EndOutage();
        return answer;
    }

    /// <summary>
    /// All four are started while the array is built and their answers may come in any order, so
    /// none of them may rely on what another one stores.
    /// </summary>
    Task GetAllPlayfabData() =>
        VHTask.RunParallelizedTasks([SyncUserPFData(), GetPlayFabGlobalSettings(), GetAccountInfo(), GetAchievements()], false);

    async Task SyncUserPFData()
    {
        var user = await Answer("PA_2_01_S", Account.SyncAllUserData()) ?? throw Stop();
        hub.verbose = user.verbose;
        hub.isShowingAllCitiesSpot = user.isShowingAllCitiesSpot;
        Session.TestAccount = hub._modeTester = user.testerMode;
        // An empty location marks an account without a place. Place writes one into user before
        // the next line copies it to Session and Network.
        if (user.servLoc == "")
            await Place(user);
        Session.ServLoc = Network.loc = user.servLoc;
    }

    /// <summary>Gives a new account its part of the world. It keeps it from then on.</summary>
    async Task Place(PFUserData user)
    {
        user.servLoc = await Answer("PA_2_03_S", new GeoInfo(hub).GetVHServLocTask());
        // SetUserData reports through a callback; this source turns it into something to await. If
        // saving fails, Stop is thrown and the location never reaches Session.
        var saved = new TaskCompletionSource<bool>();
        Account.SetUserData(new() { [PFUserData.SERV_LOC] = user.servLoc }, saved.SetResult);
        if (!await Answer("PA_2_03_S", saved.Task))
            throw Stop();
    }

    async Task GetPlayFabGlobalSettings()
    {
        var title = await Answer("PA_2_06_S", Account.GetTitleData(PlayFabGlobalSettings.KEY));
        // A missing answer and a missing key both become an exception inside the guarded action,
        // so they come under the same step code as unreadable JSON.
        Splash.Guard(
            "PA_2_07_D",
            () =>
                hub.networkData.globalSettings = Json.Read<PlayFabGlobalSettings>(
                    title?.GetValueOrDefault(PlayFabGlobalSettings.KEY) ?? throw new InvalidOperationException("!!! Missing Global Settings !!!")
                )
        );
    }

    async Task GetAccountInfo()
    {
        if (!await Answer("PA_2_08_S", Account.GetAccountInfo()))
            throw Stop();
    }

    async Task GetAchievements()
    {
        var done = await Answer("PA_2_12_S", Account.GetReadOnlyUserData(GameInfo.PF_USER_ACHIEVEMENT));
        // An empty text is accepted and leaves the achievements untouched; null counts as an error
        // and throws inside the guarded action.
        if (done == "")
            Log.Warning("Achievements Data from playfab are empty");
        else
            Splash.Guard(
                "PA_2_13_D",
                () => hub.achievementManager.UpdateAchievements(Json.Read<AT[]>(done ?? throw new InvalidOperationException("No achievements")))
            );
    }

    async Task GetServerUrls()
    {
        Splash.RefreshLoadingBar(.2f);
        Take(await Answer("CS_1_01_S", Account.ExecutePCS(GameInfo.PCS_GET_MY_SERVER)));
    }

    /// <summary>
    /// Shared by GetServerUrls and the waiting loop of NewSeason, which ends once the entry stored
    /// here no longer says that the season is over.
    /// </summary>
    static void Take(AccountAnswer server)
    {
        if (server.Failed)
            throw Stop("VH_HTTP_ERROR_500", VHPopupAction.Restart);
        Network.InfoServer = server.Read<ServLocValue>();
    }
}
