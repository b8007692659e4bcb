namespace Vardholm.Client;

/// <summary>The last look before an army marches to a city: who against whom, how many, how long, what it is likely to bring.</summary>
public sealed partial class ConfirmAttackPanel : Component
{
    /// <summary>Shorter journeys cannot be sped up.</summary>
    static readonly TimeSpan shortest = TimeSpan.FromSeconds(30);

    Attack attack = null!;

    /// <summary>Who owns the target; none for nobody.</summary>
    PlayerData? player;

    /// <summary>Whose the target was on the map when the server was asked.</summary>
    string mapped = "";

    /// <summary>None until the owner is known.</summary>
    AttackPlan? plan;
    bool notifEnable;

    protected override void OnSetUp()
    {
        UIEventManager.StartListening(Events.ActivateTutorialAttackButton, ShowTutorialButton, Life);
        UIEventManager.StartListening(Events.DesactivateTutorialAttackButton, HideTutorialButton, Life);
    }

    void ShowTutorialButton(string _) => unitSelection.All.Active = true;

    void HideTutorialButton(string _) => unitSelection.All.Active = false;

    protected override void OnEnable()
    {
        if (hub.actionController.attack is not { } chosen)
            return;
        (attack, plan, player, details.Active) = (chosen, null, null, false);
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.LaunchAttack), OnClickConfirmAttackButton, WhileShown);
        UIEventManager.StartListening(Events.RefreshInfoPlayer, Follow, WhileShown);
        UIEventManager.StartListening(Events.RefreshTempleBonuses, Follow, WhileShown);
        UIEventManager.StartListening(Events.RefreshVisibleCities, FollowBattles, WhileShown);
        ShowSides(hub.gameData.GetPlayer(attack.Target.player_id));
        window.Opens();
        Run(async () =>
        {
            await hub.gameData.LookAt(chosen.Target);
            if (Node.Shown && chosen.Target == attack.Target)
                AskOwner();
        });
    }

    void AskOwner()
    {
        var asked = attack.Target;
        mapped = asked.player_id ?? "";
        Run(async () => OnGetOwner(asked, await hub.httpService.ISendRequest(VHApi.GetOwner(asked._id), VHService.Base)));
    }

    /// <summary>While the player ponders, either city may fall, and soldiers who were to march.</summary>
    void FollowBattles(string _)
    {
        if (plan == null || !attackBTN.Interactable || !ActionController.CanSend(attack.From))
            return;
        if (plan.Soldiers > attack.From.armyAmount)
            OnMoveSlider(unitSelection.Share);
        if ((attack.Target.player_id ?? "") != mapped)
            AskOwner();
    }

    protected override void OnDisable()
    {
        sources.Close();
        UIEventManager.TriggerEvent(Events.ExitClick);
    }

    /// <summary>A new day may allow what the last one did not.</summary>
    void Follow(string _)
    {
        if (plan == null)
            return;
        ShowWhyNot();
        ShowNumbers();
    }

    /// <summary>Who owns the city now: the map may not know yet.</summary>
    void OnGetOwner(CityData asked, VHResponseInfo? answer)
    {
        if (!Alive || !Node.Shown || asked != attack.Target)
            return;
        if (answer is not { vhCode.code: 200 })
        {
            if (answer != null)
                hub.popup.Tell(Utils.Text("VH_ORDER_REFUSED"), VHPopUpType.ERROR);
            Ways.Close(); // nobody can say whose city it is
            return;
        }
        if (answer.dataAsText is not ("null" or "") && answer.Read<Player>() is { } owner)
        {
            hub.gameData.UpdatePlayer(owner); // his power decides the experience
            player = hub.gameData.GetPlayer(owner._id);
        }
        else if (hub.tutorialFSM.CurrentStateId is "OnBoarding33New" or "OnBoarding34")
            player = me; // the server will hear of this conquest at the end of the onboarding
        else
            player = null;
        OpenPanel();
    }

    void OpenPanel()
    {
        plan = new(attack, player);
        ShowSides(player);
        ShowDetails();
        details.Unveils();
        UIEventManager.TriggerEvent(Events.TutorialSetTrigger, "ConfirmAttackPanelOpen");
        if (plan.Factor > 1)
            hub.tutorialController.StrongAttackTutorial();
        else if (plan.Factor < 1)
            hub.tutorialController.WeakAttackTutorial();
    }

    /// <summary>Why no army can go there; none when it can.</summary>
    string? WhyNot()
    {
        if (me.IsWatcherActive)
            return "VH_CARD_GUARDING";
        if (plan!.IsMine)
            return null;
        if (player == null)
            return attack.Target.isTemple || Utils.CanAttackNeutral() ? null
                : me.cities.Count > GameSettings.neutralCityNumber ? "VH_ATKCONF_ALLLIMITATION"
                : "VH_ATKCONF_GREYLIMITATION";
        return attack.Target.isMainCity ? "VH_CARD_MAIN"
            : player.IsWatcherActive && !attack.Target.isTemple ? "VH_CARD_GUARDED"
            : null;
    }

    static bool CanDisplayToggle(int level) => !me.IsWatcherActive && me.CheckNewPlayerAndLevel(level);

    void ChangeSource(CityData from, Loc[] path)
    {
        if (!ActionController.CanSend(from))
            return;
        attack = attack with { From = from, Path = path };
        plan = new(attack, player) { IsHurried = plan!.IsHurried };
        OnMoveSlider(unitSelection.Wanted);
    }

    void OnMoveSlider(float share)
    {
        unitSelection.Share = plan!.Choose(share);
        ShowNumbers();
    }

    public void OnClickTutorialMaxValue()
    {
        unitSelection.Share = AttackPlan.Most;
        if (plan != null)
            OnMoveSlider(AttackPlan.Most);
    }

    void OnSpeedUpToggleValueChanged(bool on)
    {
        plan!.IsHurried = on;
        ShowNumbers();
    }

    bool CanHurry => plan!.IsMine && me.freeSpeedUp > 0 && CanDisplayToggle(GameSettings.speedUpMovementBronzeLevel);

    bool IsNobodys => player == null && !attack.Target.isTemple;

    /// <summary>Where the sums are not shown, only the wall tells that an army is too small.</summary>
    bool IsTooWeak =>
        plan is { IsMine: false, IsScout: false }
        && !attack.Target.isTemple
        && (me.IsCommanderOn || IsNobodys ? plan.IsBeaten : plan.Soldiers < plan.Wall);

    void OnClicConfirmAttack()
    {
        if (plan is { IsMine: false, IsScout: false } && !hub.actionController.CanAttack)
            hub.popup.Tell(Utils.Text("VH_SIMULTATTACKLIMIT"), VHPopUpType.ERROR);
        else if (IsTooWeak)
            AskWhetherToDare();
        else
            ConfirmAttack();
    }

    /// <summary>A yes is to the army that was asked about. Meanwhile soldiers of it may have fallen, or its city.</summary>
    void AskWhetherToDare()
    {
        long asked = plan!.Soldiers;
        hub.popup.Ask(
            Utils.Text(asked < plan.Wall ? "VH_CONFIRMATTACKWALL" : "VH_CONFIRMATTACKARMY"),
            () =>
            {
                if (Node.Shown && plan.Soldiers == asked)
                    ConfirmAttack();
            },
            VHPopUpType.WARNING
        );
    }

    void ConfirmAttack()
    {
        // Until the answer comes the screen stays: a second tap must not send a second army.
        attackBTN.Interactable = false;
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.OpenAttack);
        hub.fsmController.SetTrigger(Triggers.AttackButton);
        hub.vhTracking.Track(Tracker.All, "SELECTARMY", unitSelection.Share);
        if (hub.verbose)
            Log.Info($"Attack Funnel : Click on attack button,{plan!.Soldiers} units selected");
    }

    /// <summary>The order itself.</summary>
    void OnClickConfirmAttackButton(string _)
    {
        if (plan == null)
            return;
        if (OnboardingOrder.Of(hub.tutorialFSM.CurrentStateId) is { } staged)
            staged.Send(attack);
        else
            hub.actionController.CreateMovement(attack.Order(plan.Soldiers, plan.IsHurried), plan.Soldiers, Announcement());
    }

    /// <summary>Of the arrival, once the army has really left. Only an attack ends in a battle.</summary>
    Action<MovementData>? Announcement()
    {
        if (!notifEnable || !CanDisplayToggle(GameSettings.notifMovementBronzeLevel))
            return null;
        var text = plan is { IsMine: false, IsScout: false } ? "VH_NOTIF_ARRIVE_DESC" : Markup.Plain(attack.Target.name);
        return army => hub.notificationManager.Schedule("VH_NOTIF_ARRIVE_TITLE", text, WireDate.Read(army.toDate) - Utils.dateNow);
    }

    protected override void OnUpdate()
    {
        if (plan is { IsMine: false })
            ShowRemark();
    }
}
