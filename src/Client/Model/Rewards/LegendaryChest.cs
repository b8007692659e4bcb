namespace Vardholm.Client;

/// <summary>An item of an opened reward, and how many of it there are.</summary>
public sealed class LegendaryChest
{
    public int item;

    /// <summary>From common, 0, to legendary, 4.</summary>
    public int rarity;
    public int number;
}
