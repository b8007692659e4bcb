/*
 * Paints a fair from back to front: scenery, town, dusk tint, warm glow, two stalls, two strings
 * of lanterns, and the frame once the clip is lifted. Draw places things by shares of the size,
 * and Lanterns hangs one string across the width.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A market at dusk under strings of lanterns.</summary>
static class FairArt
{
    public static void Draw(SKCanvas c, SKRect r)
    {
        var size = r.Size;
        Scenery.Place(c, r, "", true, 14);
        using var edge = Brush.Box(r, 14);
        c.Save();
        c.ClipPath(edge, SKClipOperation.Intersect, true);
        Icons.Draw(c, "place-town", size.Width * .5f, size.Height * .5f, size.Width * .62f);
        // The tint comes before the glow and the stalls, so it dims what lies behind and leaves
        // them bright.
        Brush.Fill(c, new(0, 0, size.Width, size.Height), 0, new(40, 20, 60, 60), new(60, 20, 30, 110));
        Brush.Glow(c, new(size.Width / 2, size.Height * .86f), size.Width * .6f, new(255, 190, 90, 150));
        Icons.Draw(c, "shop", size.Width * .27f, size.Height * .79f, size.Width * .4f);
        Icons.Draw(c, "shop", size.Width * .74f, size.Height * .82f, size.Width * .44f);
        Lanterns(c, size.Width, size.Height * .1f, 60);
        Lanterns(c, size.Width, size.Height * .26f, 84);
        c.Restore();
        Furnishing.Frame(c, r);
    }

    static void Lanterns(SKCanvas c, float width, float y, float sag)
    {
        const int Count = 7;
        // The curve passes halfway to its control point, so 2 × sag there lets the rope hang by
        // sag. A decimal comma would spoil the path, hence the invariant format.
        using var rope = Brush.Svg(FormattableString.Invariant($"M-10 {y} Q{width / 2} {y + sag * 2} {width + 10} {y}"));
        Brush.Line(c, rope, 3, Theme.Outline);
        for (int i = 0; i < Count; i++)
        {
            // Nearly the rope's own parabola, 14 lower: with a sag of 60 the middle lantern (t =
            // .5) hangs at y + 74.
            float t = (i + .5f) / Count,
                x = width * t,
                at = y + 4 * sag * t * (1 - t) + 14;
            Brush.Glow(c, new(x, at), 44, new(255, 200, 90, 190));
            using var paper = Brush.Box(SKRect.Create(x - 11, at - 12, 22, 26), 9);
            Brush.Solid(c, paper, i % 2 == 0 ? Theme.Yellow : Theme.Red, 2, 2);
        }
    }
}
