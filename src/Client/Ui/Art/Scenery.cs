/*
 * Paints two grounds with SkiaSharp. Place builds a landscape back to front inside a rounded clip,
 * then frames it once the clip is gone. Rays hands Sliced.Draw a painter that works on the canvas
 * and box it is given, not on the caller's. Neither keeps state of its own here.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Grounds that a picture stands on: a landscape for places, rays of light for offers.</summary>
public static class Scenery
{
    static readonly SKColor white = SKColors.White;

    /// <summary>Sky, hills and a building, in a golden frame.</summary>
    /// <param name="building">An icon; none leaves the landscape empty.</param>
    public static void Place(SKCanvas c, SKRect r, string building, bool dusk = false, float radius = 12)
    {
        using var edge = Brush.Box(r, radius);
        c.Save();
        c.ClipPath(edge, SKClipOperation.Intersect, true);
        Brush.Fill(c, r, 0, dusk ? new(0xff3b2f63) : new(0xff6fb6ea), dusk ? new(0xffe58b55) : new(0xffe9f3d8));
        Brush.Glow(c, new(r.Left + r.Width * .75f, r.Top + r.Height * .3f), r.Height * .5f, new(255, 244, 200, 150));
        Hill(c, r, .2f, .55f, .5f, new(0xff88b873), new(0xff4d7f45));
        Hill(c, r, .85f, .5f, .45f, new(0xff7bad68), new(0xff45763f));
        Hill(c, r, .5f, .7f, .75f, new(0xff86c24e), new(0xff3f7a2c));
        if (building != "")
            Icons.Draw(c, building, r.MidX, r.MidY, r.Height * .98f);
        // The clip must end before the frame is drawn, or the outer half of the outline would be
        // cut off along the edge.
        c.Restore();
        Brush.Line(c, edge, 4, Theme.Outline);
        Brush.Line(c, r.Grown(-3), radius - 2, 2.5f, Theme.Gold.Light, Theme.Gold.Dark);
    }

    static void Hill(SKCanvas c, SKRect r, float x, float y, float half, SKColor top, SKColor low)
    {
        using var b = new SKPathBuilder();
        // The oval is as tall as the whole picture, so its lower part hangs out below and the clip
        // in Place removes it. With x .2 and half .5 it runs from -.3 to .7 of the width.
        b.AddOval(SKRect.Create(r.Left + r.Width * (x - half), r.Top + r.Height * y, r.Width * half * 2, r.Height));
        using var hill = b.Detach();
        Brush.Fill(c, hill, top, low);
    }

    /// <summary>Light rays in the colour of what stands before them.</summary>
    public static void Rays(SKCanvas c, SKRect r, Ramp m) =>
        Sliced.Draw(
            c,
            $"rays{m.Mid}{r.Width}",
            r,
            r.Width / 2 - 5,
            0,
            true,
            (g, b) =>
            {
                const int Count = 14;
                using var edge = Brush.Box(b, 12);
                Brush.Fill(g, edge, m.Mid, m.Dark);
                g.Save();
                g.ClipPath(edge, SKClipOperation.Intersect, true);
                g.Translate(b.MidX, b.MidY);
                // The wedge starts at the centre and is width plus height long, so it passes the
                // corners. Invariant formatting keeps a decimal comma out of the path text.
                using var ray = Brush.Svg(
                    FormattableString.Invariant($"M0 0 L{b.Width + b.Height} 0 L{b.Width + b.Height} {(b.Width + b.Height) * .22f} Z")
                );
                g.RotateDegrees(6);
                // The turns add up: 14 steps of about 25.7 degrees, with wedges about 12.4 degrees
                // wide.
                for (int i = 0; i < Count; i++, g.RotateDegrees(360f / Count))
                    Brush.Fill(g, ray, m.Light.WithAlpha(60));
                Brush.Glow(g, default, b.Height * .62f, white.WithAlpha(130));
                g.Restore();
                Brush.Hollow(g, edge, 9, 3, 120);
                Brush.Line(g, edge, 3, m.Rim);
            }
        );
}
