namespace Vardholm.Client;

/// <summary>How rare an item is.</summary>
public enum IRarity
{
    Common,
    Rare,
    Epic,
    Mythical,
    Legendary,
}
