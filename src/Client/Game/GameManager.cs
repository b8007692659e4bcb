namespace Vardholm.Client;

/// <summary>
/// The hub: makes the services, finds the scene's components and starts the game. No rule of the game lives here.
/// </summary>
/// <param name="wire">Stands in for the network in tests.</param>
/// <param name="environment">In place of the one that this build is for.</param>
public sealed partial class GameManager(DataFolder files, Preferences preferences, HttpMessageHandler? wire = null, Environnement? environment = null)
    : Component
{
    /// <summary>Counts the starts of the client.</summary>
    public const string ConnectionCount = "CONNECTION_COUNT";

    public static GameManager? instance { get; private set; }

    /// <summary>What is known of the game, once the own player has been loaded.</summary>
    public static GameData? Data => instance?.gameData is { IsInitialized: true } data ? data : null;

    /// <summary>Logs the progress of loading, and the traffic.</summary>
    public bool verbose;

    public readonly DataFolder files = files;
    public readonly Preferences preferences = preferences;
    public readonly HttpMessageHandler? wire = wire;

    public readonly GameInfo gameInfo = new();
    public readonly GameData gameData = new();
    public readonly InventoryData inventoryData = new();
    public readonly VHAuthentification authService = new();
    public readonly SettingController settingController = new(preferences);
    public readonly VHSocialsService socialService = new();
    public readonly VHTrackingManager vhTracking = new();
    public readonly VhPlayfab playfabService = new();
    public readonly VHNotifUI notifUI = new();
    public readonly VHAccount accountService = new();
    public IAdverts adverts = null!;
    public readonly MessagerineInterneService messagerineInterneService = new();
    public readonly VHNetworkSettingsScriptable NetworkSettings = VHNetworkSettingsScriptable.Load(environment);

    /// <summary>The address of the account backend, which names all others. The launcher sets it; a local server may still be starting.</summary>
    public Task<string> accounts = Task.FromResult("");

    /// <summary>Of the launcher too, which knows the machine.</summary>
    public Notices notices = new();
    public NetworkData networkData = null!;
    public httpService httpService = null!;
    public DataService dataService = null!;

    /// <summary>Whether the files of the last run may be read; made by loading.</summary>
    public CacheController? cacheController;

    /// <summary>Made when loading knows the account.</summary>
    public VHNotifications? notificationService;

    /// <summary>The own player as the server sent it.</summary>
    public MyPlayerData? playerLoad;
    public bool isShowingAllCitiesSpot;
    public bool _modeTester;

    /// <summary>Calls outside the game's own services.</summary>
    public HttpTransport transport = null!;

    /// <summary>What the servers deliver after the game was installed.</summary>
    public ContentStore content = null!;

    protected override void OnCreate()
    {
        if (instance != null)
        {
            Node.Destroy();
            return;
        }
        instance = this;
        networkData = new(NetworkSettings.env);
        transport = new(Scene, wire);
        content = new(files, new(Scene, wire), () => accounts);
        httpService = new(Scene, files, preferences, NetworkSettings, gameInfo, new ServerReactions(this), wire);
        dataService = new(this);
        Scene.Fill(this);
        Scene.Fill(uiManager);
        adverts = Scene.First<AdvertCard>(true)!;
        _ = new VHClientSettings(preferences, Scene.Device);
        authService.signIn = Scene.First<LocalSignIn>(true);
        InitializeComponents();
        preferences.Set(ConnectionCount, preferences.Int(ConnectionCount) + 1);
        gameInfo.lastConnectionTime = Utils.dateNow;
        UIEventManager.StartListening(Events.ClockLeapt, OnClockLeapt);
        UIEventManager.TriggerEvent(Events.LoadingStep);
    }

    /// <summary>The order matters: later ones rely on earlier ones.</summary>
    void InitializeComponents()
    {
        vhLanguage.Setup();
        vhTracking.Init();
        notificationManager.Initialize();
        postOffice.Init();
        devPanel.Init();
        uiManager.Init();
        uiManager.chatPanel.Init();
        guiManager.Init();
        audioManager.Init();
        avatarEtendardCreator.Init();
        ExitClickPanel.Init();
        achievementManager.Init();
        popup.Init();
        movementPanel.Init();
        endSeasonPopup.Init();
        ListenToLoading();
        customMetaDataManager.SetEnvironment($"{NetworkSettings.env}");
        customMetaDataManager.SetLastFocused($"{Scene.Clock.Frame}");
    }

    public void NotificationInit() => notificationService = new();

    // The hub stands last in the scene, so this is the end of the frame.
    protected override void OnLateUpdate()
    {
        preferences.Save();
        if (files.Refuses)
            notices.Tell(Notices.DiskFull);
        notices.Show(popup);
    }

    protected override void OnDestroy()
    {
        if (instance != this)
            return;
        instance = null;
        httpService.Dispose();
        preferences.Save();
    }
}
