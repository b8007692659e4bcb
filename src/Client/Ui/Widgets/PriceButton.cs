namespace Vardholm.Client;

/// <summary>It costs sapphires or money; the price stands on it.</summary>
public sealed class PriceButton() : ActionButton(Theme.Blue);
