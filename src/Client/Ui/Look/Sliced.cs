using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Pictures cut into slices: painted once with all their blurs, then stretched in the middle.</summary>
public static class Sliced
{
    const int Most = 800; // a frame whose height is animated would fill the memory
    static readonly Dictionary<(string, int), SKImage> cache = [];
    static readonly SKPaint paint = new();

    public static void Clear()
    {
        foreach (var i in cache.Values)
            i.Dispose();
        cache.Clear();
    }

    /// <summary>Inset: how far the corners reach in. Pad: room around for shadows.
    /// Tall: the painter gets the exact height, for vertical gradients, and only the width is stretched.</summary>
    public static void Draw(SKCanvas c, string key, SKRect r, float inset, float pad, bool tall, Action<SKCanvas, SKRect> painter, byte alpha = 255)
    {
        float k = Theme.PixelScale;
        var image = Get((key, tall ? (int)MathF.Round(r.Height) : 0), 2 * inset + 8, tall ? r.Height : 2 * inset + 8, pad, painter);
        int corner = (int)((inset + pad) * k) + 1;
        var centre = new SKRectI(
            corner,
            tall ? image.Height / 2 - 1 : corner,
            image.Width - corner,
            tall ? image.Height / 2 + 1 : image.Height - corner
        );
        paint.Color = SKColors.White.WithAlpha(alpha);
        c.Save();
        c.DrawImageNinePatch(image, centre, Pixels.Enter(c, r.Grown(pad)), SKFilterMode.Linear, paint);
        c.Restore();
    }

    static SKImage Get((string, int) id, float width, float height, float pad, Action<SKCanvas, SKRect> painter)
    {
        if (cache.TryGetValue(id, out var known))
            return known;
        if (cache.Count >= Most)
            Clear();
        float k = Theme.PixelScale;
        using var s = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling((width + 2 * pad) * k), (int)MathF.Ceiling((height + 2 * pad) * k)));
        s.Canvas.Scale(k);
        s.Canvas.Translate(pad, pad);
        painter(s.Canvas, SKRect.Create(width, height));
        return cache[id] = s.Snapshot();
    }
}
