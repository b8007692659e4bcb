namespace Vardholm.Client;

/// <summary>Yes, claim, go on, improve.</summary>
public sealed class YesButton() : ActionButton(Theme.Green);
