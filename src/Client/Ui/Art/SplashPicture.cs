/*
 * Paints the opening picture in fixed 1920 x 1080 coordinates and scales it to cover the window.
 * The public Paint sets clip, shift and scale, calls the private Paint for the scene, then darkens
 * the foot of the window in window units. The scene is laid down from far to near, so the order of
 * its calls decides what hides what. Scattered details come from Random with fixed seeds, so a
 * repaint gives the same picture; adding or reordering a random draw changes what follows it.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The first picture: Highwatch at dusk, and the army coming home. Painted for 1920 x 1080, it covers any window.</summary>
public static class SplashPicture
{
    /// <summary>
    /// Sets the alpha byte; a bare 24-bit value would give alpha 0 and paint nothing.
    /// </summary>
    static SKColor H(uint rgb) => new(0xff000000 | rgb);

    public static void Paint(SKCanvas c, Vector2 size, State _)
    {
        var picture = Canvas.Reference;
        // The larger ratio wins, so the picture fills both directions and overhangs in one of them
        // at most.
        float scale = Math.Max(size.X / picture.X, size.Y / picture.Y);
        c.Save();
        c.ClipRect(SKRect.Create(size.X, size.Y));
        // Three quarters of the spare width go on the left and a fifth of the spare height at the
        // top. If the reference is 1920 x 1080, a 1080 x 1080 window has 840 to spare and shows x
        // 630 to 1710, with the castle's 1330 landing at 700.
        c.Translate((size.X - picture.X * scale) * .75f, (size.Y - picture.Y * scale) * .2f); // what is cut off spares the castle
        c.Scale(scale);
        Paint(c);
        c.Restore();
        // Measured after Restore, so the band stays 220 units high whatever the scale.
        var foot = new SKRect(0, size.Y - 220, size.X, size.Y);
        Brush.Fill(c, foot, 0, SKColors.Black.WithAlpha(0), new(10, 5, 12, 235), new(10, 5, 12, 190));
    }

    static void Paint(SKCanvas c)
    {
        Sky(c);
        Ridge(c, 560, 210, 11, 5, H(0x8a4f74), H(0xd9825c));
        Ridge(c, 640, 150, 23, 7, H(0x5d3f6b), H(0xb06a5c));
        Haze(c, 560, 760, new(255, 196, 130, 120));
        Ridge(c, 740, 90, 31, 9, H(0x3f3a5e), H(0x70506a));
        Trees(c, 742, 20, 46, 5, H(0x35324f));
        Haze(c, 690, 860, new(255, 170, 110, 70));
        Hill(c);
        // Drawn after the hill it stands on and before Foot, whose trees then stand in front of
        // it.
        Icons.Draw(c, "splash-castle", 1330, 452, 900);
        Foot(c);
        Ground(c);
        Army(c);
    }

    static void Sky(SKCanvas c)
    {
        // The gradient ends at y 800; Clamp carries the last colour down to 1080.
        using var s = SKShader.CreateLinearGradient(
            new(0, 0),
            new(0, 800),
            [H(0x1d1b45), H(0x54306a), H(0xb4506a), H(0xf08a4e), H(0xffd48a)],
            [0, .3f, .58f, .8f, 1],
            SKShaderTileMode.Clamp
        );
        using (var p = new SKPaint { Shader = s, IsDither = true })
            c.DrawRect(0, 0, 1920, 1080, p);
        Brush.Glow(c, new(1330, 560), 760, new(255, 170, 90, 150));
        Brush.Glow(c, new(1330, 540), 360, new(255, 240, 190, 200));
        var random = new Random(5);
        for (int i = 0; i < 70; i++)
        {
            // Stars stay above y 330, where alpha has fallen to about 21, so the cast to byte
            // never sees a negative number. The height is drawn before the x position, and
            // swapping the two would move the stars.
            float y = random.NextSingle() * 330;
            Brush.Fill(c, SKRect.Create(random.NextSingle() * 1920, y, 3, 3), 1.5f, SKColors.White.WithAlpha((byte)(170 - y * .45f)));
        }
        foreach (
            var (x, y, w, a) in new[]
            {
                (180f, 430f, 620f, 90),
                (1560f, 300f, 560f, 100),
                (900f, 180f, 460f, 60),
                (1500f, 470f, 700f, 80),
                (420f, 560f, 800f, 90),
            }
        )
            Cloud(c, x, y, w, (byte)a);
    }

    static void Cloud(SKCanvas c, float x, float y, float w, byte a)
    {
        using var b = new SKPathBuilder();
        // The seed is the cloud's x, so clouds at different places get different puffs.
        var random = new Random((int)x);
        b.AddOval(SKRect.Create(x - w / 2, y - 12, w, 22));
        for (int i = 0; i < 7; i++)
        {
            // The sine peaks at i = 3, where 4 * .39 is close to a quarter turn, so puffs may grow
            // to about 50 in the middle and only to about 32 at the ends.
            float r = 20 + random.NextSingle() * 30 * MathF.Sin((i + 1) * .39f);
            b.AddOval(SKRect.Create(x - w * .34f + i * w * .11f - r * 1.6f, y - r * .9f, r * 3.2f, r * 1.2f));
        }
        using var p = b.Detach();
        Brush.Fill(c, p, new(255, 196, 160, a), new(255, 150, 120, (byte)(a / 4)));
    }

    /// <summary>
    /// The caller's alpha counts only in the third colour; the first two are set to 0.
    /// </summary>
    static void Haze(SKCanvas c, float top, float bottom, SKColor col) =>
        Brush.Fill(c, new SKRect(0, top, 1920, bottom), 0, col.WithAlpha(0), col.WithAlpha(0), col);

    /// <summary>Mountains from a few octaves of folded waves.</summary>
    static void Ridge(SKCanvas c, float y, float height, int seed, int octaves, SKColor top, SKColor low)
    {
        float N(float x)
        {
            // Amplitudes halve from 1, so their sum stays below 2 and N runs from 0 to about 1.05.
            // The seed only shifts the phases.
            float v = 0,
                a = 1,
                f = .0022f;
            for (int o = 0; o < octaves; o++, a *= .5f, f *= 2.1f)
                v += a * MathF.Abs(MathF.Sin(x * f + seed * (o + 1.7f)));
            return v / 1.9f;
        }
        using var b = new SKPathBuilder();
        b.MoveTo(0, 1080);
        // Steps of 8 land exactly on 1920; a step that does not divide it would slant the right
        // end. The first ridge, y 560 and height 210, lies between y 665 and about 451.
        for (int x = 0; x <= 1920; x += 8)
            b.LineTo(x, y + height * .5f - N(x) * height);
        b.LineTo(1920, 1080);
        b.Close();
        using var p = b.Detach();
        Brush.Fill(c, p, top, low);
    }

    static void Trees(SKCanvas c, float y, float spread, float size, int seed, SKColor col, int from = 0, int to = 1920)
    {
        var random = new Random(seed);
        using var b = new SKPathBuilder();
        // Size must be above 0, or x never advances. Trees stand a quarter to three quarters of
        // size apart, and a negative start lets one lean in from the edge.
        for (float x = from; x < to; x += size * (.25f + random.NextSingle() * .5f))
        {
            float h = size * (.7f + random.NextSingle() * .8f),
                w = h * .34f,
                by = y + random.NextSingle() * spread;
            for (int k = 0; k < 3; k++)
            {
                // Three tiers, .42 of the height each and .24 apart, overlap and widen downwards;
                // the lowest ends a tenth of the height above by.
                float ty = by - h + k * h * .24f,
                    ww = w * (.5f + k * .25f);
                b.MoveTo(x, ty);
                b.LineTo(x + ww, ty + h * .42f);
                b.LineTo(x - ww, ty + h * .42f);
                b.Close();
            }
        }
        using var p = b.Detach();
        Brush.Fill(c, p, col);
    }

    static void Hill(SKCanvas c)
    {
        using var p = Brush.Svg("M620 1080 C800 900 960 830 1120 812 C1280 796 1420 800 1540 822 C1720 850 1860 900 1990 960 V1080 Z");
        Brush.Fill(c, p, H(0x6d8f45), H(0x1f2f2a));
        Trees(c, 850, 40, 74, 8, H(0x2d4634), 1660, 1930);
        Trees(c, 880, 40, 70, 3, H(0x2d4634), 800, 960);
    }

    static void Foot(SKCanvas c)
    {
        // The gap between 1220 and 1440 leaves the upper end of the road, near x 1330, free of
        // trees.
        Trees(c, 842, 22, 62, 17, H(0x33462f), 880, 1220);
        Trees(c, 842, 22, 62, 18, H(0x33462f), 1440, 1800);
        Trees(c, 872, 20, 74, 19, H(0x26382f), 1500, 1920);
    }

    static void Ground(SKCanvas c)
    {
        using var road = Brush.Svg(
            "M1314 836 C1300 868 1230 876 1100 884 C940 894 800 900 600 960 V1040 C760 960 960 944 1130 926 C1290 908 1350 880 1350 836 Z"
        );
        Brush.Fill(c, road, H(0xf0c98a), H(0x9a6a52));
        // The meadow comes after the road because it hides the road's straight cut end at x 600.
        using var p = Brush.Svg("M0 820 C160 800 330 830 480 880 C640 934 760 1000 880 1080 H0 Z");
        Brush.Fill(c, p, H(0x39503a), H(0x121b1f));
        Trees(c, 850, 60, 130, 12, H(0x1c2c2a), -20, 330);
    }

    /// <summary>Files of men on the road, larger as they come nearer.</summary>
    static void Army(SKCanvas c)
    {
        for (int i = 0; i < 17; i++)
        {
            // A cubic curve leads from (1330, 850) to (850, 912). Dividing by 16 puts the last of
            // the 17 ranks exactly on its end, while s grows from 8 to 19; near ranks come last
            // and overlap far ones.
            float t = i / 16f,
                u = 1 - t,
                x = u * u * u * 1330 + 3 * u * u * t * 1316 + 3 * u * t * t * 1120 + t * t * t * 850,
                y = u * u * u * 850 + 3 * u * u * t * 892 + 3 * u * t * t * 890 + t * t * t * 912,
                s = 8 + t * 11;
            for (int k = 0; k < 3; k++)
            {
                float px = x + (k - 1) * s * .9f,
                    py = y + (k - 1) * s * .9f;
                Brush.Line(c, px + s * .6f, py + s, px + s * .6f, py - s * 2.3f, 2 + t * 1.5f, H(0x2a1820));
                Brush.Fill(c, SKRect.Create(px - s * .5f, py - s * .2f, s, s * 1.5f), s * .4f, H(0x3a4f86), H(0x1c2038));
                Brush.Fill(c, SKRect.Create(px - s * .36f, py - s * .85f, s * .72f, s * .8f), s * .36f, H(0xffe0b0), H(0x70708a));
            }
            // Ranks 3, 8 and 13 carry a flag.
            if (i % 5 == 3)
            {
                using var f = Brush.Svg(
                    FormattableString.Invariant($"M{x} {y - s * 4.4f} h{s * 2.6f} l{-s * .8f} {s * .8f} l{s * .8f} {s * .8f} h{-s * 2.6f} Z")
                );
                Brush.Line(c, x, y, x, y - s * 4.6f, 3, H(0x2a1820));
                Brush.Fill(c, f, Theme.Mine, H(0x1c4a9c));
            }
        }
    }
}
