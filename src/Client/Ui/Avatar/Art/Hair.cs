/*
 * Paints hairstyles, headgear and beards as layers of a portrait. Cut and Beard turn an outline
 * into a painter, and styles such as Crown or BraidedBeard call them for their base and then add
 * gold, gems or plaits in the order in which these lie on one another. Hair colour is read from
 * the Complexion at painting time, while metal, gems and cloth have colours of their own. The
 * outlines span the whole head, apart from the side braids, which are drawn on the left and
 * mirrored.
 */
using SkiaSharp;
using static Vardholm.Client.Outlines;

namespace Vardholm.Client;

/// <summary>Hair, what is worn on it, and beards.</summary>
static class Hair
{
    /// <summary>
    /// Whole outlines as SVG path data, to be passed to Cut without mirroring; Behind serves Long.
    /// </summary>
    public const string Short = "M52 84 C44 44 66 14 102 14 C138 14 156 44 148 84 C142 70 138 60 132 54 C112 62 84 60 72 50 C62 58 58 70 52 84 Z",
        Curtain = "M46 150 C34 96 42 16 100 14 C158 16 166 96 154 150 C142 140 142 84 130 52 C112 60 86 58 72 48 C60 76 58 140 46 150 Z",
        Sides = "M50 82 C48 60 52 46 60 40 C58 56 56 68 58 80 Z M150 82 C152 60 148 46 140 40 C142 56 144 68 142 80 Z",
        Knot = "M54 80 C50 54 64 26 88 24 C92 6 124 2 128 22 C146 32 152 56 146 80 C140 62 132 50 122 46 C104 52 84 52 74 46 C62 54 58 66 54 80 Z",
        Crest = "M84 52 C76 20 84 2 100 -4 C118 2 126 20 116 52 C106 56 94 56 84 52 Z",
        Curls =
            "M50 88 C38 80 40 64 50 60 C44 44 56 32 68 34 C72 16 94 10 104 20 C116 8 136 18 136 34 C152 34 158 50 150 60 C162 68 160 82 150 88 "
            + "C146 76 142 68 136 62 C124 66 116 60 108 62 C96 66 86 62 78 58 C66 64 56 74 50 88 Z",
        Fringe =
            "M50 96 C40 50 62 12 102 12 C142 12 160 50 150 96 C146 82 144 70 142 62 L132 66 L124 58 L112 66 L102 58 L90 66 L80 58 L70 66 L60 60 C58 72 54 84 50 96 Z",
        Behind = "M40 172 C28 92 42 18 100 18 C158 18 172 92 160 172 Z",
        Bob = "M46 128 C34 80 44 14 102 14 C158 14 166 82 154 128 C144 122 142 84 134 56 C116 44 92 62 70 66 C62 88 62 118 46 128 Z";

    public static PartPainter Cut(string shape) => (c, who) => Brush.Solid(c, Of(shape), who.HairRamp, 3, 3.5f);

    /// <summary>What falls down behind head and shoulders.</summary>
    public static void Long(SKCanvas c, Complexion who)
    {
        var hair = who.HairRamp;
        // One step darker than the hair that Cut paints, so the two stay distinct where they meet.
        Brush.Solid(c, Of(Behind), hair with { Light = hair.Mid, Mid = hair.Dark }, 3, 3.5f);
    }

    public static void Braids(SKCanvas c, Complexion who)
    {
        Cut(Short)(c, who);
        Both(
            c,
            half =>
            {
                // Six links start 15 apart, from y 92 to 167, with x alternating between 46 and
                // 44. The lower-case c is relative to that start, so one curve fits them all.
                for (int plait = 0; plait < 6; plait++)
                    Brush.Solid(half, Of($"M{46 - plait % 2 * 2} {92 + plait * 15} c10 -8 20 2 14 14 c-6 8 -18 4 -14 -14 Z"), who.HairRamp, 2, 2.5f);
                // The clasp lies over the end of the last link, which starts at y 167 and reaches
                // past 181.
                Brush.Solid(half, Of("M44 178 h16 v8 h-16 Z"), Theme.Gold, 2, 2.5f);
            }
        );
    }

