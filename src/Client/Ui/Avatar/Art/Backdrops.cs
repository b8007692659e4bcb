/*
 * Paints the ground behind a portrait on a 200 x 200 square. Nearly the same course is followed
 * throughout: Sky fills the whole square, so it has to come first, and shapes and glows go over it
 * in order of nearness. Apart from Plain, which returns a painter for a given colour, the public
 * methods are painters themselves and do not read the complexion. Places that look random are
 * fixed lists or plain arithmetic, so a backdrop looks the same at each paint.
 */
using SkiaSharp;
using static Vardholm.Client.Outlines;

namespace Vardholm.Client;

/// <summary>What stands behind a portrait.</summary>
static class Backdrops
{
    static readonly SKRect all = SKRect.Create(200, 200);
    static readonly SKColor white = SKColors.White;

    /// <summary>A plain wall with light from the upper left.</summary>
    public static PartPainter Plain(uint rgb) =>
        (c, _) =>
        {
            var colour = new SKColor(0xff000000 | rgb);
            // The two mixes make the wall lighter than the given colour at the top and darker at
            // the foot.
            Sky(c, Brush.Mix(colour, white, .25f), Brush.Mix(colour, SKColors.Black, .45f));
            Brush.Glow(c, new(70, 50), 110, white.WithAlpha(60));
        };

    public static void Dusk(SKCanvas c, Complexion _)
    {
        Sky(c, new(0xff5b3a7a), new(0xffffb45c));
        Brush.Glow(c, new(150, 120), 80, new(255, 240, 180, 220));
        Hills(c, new(0xff7a3f4f), new(0xff4a2540));
    }

    public static void Night(SKCanvas c, Complexion _)
    {
        Sky(c, new(0xff0e1738), new(0xff3a4c8c));
        Brush.Glow(c, new(170, 26), 46, new(230, 236, 255, 130));
        Brush.Fill(c, Of("M164 10 A18 18 0 1 0 186 34 A15 15 0 0 1 164 10 Z"), new(0xfffdf4d0), new(0xffe8d490));
        // The third number is half the radius of the star's glow.
        foreach (var (x, y, r) in ((float, float, float)[])[(24, 30, 3), (52, 16, 2), (30, 76, 2), (110, 14, 2.5f), (176, 96, 2.5f), (14, 110, 2)])
            Brush.Glow(c, new(x, y), r * 2, white);
    }

    public static void Forest(SKCanvas c, Complexion _)
    {
        Sky(c, new(0xffbfe0a0), new(0xff4f8f55));
        // The two large trees come first, and the small ones are painted over them.
        foreach (
            var (x, s, colour) in ((float, float, uint)[])
                [(20, 1, 0xff3f7a46), (180, 1.1f, 0xff3f7a46), (56, .7f, 0xff5c9a58), (146, .75f, 0xff5c9a58)]
        )
        {
            c.Save();
            // The tree is drawn about its own foot at (0, 0). Moving before scaling keeps the foot
            // at y 190 for any size; the other way round, 190 would be scaled too.
            c.Translate(x, 190);
            c.Scale(s);
            Brush.Fill(c, Of("M0 -170 L26 -118 H14 L36 -74 H20 L46 -24 H6 V10 H-6 V-24 H-46 L-20 -74 H-36 L-14 -118 H-26 Z"), new(colour));
            c.Restore();
        }
    }

    public static void Mountains(SKCanvas c, Complexion _)
    {
        Sky(c, new(0xff7fc0f0), new(0xffe8f2f4));
        Brush.Fill(c, Of("M-10 170 L44 54 L84 128 L142 30 L214 170 Z"), new(0xff7d93ad), new(0xff4f6480));
        // The snow repeats the peaks (44, 54) and (142, 30) of the rock, so both paths must change
        // together.
        Brush.Fill(c, Of("M44 54 L64 92 L52 86 L44 98 L34 86 L26 92 Z M142 30 L170 84 L154 76 L144 92 L130 74 L118 72 Z"), white);
    }

    public static void Flames(SKCanvas c, Complexion _)
    {
        Sky(c, new(0xff3a0f12), new(0xff9a2a12));
        const string Fire =
            "M-10 210 V120 C6 140 14 118 8 90 C30 104 34 130 32 146 C44 128 44 96 34 66 C62 84 72 116 66 148 C82 118 92 90 84 50 "
            + "C118 78 126 112 118 148 C136 124 138 96 130 70 C160 92 166 120 160 148 C174 134 180 112 176 92 C196 110 204 140 210 130 V210 Z";
        Brush.Fill(c, Of(Fire), new(0xffff9a2c), new(0xffd8431a));
        c.Save();
        // The same flame again, at .72 of its size, makes the bright core. It spans about x 23 to
        // 181, and its base lands near y 227, below the square, so no lower edge shows.
        c.Translate(30, 76);
        c.Scale(.72f);
        Brush.Fill(c, Of(Fire), new(0xffffe27a), new(0xffff9a2c));
        c.Restore();
    }

