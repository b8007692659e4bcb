using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The pictures of an event's shop: icons by their names. Where one is missing the usual one serves.</summary>
public sealed class ShopLiveOpsContentScriptable
{
    public string? iconShopLiveOps;
    public SKImage? imageShopLiveOps;
    public string? iconHarvest;
    public string? iconCurrency;

    /// <summary>The currency within texts.</summary>
    public string? currencySpriteAsset;
}
