/*
 * Paints a banner from a Standard in units of its own, from back to front: rim and outline, main
 * colour, pattern, folds and shadow, gold edge, icon, rod. Pattern builds the geometric figures,
 * while Icon paints both the emblem and a pattern that is a picture. Draw saves the canvas state
 * first and restores it at the end, with a second save inside for the clip to the cloth.
 */
using SkiaSharp;
using static Vardholm.Client.Outlines;

namespace Vardholm.Client;

/// <summary>A player's or a clan's banner on its rod.</summary>
public static class BannerArt
{
    /// <summary>
    /// Standard.Shape picks by position, so the order counts, and an index outside 0 to 2 throws.
    /// </summary>
    static readonly string[] cloths =
    [
        "M4 4 H96 V120 L50 146 L4 120 Z",
        "M4 4 H96 V142 L50 116 L4 142 Z",
        "M4 4 H96 V104 C96 130 70 142 50 146 C30 142 4 130 4 104 Z",
    ];

    /// <summary>On a cloth of 100 × 150.</summary>
    static readonly Dictionary<string, string> patterns = new()
    {
        ["halves"] = "M50 0 H100 V150 H50 Z",
        ["band"] = "M0 60 H100 V96 H0 Z",
        ["quarters"] = "M0 0 H50 V70 H0 Z M50 70 H100 V150 H50 Z",
        ["bend"] = "M0 30 L100 100 V140 L0 70 Z",
        ["pale"] = "M34 0 H66 V150 H34 Z",
        ["cross"] = "M38 0 H62 V54 H100 V78 H62 V150 H38 V78 H0 V54 H38 Z",
        ["saltire"] = "M0 0 H20 L50 48 L80 0 H100 V18 L64 68 L100 122 V150 H84 L50 92 L16 150 H0 V122 L36 68 L0 18 Z",
        ["chevron"] = "M0 96 L50 52 L100 96 V128 L50 84 L0 128 Z",
        ["bars"] = "M0 16 H100 V34 H0 Z M0 52 H100 V70 H0 Z M0 88 H100 V106 H0 Z M0 124 H100 V142 H0 Z",
        ["checks"] =
            "M0 0 H25 V30 H0 Z M50 0 H75 V30 H50 Z M25 30 H50 V60 H25 Z M75 30 H100 V60 H75 Z M0 60 H25 V90 H0 Z M50 60 H75 V90 H50 Z "
            + "M25 90 H50 V120 H25 Z M75 90 H100 V120 H75 Z M0 120 H25 V150 H0 Z M50 120 H75 V150 H50 Z",
        ["lozenges"] = "M25 0 L50 36 L25 72 L0 36 Z M75 0 L100 36 L75 72 L50 36 Z M25 72 L50 108 L25 144 L0 108 Z M75 72 L100 108 L75 144 L50 108 Z",
        ["border"] = "M0 0 H100 V150 H0 Z M16 16 V112 L50 132 L84 112 V16 Z",
        ["sunrays"] =
            "M50 66 L-20 46 V20 Z M50 66 L4 -20 H34 Z M50 66 L66 -20 H96 Z M50 66 L120 20 V46 Z M50 66 L120 86 V112 Z M50 66 L96 152 H66 Z M50 66 L34 152 H4 Z M50 66 L-20 112 V86 Z",
        ["waves"] =
            "M0 34 C16 20 34 20 50 34 C66 48 84 48 100 34 V54 C84 68 66 68 50 54 C34 40 16 40 0 54 Z M0 86 C16 72 34 72 50 86 C66 100 84 100 100 86 V106 C84 120 66 120 50 106 C34 92 16 92 0 106 Z",
        ["point"] = "M0 0 H100 L50 110 Z",
        ["wedges"] =
            "M0 0 L50 28 L0 56 Z M100 0 L50 28 L100 56 Z M0 56 L50 84 L0 112 Z M100 56 L50 84 L100 112 Z M0 112 L50 140 L0 168 Z M100 112 L50 140 L100 168 Z",
    };

