/*
 * Builds a fresh set of shop pictures from the delivered files and puts it in place of the last
 * one. Each field's own name is the file title it is looked up by, so renaming a field also
 * changes the file it expects.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The pictures of an event's shop, each under the name of its place.</summary>
public sealed class AddressableShopLiveOps() : ContentGroup("ShopLiveOps", 5)
{
    protected override void Apply(IReadOnlyList<ContentFile> files)
    {
        hub.liveOpsContentServices.eventShopLiveOpsScriptable = new()
        {
            iconShopLiveOps = Icon(nameof(ShopLiveOpsContentScriptable.iconShopLiveOps)),
            imageShopLiveOps = Picture(nameof(ShopLiveOpsContentScriptable.imageShopLiveOps)),
            iconHarvest = Icon(nameof(ShopLiveOpsContentScriptable.iconHarvest)),
            iconCurrency = Icon(nameof(ShopLiveOpsContentScriptable.iconCurrency)),
            currencySpriteAsset = Icon(nameof(ShopLiveOpsContentScriptable.currencySpriteAsset)),
        };

        SKImage? Picture(string title) => files.FirstOrDefault(file => file.Title == title)?.Image;

        // Null when there is no such picture, and then nothing is delivered to Icons.
        string? Icon(string title)
        {
            if (Picture(title) is not { } picture)
                return null;
            Icons.Deliver(title, picture);
            return title;
        }
    }
}
