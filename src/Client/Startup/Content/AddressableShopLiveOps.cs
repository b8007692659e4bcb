using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The pictures of an event's shop, each under the name of its place.</summary>
public sealed class AddressableShopLiveOps() : ContentGroup("ShopLiveOps", 5)
{
    protected override void Apply(IReadOnlyList<ContentFile> files)
    {
        Hub.liveOpsAddressableServices.eventShopLiveOpsScriptable = new()
        {
            iconShopLiveOps = Picture(nameof(ShopLiveOpsContentScriptable.iconShopLiveOps)),
            imageShopLiveOps = Picture(nameof(ShopLiveOpsContentScriptable.imageShopLiveOps)),
            iconHarvest = Picture(nameof(ShopLiveOpsContentScriptable.iconHarvest)),
            iconCurrency = Picture(nameof(ShopLiveOpsContentScriptable.iconCurrency)),
        };

        SKImage? Picture(string title) => files.FirstOrDefault(file => file.Title == title)?.Image;
    }
}
