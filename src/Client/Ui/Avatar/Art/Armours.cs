/*
 * Paints the clothes of a portrait as separate painters that share one signature, a canvas and a
 * complexion, which none of them reads. Coordinates fit the 200-unit square that the backdrops
 * fill. Most garments fill the common Torso outline first and put trim on top, while collars,
 * shoulders and clasps are painters of their own, so other parts can go between them and the
 * cloth. Cuirass and Pauldrons hold the shapes of the metal armours, and their callers choose only
 * the ramps.
 */
using SkiaSharp;
using static Vardholm.Client.Outlines;

namespace Vardholm.Client;

/// <summary>Clothes: the back is painted behind the head, the front over hair and beard.</summary>
static class Armours
{
    /// <summary>
    /// The outline closes at y 216, below the 200-unit square, so its bottom edge is out of the
    /// picture.
    /// </summary>
    const string Torso = "M2 216 C4 176 36 156 70 148 L100 168 L130 148 C164 156 196 176 198 216 Z",
        Shoulders = "M4 216 C6 178 28 160 60 154 C56 176 46 196 44 216 Z";
    public static readonly Ramp Steel = new(new(0xfff4f8fc), new(0xffa3b3c4), new(0xff56677a), Theme.Outline);
    static readonly Ramp iron = new(new(0xff8a94a4), new(0xff48505e), new(0xff22262f), Theme.Outline),
        ermine = new(SKColors.White, new(0xfff2ece0), new(0xffc6bba6), Theme.Outline),
        fur = new(new(0xffb98a5c), new(0xff7d5432), new(0xff442a18), Theme.Outline),
        leather = new(new(0xffb07a48), new(0xff7a4a26), new(0xff462612), Theme.Outline);

    /// <summary>Cloth with a golden hem.</summary>
    public static PartPainter Tunic(uint rgb) =>
        (c, _) =>
        {
            var cloth = Ramp.Of(new(0xff000000 | rgb));
            Brush.Solid(c, Of(Torso), cloth, 4, 4);
            Both(c, half => Brush.Line(half, Of("M70 150 L98 170"), 6, Theme.Gold.Mid));
            Brush.Line(c, Of("M100 170 V214"), 6, Theme.Gold.Mid);
        };

    public static void Jerkin(SKCanvas c, Complexion _)
    {
        Brush.Solid(c, Of(Torso), leather, 4, 4);
        // Crosses start at y 176, 189 and 202. The numbers are whole, so the text needs no
        // invariant formatting.
        for (int lace = 0; lace < 3; lace++)
            Brush.Line(c, Of($"M90 {176 + lace * 13} L110 {184 + lace * 13} M110 {176 + lace * 13} L90 {184 + lace * 13}"), 3.5f, new(0xffe8cf9a));
        Both(c, half => Brush.Gem(half, 52, 174, 6, Theme.Plain));
    }

    public static void Mail(SKCanvas c, Complexion _)
    {
        // The copy made by with is one tone darker and leaves the shared Steel as it was.
        Brush.Solid(c, Of(Torso), Steel with { Light = Steel.Mid, Mid = new(0xff7c8b9b) }, 4, 4);
        c.Save();
        // The rings form a plain rectangular grid, so the clip is what gives them the shape of the
        // torso.
        c.ClipPath(Of(Torso), SKClipOperation.Intersect, true);
        for (int row = 0; row < 7; row++)
        for (int ring = 0; ring < 21; ring++)
            Brush.Line(c, SKRect.Create(ring * 10 + row % 2 * 5 - 4, 150 + row * 9, 9, 9), 4.5f, 1.6f, new(60, 72, 86, 190));
        // Must come before the neckline, whose stroke lies on the torso's edge and would lose its
        // outer half.
        c.Restore();
        Brush.Line(c, Of("M70 149 L100 169 L130 149"), 6, leather.Mid);
    }

