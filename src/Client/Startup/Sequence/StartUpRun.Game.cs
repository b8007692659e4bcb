/*
 * Takes the start from the session ticket to the first map region. GetToken obtains the game
 * token, with a detour through the name screen and CreatePlayer for a new player. LoadPlayer and
 * GetAllSettings fetch the player and the rules, SetupGameData builds the store from them, and
 * SyncAllData, GetAllRegionsLoc and DownloadRegions fill the world. The loading bar's values rise
 * along this order, from .3 to .7, so a new step needs a value between its neighbours.
 */
namespace Vardholm.Client;

/// <summary>The player, the world around him, and the first region of the map.</summary>
partial class StartUpRun
{
    /// <summary>What is waited for: see <see cref="VHTask"/>.</summary>
    public const string MainRegion = "DownloadMainRegion";

    /// <summary>Lasts as long as a new player needs to find a name.</summary>
    async Task GetToken()
    {
        if (!Session.HaveSessionTicket)
        {
            Log.Error("Havn't session ticket !");
            throw Stop();
        }
        // An account that was unlinked and takes up no other one goes straight to the name screen,
        // without asking for a token first.
        if (owner.mustUnlinkAndRestart && !owner.relinkAnotherAccount)
            Splash.DisplayPlayerCreationPanel();
        else
            await SendGetTokenRequest();
        // The token can come from the request above or, much later, from Create once the player
        // exists. This wait covers both, so it has no time limit.
        await Until(() => Session.Token != null);
    }

    /// <summary>An account without a player is answered by the name screen, which the request layer opens.</summary>
    async Task SendGetTokenRequest()
    {
        // A token left in NextToken is used once: it moves to Token and is cleared, so the next
        // call asks the server again.
        if (Session.NextToken is { } borrowed)
        {
            (Session.Token, Session.NextToken) = (borrowed, null);
            return;
        }
        // No answer is an error only if the name screen is not asking. If it is, this returns
        // without a token and GetToken keeps waiting.
        if (await Ask(VHApi.GetToken(Session.SessionTicket)) is { } answer)
        {
            owner.mustUnlinkAndRestart = owner.relinkAnotherAccount = false;
            Session.Token = answer.Read<VHTocken>()?.token is { Length: > 0 } token
                ? token
                : throw new InvalidOperationException("The server gave no token.");
        }
        else if (!Splash.IsAskingForName)
            throw await Unanswered("No token");
    }

    public Task CreatePlayer(string userName) => Guarded(() => Create(userName));

    async Task Create(string userName)
    {
        var info = new InfoLoading
        {
            campaign = VHTrackingManager.advertisingID,
            device = hub.Scene.Device.Model,
            platform = hub.Scene.Device.System,
            version = Network.versionNumber,
        };
        var made = await Ask(VHApi.CreatePlayer(userName, Session.SessionTicket, info));
        // Releases the lock that CreatePlayerPanel set when the name was accepted. It comes before
        // the test for null, because after a refusal the player must be able to type again.
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
        if (made == null)
        {
            // The tried name goes back to the screen as the proposal, so the player can alter it
            // instead of starting from nothing.
            Splash.DisplayPlayerCreationPanel(userName);
            return;
        }
        owner.mustUnlinkAndRestart = false;
        // Not awaited: the token request below does not depend on the display name.
        Account.UpdateDisplayName(userName).Alone();
        Log.Info("LoginWithPlayfab create new player");
        await SendGetTokenRequest();
    }

    async Task LoadPlayer()
    {
        // Loads the record that SetupGameData later needs as hub.playerLoad, so this step has to
        // come before it. The stored USER_NAME is overwritten with the name that the server holds.
        var record = Json.Read<MyPlayer>((await Load(VHApi.GetPlayer())).dataAsText);
        Session.MyPlayerId = record._id;
        hub.playerLoad = record.ToMyPlayerData();
        hub.preferences.Set(UserNameInputField.USER_NAME, hub.playerLoad.username);
        hub.playerLoad.SetupDefaultAvatarEtendardIfNotDefined();
        Splash.RefreshLoadingBar(.3f);
    }

    async Task GetAllSettings()
    {
        Splash.RefreshLoadingBar(.35f);
        hub.vhTracking.SendDDNAApplicationStart();
        var answer = await Load(VHApi.GetAllSettings());
        Splash.RefreshLoadingBar(.4f);
        hub.NotificationInit();
        hub.settingController.SetAllSettingsToGameSettings(Json.Read<Setting[]>(answer.dataAsText));
    }

    async Task SetupGameData()
    {
        hub.socket.Open();
        Splash.RefreshLoadingBar(.45f);
        hub.cacheController = new(hub.preferences, Network, Network.InfoServer!.versions, Session.Realm);
        // Planned notifications and the remembered KnownLand would otherwise carry over into the
        // other realm.
        if (hub.cacheController.IsOtherRealm)
        {
            hub.notificationManager.CancelAll();
            hub.preferences.Delete(SeasonController.KnownLand);
        }
        hub.cacheController.SetForceCleanCache(Session.pFUserData.forceCleanCache);
        // Gives the screen a frame to draw the new bar value before the store is built.
        await NextFrame();
        store.SetupGameData(hub.playerLoad!, hub.cacheController);
        hub.cityGrowth.Effects.Create(hub.mapDrawer.Node);
        hub.actionController.CreatePoolMovement();
        Splash.RefreshLoadingBar(.5f);
        await NextFrame();
    }

    async Task SyncAllData()
    {
        Splash.RefreshLoadingBar(.6f);
        if (!await hub.dataService.SyncAllData())
            throw await Unanswered("No session data");
    }

    async Task GetAllRegionsLoc()
    {
        Splash.RefreshLoadingBar(.7f);
        var home = store.player.mainCityLoc;
        hub.mapRegionCreator.Initialize();
        // A city from a notification is used only if it is among the player's own; in any other
        // case the camera goes to the main city.
        hub.camController.GoToPosition(
            VHNotifications.HaveNewFocus && me.cities.Contains(VHNotifications.FocusCity) ? VHNotifications.FocusCity : home
        );
        // Two callbacks become one result: true for an answer, false for a failure. SetResult
        // throws when called a second time, so just one of them may fire, and only once.
        var known = new TaskCompletionSource<bool>();
        store.regions.RequestRegionLocsOnPreloadingBox(home, () => known.SetResult(true), () => known.SetResult(false));
        bool answered = await known.Task;
        Live();
        if (!answered)
            throw await Unanswered("No map regions");
    }

    async Task DownloadRegions()
    {
        // Registered before the download starts, so that an end reported at once is not missed. It
        // is removed after the wait, which leaves no finished entry behind for a later run.
        VHTask.AddWaitedCallback(MainRegion, false);
        hub.DownloadRegion();
        await Until(() => !VHTask.IsCallBackWaited(MainRegion));
        VHTask.RemoveWaitedCallback(MainRegion);
    }
}
