namespace Vardholm.Client;

/// <summary>Prices and offer of one gem rarity.</summary>
public sealed class GemsSetting
{
    public int gemSwapPrice;
    public int gemPrice;
    public int skydust;
    public RewardData? gemOffer;
}
