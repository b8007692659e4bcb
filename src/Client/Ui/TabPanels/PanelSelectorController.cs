namespace Vardholm.Client;

/// <summary>
/// Shows one tab of a screen at a time: <c>Page = new PanelSelectorController { panels = [new("Inventory", new Tab("helmet"), page), ...] }.Layout()</c>.
/// Closing the screen leads back to its first or default tab.
/// </summary>
public class PanelSelectorController : Component
{
    string? forcePanel;
    bool isInit;

    /// <summary>In the order of the bar.</summary>
    public List<PanelOnglet> panels = [];
    public List<SubPanelOnglet> subPanels = [];

    /// <summary>Chosen again whenever the screen closes; empty: the last one stays.</summary>
    public string defaultPanel = "";

    /// <summary>Told of each choice before it is made, also of names that match nothing.</summary>
    public Action<string>? onSelectPanel;

    public Widget? buttonsBar { get; private set; }
    public bool onSubPanel { get; private set; }

    /// <summary>The tab that is shown, or that a page without a tab covers and leads back to.</summary>
    public string currentPanel { get; private set; } = "";

    /// <summary>The tab before.</summary>
    public string lastPanel { get; private set; } = "";

    /// <summary>The bar, and below it the room in which the pages lie. Tabs for a <see cref="Rail"/> stand on the beam beside the pages.</summary>
    public Widget Layout()
    {
        Widget[] pages = [.. panels.Select(p => p.panel).OfType<Widget>(), .. subPanels.Select(p => p.panel)];
        if (panels[0].button is RailTab)
            return new Stack { Components = [this], Children = [.. pages, buttonsBar = new Rail(panels.Select(p => p.button))] };
        buttonsBar = new Tabs(panels.Select(p => p.button).OfType<Tab>());
        return new Column
        {
            Gap = 16,
            Grow = 1,
            Components = [this],
            Children = [buttonsBar, new Stack { Grow = 1, Children = pages }],
        };
    }

    public void Init(bool select)
    {
        isInit = true;
        foreach (var tab in panels)
            tab.button.Clicked = () => SelectPanel(tab.panelName);
        if (select)
            SelectPanel(panels[0].panelName);
    }

    public void SelectPanel(string panel)
    {
        if (!isInit)
            Init(false);
        onSelectPanel?.Invoke(panel);
        int before = panels.FindIndex(p => p.panelName == currentPanel);
        for (int i = 0; i < panels.Count; i++)
            Show(panels[i], panels[i].panelName == panel, Math.Sign(i - before));
        onSubPanel = false;
        foreach (var page in subPanels)
            onSubPanel |= page.panel.Active = page.panelName == panel;
        buttonsBar?.Active = !onSubPanel;
    }

    void Show(PanelOnglet tab, bool chosen, int direction)
    {
        tab.button.Chosen = chosen;
        if (tab.panel is not { } page)
            return;
        page.Active = chosen;
        if (!chosen)
            return;
        if (currentPanel != "" && direction != 0)
            page.TurnsTo(direction);
        lastPanel = currentPanel == "" ? tab.panelName : currentPanel;
        currentPanel = tab.panelName;
    }

    /// <summary>At once, or as soon as the screen opens.</summary>
    public void ForceSelectPanel(string panel)
    {
        if (Node.Shown)
            SelectPanel(panel);
        else
            forcePanel = panel;
    }

    public void SetOngletBtnActive(string btnPanel, bool active)
    {
        if (!isInit)
            Init(true);
        panels.Find(p => p.panelName == btnPanel)?.button.Active = active;
    }

    public bool ContainPanel(string panel) => panels.Exists(p => p.panelName == panel) || subPanels.Exists(p => p.panelName == panel);

    public void OnEventPanelSelect(string panel)
    {
        if (ContainPanel(panel))
            SelectPanel(panel);
    }

    /// <summary>For screens that follow the event "SelectPanel".</summary>
    public virtual void InitListener() => UIEventManager.StartListening(Events.SelectPanel, OnEventPanelSelect, Life);

    protected override void OnStart()
    {
        if (!isInit)
            Init(true);
    }

    protected override void OnLateUpdate()
    {
        if (forcePanel is not { } panel)
            return;
        forcePanel = null;
        SelectPanel(panel);
    }

    protected override void OnDisable()
    {
        if (onSubPanel)
            SelectPanel(panels[0].panelName);
        if (defaultPanel != "")
            SelectPanel(defaultPanel);
    }
}
