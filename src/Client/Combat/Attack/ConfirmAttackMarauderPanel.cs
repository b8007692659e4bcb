/*
 * Guides one raid from the chosen camp to the order. OnEnable takes the raid from the action
 * controller, binds the events, draws the camp, opens the window and then asks for the loot.
 * Slider moves, a change of source city and battles on the map lead through OnMoveSlider, which
 * recounts unitSelected and redraws the numbers. A click goes through the checks to ConfirmAttack,
 * which only locks the button and sets a trigger; CreateMovement is called when the LaunchAttack
 * event comes in.
 */
namespace Vardholm.Client;

/// <summary>The last look before an army marches to a marauder camp.</summary>
public sealed partial class ConfirmAttackMarauderPanel : Component
{
    Raid raid = null!;
    long unitSelected = 1;
    readonly CampLoot loot = new();

    int Supplies => Utils.GetSuppliesConsoForPve(raid.Target.level);

    /// <summary>Marauders have neither walls nor skills.</summary>
    double Attack => AttackPlan.PowerOf(unitSelected);

    /// <summary>
    /// Without a chosen raid it returns before anything is bound or opened. The raid has to be
    /// stored first, because the listeners and ShowCamp work on it.
    /// </summary>
    protected override void OnEnable()
    {
        if (hub.actionController.raid is not { } chosen)
            return;
        raid = chosen;
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.LaunchAttack), OnClickConfirmAttackButton, WhileShown);
        UIEventManager.StartListening(Events.RefreshInfoPlayer, _ => ShowNumbers(), WhileShown);
        UIEventManager.StartListening(Events.RefreshTempleBonuses, _ => ShowNumbers(), WhileShown);
        UIEventManager.StartListening(Events.RefreshVisibleCities, FollowBattles, WhileShown);
        ShowCamp();
        window.Opens();
        Run(() => loot.Ask(this, ShowNumbers));
        UIEventManager.TriggerEvent(Events.TutorialSetTrigger, "ConfirmAttackPanelOpen");
    }

    protected override void OnDisable()
    {
        refill.Close();
        sources.Close();
        UIEventManager.TriggerEvent(Events.ExitClick);
    }

    /// <summary>While the player ponders, the city may fall, and soldiers who were to march.</summary>
    void FollowBattles(string _)
    {
        // A locked button means an order is under way, so its number must not change. Otherwise
        // the same share is taken again of what is left, once fewer soldiers remain than were
        // selected.
        if (attackBTN.Interactable && ActionController.CanSend(raid.From) && unitSelected > raid.From.armyAmount)
            OnMoveSlider(unitSelection.Share);
    }

    void ChangeSource(CityData from, Loc[] path)
    {
        if (!ActionController.CanSend(from))
            return;
        // Only the start and the path change, the camp stays. The count belonged to the old city's
        // army, so it has to be worked out anew.
        raid = raid with { From = from, Path = path };
        OnMoveSlider(unitSelection.Wanted);
    }

    void OnMoveSlider(float share)
    {
        unitSelection.Share = share;
        unitSelected = AttackPlan.Part(raid.From, share);
        ShowNumbers();
    }

    /// <summary>One army after the other, and none without supplies.</summary>
    public string? WhyNot() =>
        hub
            .gameData.dataMovements.from.Values.Concat(hub.gameData.dataMovements.to.Values)
            .Any(army => army.toLoc == raid.Target.position || army.fromLoc == raid.Target.position)
            ? Utils.Text("VH_CAMP_BUSY")
        : me.pveSupplies < Supplies ? Utils.texts.Format("VH_CAMP_HUNGRY", Supplies)
        : null;

    /// <summary>
    /// A busy camp or missing supplies are named before the limit on simultaneous attacks, so the
    /// player reads one reason at a time.
    /// </summary>
    void OnClicConfirmAttack()
    {
        if (WhyNot() is { } reason)
            hub.popup.Tell(reason, VHPopUpType.PLAYER);
        else if (!hub.actionController.CanAttack)
            hub.popup.Tell(Utils.Text("VH_SIMULTATTACKLIMIT"), VHPopUpType.ERROR);
        else
            ConfirmAttack();
    }

    void ConfirmAttack()
    {
        attackBTN.Interactable = false;
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.OpenAttack);
        hub.fsmController.SetTrigger(Triggers.AttackMarauderButton);
        hub.vhTracking.Track(Tracker.All, "SELECTARMY", unitSelection.Share);
        if (hub.verbose)
            Log.Info($"Attack Funnel : Click on attack button,{unitSelected} units selected");
    }

    /// <summary>
    /// The callback unlocks the button that ConfirmAttack locked. The loot rate goes along as a
    /// whole percentage with the fraction cut off: 0.257 becomes 25.
    /// </summary>
    void OnClickConfirmAttackButton(string _) =>
        hub.actionController.CreateMovement(raid.Order(unitSelected), unitSelected, () => attackBTN.Interactable = true, (int)(loot.Rate * 100));
}
