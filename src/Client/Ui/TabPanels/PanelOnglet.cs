namespace Vardholm.Client;

/// <summary>One tab: its name, its button, and what it shows.</summary>
public sealed record PanelOnglet(string panelName, TabButton button, Widget? panel = null);
