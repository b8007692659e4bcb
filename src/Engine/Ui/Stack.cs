/*
 * Gives children the same room, each placed without regard to the others; with none, the content
 * size is zero.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Children on top of each other, each placed by its Anchor.</summary>
public class Stack : Widget
{
    protected override Vector2 Content(float room)
    {
        var size = Vector2.Zero;
        // Width and height are maximised apart: children of 100 by 20 and 40 by 60 give 100 by 60.
        foreach (var w in Items)
            size = Vector2.Max(size, w.Measure(room));
        return size;
    }

    protected override void Place(Vector2 size)
    {
        foreach (var w in Items)
        {
            var own = w.Measure(size.X);
            var (x, width) = w.Anchor.Across(size.X, own.X, w.Width > 0);
            var (y, height) = w.Anchor.Down(size.Y, own.Y, w.Height > 0);
            w.Arrange(SKRect.Create(x, y, width, height));
        }
    }
}
