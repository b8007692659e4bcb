/*
 * Paints cat heads in layers over a 200-unit square. Head and Mane return painters that lay down
 * neck, ears and face; the markings, from Plain to Paint, go over that face, and the mouths, from
 * Calm to Old, go on top with chin, muzzle, nose and whiskers. A head has to come first, since it
 * fills the whole face. Markings pass through OnFace, which clips to the same outline that the
 * head was filled with. Colours come from the Complexion at paint time, so one painter serves
 * differently coloured cats.
 */
using SkiaSharp;
using static Vardholm.Client.Outlines;

namespace Vardholm.Client;

/// <summary>Heads, ears, manes and muzzles of lions, tigers and panthers.</summary>
static class CatFace
{
    public const string Round = "M60 68 C38 58 32 32 44 20 C62 14 82 30 88 48 Z",
        Pointed = "M56 70 C44 54 39 36 43 15 C62 22 80 34 88 50 Z",
        Notched = "M60 68 C38 58 32 32 44 20 L54 34 L60 20 C72 24 84 36 88 48 Z";
    const string Inner = "M62 60 C48 52 43 36 50 28 C62 28 72 38 77 50 Z",
        Male =
            "M100 36 C123 36 140 47 147 64 C153 79 157 92 167 103 C160 106 154 106 150 106 C153 112 154 116 157 121 C149 122 143 121 138 120 "
            + "C131 137 116 147 100 147 C84 147 69 137 62 120 C57 121 51 122 43 121 C46 116 47 112 50 106 C46 106 40 106 33 103 C43 92 47 79 53 64 C60 47 77 36 100 36 Z",
        Female =
            "M100 38 C121 38 137 48 143 65 C148 80 151 92 158 102 C152 106 147 106 144 106 C144 112 144 114 146 118 C140 119 136 118 132 117 "
            + "C125 133 112 143 100 143 C88 143 75 133 68 117 C64 118 60 119 54 118 C56 114 56 112 56 106 C53 106 48 106 42 102 C49 92 52 80 57 65 C63 48 79 38 100 38 Z",
        Muzzle = "M100 98 C112 92 129 100 129 113 C129 126 112 128 100 121 C88 128 71 126 71 113 C71 100 88 92 100 98 Z",
        Chin = "M84 122 C90 131 94 139 100 139 C106 139 110 131 116 122 Z",
        Nose = "M88 92 C94 88 106 88 112 92 C111 100 105 105 100 106 C95 105 89 100 88 92 Z",
        Lips = "M100 106 V114 M100 114 C95 122 84 121 80 115 M100 114 C105 122 116 121 120 115",
        Fangs = "M85 119 L88 133 L94 120 Z M115 119 L112 133 L106 120 Z";

    /// <summary>
    /// Used both to fill the head and to clip the markings, so the two agree for either sex.
    /// </summary>
    public static SKPath Face(Complexion who) => Of(who.IsFemale ? Female : Male);

    /// <summary>The head, with ears of a shape and perhaps an ornament on them.</summary>
    public static PartPainter Head(string ears, Action<SKCanvas>? ornament = null) =>
        (c, who) =>
        {
            // Neck, then ears, then face: the face has to cover the upper neck and the feet of the
            // ears.
            Neck(c, who);
            Both(
                c,
                half =>
                {
                    Brush.Solid(half, Of(ears), who.SkinRamp, 3, 4);
                    Brush.Fill(half, Of(Inner), Brush.Mix(who.Skin, new(0xffe8a890), .6f), who.SkinRamp.Dark);
                    // Runs once the ear is painted and before the face, with the canvas that Both
                    // supplies, so an ornament gives left-side coordinates only.
                    ornament?.Invoke(half);
                }
            );
            Brush.Solid(c, Face(who), who.SkinRamp, 4, 4);
        };

    public static void Tufts(SKCanvas half) => Brush.Fill(half, Of("M41 22 L28 2 L51 15 Z M46 21 L43 -2 L60 18 Z"), Theme.Outline);

