using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Helpers that every subsystem uses. One file for each subject.</summary>
public static partial class Utils
{
    static readonly string[] ReadableSizeSuffixes = ["bytes", "KB", "MB", "GB", "TB", "PB", "EB", "ZB", "YB"];

    /// <summary>A JSON array of records; an empty text is an empty array.</summary>
    public static T[] DeserializeArray<T>(string? s) => string.IsNullOrEmpty(s) ? [] : Json.Read<T[]>(s);

    /// <summary>For debug lines.</summary>
    public static string ListToString<T>(IEnumerable<T>? list) => list == null ? "null" : $"[{string.Concat(list.Select(e => $"{e}, "))}]";

    /// <summary>A file size such as "1.5 KB".</summary>
    public static string ByteSizeToReadableSize(long value, int decimalPlaces = 1)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(decimalPlaces);
        var (size, unit) = (Math.Abs((decimal)value), 0);
        for (; Math.Round(size, decimalPlaces) >= 1000; unit++)
            size /= 1024;
        return (value < 0 ? "-" : "") + size.ToString($"n{decimalPlaces}") + " " + ReadableSizeSuffixes[unit];
    }

    public static SKImage CropTexture(SKImage originalTexture, int x, int y, int width, int height) =>
        originalTexture.Subset(SKRectI.Create(x, y, width, height))
        ?? throw new ArgumentOutOfRangeException(nameof(x), "The block lies outside the picture.");

    /// <summary>By a quarter.</summary>
    public static SKImage RotateTexture(SKImage originalTexture, bool clockwise)
    {
        var (width, height) = (originalTexture.Height, originalTexture.Width);
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.Translate(clockwise ? width : 0, clockwise ? 0 : height);
        surface.Canvas.RotateDegrees(clockwise ? 90 : -90);
        surface.Canvas.DrawImage(originalTexture, 0, 0, SKSamplingOptions.Default);
        return surface.Snapshot();
    }

    /// <summary>What of the interface lies under a pixel of the window.</summary>
    public static Widget? WidgetAt(Vector2 position) => (GameManager.instance?.uiManager.Node.Parent as Canvas)?.Hit(position);

    /// <summary>Whether the interface takes a touch. What is tagged "BlockUI" lets it through to the map, and the cities' labels belong to the map.</summary>
    public static bool IsScreenPositionOverUI(Vector2 position) => WidgetAt(position) is { Tag: not ("BlockUI" or "City") };

    /// <summary>Where newer versions come from. A build without such a page is its own newest version.</summary>
    public static void OpenStore()
    {
        if (GameManager.instance is { gameInfo.MarketURL: { Length: > 0 } page } hub)
            hub.Scene.Device.Open(page);
    }
}
