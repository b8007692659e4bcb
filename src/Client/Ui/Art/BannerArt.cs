using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A player's or a clan's banner on its rod.</summary>
public static class BannerArt
{
    static readonly string[] cloths =
    [
        "M4 4 H96 V120 L50 146 L4 120 Z",
        "M4 4 H96 V142 L50 116 L4 142 Z",
        "M4 4 H96 V104 C96 130 70 142 50 146 C30 142 4 130 4 104 Z",
    ];
    static readonly string[] patterns =
    [
        "M50 0 H100 V150 H50 Z",
        "M0 60 H100 V96 H0 Z",
        "M0 0 H50 V70 H0 Z M50 70 H100 V150 H50 Z",
        "M0 30 L100 100 V140 L0 70 Z",
        "M34 0 H66 V150 H34 Z",
    ];

    static readonly Dictionary<string, SKPath> paths = [];

    static SKPath P(string d) => paths.TryGetValue(d, out var p) ? p : paths[d] = Brush.Svg(d);

    /// <summary>The rod is 116 wide and the cloth hangs 160 deep, at scale 1.</summary>
    public static void Draw(SKCanvas c, float x, float y, float scale, Standard b)
    {
        c.Save();
        c.Translate(x, y);
        c.Scale(scale);
        c.Translate(8, 10);
        var cloth = P(cloths[b.Shape]);
        Brush.Line(c, cloth, 8, Theme.Outline);
        Brush.Fill(c, cloth, b.Main);
        c.Save();
        c.ClipPath(cloth, SKClipOperation.Intersect, true);
        Brush.Fill(c, P(patterns[b.Pattern]), b.Second);
        for (int fold = 0; fold < 3; fold++)
            Brush.Fill(c, SKRect.Create(8 + fold * 32, 0, 16, 150), 0, SKColors.White.WithAlpha(50), SKColors.White.WithAlpha(10));
        Brush.Fill(c, SKRect.Create(0, 0, 100, 24), 0, SKColors.Black.WithAlpha(100), SKColors.Black.WithAlpha(0));
        c.Restore();
        Brush.Line(c, cloth, 4, Theme.Gold.Light, Theme.Gold.Mid);
        Icons.Draw(c, b.Emblem, 50, 66, 62);
        Brush.Solid(c, P("M-8 -6 H108 V8 H-8 Z"), Theme.Walnut, 2);
        Brush.Gem(c, -8, 1, 8, Theme.Gold);
        Brush.Gem(c, 108, 1, 8, Theme.Gold);
        c.Restore();
    }
}
