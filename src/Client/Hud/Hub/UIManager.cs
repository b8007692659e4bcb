namespace Vardholm.Client;

/// <summary>The hub of the screens: what the rest of the client needs of the interface as a whole. It never keeps which screen is open.</summary>
public sealed partial class UIManager : Component
{
    // The HUD and its groups, told by their layout.
    public Node? MainPanel,
        CityPanel;
    public FadeGroup? topButtonsCG,
        mainCG,
        bottomBackgroundBtnCG,
        attaqueBtnCG,
        kingdomOverviewCG;
    public Widget? battleReportBtn;
    public Sparks? touchEffect;

    // The screens, found by their type.
    public KingdomOverview kgOverview = null!;
    public CityActionPanelScript cityActionPanelScript = null!;
    public CityInformationsPanel cityInfoPanelScript = null!;
    public LevelUpPanel levelUpPanel = null!;
    public ParameterPanelScript parameterPanel = null!;
    public PlayerPanelScript playerPanel = null!;
    public LeaderBoardOpenPanel leaderBoardPanel = null!;
    public FeatsAndGifts achievementPanel = null!;
    public ClanPanelSelectorScript clanPanelSelector = null!;
    public PlayerSheetPanelScript playerSheetPanel = null!;
    public ClanSheetPanelScript clanSheetPanel = null!;
    public TemplierPanelScript templierPanel = null!;
    public ShopPanel shopPanel = null!;
    public PopUpPromo popUpPromo = null!;
    public BundlesPanel bundlesPanel = null!;
    public ChatPanel chatPanel = null!;
    public ChatThumbnail chatThumbnail = null!;
    public ClanNotifPanel clanNotifPanel = null!;
    public BatailleRapportPanel reportPanel = null!;
    public AchievementRewardAnim rewardPanel = null!;
    public HeroTipsPanelScript notifTipsPanel = null!;
    public NewsButtonScript newsButtonUIG = null!;
    public RatingController RatingController = null!;
    public LinkAccountPanel linkAccountpanel = null!;
    public readonly TipsDBScriptable tipsDB = TipsDBScriptable.Load();

    public Node CityActionPanel => cityActionPanelScript.Node;
    public Node cityInfoPanel => cityInfoPanelScript.Node;
    public PanelSelectorController playerPanelSelector => playerPanel.tabs;
    public PanelSelectorController leaderBoardPanelSelector => leaderBoardPanel.tabs;
    public PanelSelectorController achievementPanelSelector => achievementPanel.tabs;
    public PanelSelectorController chatPanelSelector => chatPanel.panelSelector;
    public MovementPanel movementPanel => gm.movementPanel;

    public AudioManager audioManager => gm.audioManager;
    public GameManager gm => GameManager.instance!;
    public UIStateMachine fsmAnimator => gm.fsmController;

    (string, Action<string>)[] Listeners =>
        [
            (nameof(FSMEvents.EventsName.LoadComplete), FinishLoading),
            (Events.ChangeCityTo, ChangeCity),
            (nameof(FSMEvents.EventsName.CloseAllPanel), CloseAllPanel),
            (nameof(FSMEvents.EventsName.ClearFSMTrigger), ClearFSMTrigger),
            (nameof(FSMEvents.EventsName.ClearCityClick), ClearCityClick),
        ];

    /// <summary>Once, before any screen is used. The shop has offers of its own.</summary>
    public void Init()
    {
        bundlesPanel = Node.All<BundlesPanel>(true).First(panel => panel.Leave != null);
        ((Canvas)Node.Parent!).Allows = widget => !widget.IsLeaving();
    }

    protected override void OnEnable() => UIEventManager.StartListening(Listeners, WhileShown);

    void CloseAllPanel(string _) => CityActionPanel.Active = false;

    /// <summary>Nothing that waited for the map comes any more. A level-up still has to be shown.</summary>
    void ClearFSMTrigger(string _)
    {
        foreach (var name in fsmAnimator.TriggerNames)
            if (name != Triggers.Level)
                fsmAnimator.ResetTrigger(name);
    }

    void ClearCityClick(string _)
    {
        foreach (var name in (string[])[Triggers.ClickOnCity, Triggers.ClickOnMyCity, Triggers.ClickOnEnemyCity, Triggers.ClickOnMarauder])
            fsmAnimator.ResetTrigger(name);
    }

    public void SendEventToFSM(string EventName) => fsmAnimator.SetTrigger(EventName);

    public void StartTutoEvent(string tuto) => UIEventManager.TriggerEvent(Events.StartTutorialEvent, tuto);

    /// <summary>Closes what is open and shows the sapphires of the shop. From there a way leads back.</summary>
    public void GoToShop() => GoToShop(fsmAnimator.Screen == Screen.Shop ? null : Ways.Back());

    /// <param name="back">To what the sapphires are wanted for.</param>
    public void GoToShop(Action? back)
    {
        if (shopPanel.Node.Active != true)
            Ways.Open(Screen.Shop);
        shopPanel.Return = back;
        UIEventManager.TriggerEvent(Events.ShopPanelMoveTo, "sapphir");
    }

    /// <summary>Once there are reports to read.</summary>
    public void UpdateBrButton() => battleReportBtn?.Active = gm.gameData.HasReports;

    public void CloseParameterPanel() => parameterPanel.Node.Active = false;

    /// <param name="on">The music is to be heard.</param>
    public void ToggleMusicMute(bool on)
    {
        audioManager.MusicMute(!on);
        KeepSwitch(AudioManager.MusicOn, on, "MUTE_MUSIC");
    }

    public void ToggleSoundMute(bool on)
    {
        audioManager.SoundMute(!on);
        KeepSwitch(AudioManager.SoundOn, on, "MUTE_SOUND");
    }

    void KeepSwitch(string preference, bool on, string tracked)
    {
        gm.preferences.Set(preference, on ? 1 : 0);
        if (!on)
            gm.vhTracking.Track(Tracker.All, tracked);
    }
}
