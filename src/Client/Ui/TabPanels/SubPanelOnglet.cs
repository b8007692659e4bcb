namespace Vardholm.Client;

/// <summary>A page without a tab of its own, which takes the place of the tabs while it is shown.</summary>
public sealed record SubPanelOnglet(string panelName, Widget panel);
