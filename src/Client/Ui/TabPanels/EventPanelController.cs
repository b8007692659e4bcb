namespace Vardholm.Client;

/// <summary>Lets the event "OpenTabIn" + group open a tab of the selector beside it, also while the screen is hidden.</summary>
public sealed class EventPanelController : Component
{
    public const string OpenTabIn = "OpenTabIn";
    public string panelsGroupName = "";

    public void OnSelectPanel(string panelName) => Node.Get<PanelSelectorController>()?.SelectPanel(panelName);

    protected override void OnSetUp() => UIEventManager.StartListening(OpenTabIn + panelsGroupName, OnSelectPanel, Life);
}
