using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The main screens side by side, rising out of a plate that is as wide as they need.</summary>
public sealed class MainBar : Stack
{
    const float Foot = 78,
        Side = 24;

    public MainBar(params Medallion[] ways)
    {
        Add(Ground);
        Add(Row = new Row { Gap = 38, Children = ways });
    }

    public Plate Ground { get; } = new() { Radius = Theme.RadiusLarge };

    Row Row { get; }

    protected override Vector2 Content(float room) => Row.Measure(room) + new Vector2(2 * Side, 8);

    protected override void Place(Vector2 size)
    {
        Ground.Arrange(new(0, size.Y - Foot, size.X, size.Y));
        Row.Arrange(new(Side, 0, size.X - Side, size.Y - 8));
    }
}
