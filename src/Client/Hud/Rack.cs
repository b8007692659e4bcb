using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Medallions along an edge of the window, one below the other. What finds no more room begins another column, further inwards.</summary>
public sealed class Rack : Widget
{
    const float Gap = 10,
        Between = 40;
    int columns = 1;

    /// <summary>At the right edge; further columns stand to the left.</summary>
    public bool OnRight { get; init; }

    protected override Vector2 Content(float room)
    {
        var cell = Cell();
        return new(columns * (cell.X + Between) - Between, cell.Y);
    }

    protected override void Place(Vector2 size)
    {
        var cell = Cell();
        int inColumn = Math.Max(1, (int)((size.Y + Gap) / (cell.Y + Gap)));
        for (int i = 0; i < Items.Length; i++)
        {
            float inwards = i / inColumn * (cell.X + Between),
                x = OnRight ? size.X - cell.X - inwards : inwards;
            Items[i].Arrange(SKRect.Create(x, i % inColumn * (cell.Y + Gap), cell.X, cell.Y));
        }
        int needed = Math.Max(1, (Items.Length + inColumn - 1) / inColumn);
        if (needed == columns)
            return;
        columns = needed;
        Refit(); // its height tells only now how wide it is
    }

    Vector2 Cell()
    {
        var cell = Vector2.Zero;
        foreach (var item in Items)
            cell = Vector2.Max(cell, item.Measure());
        return cell;
    }
}