    public static void Bun(SKCanvas c, Complexion who)
    {
        // Before the cut, so the hair covers the foot of the bun.
        Brush.Solid(c, Of("M76 22 C72 2 88 -8 100 -8 C112 -8 128 2 124 22 C112 30 88 30 76 22 Z"), who.HairRamp, 3, 3.5f);
        Cut(Short)(c, who);
        Brush.Line(c, Of("M70 6 L130 20"), 4, Theme.Gold.Mid);
    }

    public static void Crown(SKCanvas c, Complexion who)
    {
        Cut(Short)(c, who);
        Brush.Solid(c, Of("M54 50 L50 14 L74 32 L100 6 L126 32 L150 14 L146 50 C120 58 80 58 54 50 Z"), Theme.Gold, 3, 3.5f);
        Brush.Gem(c, 100, 40, 8, Theme.Red);
    }

    public static void Circlet(SKCanvas c, Complexion who)
    {
        Cut(Curtain)(c, who);
        Brush.Solid(c, Of("M52 56 C80 46 120 46 148 56 V66 C120 56 80 56 52 66 Z"), Theme.Gold, 2);
        Brush.Gem(c, 100, 54, 7, Theme.Blue);
    }

    public static void Helmet(SKCanvas c, Complexion who)
    {
        // The outline turns inwards at y 84 and runs along y 62 between x 66 and 134, which leaves
        // the face open. No hair is painted beneath.
        Brush.Solid(c, Of("M50 96 C42 40 64 10 100 10 C136 10 158 40 150 96 L134 84 V62 H66 V84 Z"), Armours.Steel, 4, 4);
        // One path holds both the nose guard, down to its tip at y 98, and the band across the
        // brow.
        Brush.Solid(c, Of("M94 12 H106 V92 L100 98 L94 92 Z M50 54 H150 V66 H50 Z"), Theme.Gold, 2, 2.5f);
    }

    public static void Hood(SKCanvas c, Complexion who)
    {
        Cut("M60 92 C54 60 70 34 100 34 C130 34 146 60 140 92 C134 74 124 62 108 60 C90 62 70 70 60 92 Z")(c, who);
        // One outline follows the outer edge and returns along the inner one, so the face and the
        // front hair stay visible between the two sides.
        const string Cloth = "M100 2 C154 2 170 60 162 152 L146 162 C152 110 150 48 100 42 C50 48 48 110 54 162 L38 152 C30 60 46 2 100 2 Z";
        Brush.Solid(c, Of(Cloth), Ramp.Of(new(0xff2d6a58)), 4, 4);
    }

    public static PartPainter Beard(string shape, string lips = "") =>
        (c, who) =>
        {
            // Either string may be empty, which leaves its part out. The lips come second, so the
            // beard does not hide them.
            if (shape.Length > 0)
                Brush.Solid(c, Of(shape), who.HairRamp, 3, 3.5f);
            if (lips.Length > 0)
                Brush.Line(c, Of(lips), 5, new(0xff6d2219));
        };

    /// <summary>
    /// The same dark hair colour at alpha 40 and 120 lets the skin show through, so the head has to
    /// be painted before it.
    /// </summary>
    public static void Stubble(SKCanvas c, Complexion who) =>
        Brush.Fill(
            c,
            Of("M58 92 C62 104 74 108 84 106 C94 102 106 102 116 106 C126 108 138 104 142 92 C140 118 126 138 100 139 C74 138 60 118 58 92 Z"),
            who.HairRamp.Dark.WithAlpha(40),
            who.HairRamp.Dark.WithAlpha(120)
        );

    public static void BraidedBeard(SKCanvas c, Complexion who)
    {
        Beard(
            "M56 86 C60 104 72 108 84 104 C92 100 108 100 116 104 C128 108 140 104 144 86 C146 124 130 154 100 160 C70 154 54 124 56 86 Z",
            "M90 117 Q100 123 110 117"
        )(c, who);
        // Links start at y 152, 165 and 178. One reaches 15 down but the next begins after 13, so
        // they overlap, and the first also covers the beard's tip at 160.
        for (int plait = 0; plait < 3; plait++)
            Brush.Solid(c, Of($"M90 {152 + plait * 13} c2 -6 18 -6 20 0 c2 12 -4 14 -10 15 c-6 -1 -12 -3 -10 -15 Z"), who.HairRamp, 2, 3);
        // Covers the end of the last link, at y 193.
        Brush.Solid(c, Of("M91 190 h18 v8 h-18 Z"), Theme.Gold, 2, 2.5f);
    }
}
