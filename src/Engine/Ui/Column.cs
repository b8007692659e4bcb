/*
 * Stacks children downwards: Content asks for the widest child and the sum of heights and gaps,
 * while Place measures them again at the final width and shares out what height is left or
 * missing.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Children one below the other. Those with Grow share the room that is left, and give way when it is too small.</summary>
public sealed class Column : Line
{
    protected override Vector2 Content(float room)
    {
        var size = new Vector2(0, Gaps);
        foreach (var w in Items)
        {
            var own = w.Measure(room);
            size = new(Math.Max(size.X, own.X), size.Y + own.Y);
        }
        return size;
    }

    protected override void Place(Vector2 size)
    {
        float free = size.Y - Gaps,
            growing = 0,
            shares = Shares;
        foreach (var w in Items)
        {
            float own = w.Measure(size.X).Y;
            free -= own;
            growing += w.Grow > 0 ? own : 0;
        }
        // Align counts only when nothing grows; children that need too much start at 0.
        float y = shares > 0 ? 0 : Math.Max(0, free) * Align;
        foreach (var w in Items)
        {
            var own = w.Measure(size.X);
            float height = own.Y;
            // With 100 free, Grow 1 and 3 gain 25 and 75. With 30 missing and 120 wanted by the
            // growing ones, each keeps 0.75 of its height.
            if (w.Grow > 0)
                height = free >= 0 ? own.Y + free * w.Grow / shares : own.Y * Math.Max(0, 1 + free / growing);
            var (x, width) = w.Anchor.Across(size.X, own.X, w.Width > 0);
            w.Arrange(SKRect.Create(x, y, width, height));
            y += height + Gap;
        }
    }
}