    public static void Wall(SKCanvas c, Complexion _)
    {
        Sky(c, new(0xff8f877c), new(0xff57504a));
        for (int row = 0; row < 7; row++)
        for (int stone = -1; stone < 4; stone++)
        {
            var r = SKRect.Create(stone * 62 + row % 2 * 31 + 2, row * 29 + 2, 58, 25);
            Brush.Fill(c, r, 5, new(0xffa89f92), new(0xff7b7268));
        }
        Brush.Glow(c, new(60, 40), 120, new(255, 236, 190, 90));
    }

    public static void Sea(SKCanvas c, Complexion _)
    {
        Sky(c, new(0xffa8e0f2), new(0xfff6f0d8));
        for (int wave = 0; wave < 4; wave++)
        {
            c.Save();
            // Odd waves move 22 to the left, half of the 44 between crests, so the rows are
            // staggered. The shape is 222 wide to still reach x 200 after that.
            c.Translate(wave % 2 * -22, 96 + wave * 26);
            Brush.Fill(
                c,
                Of("M0 8 C12 -8 32 -8 44 8 C56 -8 76 -8 88 8 C100 -8 120 -8 132 8 C144 -8 164 -8 176 8 C188 -8 208 -8 222 8 V130 H0 Z"),
                Brush.Mix(new(0xff5cc0d8), new(0xff1a5a94), wave / 3f),
                new(0xff1a4f86)
            );
            c.Restore();
        }
    }

    public static void Rays(SKCanvas c, Complexion _)
    {
        Sky(c, new(0xffe8a83a), new(0xff9a5a18));
        c.Save();
        c.Translate(100, 96);
        // Twelve turns of 30 degrees close the circle. A ray is about 13 degrees wide and 190
        // long, more than the 144 or so to the farthest corner.
        for (int ray = 0; ray < 12; ray++, c.RotateDegrees(30))
            Brush.Fill(c, Of("M0 0 L190 -22 V22 Z"), new(255, 240, 180, 120));
        c.Restore();
        Brush.Glow(c, new(100, 96), 110, new(255, 246, 200, 220));
    }

    public static void Snow(SKCanvas c, Complexion _)
    {
        Sky(c, new(0xff7f9cc4), new(0xffdfeaf6));
        Hills(c, new(0xfff4f9ff), new(0xffc0d4ea));
        for (int flake = 0; flake < 26; flake++)
            Brush.Glow(c, new(flake * 53 % 200, flake * 37 % 170), 2.5f + flake % 3, white.WithAlpha(230));
    }

    public static void Stripes(SKCanvas c, Complexion _)
    {
        Sky(c, new(0xffb53a2c), new(0xff7a1c18));
        for (int stripe = 0; stripe < 3; stripe++)
            Brush.Fill(c, SKRect.Create(16 + stripe * 68, 0, 32, 200), 0, new(0xfff0d9a0), new(0xffb98f4c));
        // Laid over bands and ground together, so both darken towards the foot.
        Brush.Fill(c, all, 0, SKColors.Transparent, SKColors.Black.WithAlpha(90));
    }

    /// <summary>A shape without a face.</summary>
    public static void Nobody(SKCanvas c, Complexion _)
    {
        Sky(c, new(0xffa89c8c), new(0xff5c5348));
        Brush.Solid(
            c,
            Of("M4 216 C10 168 40 150 62 142 C44 60 66 14 100 8 C134 14 156 60 138 142 C160 150 190 168 196 216 Z"),
            Ramp.Of(new(0xff7a7064)),
            4,
            4
        );
        // The dark opening of the hood must follow the solid shape, and the eye's glow must follow
        // the opening.
        Brush.Fill(c, Of("M72 132 C58 76 74 42 100 38 C126 42 142 76 128 132 C112 146 88 146 72 132 Z"), new(0xff1c1612), new(0xff40372e));
        Outlines.Both(c, half => Brush.Glow(half, new(84, 84), 9, new(255, 236, 190, 220)));
    }

    static void Sky(SKCanvas c, SKColor top, SKColor low) => Brush.Fill(c, all, 0, top, low);

    /// <summary>
    /// The outline closes along y 200, so the hills cover the sky down to the bottom.
    /// </summary>
    static void Hills(SKCanvas c, SKColor top, SKColor low) =>
        Brush.Fill(c, Of("M0 150 C30 118 66 122 96 144 C126 112 166 108 200 138 V200 H0 Z"), top, low);
}
