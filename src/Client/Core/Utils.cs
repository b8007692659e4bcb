using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Helpers that every subsystem uses. Those that know the game stand in the folder of their subject.</summary>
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
}
