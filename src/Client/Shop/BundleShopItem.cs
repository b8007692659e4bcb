namespace Vardholm.Client;

/// <summary>A chest offer: price in sapphires, discount in percent, content.</summary>
public sealed class BundleShopItem
{
    public int id;
    public int p;
    public int sale;
    public RewardData? r;
}
