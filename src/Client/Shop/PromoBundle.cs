namespace Vardholm.Client;

/// <summary>A sapphire-priced offer whose price rises with each purchase.</summary>
public sealed class PromoBundle : FixedContentBundle
{
    public int mult = -1;
    public int price = -1;
}
