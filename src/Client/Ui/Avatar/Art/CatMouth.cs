/*
 * Paints a cat's nose, muzzle, chin and whiskers in one of several expressions. Snout lays chin,
 * muzzle and then nose, lips and whiskers on one another; the expressions built on it differ in
 * the lip line they pass and in what they paint before or after it. Roar goes its own way, with
 * open jaws in place of the chin. The fur comes from CatFur.Pale, the same tone as the cheeks.
 */
using SkiaSharp;
using static Vardholm.Client.Outlines;

namespace Vardholm.Client;

/// <summary>Muzzles of the cats.</summary>
static class CatMouth
{
    const string Muzzle = "M100 98 C112 92 129 100 129 113 C129 126 112 128 100 121 C88 128 71 126 71 113 C71 100 88 92 100 98 Z",
        Chin = "M84 122 C90 131 94 139 100 139 C106 139 110 131 116 122 Z",
        Nose = "M88 92 C94 88 106 88 112 92 C111 100 105 105 100 106 C95 105 89 100 88 92 Z",
        Lips = "M100 106 V114 M100 114 C95 122 84 121 80 115 M100 114 C105 122 116 121 120 115",
        Fangs = "M85 119 L88 133 L94 120 Z M115 119 L112 133 L106 120 Z";

    public static void Calm(SKCanvas c, Complexion who) => Snout(c, who, Lips);

    public static void Smile(SKCanvas c, Complexion who) =>
        Snout(c, who, "M100 106 V112 M100 112 C94 124 80 122 74 110 M100 112 C106 124 120 122 126 110");

    public static void Fanged(SKCanvas c, Complexion who)
    {
        Snout(c, who, Lips);
        // After the snout, as the fangs hang over the lips; the fill then covers the inner half of
        // this outline.
        Brush.Line(c, Of(Fangs), 3.5f, Theme.Outline);
        Brush.Fill(c, Of(Fangs), SKColors.White, new(0xffd8d0c0));
    }

    public static void Roar(SKCanvas c, Complexion who)
    {
        var jaws = Of("M78 112 C90 118 110 118 122 112 C124 132 114 146 100 146 C86 146 76 132 78 112 Z");
        // Outline, throat, tongue and teeth go from back to front, and the muzzle comes last so
        // that it overlaps the roots of the upper teeth.
        Brush.Line(c, jaws, 7, Theme.Outline);
        Brush.Fill(c, jaws, new(0xff6a1418), new(0xff3a080c));
        Brush.Fill(c, Of("M88 136 C92 126 108 126 112 136 C108 143 92 143 88 136 Z"), new(0xffe8727a), new(0xffb84450));
        Brush.Fill(
            c,
            Of("M82 115 L86 131 L93 117 Z M118 115 L114 131 L107 117 Z M88 141 L91 132 L95 142 Z M112 141 L109 132 L105 142 Z"),
            SKColors.White
        );
        c.Save();
        // Lifts muzzle, nose and whiskers by 5 to widen the gap to the jaw; Restore ends the
        // shift.
        c.Translate(0, -5);
        Brush.Solid(c, Of(Muzzle), CatFur.Pale(who), 3, 3);
        NoseAndWhiskers(c, who, "M100 106 V114 M100 114 C95 120 84 119 80 115 M100 114 C105 120 116 119 120 115");
        c.Restore();
    }

    public static void Old(SKCanvas c, Complexion who)
    {
        // Painted before the snout, so the chin covers the top of the beard. Its grey is fixed and
        // does not follow the hair.
        Brush.Solid(c, Of("M80 120 C86 136 94 156 100 164 C106 156 114 136 120 120 Z"), Ramp.Of(new(0xffe0dcd4)), 2, 3);
        Snout(c, who, Lips);
    }

    static void Snout(SKCanvas c, Complexion who, string lips)
    {
        Brush.Solid(c, Of(Chin), CatFur.Pale(who), 2, 2.5f);
        Brush.Solid(c, Of(Muzzle), CatFur.Pale(who), 3, 2.5f);
        NoseAndWhiskers(c, who, lips);
    }

    static void NoseAndWhiskers(SKCanvas c, Complexion who, string lips)
    {
        // The pattern matches a value that is exactly one of these two races; a mask combining
        // several gets the reddish nose.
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
                // These are corners, not centres: the dot at (82, 108) is a circle round (83.3,
                // 109.3).
                foreach (var (x, y) in ((float, float)[])[(82, 108), (78, 114), (86, 115)])
                    Brush.Fill(half, SKRect.Create(x, y, 2.6f, 2.6f), 1.3f, Theme.Outline.WithAlpha(170));
                Brush.Line(half, Of("M76 108 C60 104 46 104 30 108 M76 114 C60 114 46 118 34 126"), 1.6f, SKColors.White.WithAlpha(190));
            }
        );
    }
}