    public static void Scales(SKCanvas c, Complexion _)
    {
        var teal = Ramp.Of(new(0xff2f8f86));
        Brush.Solid(c, Of(Torso), teal, 4, 4);
        c.Save();
        c.ClipPath(Of(Torso), SKClipOperation.Intersect, true);
        // Goes from the lowest row up, so that upper scales lie over lower ones: a scale is 20
        // tall but rows are only 12 apart, which hides the top 8 of the row beneath.
        for (int row = 5; row >= 0; row--)
        for (int scale = 0; scale < 12; scale++)
            Brush.Solid(c, Of($"M{scale * 18 + row % 2 * 9 - 9} {150 + row * 12} h18 c0 14 -6 18 -9 20 c-3 -2 -9 -6 -9 -20 Z"), teal, 2, 1.2f);
        c.Restore();
        Brush.Line(c, Of("M70 149 L100 169 L130 149"), 6, Theme.Gold.Mid);
    }

    public static void Plate(SKCanvas c, Complexion _) => Cuirass(c, Steel);

    public static void GoldenPlate(SKCanvas c, Complexion _) => Cuirass(c, Theme.Gold);

    public static void BlackPlate(SKCanvas c, Complexion _) => Cuirass(c, iron);

    public static void PlateShoulders(SKCanvas c, Complexion _) => Pauldrons(c, Steel, Theme.Gold);

    public static void GoldenShoulders(SKCanvas c, Complexion _) => Pauldrons(c, Theme.Gold, Theme.Red);

    public static void BlackShoulders(SKCanvas c, Complexion _)
    {
        // Spikes go first; the pauldrons then cover their feet.
        Both(c, half => Brush.Solid(half, Of("M10 176 L2 134 L28 162 Z M34 164 L36 128 L54 158 Z"), iron, 2, 3));
        Pauldrons(c, iron, Theme.Red);
    }

    /// <summary>A robe with a tall collar behind the head.</summary>
    public static void Robe(SKCanvas c, Complexion _)
    {
        var cloth = Ramp.Of(new(0xff5b3a9a));
        // The collar comes before the torso, which covers its lower end. Using Mid as Light keeps
        // it duller than the front of the robe.
        Both(c, half => Brush.Solid(half, Of("M72 160 C44 140 30 104 34 78 C54 88 74 112 82 150 Z"), cloth with { Light = cloth.Mid }, 3, 4));
        Brush.Solid(c, Of(Torso), cloth, 4, 4);
    }

    public static void RobeClasp(SKCanvas c, Complexion _)
    {
        Both(c, half => Brush.Line(half, Of("M66 152 C78 166 90 176 98 180"), 6, Theme.Gold.Mid));
        Brush.Gem(c, 100, 184, 11, Theme.Blue);
    }

    public static void RoyalCloak(SKCanvas c, Complexion _) => Brush.Solid(c, Of(Torso), Ramp.Of(new(0xffa8261f)), 4, 4);

    public static void Ermine(SKCanvas c, Complexion _)
    {
        const string Collar =
            "M40 166 C52 150 66 144 76 144 L100 172 L124 144 C134 144 148 150 160 166 C148 188 122 200 100 204 C78 200 52 188 40 166 Z";
        Brush.Solid(c, Of(Collar), ermine, 3, 3.5f);
        // The cast gives the list its type, which foreach cannot infer from a bare collection
        // expression. A point is the middle of a 4 x 8 tail.
        foreach (var (x, y) in ((float, float)[])[(60, 164), (76, 178), (100, 190), (124, 178), (140, 164), (90, 196), (112, 196)])
            Brush.Fill(c, SKRect.Create(x - 2, y - 4, 4, 8), 2, Theme.Outline);
        Brush.Gem(c, 100, 176, 9, Theme.Red);
    }

    public static void FurCoat(SKCanvas c, Complexion _) => Brush.Solid(c, Of(Torso), leather, 4, 4);

    public static void FurCollar(SKCanvas c, Complexion _)
    {
        const string Half =
            "M100 206 L92 194 L84 204 L78 190 L66 198 L64 184 L50 190 L50 176 L34 178 L40 164 L26 160 L42 150 L38 140 L56 142 L70 140 L82 156 L100 176 Z";
        Both(c, half => Brush.Solid(half, Of(Half), fur, 3, 3.5f));
    }

