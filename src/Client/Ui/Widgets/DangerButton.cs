namespace Vardholm.Client;

/// <summary>Something is lost for good: destroy, leave.</summary>
public sealed class DangerButton() : ActionButton(Theme.Red);
