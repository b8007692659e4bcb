using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The pictures of an event's shop. Where one is missing the usual one serves.</summary>
public sealed class ShopLiveOpsContentScriptable
{
    public SKImage? iconShopLiveOps;
    public SKImage? imageShopLiveOps;
    public SKImage? iconHarvest;
    public SKImage? iconCurrency;

    /// <summary>The currency within texts: the name of a sprite.</summary>
    public string? currencySpriteAsset;
}
