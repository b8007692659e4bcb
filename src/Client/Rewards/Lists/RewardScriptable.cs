namespace Vardholm.Client;

/// <summary>How one thing of a reward looks and what it is called, wherever it is shown.</summary>
/// <param name="image">As <see cref="Goods"/> draws it.</param>
public sealed record RewardScriptable(string id, string image, string name)
{
    /// <summary>Of an item; goods have their own worth.</summary>
    public int? rarity { get; init; }

    /// <summary>What the amount is counted in, such as hours.</summary>
    public string unit { get; init; } = "";

    /// <summary>How much of it was won, in the reveal.</summary>
    public string amount { get; init; } = "";

    /// <summary>What else is known of it: kind and bonuses.</summary>
    public string details { get; init; } = "";
}
