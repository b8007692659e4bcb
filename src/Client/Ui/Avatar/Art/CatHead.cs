/*
 * Draws a cat's head from back to front: neck, an optional mane, ears with their ornament, then
 * the face, which covers the roots of the ears. Eared and Mane return painters, so shapes are
 * chosen once and colours come from the Complexion at painting time. Ears and ornaments are drawn
 * on the left half and mirrored, whereas face and mane are whole outlines. Face also gives the fur
 * markings their clip, so head and markings keep the same edge.
 */
using SkiaSharp;
using static Vardholm.Client.Outlines;

namespace Vardholm.Client;

/// <summary>Heads, ears and manes of the cats.</summary>
static class CatHead
{
    public const string Round = "M60 68 C38 58 32 32 44 20 C62 14 82 30 88 48 Z",
        Pointed = "M56 70 C44 54 39 36 43 15 C62 22 80 34 88 50 Z",
        Notched = "M60 68 C38 58 32 32 44 20 L54 34 L60 20 C72 24 84 36 88 48 Z";
    /// <summary>
    /// Inner is laid on whichever ear shape is chosen, so a new shape must leave room for it.
    /// </summary>
    const string Inner = "M62 60 C48 52 43 36 50 28 C62 28 72 38 77 50 Z",
        Male =
            "M100 36 C123 36 140 47 147 64 C153 79 157 92 167 103 C160 106 154 106 150 106 C153 112 154 116 157 121 C149 122 143 121 138 120 "
            + "C131 137 116 147 100 147 C84 147 69 137 62 120 C57 121 51 122 43 121 C46 116 47 112 50 106 C46 106 40 106 33 103 C43 92 47 79 53 64 C60 47 77 36 100 36 Z",
        Female =
            "M100 38 C121 38 137 48 143 65 C148 80 151 92 158 102 C152 106 147 106 144 106 C144 112 144 114 146 118 C140 119 136 118 132 117 "
            + "C125 133 112 143 100 143 C88 143 75 133 68 117 C64 118 60 119 54 118 C56 114 56 112 56 106 C53 106 48 106 42 102 C49 92 52 80 57 65 C63 48 79 38 100 38 Z";

    /// <summary>
    /// Hands out the path cached by Of, which other painters share; callers must neither change nor
    /// dispose it.
    /// </summary>
    public static SKPath Face(Complexion who) => Of(who.IsFemale ? Female : Male);

    /// <summary>The head, with ears of a shape and perhaps an ornament on them.</summary>
    public static PartPainter Eared(string ears, Action<SKCanvas>? ornament = null) =>
        (c, who) =>
        {
            Neck(c, who);
            EarsAndFace(c, who, ears, ornament);
        };

    public static void Tufts(SKCanvas half) => Brush.Fill(half, Of("M41 22 L28 2 L51 15 Z M46 21 L43 -2 L60 18 Z"), Theme.Outline);

    public static void Rings(SKCanvas half)
    {
        // x - 8 with a width of 12 puts the centre 2 left of x: the first ring is a circle round
        // (38, 40) with radius 6.
        foreach (var (x, y) in ((float, float)[])[(40, 40), (44, 54)])
            Brush.Line(half, SKRect.Create(x - 8, y - 6, 12, 12), 6, 4, Theme.Gold.Light, Theme.Gold.Dark);
    }

    /// <summary>The mane lies round the head, in two rings of locks in the colour of the hair.</summary>
    /// <param name="depth">How far the locks stand out.</param>
    /// <param name="sweep">How far they fall to the side; 0 lets them stand straight.</param>
    public static PartPainter Mane(int locks, float depth, float sweep, string forelock, float size = 1)
    {
        // Built once per painter, not per drawing. The inner ring has three locks fewer, so locks
        // must be above 3 to leave At a count it can divide by.
        string outer = Locks(locks, depth, sweep, size),
            inner = Locks(locks - 3, depth * .8f, sweep, size * .8f);
        return (c, who) =>
        {
            Neck(c, who);
            var mane = who.HairRamp;
            // The shifted ramp makes the outer ring darker than the inner one, which is painted
            // over it.
            Brush.Solid(c, Of(outer), mane with { Light = mane.Mid, Mid = mane.Dark }, 3, 4);
            Brush.Solid(c, Of(inner), mane, 3, 2.5f);
            EarsAndFace(c, who, Round);
            Brush.Solid(c, Of(forelock), mane, 3, 3.5f);
        };
    }

    static string Locks(int count, float depth, float sweep, float size)
    {
        // Half the width and height of the ring at size 1, measured from its centre (100, 92).
        const float Wide = 92,
            High = 98;
        var path = new System.Text.StringBuilder("M" + At(0, depth));
        // A lock runs from a notch out to its tip and back to the next notch; the last one ends a
        // full turn on, where the path began. sweep moves the tips and leaves the notches in
        // place.
        for (int i = 0; i < count; i++)
            path.Append($" Q{At(i + .2f + sweep * .3f, 4)} {At(i + .5f + sweep, 0)} Q{At(i + .85f + sweep * .2f, depth * .5f)} {At(i + 1, depth)}");
        return path.Append(" Z").ToString();

        string At(float place, float inwards)
        {
            // Places count clockwise from the top. With 12 locks, place 3 is a quarter turn, so
            // sin is 1 and cos 0, and inwards 0 at size 1 gives "192.0 92.0". The invariant format
            // keeps decimal commas out of the path data.
            var (sin, cos) = MathF.SinCos(place / count * MathF.Tau);
            return FormattableString.Invariant($"{100 + sin * (Wide - inwards) * size:0.0} {92 - cos * (High - inwards) * size:0.0}");
        }
    }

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

    static void EarsAndFace(SKCanvas c, Complexion who, string ears, Action<SKCanvas>? ornament = null)
    {
        Both(
            c,
            half =>
            {
                Brush.Solid(half, Of(ears), who.SkinRamp, 3, 4);
                Brush.Fill(half, Of(Inner), Brush.Mix(who.Skin, new(0xffe8a890), .6f), who.SkinRamp.Dark);
                // Comes before the face, which hides whatever part of the ornament reaches over
                // it.
                ornament?.Invoke(half);
            }
        );
        Brush.Solid(c, Face(who), who.SkinRamp, 4, 4);
    }
}