    /// <summary>The rod is 116 wide and the cloth hangs 160 deep, at scale 1.</summary>
    public static void Draw(SKCanvas c, float x, float y, float scale, Standard b)
    {
        c.Save();
        c.Translate(x, y);
        c.Scale(scale);
        // The rod begins at -8, so this shift puts its left end at x.
        c.Translate(8, 10);
        var cloth = Of(cloths[b.Shape]);
        // Half of each stroke falls outside the cloth: a rim 14 wide reaches 7 out, the outline
        // covers 3.5 of that, and 3.5 stay visible.
        Brush.Line(c, cloth, b.Rim == null ? 8 : 14, b.Rim ?? Theme.Outline);
        Brush.Line(c, cloth, 7, Theme.Outline);
        Brush.Fill(c, cloth, b.Main);
        c.Save();
        c.ClipPath(cloth, SKClipOperation.Intersect, true);
        // A name from the table is drawn as a figure, any other as a picture; an empty one leaves
        // the cloth plain.
        if (patterns.TryGetValue(b.Pattern, out var pattern))
            Brush.Fill(c, Pattern(pattern), b.Second);
        else if (b.Pattern.Length > 0)
            Icon(c, b.Pattern, b.Second, 75, 150); // a delivered picture
        for (int fold = 0; fold < 3; fold++)
            Brush.Fill(c, SKRect.Create(8 + fold * 32, 0, 16, 150), 0, SKColors.White.WithAlpha(50), SKColors.White.WithAlpha(10));
        Brush.Fill(c, SKRect.Create(0, 0, 100, 24), 0, SKColors.Black.WithAlpha(100), SKColors.Black.WithAlpha(0));
        c.Restore();
        // Drawn after the clip is lifted, or the outer half of the stroke would be cut off.
        Brush.Line(c, cloth, 4, Theme.Gold.Light, Theme.Gold.Mid);
        if (b.Icon.Length > 0)
            Icon(c, b.Icon, b.Dye, 66, 62);
        Brush.Solid(c, Of("M-8 -6 H108 V8 H-8 Z"), Theme.Walnut, 2);
        Brush.Gem(c, -8, 1, 8, Theme.Gold);
        Brush.Gem(c, 108, 1, 8, Theme.Gold);
        c.Restore();
    }

    /// <summary>What lies inside another outline is a hole.</summary>
    static SKPath Pattern(string d)
    {
        var path = Of(d);
        // In "border" the point (50, 60) lies inside both outlines and stays bare; (8, 60) lies
        // inside the outer one alone and is filled.
        path.FillType = SKPathFillType.EvenOdd;
        return path;
    }

    /// <summary>A dyed icon keeps its lights and shadows.</summary>
    static void Icon(SKCanvas c, string name, SKColor? dye, float y, float size)
    {
        if (dye is not { } colour)
        {
            Icons.Draw(c, name, 50, y, size);
            return;
        }
        var (r, g, b) = (colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f);
        // Each channel becomes the pixel's weighted brightness times the dye's share, plus .02: a
        // grey of .5 weighs .725, which a share of .8 turns into .60. The last row of the matrix
        // leaves alpha as it was.
        float[] Row(float share) => [.45f * share, .8f * share, .2f * share, 0, .02f];
        using var filter = SKColorFilter.CreateColorMatrix([.. Row(r), .. Row(g), .. Row(b), 0, 0, 0, 1, 0]);
        using var paint = new SKPaint { ColorFilter = filter };
        // The filter takes effect when Restore lays the finished layer down, so the icon itself is
        // drawn in its usual colours.
        c.SaveLayer(SKRect.Create(50 - size, y - size, 2 * size, 2 * size), paint); // without bounds: as large as the whole screen
        Icons.Draw(c, name, 50, y, size);
        c.Restore();
    }
}
