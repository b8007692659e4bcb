namespace Vardholm.Client;

/// <summary>The one main action of a screen: attack, level up, wear. At most one in a window.</summary>
public sealed class GoldButton() : ActionButton(Theme.Yellow);
