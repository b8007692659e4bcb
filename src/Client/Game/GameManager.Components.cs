/*
 * Holds the hub's references to the scene's components and the lookup that can fill them.
 * FindComponents hands the fields to Find, which infers the component's type from the field, so
 * the declared type decides what is sought. An optional node name narrows the search to one node
 * and has to match the name that node gets when the scene is built. The fields start as null, so
 * nothing may use them before they are filled; OnCreate calls Scene.Fill(this) before
 * InitializeComponents, which uses many of them straight away.
 */
namespace Vardholm.Client;

/// <summary>The scene's components that the rest of the client talks to. The scene must provide them all.</summary>
public sealed partial class GameManager
{
    public VHSignInWithApple appleController = null!;
    public DevPanel devPanel = null!;
    public AudioManager audioManager = null!;
    public UIManager uiManager = null!;
    public GUIManager guiManager = null!;
    /// <summary>
    /// SendLastDeeds asks it for "NeutralState"; in another state it closes the open screens and
    /// waits until they have faded before it goes on.
    /// </summary>
    public UIStateMachine fsmController = null!;
    /// <summary>
    /// Its hasThrownError makes InitGame and StartGame return at once, so after a loading error the
    /// game does not open even if a late callback still arrives.
    /// </summary>
    public SplashScreen mainScreen = null!;
    public XPController xpController = null!;
    public AvatarEtendardCreator avatarEtendardCreator = null!;
    public SeasonController seasonController = null!;
    public CamController camController = null!;
    public MapRegionCreator mapRegionCreator = null!;
    public InputControllerNew inputController = null!;
    public ActionController actionController = null!;
    public CityGrowth cityGrowth = null!;
    /// <summary>
    /// IsPlaying reads IsSynchronizeActive from it, so a change of focus or a leap of the clock has
    /// no effect until it is active.
    /// </summary>
    public Synchronizer synchronizer = null!;
    public VHSocket socket = null!;
    public GameGraphics gameGraphics = null!;
    public ExitClickPanelScript ExitClickPanel = null!;
    /// <summary>
    /// GameController skips the crediting of a tick while this is null, because the gold factor is
    /// computed from its skills.
    /// </summary>
    public SkillsManager skillsManager = null!;
    public AchievementManager achievementManager = null!;
    public DailyQuestManager dailyQuestManager = null!;
    public QuestManager questManager = null!;
    public TutorialFSM tutorialFSM = null!;
    public TutorialController tutorialController = null!;
    public ClanController clanController = null!;
    public RewardList rewardList = null!;
    public InGameNewsAssetBundle inGameAssetBundle = null!;
    public LeaderBoardController leaderboardController = null!;
    public ShopController shopController = null!;
    public BundlesManager bundlesManager = null!;
    public IdleRecruiter idleRecruiter = null!;
    public GameGuideBtn gameGuide = null!;
    public CalendarReward calendarReward = null!;
    public WatcherBtn watcherBtn = null!;
    public SkillsSoldierBundle skillsSoldierRef = null!;
    public ArtworkBundle artRef = null!;
    public MovementPanel movementPanel = null!;
    public Popup popup = null!;
    public GamePlayEventLiveOpsManager gamePlayEventLiveOpsManager = null!;
    public MapDrawer mapDrawer = null!;
    public CitySkinDataBase citySkinDataBase = null!;
    public LiveOpsContentServices liveOpsContentServices = null!;
    public ShopLiveOpsManager shopLiveOpsManager = null!;
    public VHLanguage vhLanguage = null!;
    public RatingController ratingController = null!;
    /// <summary>
    /// GameRestart copies its Waiting links to the manager of the next scene, so a link that has
    /// not been handled yet survives a restart.
    /// </summary>
    public DeepLinkManager deepLinkManager = null!;
    public HarvestManager harvestManager = null!;
    public PveManager pveManager = null!;
    public EndSeasonPopup endSeasonPopup = null!;
    public VhWebViewPanel webViewPanel = null!;
    public ExpeditionUpdater expeditionUpdater = null!;
    public PostOffice postOffice = null!;
    public BugReportPopup bugReport = null!;
    public NotificationManager notificationManager = null!;
    public PathController pathController = null!;
    public CustomMetaDataManager customMetaDataManager = null!;

    /// <summary>
    /// For example, Find(out xpController, "Services") looks up the node "Services" and takes its
    /// XPController, while Find(out devPanel) takes the first DevPanel in the scene. A missing node
    /// or component puts null in the field without an exception here, so it shows only at the first
    /// use. Whoever moves a component to another node has to change the name here as well.
    /// </summary>
    void FindComponents()
    {
        Find(out appleController, "AppleController");
        Find(out devPanel);
        Find(out audioManager, "AudioManager");
        // Three components share this node; the type of the field tells them apart.
        Find(out uiManager, "CameraCanvas");
        Find(out guiManager, "CameraCanvas");
        Find(out fsmController, "CameraCanvas");
        Find(out mainScreen, "SplashScreen");
        Find(out xpController, "Services");
        Find(out avatarEtendardCreator, "Services");
        Find(out seasonController);
        Find(out camController);
        Find(out mapRegionCreator);
        Find(out inputController, "Input");
        Find(out actionController, "GameController");
        Find(out cityGrowth, "GameController");
        Find(out synchronizer, "NetworkBehaviour");
        Find(out socket);
        Find(out gameGraphics, "gameGraphics");
        Find(out ExitClickPanel, "ExitClickPanel");
        Find(out skillsManager, "Services");
        Find(out achievementManager, "Services");
        Find(out dailyQuestManager, "Services");
        Find(out questManager, "Services");
        Find(out tutorialFSM);
        Find(out tutorialController);
        Find(out clanController, "Services");
        Find(out rewardList);
        // Assigned directly because the field is of the interface type IAdverts: Find accepts only
        // a Component, and an out argument must have exactly the parameter's type.
        adverts = Scene.First<AdvertCard>(true)!;
        Find(out inGameAssetBundle, "Services");
        Find(out leaderboardController);
        Find(out shopController);
        Find(out bundlesManager, "Services");
        Find(out idleRecruiter);
        Find(out gameGuide);
        Find(out calendarReward);
        Find(out watcherBtn);
        Find(out skillsSoldierRef, "Services");
        Find(out artRef, "Services");
        Find(out movementPanel);
        Find(out popup, "OverrideCanvas");
        Find(out gamePlayEventLiveOpsManager, "Services");
        Find(out mapDrawer);
        Find(out citySkinDataBase);
        Find(out liveOpsContentServices, "Services");
        Find(out shopLiveOpsManager, "Services");
        Find(out vhLanguage);
        Find(out ratingController);
        Find(out deepLinkManager);
        Find(out harvestManager);
        Find(out pveManager, "Services");
        Find(out endSeasonPopup);
        Find(out webViewPanel);
        Find(out expeditionUpdater);
        Find(out postOffice);
        Find(out bugReport);
        Find(out notificationManager);
        Find(out pathController);
        Find(out customMetaDataManager);
    }

    /// <summary>On the node of a name, else the first of the scene; hidden ones too, since most screens begin hidden.</summary>
    void Find<T>(out T component, string? node = null)
        where T : Component => component = (node == null ? Scene.First<T>(true) : Scene.Find(node, true)?.Get<T>())!;
}
