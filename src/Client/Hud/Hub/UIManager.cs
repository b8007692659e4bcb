namespace Vardholm.Client;

/// <summary>The hub of the screens: what the rest of the client needs of the interface as a whole. It never keeps which screen is open.</summary>
public sealed partial class UIManager : Component
{
    // The HUD and its groups.
    public Node? MainPanel,
        CityPanel;
    public FadeGroup? topButtonsCG,
        mainCG,
        bottomBackgroundBtnCG,
        attaqueBtnCG,
        kingdomOverviewCG;
    public KingdomOverview? kgOverview;
    public Widget? battleReportBtn;
    public Sparks? touchEffect;

    // The screens.
    public Node? CityActionPanel,
        cityInfoPanel;
    public LevelUpPanel? levelUpPanel;
    public ParameterPanelScript? parameterPanel;
    public PanelSelectorController? playerPanelSelector,
        seasonPanelSelector,
        leaderBoardPanelSelector,
        achievementPanelSelector,
        chatPanelSelector;
    public ClanPanelSelectorScript? clanPanelSelector;
    public PlayerSheetPanelScript? playerSheetPanel;
    public ClanSheetPanelScript? clanSheetPanel;
    public TemplierPanelScript? templierPanel;
    public ShopPanel? shopPanel;
    public PopUpPromo? popUpPromo;
    public BundlesPanel? bundlesPanel;
    public ChatPanel? chatPanel;
    public ChatThumbnail? chatThumbnail;
    public ClanNotifPanel? clanNotifPanel;
    public MovementPanel? movementPanel => gm.movementPanel;
    public BatailleRapportPanel? reportPanel;
    public AchievementRewardAnim? rewardPanel;
    public HeroTipsPanelScript? notifTipsPanel;
    public readonly TipsDBScriptable tipsDB = TipsDBScriptable.Load();
    public NewsButtonScript? newsButtonUIG;
    public RatingController? RatingController;
    public LinkAccountPanel? linkAccountpanel;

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

    /// <summary>Once, before any screen is used. What listens while hidden has set itself up on entering the scene.</summary>
    public void Init()
    {
        shopPanel ??= Node.All<ShopPanel>(true).FirstOrDefault();
        bundlesPanel ??= Node.All<BundlesPanel>(true).FirstOrDefault(panel => panel.Leave != null);
        popUpPromo ??= Node.All<PopUpPromo>(true).FirstOrDefault();
        newsButtonUIG ??= Node.All<NewsButtonScript>(true).FirstOrDefault();
        levelUpPanel ??= Node.All<LevelUpPanel>(true).FirstOrDefault();
        parameterPanel ??= Node.All<ParameterPanelScript>(true).FirstOrDefault();
        rewardPanel ??= Node.All<AchievementRewardAnim>(true).FirstOrDefault();
        notifTipsPanel ??= Node.All<HeroTipsPanelScript>(true).FirstOrDefault();
        reportPanel ??= Node.All<BatailleRapportPanel>(true).FirstOrDefault();
        playerPanelSelector ??= Node.All<PlayerPanelScript>(true).FirstOrDefault()?.tabs;
        linkAccountpanel ??= Node.All<LinkAccountPanel>(true).FirstOrDefault();
        clanPanelSelector ??= Node.All<ClanPanelSelectorScript>(true).FirstOrDefault();
        clanNotifPanel ??= Node.All<ClanNotifPanel>(true).FirstOrDefault();
        chatPanel ??= Node.All<ChatPanel>(true).FirstOrDefault();
        chatPanelSelector ??= chatPanel?.panelSelector;
        clanSheetPanel ??= Node.All<ClanSheetPanelScript>(true).FirstOrDefault();
        playerSheetPanel ??= Node.All<PlayerSheetPanelScript>(true).FirstOrDefault();
        RatingController ??= Scene.First<RatingController>(true);
    }

    protected override void OnEnable() => UIEventManager.StartListening(Listeners, WhileShown);

    void CloseAllPanel(string _) => CityActionPanel?.Active = false;

    /// <summary>What waited for the map must not outlive a restart. A level-up still has to be shown.</summary>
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
    public void GoToShop() => GoToShop(fsmAnimator.WayBack is { } screen and not Triggers.OpenShopPanel ? () => Ways.Open(screen) : null);

    /// <param name="back">To what the sapphires are wanted for.</param>
    public void GoToShop(Action? back)
    {
        if (shopPanel?.Node.Active != true)
            Ways.Open(Triggers.OpenShopPanel);
        shopPanel?.Return = back;
        UIEventManager.TriggerEvent(Events.ShopPanelMoveTo, "sapphir");
    }

    /// <summary>Once there are reports to read.</summary>
    public void UpdateBrButton() => battleReportBtn?.Active = gm.gameData.HasReports;

    public void CloseParameterPanel() => parameterPanel?.Node.Active = false;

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
