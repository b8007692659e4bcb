using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The pictures of an event's shop, each under the name of its place.</summary>
public sealed class AddressableShopLiveOps() : ContentGroup("ShopLiveOps", 5)
{
    const string EventCurrency = "event-currency";

    protected override void Apply(IReadOnlyList<ContentFile> files)
    {
        var currency = Picture(nameof(ShopLiveOpsContentScriptable.currencySpriteAsset));
        if (currency != null)
            Icons.Deliver(EventCurrency, currency);
        Hub.liveOpsContentServices.eventShopLiveOpsScriptable = new()
        {
            iconShopLiveOps = Picture(nameof(ShopLiveOpsContentScriptable.iconShopLiveOps)),
            imageShopLiveOps = Picture(nameof(ShopLiveOpsContentScriptable.imageShopLiveOps)),
            iconHarvest = Picture(nameof(ShopLiveOpsContentScriptable.iconHarvest)),
            iconCurrency = Picture(nameof(ShopLiveOpsContentScriptable.iconCurrency)),
            currencySpriteAsset = currency == null ? null : EventCurrency,
        };

        SKImage? Picture(string title) => files.FirstOrDefault(file => file.Title == title)?.Image;
    }
}
