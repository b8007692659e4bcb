namespace Vardholm.Client;

/// <summary>Lets the event "OpenTabIn" + group open a tab of the selector beside it, also while the screen is hidden.</summary>
public sealed class EventPanelController : Component
{
    public string panelsGroupName = "";

    string EventName => "OpenTabIn" + panelsGroupName;

    public void OnSelectPanel(string panelName) => Node.Get<PanelSelectorController>()?.SelectPanel(panelName);

    protected override void OnSetUp() => UIEventManager.StartListening(EventName, OnSelectPanel, Life);
}
