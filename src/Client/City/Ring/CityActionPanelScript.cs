namespace Vardholm.Client;

/// <summary>The ring round an own city that was tapped: level up, attack, scout, regroup, details.</summary>
public sealed partial class CityActionPanelScript : Component
{
    /// <summary>The player's level from which on the first level-up is explained.</summary>
    const int taughtLevel = 7;

    /// <summary>Seconds for who knows what to do here.</summary>
    const double untilTaught = 2;

    /// <summary>The share of the ring that is drawn while regrouping is still to come.</summary>
    const float withoutRegroup = .8f;

    /// <summary>The size of the level when nothing happens to it.</summary>
    const float levelRest = 2;
    static readonly Curve bumpCurve = new(new(0, levelRest, 0, 5), new(.35f, 2.6f), new(1, levelRest));

    CityData? city;
    bool isUpgrading,
        powerScootOnCD;
    float scalePlus;
    double opened;

    (string, Action<string>)[] Listeners =>
        [
            (Events.AddLevelUp, AddLevelUp),
            (Events.PopUpLevelUp, PopUpLevelUp),
            (Events.BlockUpgrade, BlockUpgrade),
            (Events.AllowUpgrade, AllowUpgrade),
        ];

    protected override void OnSetUp()
    {
        UIEventManager.StartListening(Listeners, Life);
        HeldRepeat.Add(UpgradeBtn, () => hub.cityGrowth.Click(city!), () => hub.cityGrowth.GoOn(city!));
        AttackBtn.Clicked = OnClickAttack;
        powerScoutButton.Clicked = OnClickPowerScoot;
        regroupButton.Clicked = () => hub.actionController.PowerGroupPopUp();
        infoButton.Clicked = () => hub.fsmController.SetTrigger(Triggers.OpenCityInformation);
    }

    protected override void OnEnable() => UIEventManager.StartListening(nameof(FSMEvents.EventsName.CloseCityMenu), Close, WhileShown);

    void BlockUpgrade(string _) => isUpgrading = true;

    void AllowUpgrade(string _) => isUpgrading = false;

    /// <summary>Opens the ring on an own city.</summary>
    public void SetUpPos(CityData city)
    {
        (this.city, opened) = (city, Scene.Clock.Now);
        head.Show(city, Theme.Mine);
        Scene.First<CityInformationsPanel>(true)?.SetCityData(city);
        UpgradeBtn.Active = !city.isTemple;
        Refresh(city);
        ring.Open(city.worldPosition);
        popUpCityInfo.SetValue(city);
    }

    void Close(string _) => ring.RingCloses();

    protected override void OnUpdate()
    {
        scalePlus = Math.Clamp(scalePlus - .1f, 0, .8f);
        if (city == null)
            return;
        if (Utils.isMe(city.player_id))
        {
            Refresh(city);
            if (Scene.Clock.Now > opened + untilTaught && me.level >= taughtLevel && CityGrowth.IsPossible(city))
                hub.tutorialController.CityInfoTutorial();
        }
        else if (hub.fsmController.IsInState("CityRing"))
            Ways.Close(); // it has fallen
    }

    /// <summary>What may change while the ring is open.</summary>
    void Refresh(CityData city)
    {
        head.Army.Text = NumberFormat.Format(Math.Truncate(city.armyAmount)) + " <sprite=0>";
        head.Level.Level = city.level;
        AttackBtn.Blocked = city.armyAmount < 1;
        if (!city.isTemple)
            RefreshLevelUp(city);
        RefreshPower(city);
    }

    void RefreshLevelUp(CityData city)
    {
        UpgradeBtn.Price.Text = NumberFormat.Format(city.LevelUpCost) + " <sprite=0>";
        UpgradeBtn.Interactable = !isUpgrading;
        UpgradeBtn.Blocked = !CityGrowth.IsPossible(city);
    }

    void RefreshPower(CityData city)
    {
        bool commander = me.IsCommanderOn,
            power = HasPower(commander),
            regroup = power && ActionController.CanRegroup(city);
        ring.Arc = power && !regroup ? (-50, withoutRegroup) : (0, 1);
        (powerScoutButton.Active, regroupButton.Active) = (power, regroup);
        lvlRequireTxt.Text = power && !regroup ? Utils.texts.Format("VH_RING_REGROUP_FROM", ActionController.RegroupLevel) : "";
        if (!power)
            return;
        var orders = hub.actionController;
        powerScoutButton.Interactable = !orders.powerScoutForceOff;
        regroupButton.Interactable = !orders.powerGroupForceOff;
        ShowPrice(powerScoutButton, GameSettings.powerScoutPrice, commander);
        ShowPrice(regroupButton, GameSettings.powerGroupPrice, commander);
    }

    static bool HasPower(bool commander) =>
        !hub.gameInfo.IsInOnboardingTutorial
        && !me.IsWatcherActive
        && (commander || !hub.seasonController.IsBronze || me.level >= GameSettings.multiscoutAndRegroupRewardLevel);

    /// <summary>The commander takes no sapphires.</summary>
    static void ShowPrice(RingButton button, int price, bool isFree)
    {
        button.Price.Active = !isFree;
        button.Price.Text = SpriteFormat.Saphirs(price, 0);
        button.Price.Style = Theme.LightStrong.In(Utils.CanIBuy(price) ? Theme.Gold.Light : Theme.LossLight);
    }

    void OnClickAttack()
    {
        if (AttackBtn.Blocked)
            OnclickFakeAttak();
        else
            hub.fsmController.SetTrigger(Triggers.AttackButton);
    }

    public void OnClickPowerScoot()
    {
        if (!powerScootOnCD)
            hub.actionController.PowerScoutPopUp();
    }

    /// <summary>The order has been sent: the next one has to wait.</summary>
    public void SetCooldownPowerScoot()
    {
        powerScootOnCD = true;
        powerScoutButton.Wait.Start(
            me.IsCommanderOn ? GameSettings.cooldownPowerScoutCommander : GameSettings.cooldownPowerScout,
            () => powerScootOnCD = false
        );
    }

    static void OnclickFakeAttak() => hub.popup.Tell(Utils.Text("VH_POPUP_EMPTYCITY"), VHPopUpType.PLAYER, Utils.Text("VH_POPUP_EMPTYCITY"));

    /// <summary>Also cities without the ring may grow: in the list, or while another one is chosen.</summary>
    void PopUpLevelUp(string id)
    {
        if (city?._id != id)
            return;
        popUpCityInfo.SetPopUp(city);
        hub.mapDrawer.Node.Add(new Node { Components = [new TxtUpgradeCity(city.worldPosition, "+1", Theme.Gold.Light)] });
    }

    /// <summary>Each level bought makes the level jump; quick taps add up.</summary>
    void AddLevelUp(string _)
    {
        VHTweenManager.AddTween(bumpCurve, .3f, Bump, End);

        void Bump(float value)
        {
            scalePlus += .06f;
            head.Level.Scale = (scalePlus + value) / levelRest;
        }

        void End(float _) => head.Level.Scale = 1;
    }
}