    public static void Rings(SKCanvas half)
    {
        // The box starts 8 left of x but is 12 wide, so the ring's centre is 2 left of the listed
        // point. The corner of 6 makes it round.
        foreach (var (x, y) in ((float, float)[])[(40, 40), (44, 54)])
            Brush.Line(half, SKRect.Create(x - 8, y - 6, 12, 12), 6, 4, Theme.Gold.Light, Theme.Gold.Dark);
    }

    /// <summary>The mane lies round the head, in two rings of locks in the colour of the hair.</summary>
    /// <param name="depth">How far the locks stand out.</param>
    /// <param name="sweep">How far they fall to the side; 0 lets them stand straight.</param>
    public static PartPainter Mane(int locks, float depth, float sweep, string forelock, float size = 1)
    {
        // The outlines are built once, when the painter is made, and reused; only colours wait for
        // the complexion. Locks must be above 3, as the inner ring has three fewer and Locks
        // divides by its count. The different count also keeps the two rings from lining up.
        string outer = Locks(locks, depth, sweep, size),
            inner = Locks(locks - 3, depth * .8f, sweep, size * .8f);
        return (c, who) =>
        {
            Neck(c, who);
            var mane = who.HairRamp;
            // The outer ring is one tone darker, so the inner one stands out before it.
            Brush.Solid(c, Of(outer), mane with { Light = mane.Mid, Mid = mane.Dark }, 3, 4);
            Brush.Solid(c, Of(inner), mane, 3, 2.5f);
            Both(
                c,
                half =>
                {
                    Brush.Solid(half, Of(Round), who.SkinRamp, 3, 4);
                    Brush.Fill(half, Of(Inner), Brush.Mix(who.Skin, new(0xffe8a890), .6f), who.SkinRamp.Dark);
                }
            );
            Brush.Solid(c, Face(who), who.SkinRamp, 4, 4);
            // The forelock falls over the brow, so it follows the face.
            Brush.Solid(c, Of(forelock), mane, 3, 3.5f);
        };
    }

    /// <summary>
    /// Builds a closed ring of curved locks as path text. A lock runs from a notch at i to its tip
    /// at i + .5 + sweep and back to the notch at i + 1. Tips stay on the outer oval, so more depth
    /// cuts the notches further in and does not lengthen the tips. The last notch is a full turn
    /// from the first, so Z closes the ring without a gap.
    /// </summary>
    static string Locks(int count, float depth, float sweep, float size)
    {
        const float Wide = 92,
            High = 98;
        var path = new System.Text.StringBuilder("M" + At(0, depth));
        // The holes are text already made by At, so they need no invariant formatting here.
        for (int i = 0; i < count; i++)
            path.Append($" Q{At(i + .2f + sweep * .3f, 4)} {At(i + .5f + sweep, 0)} Q{At(i + .85f + sweep * .2f, depth * .5f)} {At(i + 1, depth)}");
        return path.Append(" Z").ToString();

        string At(float place, float inwards)
        {
            // Place counts in locks, clockwise from the top: 0 is straight up and a quarter of
            // count points right. With size 1, place 0 and inwards 0 the point is (100, -6);
            // inwards 20 brings it to (100, 14).
            var (sin, cos) = MathF.SinCos(place / count * MathF.Tau);
            return FormattableString.Invariant($"{100 + sin * (Wide - inwards) * size:0.0} {92 - cos * (High - inwards) * size:0.0}");
        }
    }

    public static void Plain(SKCanvas c, Complexion who) => Cheeks(c, who);

    public static void Stripes(SKCanvas c, Complexion who)
    {
        Cheeks(c, who);
        OnFace(
            c,
            who,
            () =>
            {
                // The middle stripe lies across the axis and is drawn once; the marks at the sides
                // go through Both.
                Brush.Fill(c, Of("M96 34 H104 L102 62 H98 Z"), Theme.Outline);
                Both(
                    c,
                    half =>
                        Brush.Fill(
                            half,
                            Of(
                                "M90 34 C86 46 84 52 90 64 C80 58 76 48 78 36 Z M68 40 C66 52 70 58 78 64 C66 64 58 54 58 46 Z M30 92 C46 88 54 90 66 96 C54 98 44 100 34 104 Z "
                                    + "M40 112 C50 106 58 106 68 108 C60 112 52 118 46 124 Z M56 124 C62 118 68 116 74 118 C70 124 66 130 64 136 Z M48 70 C54 70 58 72 62 76 C56 78 50 80 44 84 Z"
                            ),
                            Theme.Outline
                        )
                );
            }
        );
    }

