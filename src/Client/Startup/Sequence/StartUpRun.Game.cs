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
        Session.Token = null;
        if (owner.mustUnlinkAndRestart && !owner.relinkAnotherAccount)
            Splash.DisplayPlayerCreationPanel();
        else
            await SendGetTokenRequest();
        await Until(() => Session.Token != null);
    }

    /// <summary>An account without a player is answered by the name screen, which the request layer opens.</summary>
    async Task SendGetTokenRequest()
    {
        if (Session.BorrowedToken is { } borrowed)
        {
            (Session.Token, Session.BorrowedToken) = (borrowed, null);
            return;
        }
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
            device = Hub.Scene.Device.Model,
            platform = Hub.Scene.Device.System,
            version = Network.versionNumber,
        };
        var made = await Ask(VHApi.CreatePlayer(userName, Session.SessionTicket, info));
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
        if (made == null)
        {
            Splash.DisplayPlayerCreationPanel();
            return;
        }
        owner.mustUnlinkAndRestart = false;
        _ = Account.UpdateDisplayName(userName);
        Log.Info("LoginWithPlayfab create new player");
        await SendGetTokenRequest();
    }

    async Task LoadPlayer()
    {
        var record = Json.Read<MyPlayer>((await Load(VHApi.GetPlayer())).dataAsText);
        Session.MyPlayerId = record._id;
        Hub.playerLoad = record.ToMyPlayerData();
        Hub.preferences.Set(UserNameInputField.USER_NAME, Hub.playerLoad.username);
        Hub.playerLoad.SetupDefaultAvatarEtendardIfNotDefined();
        Splash.RefreshLoadingBar(.3f);
    }

    async Task GetAllSettings()
    {
        Splash.RefreshLoadingBar(.35f);
        Hub.vhTracking.SendDDNAApplicationStart();
        var answer = await Load(VHApi.GetAllSettings());
        Splash.RefreshLoadingBar(.4f);
        Hub.NotificationInit();
        Hub.settingController.SetAllSettingsToGameSettings(Json.Read<Setting[]>(answer.dataAsText));
    }

    async Task SetupGameData()
    {
        Hub.socket.Open();
        Splash.RefreshLoadingBar(.45f);
        Hub.cacheController = new(Hub.preferences, Network, Network.InfoServer!.versions, Hub.playerLoad!._id);
        Hub.cacheController.SetForceCleanCache(Session.pFUserData.forceCleanCache);
        await NextFrame();
        store.SetupGameData(Hub.playerLoad!, Hub.cacheController);
        Hub.cityGrowth.Effects.Create(Hub.mapDrawer.Node);
        Hub.actionController.CreatePoolMovement();
        Splash.RefreshLoadingBar(.5f);
        await NextFrame();
    }

    async Task SyncAllData()
    {
        Splash.RefreshLoadingBar(.6f);
        if (!await Hub.dataService.SyncAllData())
            throw await Unanswered("No session data");
    }

    async Task GetAllRegionsLoc()
    {
        Splash.RefreshLoadingBar(.7f);
        var home = store.player.mainCityLoc;
        Hub.mapRegionCreator.Initialize();
        Hub.camController.GoToPosition(VHNotifications.HaveNewFocus ? VHNotifications.FocusCity : home);
        var known = new TaskCompletionSource<bool>();
        store.regions.RequestRegionLocsOnPreloadingBox(home, () => known.SetResult(true), () => known.SetResult(false));
        bool answered = await known.Task;
        Live();
        if (!answered)
            throw await Unanswered("No map regions");
    }

    async Task DownloadRegions()
    {
        VHTask.AddWaitedCallback(MainRegion, false);
        Hub.DownloadRegion();
        await Until(() => !VHTask.IsCallBackWaited(MainRegion));
        VHTask.RemoveWaitedCallback(MainRegion);
    }
}
