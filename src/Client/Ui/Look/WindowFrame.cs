/*
 * Paints the window frame and its name plate through Sliced, which keeps each painted picture
 * under its key and stretches the middle. Draw lays down the shadow, then the page of grain, then
 * the frame, whose middle is left open for the page to show. The painters run only when Sliced has
 * no picture for the key, and they get a small rectangle that starts at 0, 0 instead of the
 * window's own.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The frame of a window: a walnut beam with gold lines, gold corners with a sapphire, and the name plate on top.</summary>
public static class WindowFrame
{
    public const float Beam = 30,
        PlaqueHeight = 86;

    /// <summary>
    /// Drawn for the upper left corner; Corner mirrors it for the other three. It reaches 112 units
    /// in.
    /// </summary>
    static readonly SKPath corner = Brush.Svg(
        "M4 112 L4 26 Q4 4 26 4 L112 4 C110 14 102 17 94 18 C84 20 84 30 72 32 C60 34 56 28 48 34 C42 38 38 42 34 48 C28 56 34 60 32 72 C30 84 20 84 18 94 C17 102 14 110 4 112 Z"
    );

    /// <summary>Parchment inside, or dark wood for the shop and its chests.</summary>
    public static void Draw(SKCanvas c, SKRect r, bool dark = false)
    {
        // The page ends 26 units inside the window and the beam 30, so the grain runs 4 units
        // under the beam and leaves no gap.
        var page = r.Grown(4 - Beam);
        Sliced.Draw(c, "window-shadow", r, 40, 56, false, Shadow);
        if (dark)
            Grain.Wood(c, page);
        else
            Grain.Parchment(c, page);
        // The painter uses dark, so each variant needs its own key, or the first one painted would
        // serve for both. The inset of 120 keeps the 112 units of the corner pieces out of the
        // stretched middle. The painter sees a square of 2 * 120 + 8 = 248.
        Sliced.Draw(
            c,
            dark ? "window-dark" : "window",
            r,
            120,
            4,
            false,
            (g, b) =>
            {
                using var page = Brush.Box(b.Grown(-Beam), 8);
                // The order counts: the beams cover the edge of the shade, the lines cover the
                // edges of the beams, and the corners lie on top.
                Shade(g, page, dark ? new(0, 0, 0, 190) : new(0xa86b3a12));
                Beams(g, b, page);
                Lines(g, b);
                // Runs through upper left, upper right, lower left and lower right.
                for (int i = 0; i < 4; i++)
                    Corner(g, b, i % 2 == 1, i > 1);
            }
        );
    }

    static void Shadow(SKCanvas c, SKRect r)
    {
        using var box = Brush.Box(r, 26);
        Brush.Shadow(c, box, 22, 14, 190);
    }

    /// <summary>What the beam throws on the page.</summary>
    static void Shade(SKCanvas c, SKPath page, SKColor colour)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 16);
        using var p = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 34,
            MaskFilter = blur,
            Color = colour,
        };
        c.Save();
        // The clip is set before the shift, so it stays on the page while the stroke moves down by
        // 4. Of the 34 units of stroke about 21 then fall inside at the top and 13 at the bottom,
        // before the blur.
        c.ClipPath(page, SKClipOperation.Intersect, true);
        c.Translate(0, 4);
        c.DrawPath(page, p);
        c.Restore();
    }

    /// <summary>The grain runs along the beams, so that stretching does not show.</summary>
    static void Beams(SKCanvas c, SKRect r, SKPath page)
    {
        using var outer = Brush.Box(r, 26);
        c.Save();
        c.ClipPath(outer, SKClipOperation.Intersect, true);
        // Cutting the page out of the outer box leaves just the ring of the beams.
        c.ClipPath(page, SKClipOperation.Difference, true);
        var wood = Theme.Walnut;
        Brush.Fill(c, r, 0, wood.Mid);
        // A fixed seed gives the same streaks whenever the frame is painted again, for example
        // after a change of density.
        var random = new Random(4);
        for (int i = 0; i < 16; i++)
        {
            // Streaks run from 2 to 30.5 units inwards, across the whole beam, with rounding that
            // shrinks from 22.8 to 5.7.
            float inwards = 2 + i * 1.9f;
            var colour = i % 3 == 0 ? wood.Light.WithAlpha((byte)random.Next(40, 120)) : wood.Rim.WithAlpha((byte)random.Next(30, 130));
            Brush.Line(c, r.Grown(-inwards), 24 - inwards * .6f, .8f + random.NextSingle() * 1.4f, colour);
        }
        Brush.Line(c, r.Grown(-6), 22, 4, SKColors.White.WithAlpha(46), SKColors.Black.WithAlpha(90));
        c.Restore();
    }

    static void Lines(SKCanvas c, SKRect r)
    {
        var page = r.Grown(-Beam);
        Brush.Line(c, r.Grown(-1.5f), 25, 3, Theme.Outline);
        Brush.Line(c, r.Grown(-5), 22, 4, Theme.Gold.Light, Theme.Gold.Dark);
        // The dark line of 9 goes under the gold one of 4.5 and shows 2.25 on either side.
        Brush.Line(c, page, 8, 9, Theme.Outline);
        Brush.Line(c, page, 8, 4.5f, Theme.Gold.Light, Theme.Gold.Dark);
    }

    /// <summary>The lower corners are lit from above too, so their light is turned round with them.</summary>
    static void Corner(SKCanvas c, SKRect r, bool right, bool low)
    {
        var gold = Theme.Gold;
        c.Save();
        // Mirrors about the middle of r: in a width of 248, x = 4 becomes 244 on the right.
        c.Translate(r.MidX, r.MidY);
        c.Scale(right ? -1 : 1, low ? -1 : 1);
        c.Translate(-r.Width / 2, -r.Height / 2);
        Brush.Solid(c, corner, low ? new(gold.Dark, gold.Mid, gold.Light, gold.Rim) : gold, low ? -3 : 3.5f);
        c.Restore();
        // Drawn after Restore, so that the gem is not mirrored and keeps its light. The 27 on the
        // left and top relies on r starting at 0, 0.
        Brush.Gem(c, right ? r.Right - 27 : 27, low ? r.Bottom - 27 : 27, 13, Theme.Blue);
    }

    /// <summary>The ground of the name plate: blue lacquer, gold rim, pointed ends.</summary>
    public static void Plaque(SKCanvas c, SKRect r) =>
        Sliced.Draw(
            c,
            "plaque",
            r,
            74,
            16,
            true,
            (g, b) =>
            {
                // The height is exact here and only the width is stretched: w is 2 * 74 + 8 = 156.
                // The ends and gems lie within the 74 units that keep their shape. The heights in
                // the path are fixed, with the points at 43, half of PlaqueHeight.
                float w = b.Right;
                using var p = Brush.Svg(
                    FormattableString.Invariant(
                        $"M40 4 H{w - 40} L{w - 22} 22 Q{w - 22} 34 {w - 4} 43 Q{w - 22} 52 {w - 22} 64 L{w - 40} 82 H40 L22 64 Q22 52 4 43 Q22 34 22 22 Z"
                    )
                );
                Brush.Shadow(g, p, 7, 6, 170);
                Brush.Solid(g, p, Theme.Gold);
                g.Save();
                g.Translate(b.MidX, b.MidY);
                // Shrinks the same outline about its centre, by 11 units at each end of the box
                // and 8 above and below, which leaves the gold as a rim.
                g.Scale((w - 22) / w, (b.Height - 16) / b.Height);
                g.Translate(-b.MidX, -b.MidY);
                Brush.Solid(g, p, Theme.Lacquer, 3, 2);
                g.Restore();
                Brush.Gem(g, 40, 43, 10, Theme.Red);
                Brush.Gem(g, w - 40, 43, 10, Theme.Red);
            }
        );
}