    public static void Rosettes(SKCanvas c, Complexion who)
    {
        Cheeks(c, who);
        OnFace(
            c,
            who,
            () =>
                Both(
                    c,
                    half =>
                    {
                        foreach (var (x, y, r) in spots)
                            Brush.Line(half, SKRect.Create(x - r, y - r * .8f, r * 2, r * 1.6f), r * .8f, 3, who.SkinRamp.Rim.WithAlpha(200));
                    }
                )
        );
    }

    public static void Spots(SKCanvas c, Complexion who)
    {
        Cheeks(c, who);
        OnFace(
            c,
            who,
            () =>
                Both(
                    c,
                    half =>
                    {
                        foreach (var (x, y, r) in spots)
                            Brush.Fill(half, SKRect.Create(x - r * .6f, y - r * .5f, r * 1.2f, r), r * .5f, Theme.Outline.WithAlpha(220));
                    }
                )
        );
    }

    public static PartPainter Paint(uint rgb) =>
        (c, who) =>
        {
            Cheeks(c, who);
            OnFace(
                c,
                who,
                () =>
                    Both(
                        c,
                        half =>
                            Brush.Fill(
                                half,
                                Of("M40 96 L72 98 V105 L44 106 Z M46 112 L72 111 V118 L54 122 Z M92 38 H100 V66 Z"),
                                new(0xff000000 | rgb)
                            )
                    )
            );
        };

    public static void Calm(SKCanvas c, Complexion who) => Snout(c, who, Lips);

    public static void Smile(SKCanvas c, Complexion who) =>
        Snout(c, who, "M100 106 V112 M100 112 C94 124 80 122 74 110 M100 112 C106 124 120 122 126 110");

    public static void Fanged(SKCanvas c, Complexion who)
    {
        // The fangs hang over the muzzle and lips, so the snout must be finished first.
        Snout(c, who, Lips);
        // The fill that follows covers the inner half of this stroke and leaves about 1.75 outside
        // as the contour.
        Brush.Line(c, Of(Fangs), 3.5f, Theme.Outline);
        Brush.Fill(c, Of(Fangs), SKColors.White, new(0xffd8d0c0));
    }

    public static void Roar(SKCanvas c, Complexion who)
    {
        // Works without Snout, since the open jaws take the place of the chin. Contour, throat,
        // tongue and teeth go down in that order, and the muzzle closes over them.
        var jaws = Of("M78 112 C90 118 110 118 122 112 C124 132 114 146 100 146 C86 146 76 132 78 112 Z");
        Brush.Line(c, jaws, 7, Theme.Outline);
        Brush.Fill(c, jaws, new(0xff6a1418), new(0xff3a080c));
        Brush.Fill(c, Of("M88 136 C92 126 108 126 112 136 C108 143 92 143 88 136 Z"), new(0xffe8727a), new(0xffb84450));
        Brush.Fill(
            c,
            Of("M82 115 L86 131 L93 117 Z M118 115 L114 131 L107 117 Z M88 141 L91 132 L95 142 Z M112 141 L109 132 L105 142 Z"),
            SKColors.White
        );
        c.Save();
        // The muzzle is raised by 5 to open the mouth, yet still reaches low enough to cover the
        // roots of the upper teeth at y 115 to 117.
        c.Translate(0, -5);
        Brush.Solid(c, Of(Muzzle), Pale(who), 3, 3);
        NoseAndWhiskers(c, who, "M100 106 V114 M100 114 C95 120 84 119 80 115 M100 114 C105 120 116 119 120 115");
        c.Restore();
    }