    public static void Habit(SKCanvas c, Complexion _)
    {
        // The hood is painted first so that the torso overlaps its lower rim.
        Both(c, half => Brush.Solid(half, Of("M100 120 C66 118 44 134 40 160 C54 172 80 172 100 168 Z"), leather, 3, 4));
        Brush.Solid(c, Of(Torso), Ramp.Of(new(0xff8a6238)), 4, 4);
        Brush.Line(c, Of("M60 208 C86 200 114 200 140 208"), 7, new(0xffe8d8a8));
    }

    public static void Ranger(SKCanvas c, Complexion _)
    {
        Brush.Solid(c, Of(Torso), Ramp.Of(new(0xff5c6b3a)), 4, 4);
        // The strap is one line drawn twice: 10 wide in dark, then 6 wide in light, which leaves a
        // dark border of 2 on either side. Both path texts must stay the same.
        Brush.Line(c, Of("M150 150 L88 216"), 10, leather.Dark);
        Brush.Line(c, Of("M150 150 L88 216"), 6, leather.Light);
    }

    public static void Scarf(SKCanvas c, Complexion _)
    {
        var wool = Ramp.Of(new(0xffc2402c));
        // The hanging end goes first, so the wrap round the neck covers the place where it begins.
        Brush.Solid(c, Of("M126 168 C136 180 140 196 136 214 H112 C116 198 114 184 108 174 Z"), wool, 3, 3.5f);
        Brush.Solid(c, Of("M60 144 C74 160 126 160 140 144 C150 152 150 166 142 172 C122 186 78 186 58 172 C50 166 50 152 60 144 Z"), wool, 3, 3.5f);
        Brush.Line(c, Of("M66 158 C84 172 116 172 134 158"), 2.5f, wool.Dark);
    }

    public static void Doublet(SKCanvas c, Complexion _)
    {
        Brush.Solid(c, Of(Torso), Ramp.Of(new(0xff274a86)), 4, 4);
        // Only Light and Mid turn blue; Dark and Rim are still those of Theme.Gold.
        Both(c, half => Brush.Solid(half, Of(Shoulders), Theme.Gold with { Light = new(0xff6f9ae0), Mid = new(0xff35609f) }, 3, 3));
        foreach (int y in (int[])[184, 200])
            Brush.Gem(c, 100, y, 5, Theme.Yellow);
    }

    public static void Ruff(SKCanvas c, Complexion _)
    {
        for (int fold = 0; fold < 9; fold++)
        {
            // Angles run from .06 to .94 of a half turn, evenly about the middle. Fold 4 is at .5
            // and gives (100, 162); folds 0 and 8 sit near x 55 and 145, about 16 higher, so the
            // ruff hangs in an arc.
            float angle = MathF.PI * (.06f + fold * .11f),
                x = 100 - MathF.Cos(angle) * 46,
                y = 142 + MathF.Sin(angle) * 20;
            // Centres are fractions, hence the invariant format; a decimal comma would break the
            // path.
            Brush.Solid(c, Of(FormattableString.Invariant($"M{x - 9:0.0} {y:0.0} a9 12 0 1 0 18 0 a9 12 0 1 0 -18 0 Z")), ermine, 2, 2.5f);
        }
    }

    static void Cuirass(SKCanvas c, Ramp metal)
    {
        Brush.Solid(c, Of(Torso), metal, 4, 4);
        Brush.Line(c, Of("M100 172 V214 M58 190 C72 202 90 206 100 206 C110 206 128 202 142 190"), 3, metal.Dark);
        // Painted last, because the neck guard overlaps the breast plate; its ramp is shifted one
        // tone down to set it apart.
        Brush.Solid(c, Of("M70 150 C84 164 116 164 130 150 L128 138 H72 Z"), metal with { Light = metal.Mid, Mid = metal.Dark }, 2, 3.5f);
    }

    static void Pauldrons(SKCanvas c, Ramp metal, Ramp stone) =>
        Both(
            c,
            half =>
            {
                // Only left-side coordinates are given, and Both takes care of the sides. The
                // shape starts at x -2, just outside the square.
                Brush.Solid(half, Of("M-2 204 C-2 172 22 152 56 156 C62 172 54 194 34 204 Z"), metal, 4, 4);
                Brush.Line(half, Of("M8 192 C14 176 30 166 50 168"), 3, metal.Dark);
                Brush.Gem(half, 38, 178, 7, stone);
            }
        );
}
