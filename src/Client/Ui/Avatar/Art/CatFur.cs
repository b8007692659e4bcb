/*
 * Builds the painters that mark a cat's face with rosettes, spots, stripes, tear lines or flat
 * paint. A pattern is written for the left half only and handed to Marked, which returns a painter
 * that clips to the face outline, lays pale fur on brow and cheek, draws the pattern above it and
 * has Both repeat the lot in mirror image. The spotted patterns share one table of positions and
 * differ in the shape they make of it. Pale also serves the muzzle painters, so muzzle and cheeks
 * agree in colour.
 */
using SkiaSharp;
using static Vardholm.Client.Outlines;

namespace Vardholm.Client;

/// <summary>The markings of a cat's face, above light cheeks and brows.</summary>
static class CatFur
{
    /// <summary>
    /// Centre and radius of the marks on the left half, with the mirror at x = 100; a new entry
    /// shows up in Rosettes, Spots and Tears alike.
    /// </summary>
    static readonly (float X, float Y, float R)[] spots =
    [
        (84, 48, 7),
        (68, 56, 8),
        (96, 60, 4.5f),
        (50, 88, 7),
        (42, 102, 6),
        (58, 104, 6),
        (54, 118, 6),
        (68, 122, 5),
        (74, 42, 5),
        (56, 72, 5),
    ];

    public static readonly PartPainter Plain = Marked((_, _) => { }),
        Rosettes = Marked(
            (half, who) =>
            {
                // The corner radius is half the height, so the ends are round: (84, 48, 7) gives a
                // ring from x 77 to 91 and y 42.4 to 53.6.
                foreach (var (x, y, r) in spots)
                    Brush.Line(half, SKRect.Create(x - r, y - r * .8f, r * 2, r * 1.6f), r * .8f, 3, who.SkinRamp.Rim.WithAlpha(200));
            }
        ),
        Spots = Marked(
            (half, _) =>
            {
                foreach (var (x, y, r) in spots)
                    Brush.Fill(half, SKRect.Create(x - r * .6f, y - r * .5f, r * 1.2f, r), r * .5f, Theme.Outline.WithAlpha(220));
            }
        ),
        Stripes = Marked(
            (half, _) =>
                Brush.Fill(
                    half,
                    Of(
                        "M96 34 H104 L102 62 H98 Z M90 34 C86 46 84 52 90 64 C80 58 76 48 78 36 Z M68 40 C66 52 70 58 78 64 C66 64 58 54 58 46 Z M30 92 C46 88 54 90 66 96 C54 98 44 100 34 104 Z "
                            + "M40 112 C50 106 58 106 68 108 C60 112 52 118 46 124 Z M56 124 C62 118 68 116 74 118 C70 124 66 130 64 136 Z M48 70 C54 70 58 72 62 76 C56 78 50 80 44 84 Z"
                    ),
                    Theme.Outline
                )
        );

    /// <summary>The cheetah's small spots, and its dark lines from the eyes to the muzzle.</summary>
    /// <param name="broad">Spots that run together into bands.</param>
    public static PartPainter Tears(bool broad = false) =>
        Marked(
            (half, _) =>
            {
                // Broad marks are r * 2 high instead of r * .8; for r = 7 that is 5.6 by 14
                // against 5.6 by 5.6.
                foreach (var (x, y, r) in spots)
                    if (broad)
                        Brush.Fill(half, SKRect.Create(x - r * .4f, y - r, r * .8f, r * 2), r * .4f, Theme.Outline.WithAlpha(230));
                    else
                        Brush.Fill(half, SKRect.Create(x - r * .4f, y - r * .4f, r * .8f, r * .8f), r * .4f, Theme.Outline.WithAlpha(230));
                Brush.Line(half, Of("M80 93 C70 97 64 108 66 130"), 5, Theme.Outline);
            }
        );

    /// <summary>
    /// The upper byte of the colour is set here, so the paint is opaque whatever rgb holds there.
    /// </summary>
    public static PartPainter Paint(uint rgb) =>
        Marked(
            (half, _) => Brush.Fill(half, Of("M40 96 L72 98 V105 L44 106 Z M46 112 L72 111 V118 L54 122 Z M92 38 H100 V66 Z"), new(0xff000000 | rgb))
        );

    /// <summary>Of muzzle, chin and cheeks.</summary>
    public static Ramp Pale(Complexion who) => Ramp.Of(Brush.Mix(who.Skin, new(0xfffdf4e4), Light(who.Skin) < .3f ? .22f : .68f));

    /// <summary>
    /// Weighted brightness from 0 to 1. A skin of (60, 50, 40) gives 52 / 255, about .2, which is
    /// under the limit of .3 in Pale and so takes the weight .22.
    /// </summary>
    static float Light(SKColor c) => (c.Red * .3f + c.Green * .6f + c.Blue * .1f) / 255;

    /// <param name="mark">Paints the left half.</param>
    static PartPainter Marked(PartPainter mark) =>
        (c, who) =>
        {
            c.Save();
            // Clipped before the mirroring, since the face outline spans both halves; Save and
            // Restore keep the clip from reaching later layers.
            c.ClipPath(CatHead.Face(who), SKClipOperation.Intersect, true);
            Both(
                c,
                half =>
                {
                    Brush.Fill(half, Of("M64 68 C70 58 84 60 90 70 C82 66 72 66 64 68 Z"), Pale(who).Light.WithAlpha(210));
                    Brush.Fill(
                        half,
                        Of("M30 110 C50 108 62 112 74 122 C78 134 70 142 60 136 C52 130 44 124 30 122 Z"),
                        Pale(who).Light.WithAlpha(190)
                    );
                    mark(half, who);
                }
            );
            c.Restore();
        };
}
