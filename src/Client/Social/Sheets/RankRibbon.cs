using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A rank on a ribbon: gold for the first ten, silver-blue for the first hundred. Without a rank there is no ribbon.</summary>
public sealed class RankRibbon : Widget
{
    int rank;

    public RankRibbon() => Anchor = Anchor.Right;

    public void Show(int rank)
    {
        (this.rank, Active) = (rank, rank > 0);
        Repaint();
    }

    protected override Vector2 Content(float room) => new(124, 76);

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        using var ribbon = Brush.Svg("M0 4 H124 L108 38 L124 72 H0 L16 38 Z");
        Brush.Solid(
            c,
            ribbon,
            rank <= 10 ? Theme.Rarity[4]
                : rank <= 100 ? Theme.Rarity[1]
                : Theme.Rarity[0],
            3,
            3
        );
        Fonts.Draw(c, $"#{rank}", size.X / 2, size.Y / 2, Theme.OnMap.At(34), .5f, 92);
    }
}
