/*
 * Paints shapes with Skia in layers of fill, stroke, blur and gradient, from which Solid and Gem
 * build whole pieces. Fills and blurred shadows go through the one paint p, strokes through the
 * one paint s. Each method sets the colour it needs and takes its shader or mask filter off again
 * before it returns, since the next call relies on finding none. Because the paints are shared,
 * two threads must not draw through here at once.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Brushes for the hand-made look: one light from above, dark outline, bright upper edge, dark lower lip.</summary>
public static class Brush
{
    static readonly SKPaint p = new() { IsAntialias = true },
        s =
            new()
            {
                IsAntialias = true,
                Style = SKPaintStyle.Stroke,
                StrokeJoin = SKStrokeJoin.Round,
                StrokeCap = SKStrokeCap.Round,
            };

    /// <summary>
    /// Mixes red, green and blue and drops both alphas, so the result is opaque. t runs from 0 for
    /// a to 1 for b and isn't clamped; fractions are cut off, so 100 and 201 at .5 give 150.
    /// </summary>
    public static SKColor Mix(SKColor a, SKColor b, float t) =>
        new((byte)(a.Red + (b.Red - a.Red) * t), (byte)(a.Green + (b.Green - a.Green) * t), (byte)(a.Blue + (b.Blue - a.Blue) * t));

    /// <summary>
    /// The caller owns the path and must dispose of it.
    /// </summary>
    public static SKPath Box(SKRect r, float radius)
    {
        using var b = new SKPathBuilder();
        b.AddRoundRect(new SKRoundRect(r, radius));
        return b.Detach();
    }

    public static SKPath Circle(float x, float y, float radius)
    {
        using var b = new SKPathBuilder();
        b.AddCircle(x, y, radius);
        return b.Detach();
    }

    /// <summary>
    /// Needs valid path data, as the parser returns null for text it can't read.
    /// </summary>
    public static SKPath Svg(string d) => SKPath.ParseSvgPathData(d)!;

    public static SKRect Move(SKRect r, float dx, float dy) => new(r.Left + dx, r.Top + dy, r.Right + dx, r.Bottom + dy);

    /// <summary>
    /// Without low the path is filled flat with top, and mid counts only when low is given. The
    /// gradient runs over the height of the path's own bounds.
    /// </summary>
    public static void Fill(SKCanvas c, SKPath path, SKColor top, SKColor? low = null, SKColor? mid = null)
    {
        var b = path.Bounds;
        using var sh = low is { } l
            ? SKShader.CreateLinearGradient(new(0, b.Top), new(0, b.Bottom), mid is { } m ? [top, m, l] : [top, l], SKShaderTileMode.Clamp)
            : null;
        // A paint's alpha also dims its shader, so an opaque colour is set to let the gradient
        // show at full strength.
        p.Color = low is null ? top : SKColors.Black;
        p.Shader = sh;
        c.DrawPath(path, p);
        p.Shader = null;
    }

    public static void Fill(SKCanvas c, SKRect r, float radius, SKColor top, SKColor? low = null, SKColor? mid = null)
    {
        using var b = Box(r, radius);
        Fill(c, b, top, low, mid);
    }

    public static void Glow(SKCanvas c, SKPoint at, float radius, SKColor col)
    {
        using var sh = SKShader.CreateRadialGradient(at, radius, [col, col.WithAlpha(0)], SKShaderTileMode.Clamp);
        p.Color = SKColors.Black;
        p.Shader = sh;
        c.DrawCircle(at, radius, p);
        p.Shader = null;
    }

    public static void Line(SKCanvas c, SKPath path, float width, SKColor top, SKColor? low = null)
    {
        var b = path.Bounds;
        // The extra .1 keeps the two ends of the gradient apart when the path is a level line
        // whose bounds have no height.
        using var sh = low is { } l ? SKShader.CreateLinearGradient(new(0, b.Top), new(0, b.Bottom + .1f), [top, l], SKShaderTileMode.Clamp) : null;
        s.Color = low is null ? top : SKColors.Black;
        s.Shader = sh;
        s.StrokeWidth = width;
        c.DrawPath(path, s);
        s.Shader = null;
    }

    public static void Line(SKCanvas c, SKRect r, float radius, float width, SKColor top, SKColor? low = null)
    {
        using var b = Box(r, radius);
        Line(c, b, width, top, low);
    }

    /// <summary>
    /// Sets no shader of its own and so depends on the other Line methods having cleared theirs.
    /// </summary>
    public static void Line(SKCanvas c, float x0, float y0, float x1, float y1, float width, SKColor col)
    {
        s.Color = col;
        s.StrokeWidth = width;
        c.DrawLine(x0, y0, x1, y1, s);
    }

    /// <summary>Blurs are slow: use only inside a Sliced picture or another cached one.</summary>
    public static void Shadow(SKCanvas c, SKPath path, float blur, float dy, byte alpha, SKColor? col = null)
    {
        using var f = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        // The given alpha replaces any that col brings along.
        p.Color = (col ?? SKColors.Black).WithAlpha(alpha);
        p.MaskFilter = f;
        c.Save();
        c.Translate(0, dy);
        c.DrawPath(path, p);
        c.Restore();
        p.MaskFilter = null;
    }

    /// <summary>A dark edge falling inwards, as in a carved hollow.</summary>
    public static void Hollow(SKCanvas c, SKPath path, float blur, float dy, byte alpha)
    {
        using var f = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        c.Save();
        // The clip is set before the shift, so it stays on the shape while the blurred stroke
        // moves. A positive dy pushes the stroke's upper part into the shape and darkens the top;
        // a negative one darkens the bottom.
        c.ClipPath(path, SKClipOperation.Intersect, true);
        s.Color = SKColors.Black.WithAlpha(alpha);
        s.StrokeWidth = blur * 2.4f;
        s.MaskFilter = f;
        c.Translate(0, dy);
        c.DrawPath(path, s);
        c.Restore();
        s.MaskFilter = null;
    }

    /// <summary>A picture over the whole room, whatever the shape of either.</summary>
    public static void Cover(SKCanvas c, Vector2 size, SKImage image)
    {
        // The larger ratio wins, so the picture fills both sides and the overhang is cropped
        // evenly. A 1000 by 1000 image in 1920 by 1080 gets scale 1.92 and shows 1000 by 562.5 of
        // its pixels, from 218.75 down.
        float scale = Math.Max(size.X / image.Width, size.Y / image.Height);
        var shown = size / scale;
        c.DrawImage(
            image,
            SKRect.Create((image.Width - shown.X) / 2, (image.Height - shown.Y) / 2, shown.X, shown.Y),
            SKRect.Create(size.X, size.Y),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
        );
    }

    /// <summary>Solid stuff with a bright upper and a dark lower edge: gold fittings, plates, gems.</summary>
    public static void Solid(SKCanvas c, SKPath path, Ramp m, float depth = 3, float outline = 3)
    {
        // A stroke lies half inside its path and the fill then covers that half, so the width is
        // doubled to leave the full outline outside.
        if (outline > 0)
            Line(c, path, outline * 2, m.Rim);
        Fill(c, path, m.Light, m.Dark, m.Mid);
        c.Save();
        c.ClipPath(path, SKClipOperation.Intersect, true);
        c.Save();
        // Moved up inside the clip, the dark stroke stays visible along the lower edge; the white
        // one below moves down and lights the upper edge. The inner Restore undoes just the shift
        // and keeps the clip for the second stroke.
        c.Translate(0, -depth * .8f);
        Line(c, path, depth * 1.7f, m.Rim.WithAlpha(90));
        c.Restore();
        c.Translate(0, depth * .8f);
        Line(c, path, depth * 1.3f, SKColors.White.WithAlpha(150));
        c.Restore();
    }

    /// <summary>A cut stone in a gold setting.</summary>
    public static void Gem(SKCanvas c, float x, float y, float r, Ramp m)
    {
        using var o = Circle(x, y, r);
        Solid(c, o, Theme.Gold, 2, 2.5f);
        using var g = Circle(x, y, r * .68f);
        Solid(c, g, m, 2, 1.5f);
        Fill(c, SKRect.Create(x - r * .34f, y - r * .42f, r * .36f, r * .26f), r * .2f, SKColors.White.WithAlpha(210));
    }
}
