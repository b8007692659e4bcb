/*
 * Builds the node tree that a session runs in, both the plain service nodes and the canvas with
 * the interface. Build adds the nodes in a fixed order and puts the GameManager last, because its
 * OnCreate searches the scene for what the earlier nodes hold. Interface creates the two managers
 * of the canvas first and wires them while the tree is being written down. GameRestart calls Build
 * again for each restart and then copies the few things that outlast a session into the new hub.
 */
namespace Vardholm.Client;

/// <summary>Puts the game's scene together. The hub finds its components by their type.</summary>
public static class GameScene
{
    /// <summary>
    /// A GameManager that finds another instance still set destroys its own node, so the previous
    /// hub has to be gone before this runs. GameRestart passes the old hub's files, preferences,
    /// wire and environment, so the new session works on the same data and the same servers.
    /// Without an environment the choice is left to VHNetworkSettingsScriptable.Load.
    /// </summary>
    public static void Build(
        Scene scene,
        DataFolder files,
        Preferences preferences,
        HttpMessageHandler? wire = null,
        Environnement? environment = null
    )
    {
        // These outlive a scene.
        GameSettings.Restore();
        Icons.Restore();
        // Goes in ahead of its users: GameController subscribes through UIEventManager in
        // OnEnable, and the hub both subscribes and triggers in OnCreate.
        scene.Add(Node("Core", new UIEventManager(), new VHScheduler(), new VHTask(), new TimeRef()));
        scene.Add(
            Node(
                "Services",
                new XPController(),
                new AvatarEtendardCreator(),
                new SkillsManager(),
                new AchievementManager(),
                new DailyQuestManager(),
                new DailyQuestAchNotif(),
                new QuestManager(),
                new QuestsController(),
                new ClanController(),
                new InGameNewsAssetBundle(),
                new BundlesManager(),
                new SkillsSoldierBundle(),
                new ArtworkBundle(),
                new BundleRef(),
                new AudioBundle(),
                new EnvironmentBundle(),
                new GamePlayEventLiveOpsManager(),
                new LiveOpsContentServices(),
                new ShopLiveOpsManager(),
                new PveManager()
            )
        );
        // The node's name is a lookup key for ActionController and CityGrowth and has to stay as
        // FindComponents spells it. The class GameController is not on this node.
        scene.Add(Node("GameController", new ActionController(), new CityGrowth(), new PathController(), new ReportIntake()));
        // The component that credits gold and soldiers has a node of its own. It stays idle until
        // the LoadComplete event, so adding it before the hub starts no income.
        scene.Add(Node("Income", new GameController()));
        // Ledger stands beside the synchronizer and the socket; GameController settles it when the
        // temple bonus changes, and the hub after an outage that had been given up.
        scene.Add(Node("NetworkBehaviour", new Synchronizer(), new Ledger(), new VHSocket()));
        scene.Add(Node("Input", new InputControllerNew()));
        scene.Add(Node("VHTweenManager", new VHTweenManager()));
        scene.Add(Node("AudioManager", new AudioManager()));
        scene.Add(Node("Tracking", new PanelTracking()));
        // Node and component have different names here: FindComponents asks for the node
        // "AppleController" and takes the VHSignInWithApple from it.
        scene.Add(Node("AppleController", new VHSignInWithApple()));
        scene.Add(Node("Map", new CamController(), new MapRegionCreator(), new MapDrawer(), new PendingReportController(), new HarvestManager()));
        scene.Add(Node("ArmyCrowd", new ArmyCrowd()));
        scene.Add(Node("gameGraphics", new GameGraphics(), new AreaMeshCreator(), new BattleStage()));
        // ListenToLoading and StartLoading look up AddressableManager and AddressableSplashScreen
        // by type and skip them when absent, so a scene without them would load with no error at
        // that point, and the localization flag might stay unset.
        scene.Add(
            Node(
                "Content",
                new AddressableManager(),
                new AddressableLocalizationFile(),
                new AddressableFonts(),
                new AddressableSplashScreen(),
                new AddressableMapContent(),
                new AddressableShopLiveOps(),
                new CitySkinDataBase(),
                new AssetBundles()
            )
        );
        scene.Add(
            Node(
                "Others",
                new CustomMetaDataManager(),
                new DeepLinkManager(),
                new ExpeditionUpdater(),
                new LeaderBoardController(),
                new NotificationManager(),
                new RatingController(),
                new RewardList(),
                new SeasonController(),
                new ShopController(),
                new VHLanguage(),
                new VHStartUp(),
                new PostOffice()
            )
        );
        // Has to be in the scene before the hub, whose OnCreate looks for LocalSignIn and
        // AdvertCard and initialises the UI manager and its panels.
        scene.Add(Interface());
        // Last for a second reason too: the hub's OnLateUpdate saves the preferences and shows
        // notices, and counts on the other components having had their turn in that frame. Add new
        // nodes above this line.
        scene.Add(Node("GameManager", new GameManager(files, preferences, wire, environment)));
    }

    static Canvas Interface()
    {
        // Created ahead of the tree because the initialiser below needs both by reference. An
        // assignment such as manager.touchEffect = new Sparks does two things at once: it fills
        // the manager's field and yields the same object as a child.
        var manager = new UIManager();
        var hud = new GUIManager();
        // C# evaluates the children in the order written. hud.Layout(manager) thus runs before
        // hud.Coins, hud.Stones and hud.xp are read for the flying counters, and
        // manager.connectionLost is read after the whole "CameraCanvas" stack has been made.
        // Moving an entry can therefore change what it receives, not just its place among the
        // children.
        return new Canvas
        {
            Components = [new Sharpness()],
            Children =
            [
                new Stack { Name = "MapLabels", Components = [new CityLabels()] },
                new CloudsTransition { duration = .35f }.Layout(),
                new MiniMapCoordinate().Layout(),
                new Stack
                {
                    Name = "CameraCanvas",
                    Components = [manager, hud, new UIStateMachine(), new Warmup()],
                    Children =
                    [
                        .. MapEdge.All(),
                        manager.touchEffect = new Sparks
                        {
                            Width = 8,
                            Height = 8,
                            Life = .45f,
                            Size = 14,
                            Speed = 90,
                            Spark = (c, size) => Icons.Draw(c, "star", 0, 0, size),
                        },
                        hud.Layout(manager),
                        manager.kingdomOverviewCG = new KingdomOverview().Layout(),
                        new TutoSlider().Layout(),
                        new NotificationPanel().Layout(),
                        new ExitClickPanelScript().Layout(),
                        new BlackBlockPanel().Layout(),
                        .. Screens.All(),
                        Counters.FlyingGold(hud.Coins),
                        Counters.FlyingSapphires(hud.Stones),
                        Counters.FlyingExperience(hud.xp),
                    ],
                },
                new SplashScreen().Layout(),
                new LoadingBlocker().Layout(),
                manager.connectionLost,
                SavingSign.Layout(),
                new BugReportPopup().Layout(),
                new FloatingPopUp().Layout(),
                new VhWebViewPanel().Layout(),
                new Popup().Layout(),
                new TutorialFSM().Layout(),
                new DevPanel().Layout(),
                new DebugTool_Console().Layout(),
                new LocalSignIn().Layout(),
                new LocalStore().Layout(),
                new EndSeasonPopup().Layout(),
            ],
        };
    }

    /// <summary>
    /// Keeps the components in the order of the arguments. The name is what Scene.Find looks for,
    /// so renaming a node affects lookups by name but not those by type.
    /// </summary>
    static Node Node(string name, params Component[] components) => new() { Name = name, Components = components };
}
