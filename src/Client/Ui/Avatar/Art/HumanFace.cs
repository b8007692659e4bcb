/*
 * Paints human heads, skin decorations and mouths. Head builds the base from back to front, and
 * freckles, war paint, runes and mouths use the same coordinates to lie on top of it, with the
 * face centred on x = 100. WarPaint and Mouth take a colour or a line and return a painter, while
 * the others have a painter's signature themselves. Sex decides the outline of the face and, in
 * Mouth, the colour and thickness of the lips.
 */
using SkiaSharp;
using static Vardholm.Client.Outlines;

namespace Vardholm.Client;

/// <summary>Heads, skins and mouths of humans.</summary>
static class HumanFace
{
    const string Man = "M56 76 C54 44 74 28 100 28 C126 28 146 44 144 76 C143 104 128 138 100 140 C72 138 57 104 56 76 Z",
        Woman = "M58 76 C56 46 75 29 100 29 C125 29 144 46 142 76 C141 102 122 136 100 139 C78 136 59 102 58 76 Z";

    public static void Head(SKCanvas c, Complexion who)
    {
        var skin = who.SkinRamp;
        // The neck takes a darker ramp; it and the ears come before the face, which covers their
        // inner edges.
        Brush.Solid(c, Of("M80 122 H120 V150 C112 166 88 166 80 150 Z"), skin with { Light = skin.Mid, Mid = skin.Dark }, 2, 3.5f);
        Both(c, half => Brush.Solid(half, Of("M60 76 C46 70 44 98 60 102 Z"), skin, 3, 3.5f));
        Brush.Solid(c, Face(who), skin, 4, 4);
        Both(c, half => Brush.Glow(half, new(74, 104), 16, new(230, 80, 60, 70)));
        Brush.Line(c, Of("M100 84 C97 94 94 100 97 104 C100 106 103 106 105 103"), 3.5f, skin.Dark);
    }

    /// <summary>
    /// Paints nothing, so a face without decoration can be handled as a PartPainter like the rest.
    /// </summary>
    public static void Bare(SKCanvas c, Complexion who) { }

    public static void Freckles(SKCanvas c, Complexion who) =>
        Both(
            c,
            half =>
            {
                // These lie well inside both face outlines and need no clip, unlike the stripes of
                // WarPaint.
                foreach (var (x, y) in ((float, float)[])[(70, 100), (78, 104), (84, 99), (74, 109), (88, 106)])
                    Brush.Fill(half, SKRect.Create(x, y, 3.4f, 3), 1.5f, who.SkinRamp.Dark.WithAlpha(190));
            }
        );

    public static PartPainter WarPaint(uint rgb) =>
        (c, who) =>
            Inside(
                c,
                Face(who),
                () =>
                {
                    // WithAlpha sets the alpha to 225, whatever rgb has in its upper byte.
                    var colour = new SKColor(0xff000000 | rgb).WithAlpha(225);
                    // The upper stripe starts at x 54, outside the face, and the clip trims it to
                    // the edge of the cheek.
                    Both(c, half => Brush.Fill(half, Of("M54 94 L92 100 V108 L56 106 Z M60 112 L90 113 V120 L64 122 Z"), colour));
                    // Painted once, outside Both: a second pass of this translucent colour would
                    // make the stripe denser than those on the cheeks.
                    Brush.Fill(c, Of("M94 26 H106 V62 L100 70 L94 62 Z"), colour);
                }
            );

    public static void Runes(SKCanvas c, Complexion who) =>
        Both(c, half => Brush.Line(half, Of("M64 94 V114 L72 104 M70 118 L78 126 M64 62 L72 54 V66"), 3.2f, new(60, 150, 190, 220)));

    /// <summary>Lips between the corners, more or less happy.</summary>
    public static PartPainter Mouth(string line) =>
        (c, who) =>
        {
            if (who.IsFemale)
                Brush.Fill(
                    c,
                    Of("M88 119 C94 115 98 117 100 118 C102 117 106 115 112 119 C106 127 94 127 88 119 Z"),
                    new(0xffc2453e),
                    new(0xff8f2a2a)
                );
            // Comes after a woman's filled lips, to part them. A man has no fill, only this line,
            // at 4 instead of 2.4.
            Brush.Line(c, Of(line), who.IsFemale ? 2.4f : 4, who.IsFemale ? new(0xff5a1616) : new SKColor(0xff8c3527));
        };

    public static void Grin(SKCanvas c, Complexion who)
    {
        var mouth = Of("M84 114 C94 119 106 119 116 114 C115 126 108 131 100 131 C92 131 85 126 84 114 Z");
        Brush.Line(c, mouth, 5, new(0xff5a1a14));
        // Covers the inner half of the outline; the thin lines drawn next divide the white into
        // teeth.
        Brush.Fill(c, mouth, SKColors.White, new(0xffdcd6cc));
        Brush.Line(c, Of("M92 117 V127 M100 118 V130 M108 117 V127"), 1.2f, new(0xffb4a898));
    }

    public static void Pipe(SKCanvas c, Complexion who)
    {
        Mouth("M88 121 Q100 125 112 119")(c, who);
        // The wide dark line goes first; the brown one over it leaves 1.75 showing on either side.
        Brush.Line(c, Of("M108 121 C122 126 130 130 138 128"), 7, Theme.Outline);
        Brush.Line(c, Of("M108 121 C122 126 130 130 138 128"), 3.5f, Theme.Walnut.Light);
        Brush.Solid(c, Of("M132 112 H152 C152 126 148 134 141 134 C134 134 132 126 132 112 Z"), Theme.Walnut, 2, 3);
        // An ember at the rim of the bowl, then two puffs of smoke that grow from 11 to 14 and
        // fade from alpha 150 to 110 as they rise.
        Brush.Glow(c, new(142, 112), 8, new(255, 150, 50, 220));
        Brush.Glow(c, new(146, 92), 11, SKColors.White.WithAlpha(150));
        Brush.Glow(c, new(152, 74), 14, SKColors.White.WithAlpha(110));
    }

    static SKPath Face(Complexion who) => Of(who.IsFemale ? Woman : Man);

    static void Inside(SKCanvas c, SKPath path, Action paint)
    {
        // Save and Restore confine the clip to what paint draws, so later layers may leave the
        // face again.
        c.Save();
        c.ClipPath(path, SKClipOperation.Intersect, true);
        paint();
        c.Restore();
    }
}
