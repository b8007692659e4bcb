namespace Vardholm.Client;

/// <summary>City skins granted, by id.</summary>
public sealed class RewardSkin
{
    public int[] city = [];
}
