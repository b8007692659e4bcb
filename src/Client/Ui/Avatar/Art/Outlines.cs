using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Outlines written as SVG path data, parsed once.</summary>
static class Outlines
{
    static readonly Dictionary<string, SKPath> paths = [];

    public static SKPath Of(string d) => paths.TryGetValue(d, out var path) ? path : paths[d] = Brush.Svg(d);

    /// <summary>Paints the left half of a face and its mirror image.</summary>
    /// <param name="middle">Where the mirror stands.</param>
    public static void Both(SKCanvas c, Action<SKCanvas> half, float middle = 100)
    {
        half(c);
        c.Save();
        c.Scale(-1, 1, middle, 0);
        half(c);
        c.Restore();
    }
}
