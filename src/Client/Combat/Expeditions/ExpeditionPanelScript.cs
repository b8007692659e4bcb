/*
 * Builds the expedition window and keeps exactly one of its three stacked pages active after each
 * Refresh, chosen from the manager's state. Layout has to run first, since it fills the widget
 * fields that Refresh switches. While enabled, the component listens to refreshState, and each
 * time that is raised the page is picked anew.
 */
namespace Vardholm.Client;

/// <summary>Expeditions: first the choice of a way, then the trip, at the end the bag.</summary>
public sealed class ExpeditionPanelScript : Component
{
    readonly ExpeditionChoiceSubPanel choose = new();
    readonly ExpeditionExplorationSubPanel exploration = new();
    readonly ExpeditionRewardsPanel claim = new();
    Widget chooseSubPanel = null!,
        explorationSubPanel = null!,
        claimSubPanel = null!;

    static ExpeditionManager expeditionManager => hub.expeditionUpdater.expeditionManager;

    public Widget Layout()
    {
        (chooseSubPanel, explorationSubPanel, claimSubPanel) = (choose.Layout(), exploration.Layout(), claim.Layout());
        chooseSubPanel.Active = explorationSubPanel.Active = claimSubPanel.Active = false;
        return new Window
        {
            Name = "ExpeditionPanel",
            Active = false,
            TitleKey = "VH_EXPEDITIONS",
            Close = Ways.Close,
            Components = [this, new Door(Screen.Expedition)],
            Page = new Stack { Children = [chooseSubPanel, explorationSubPanel, claimSubPanel] },
        };
    }

    protected override void OnEnable()
    {
        expeditionManager.refreshState += Refresh;
        // A change raised while the window was disabled went unheard, so the page is brought up to
        // date at once.
        Refresh();
    }

    protected override void OnDisable() => expeditionManager.refreshState -= Refresh;

    void Refresh()
    {
        var state = expeditionManager.expeditionState;
        chooseSubPanel.Active = state == ExpeditionState.NONE;
        claimSubPanel.Active = state == ExpeditionState.WAITCLAIM;
        // RUN, PAUSE, DEAD and BACK all end up here, as would any state added to the enum. The
        // claim page needs no call below, because it loads its rewards in its own OnEnable.
        explorationSubPanel.Active = !chooseSubPanel.Active && !claimSubPanel.Active;
        if (chooseSubPanel.Active)
            choose.Refresh();
        if (explorationSubPanel.Active)
            exploration.RefreshState();
    }
}