    public static void Old(SKCanvas c, Complexion who)
    {
        // The beard goes first so that chin and muzzle cover its upper end. Its grey is fixed and
        // does not follow the hair.
        Brush.Solid(c, Of("M80 120 C86 136 94 156 100 164 C106 156 114 136 120 120 Z"), Ramp.Of(new(0xffe0dcd4)), 2, 3);
        Snout(c, who, Lips);
    }

    /// <summary>
    /// Left-side places as x, y and radius. Some, such as (42, 102, 6), reach over the edge of a
    /// face, where OnFace cuts them.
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

    /// <summary>
    /// Dark skin gets a share of .22 instead of .68, so its muzzle does not turn almost cream. A
    /// grey of 64 has lightness .25 and takes .22; a grey of 128 has .5 and takes .68.
    /// </summary>
    static Ramp Pale(Complexion who) => Ramp.Of(Brush.Mix(who.Skin, new(0xfffdf4e4), Light(who.Skin) < .3f ? .22f : .68f));

    /// <summary>
    /// The weights add up to 1, so the result runs from 0 for black to 1 for white.
    /// </summary>
    static float Light(SKColor c) => (c.Red * .3f + c.Green * .6f + c.Blue * .1f) / 255;

    /// <summary>
    /// Shifted one tone down, so that the neck looks shaded under the head.
    /// </summary>
    static void Neck(SKCanvas c, Complexion who) =>
        Brush.Solid(
            c,
            Of("M66 116 H134 L138 154 C120 174 80 174 62 154 Z"),
            who.SkinRamp with
            {
                Light = who.SkinRamp.Mid,
                Mid = who.SkinRamp.Dark,
            },
            3,
            4
        );

    /// <summary>Light fur over the eyes and on the cheeks.</summary>
    static void Cheeks(SKCanvas c, Complexion who) =>
        OnFace(
            c,
            who,
            () =>
                Both(
                    c,
                    half =>
                    {
                        // Drawn partly transparent, so the shading of the skin still shows
                        // through.
                        Brush.Fill(half, Of("M64 68 C70 58 84 60 90 70 C82 66 72 66 64 68 Z"), Pale(who).Light.WithAlpha(210));
                        Brush.Fill(
                            half,
                            Of("M30 110 C50 108 62 112 74 122 C78 134 70 142 60 136 C52 130 44 124 30 122 Z"),
                            Pale(who).Light.WithAlpha(190)
                        );
                    }
                )
        );

    /// <summary>
    /// Paint draws on the same canvas c, and Restore lifts the clip afterwards, so later parts such
    /// as whiskers may leave the face.
    /// </summary>
    static void OnFace(SKCanvas c, Complexion who, Action paint)
    {
        c.Save();
        c.ClipPath(Face(who), SKClipOperation.Intersect, true);
        paint();
        c.Restore();
    }

    static void Snout(SKCanvas c, Complexion who, string lips)
    {
        // The muzzle overlaps the top of the chin, and nose and lips lie on the muzzle, so this
        // order must stay.
        Brush.Solid(c, Of(Chin), Pale(who), 2, 2.5f);
        Brush.Solid(c, Of(Muzzle), Pale(who), 3, 2.5f);
        NoseAndWhiskers(c, who, lips);
    }

    static void NoseAndWhiskers(SKCanvas c, Complexion who, string lips)
    {
        Brush.Solid(
            c,
            Of(Nose),
            Ramp.Of(who.Race is RaceMask.Panther or RaceMask.FemalePanther ? new(0xff5a4450) : new SKColor(0xffc86a64)),
            2,
            2.5f
        );
        Brush.Line(c, Of(lips), 3, Theme.Outline);
        Both(
            c,
            half =>
            {
                foreach (var (x, y) in ((float, float)[])[(82, 108), (78, 114), (86, 115)])
                    Brush.Fill(half, SKRect.Create(x, y, 2.6f, 2.6f), 1.3f, Theme.Outline.WithAlpha(170));
                // Not clipped to the face: the whiskers run out to x 30, beyond the cheek.
                Brush.Line(half, Of("M76 108 C60 104 46 104 30 108 M76 114 C60 114 46 118 34 126"), 1.6f, SKColors.White.WithAlpha(190));
            }
        );
    }
}
