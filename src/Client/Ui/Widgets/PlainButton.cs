namespace Vardholm.Client;

/// <summary>The second choice: details, not now.</summary>
public sealed class PlainButton() : ActionButton(Theme.Plain);
