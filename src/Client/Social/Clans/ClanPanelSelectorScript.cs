namespace Vardholm.Client;

/// <summary>The screen of the clans: the own one with all that belongs to it, or the ways to one.</summary>
public sealed partial class ClanPanelSelectorScript : Component
{
    PanelSelectorController Current => me.IsInClan ? inClanPanelSelector : noClanPanelSelector;

    static bool HasTemples => hub.seasonController.templeActive;

    protected override void OnSetUp() => UIEventManager.StartListening(Events.ClanDataModified, _ => InitiatePanel(), Life);

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        UIEventManager.StartListening(Events.RefreshClanInfoPanel, _ => ShowName(), WhileShown);
        InitiatePanel();
    }

    /// <summary>Does not open the screen. A page of the other side leads to the first one of this side.</summary>
    public void SelectPanel(string id)
    {
        ShowSide();
        Current.SelectPanel(Current.ContainPanel(id) && (id != Temples || HasTemples) ? id : Current.panels[0].panelName);
    }

    public void InitiatePanel()
    {
        hub.achievementManager.SetAchievement("CLN_PAN", 1);
        foreach (var side in (PanelSelectorController[])[inClanPanelSelector, noClanPanelSelector])
        {
            side.SetOngletBtnActive(Temples, HasTemples);
            if (!HasTemples && side.currentPanel == Temples) // left open in another league
                side.SelectPanel(side.panels[0].panelName);
        }
        ShowSide();
    }

    void ShowSide()
    {
        (inClanPanel.Active, noClanPanel.Active) = (me.IsInClan, !me.IsInClan);
        ShowName();
    }

    void ShowName()
    {
        window.Title = me.IsInClan ? Markup.Plain(hub.gameData.MyClan?.name ?? me.clanName) : "";
        window.TitleKey = me.IsInClan ? "" : "VH_CLANS";
    }

    protected override void OnUpdate()
    {
        bool hasGifts = hub.gameData.clanInternalMessages.Count > 0;
        if (donBtnOnglet.Active != hasGifts)
            donBtnOnglet.Active = hasGifts;
    }
}
