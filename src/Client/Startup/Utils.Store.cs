namespace Vardholm.Client;

/// <summary>The way to a newer version.</summary>
public static partial class Utils
{
    /// <summary>Where newer versions come from. A build without such a page is its own newest version.</summary>
    public static void OpenStore()
    {
        if (hub.gameInfo.MarketURL is { Length: > 0 } page)
            hub.Scene.Device.Open(page);
    }
}
