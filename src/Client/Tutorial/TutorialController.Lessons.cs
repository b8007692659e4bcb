namespace Vardholm.Client;

/// <summary>
/// Short lessons for what opens later, each shown once. They never come over a battle, a reward or a question, nor to somebody who has found
/// out alone.
/// </summary>
partial class TutorialController
{
    const double tutorialFrequency = 1;

    /// <summary>Seconds after a lesson that belong to the player.</summary>
    const double Breather = 45;
    const int manyCities = 6,
        leagueLevel = 15,
        skinLevel = 25;

    /// <summary>Whoever has done it needs no lesson about it.</summary>
    static readonly (string Deed, string Flag)[] deeds =
    [
        (Screen.CityList.Opens, "CityListTut"),
        (Events.AddLevelUp, "CityInfoTut"),
        (Screen.LootBox.Opens, "LootBoxTut"),
        (Screen.LeaderBoard.Opens, "LeaguesTut"),
        (Screen.Custo.Opens, "CitySkinTut"),
    ];

    double nextCheck;
    bool isInitialized,
        isClanPanelOpen,
        isLevelUpPanelOpen;

    (string, Action<string>)[] Listeners =>
        [
            (nameof(FSMEvents.EventsName.OpenClanPanel), _ => isClanPanelOpen = true),
            (nameof(FSMEvents.EventsName.ProtectTuto), _ => Postpone()),
            (nameof(FSMEvents.EventsName.OpenLevelUpPanel), _ => isLevelUpPanelOpen = true),
            (nameof(FSMEvents.EventsName.CloseLevelUpPanel), _ => isLevelUpPanelOpen = false),
            (Events.OnBoardingFakeAttack, OnBoardingFakeAttack),
            (Events.SaveInventory, _ => KnowGear()),
            .. deeds.Select(deed => (deed.Deed, new Action<string>(_ => Know(deed.Flag)))),
        ];

    protected override void OnSetUp()
    {
        UIEventManager.StartListening(Listeners, Life);
        Scene.Find("MapLabels", true)?.Add(pauseIcon);
    }

    void WatchForLessons()
    {
        isInitialized = true;
        Postpone();
    }

    void Postpone(double seconds = tutorialFrequency) => nextCheck = Math.Max(nextCheck, Scene.Clock.Now + seconds);

    void Know(string flag)
    {
        if (isInitialized && !tutorialFSM.GetPref(flag))
            tutorialFSM.SetPref(flag);
    }

    /// <summary>Other gear was put on, or a gem set.</summary>
    void KnowGear()
    {
        Know("ItemTut");
        if (me.IsWeaponMasterOn)
            Know("WeaponMasterTut");
        if (hub.inventoryData.gemInventory.Keys.Any(gem => gem.item != GemData.Free))
            Know("GemTut");
    }

    protected override void OnUpdate()
    {
        if (!isInitialized)
            return;
        if (!tutorialFSM.IsCurrentStateNull())
            Postpone(Breather);
        else if (Scene.Input.Down)
            Postpone(); // no lesson comes between two clicks
        else if (Scene.Clock.Now > nextCheck)
            CheckTutorial();
    }

    public bool CityListTutorial() => Teach("CityListTut", "TutCityList00");

    /// <summary>A city can grow: shows how.</summary>
    public bool CityInfoTutorial() => Teach("CityInfoTut", "TutInfoCity00");

    public bool ClanTutorial() => Teach("ClanTut", "TutClan00");

    /// <summary>The first temple is looked at.</summary>
    public bool TempleTutorial() => Teach("TempleTut", "TutTemple01");

    public bool LeagueTutorial() => Teach("LeaguesTut", "TutLeagues01");

    /// <summary>The clan holds its first temple.</summary>
    public bool TempleClanTutorial() => tutorialFSM.GetPref("TempleTut") && Teach("ClanTempleTut", "TutClanTemple00");

    public bool BookmarkTutorial() => Teach("BookmarkTut", "TutBookmark01");

    public bool BookmakClanTutorial() => tutorialFSM.GetPref("BookmarkTut") && Teach("ClanBookmarkTut", "TutClanBookmark01");

    public bool ItemTutorial() => Teach("ItemTut", "TutInventory00");

    public bool StrongAttackTutorial() => Teach("StrongAttTut", "TutAttStrong00");

    public bool WeakAttackTutorial() => Teach("WeakAttTut", "TutAttWeak00");

    public bool LootBoxTutorial() => Teach("LootBoxTut", "TutLootBox00");

    public bool WeaponMasterTut() => Teach("WeaponMasterTut", "TutWeaponMaster01");

    /// <summary>The wall of this city brings no experience for now.</summary>
    public bool TutoWallXP() => Teach("WallxpTut", "TutWallxp01");

    public bool CitySkinTut() => Teach("CitySkinTut", "TutCitySkin01");

    public bool GemTut() => Teach("GemTut", "TutGem01");

    /// <summary>True when the lesson has begun. Only then does it count as seen.</summary>
    bool Teach(string flag, string firstStep)
    {
        if (!isInitialized || tutorialFSM.GetPref(flag) || !tutorialFSM.IsCurrentStateNull() || !CanLaunchTutorial())
            return false;
        UIEventManager.TriggerEvent(Events.StartTutorialEvent, firstStep);
        tutorialFSM.SetPref(flag);
        return true;
    }

    bool CanLaunchTutorial() =>
        !hub.gameInfo.IsInOnboardingTutorial
        && hub.gameData.dataMovements is { from.Count: 0, to.Count: 0 } // no army marches, least of all on the player
        && hub.uiManager.rewardPanel is not { Node.Shown: true }
        && hub.uiManager.notifTipsPanel is not { IsOpen: true }
        && !hub.popup.PopupIsActive
        && !hub.battleStage.IsOn
        && !hub.mapDrawer.IsInKingdomOverview()
        && !isLevelUpPanelOpen;

    /// <summary>Begins the first lesson that is due, if the moment is right.</summary>
    public void CheckTutorial()
    {
        Postpone();
        if (!isInitialized || !CanLaunchTutorial())
            return;
        var state = hub.fsmController;
        if (!state.IsInState(UIStateMachine.PlainMap) || InputControllerNew.IsSomethingOpen)
        {
            if (isClanPanelOpen && state.IsInState("OpenClan"))
                isClanPanelOpen = ClanTutorial();
            return;
        }
        bool hasItems = hub.inventoryData.inventory.Count > 0;
        _ =
            me.weaponChest > 0 && LootBoxTutorial()
            || hasItems && (me.IsWeaponMasterOn ? WeaponMasterTut() : ItemTutorial())
            || hasItems && hub.inventoryData.gemInventory.Count > 0 && GemTut()
            || me.cities.Count >= manyCities && CityListTutorial()
            || me.level >= leagueLevel && LeagueTutorial()
            || me.level >= skinLevel && CitySkinTut()
            || me.IsInClan && hub.skillsManager.GetListTemple().Count > 0 && TempleClanTutorial();
    }

    /// <summary>The player knows it all: the onboarding too, if the game has not opened yet.</summary>
    public void SkipAllTuto() =>
        tutorialFSM.SetPref([TutorialFSM.OldTutorial, .. tutorialFSM.tutorialSteps.Where(step => step.saveToPref).Select(step => step.prefName)]);
}
