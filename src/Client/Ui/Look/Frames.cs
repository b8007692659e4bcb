/*
 * Paints the surfaces that hold other things: cards, plates, hollows, portrait and item frames.
 * These go through Sliced.Draw, whose key has to carry each argument the painter reads, since the
 * cached picture is found by that key alone. Dim and Rule draw straight on the given canvas
 * instead, so Rule builds its gradient anew on each call. The painters layer Brush calls from the
 * shadow up, and later strokes cover the edges of earlier fills.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The frames of the game. Each is one or two cached pictures, so a panel costs a few copies.</summary>
public static class Frames
{
    static readonly SKColor white = SKColors.White;

    /// <summary>Darkens what lies below a window.</summary>
    public static void Dim(SKCanvas c) => c.DrawColor(Theme.Dim, SKBlendMode.SrcOver);

    /// <summary>Paper card on parchment: rows, offers, fields of facts. The one in focus has a golden edge.</summary>
    public static void Card(SKCanvas c, SKRect r, bool chosen = false, float radius = 14) =>
        Sliced.Draw(
            c,
            $"card{chosen}{radius}",
            r,
            26,
            18,
            false,
            (g, b) =>
            {
                using var p = Brush.Box(b, radius);
                // The chosen card's shadow has no offset and full strength, so it reads as a glow
                // around the card and not as a shadow below it.
                if (chosen)
                    Brush.Shadow(g, p, 8, 0, 255, new(0xffffb52e));
                else
                    Brush.Shadow(g, p, 4, 3, 100, new(0xff5b3413));
                Brush.Fill(g, p, Theme.Card);
                // The negative offset puts the faint shade along the lower edge.
                if (!chosen)
                    Brush.Hollow(g, p, 7, -2, 26);
                var (edge, low) = chosen ? (Theme.Gold.Mid, Theme.Gold.Dark) : (Theme.CardLine, new(0xff96693a));
                // Insetting by 1.5 and taking the same off the radius keeps the corners
                // concentric. The plain line of 3 then covers the outermost 3 units.
                Brush.Line(g, b.Grown(-1.5f), radius - 1.5f, chosen ? 5 : 3, edge, low);
                // Sits just inside the edge line: the plain edge ends 3 units in and this starts
                // there, the chosen one ends at 4 and this starts at 4.5.
                Brush.Line(g, b.Grown(chosen ? -5.5f : -4), radius - 4, 2, white.WithAlpha(170), white.WithAlpha(30));
            }
        );

    /// <summary>Dark lacquered plate with a gold hairline: everything that lies on the map.</summary>
    public static void Plate(SKCanvas c, SKRect r, float radius = 18, byte alpha = 255) =>
        Sliced.Draw(
            c,
            $"plate{radius}",
            r,
            Math.Max(radius, 14) + 4,
            16,
            true,
            (g, b) =>
            {
                using var p = Brush.Box(b, radius);
                Brush.Shadow(g, p, 7, 5, 150);
                Brush.Line(g, p, 5, Theme.Outline);
                Brush.Fill(g, p, Theme.Smoke.Light, Theme.Smoke.Dark, Theme.Smoke.Mid);
                // Covers the outer 3 units; the white hairline after it lies from 3.5 to 5.5 and
                // fades out towards the bottom, so light seems to come from above.
                Brush.Line(g, b.Grown(-1.5f), radius - 1.5f, 3, Theme.Gold.Mid, Theme.Gold.Dark);
                Brush.Line(g, b.Grown(-4.5f), radius - 4.5f, 2, white.WithAlpha(44), white.WithAlpha(0));
            },
            alpha
        );

    /// <summary>A hollow cut into the surface: dark for tracks and slots, pale for lists, text fields and quiet rows.</summary>
    public static void Well(SKCanvas c, SKRect r, float radius = 12, bool dark = true) =>
        Sliced.Draw(
            c,
            $"well{radius}{dark}",
            r,
            Math.Max(radius, 18) + 4,
            4,
            false,
            (g, b) =>
            {
                using var p = Brush.Box(b, radius);
                Brush.Fill(g, p, dark ? new(0xff23140b) : new(0xffdcc190));
                // The shade falls from the top, the reverse of a raised plate, and that makes the
                // surface look cut in.
                Brush.Hollow(g, p, 6, 4, dark ? (byte)200 : (byte)90);
                // Clear at the top and white at the bottom, so just the lower lip catches light.
                // It is drawn before the edge line, which would otherwise be partly covered.
                Brush.Line(g, Brush.Move(b, 0, 1.5f), radius, 2, white.WithAlpha(0), white.WithAlpha(dark ? (byte)60 : (byte)190));
                Brush.Line(g, b, radius, 2.5f, dark ? Theme.Outline : new(0xff8a6236), dark ? new(0xff5d3a20) : new(0xffb98f58));
            }
        );

    /// <summary>The frame of a portrait; its material tells the prestige.</summary>
    public static void Portrait(SKCanvas c, SKRect r, Ramp frame) =>
        Sliced.Draw(
            c,
            $"portrait{r.Width}{frame.Mid}",
            r,
            r.Width / 2 - 4,
            14,
            true,
            (g, b) =>
            {
                // Radius and depth follow the width, 24 and 3 at a width of 100, which is why the
                // width is in the key.
                using var p = Brush.Box(b, b.Width * .24f);
                Brush.Shadow(g, p, 5, 5, 150);
                Brush.Solid(g, p, frame, b.Width * .03f);
            }
        );

    /// <summary>Frame of an item in its rarity's colour, with more gold the rarer it is.</summary>
    public static void Slot(SKCanvas c, SKRect r, int rarity, bool chosen = false) =>
        Sliced.Draw(
            c,
            $"slot{rarity}{chosen}",
            r,
            40,
            20,
            true,
            (g, b) =>
            {
                // The rarity is used as an index, so it must lie within Theme.Rarity.
                var m = Theme.Rarity[rarity];
                using var p = Brush.Box(b, 16);
                if (chosen)
                    Brush.Shadow(g, p, 9, 0, 255, new(0xffffc23c));
                else
                    Brush.Shadow(g, p, 4, 4, 130);
                // Rarity 4 gets a gold frame, while the field inside keeps the colours of its own
                // rarity.
                Brush.Solid(g, p, rarity == 4 ? Theme.Gold : m, 3, 3);
                using var q = Brush.Box(b.Grown(-8), 10);
                Brush.Line(g, q, 3, m.Rim);
                Brush.Fill(g, q, m.Mid, m.Dark);
                g.Save();
                // The glow's radius is half the full height, but the field is 8 smaller on each
                // side, so without the clip the light would spill onto the frame.
                g.ClipPath(q, SKClipOperation.Intersect, true);
                Brush.Glow(g, new(b.MidX, b.MidY), b.Height * .5f, m.Light.WithAlpha(150));
                g.Restore();
                Brush.Hollow(g, q, 6, 3, 90);
                if (chosen)
                {
                    // The dark stroke of 7 goes under the golden one of 4.5, leaving 1.25 of
                    // outline on either side.
                    Brush.Line(g, b.Grown(2), 18, 7, Theme.Outline);
                    Brush.Line(g, b.Grown(2), 18, 4.5f, new(0xffffe98a));
                }
                // From rarity 2 up each corner gets a stud. Even i is left and odd is right; 0 and
                // 1 are at the top, 2 and 3 at the bottom.
                if (rarity >= 2)
                    for (int i = 0; i < 4; i++)
                        Stud(g, i % 2 == 0 ? 9 : b.Right - 9, i < 2 ? 9 : b.Bottom - 9, rarity);
            }
        );

    static void Stud(SKCanvas g, float x, float y, int rarity)
    {
        // Half the stud's diagonal, growing with rarity: 8 at 2 and 10 at 4.
        float s = 6 + rarity;
        using var d = Brush.Svg(FormattableString.Invariant($"M{x} {y - s} L{x + s} {y} L{x} {y + s} L{x - s} {y} Z"));
        Brush.Solid(g, d, rarity == 4 ? Theme.Red : Theme.Gold, 2, 2);
    }

    /// <summary>Gold rule with a small diamond, between sections.</summary>
    public static void Rule(SKCanvas c, float x0, float x1, float y, bool dark = false)
    {
        float m = (x0 + x1) / 2;
        var col = dark ? Theme.Gold.Mid : new SKColor(0xffa87437);
        // The rule is clear at both ends and has its full colour from 30 to 70 percent of its
        // length.
        using (
            var sh = SKShader.CreateLinearGradient(
                new(x0, 0),
                new(x1, 0),
                [col.WithAlpha(0), col, col, col.WithAlpha(0)],
                [0, .3f, .7f, 1],
                SKShaderTileMode.Clamp
            )
        )
        using (var p = new SKPaint { Shader = sh, IsAntialias = true })
            c.DrawRect(SKRect.Create(x0, y - 1, x1 - x0, 2.5f), p);
        // Drawn last, so the diamond covers the middle of the rule; it reaches 8 units each way
        // from the centre.
        using var d = Brush.Svg(FormattableString.Invariant($"M{m} {y - 8} L{m + 8} {y} L{m} {y + 8} L{m - 8} {y} Z"));
        Brush.Solid(c, d, Theme.Gold, 1.5f, 1.5f);
    }
}
