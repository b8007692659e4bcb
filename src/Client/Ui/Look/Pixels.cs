using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Lays pictures that were painted for the screen's density exactly on its pixels: half a pixel aside, every edge would blur.</summary>
static class Pixels
{
    const int Step = 32;

    /// <summary>How many pixels a length takes. What is scaled takes one of few sizes, so that growing slowly does not fill the caches.</summary>
    public static int Of(SKCanvas c, float length)
    {
        float scale = c.TotalMatrix.MapRadius(1);
        bool plain = MathF.Abs(scale - Theme.PixelScale) < .001f;
        return plain ? (int)MathF.Round(length * scale) : (int)MathF.Ceiling(length * scale / Step) * Step;
    }

    /// <summary>Turns the canvas to pixels and answers the rectangle in them. What is scaled or turned keeps its place between pixels.</summary>
    public static SKRect Enter(SKCanvas c, SKRect r)
    {
        float k = Theme.PixelScale;
        var m = c.TotalMatrix;
        if (m.SkewX != 0 || m.SkewY != 0 || MathF.Abs(m.ScaleX - k) > .001f || MathF.Abs(m.ScaleY - k) > .001f)
        {
            c.Scale(1 / k);
            return new(r.Left * k, r.Top * k, r.Right * k, r.Bottom * k);
        }
        c.ResetMatrix();
        r = m.MapRect(r);
        return SKRect.Create(MathF.Round(r.Left), MathF.Round(r.Top), MathF.Round(r.Width), MathF.Round(r.Height));
    }
}
