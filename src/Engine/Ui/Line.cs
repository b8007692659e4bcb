using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Children one after the other; Grow shares out what is left.</summary>
public abstract class Line(bool across) : Widget
{
    public float Gap
    {
        get;
        set => Set(ref field, value);
    }

    Vector2 Turn(Vector2 v) => across ? v : new(v.Y, v.X);

    protected override Vector2 Content()
    {
        var sizes = Items.Select(w => Turn(w.Measure())).ToList();
        return sizes.Count == 0 ? default : Turn(new(sizes.Sum(s => s.X) + Gap * (sizes.Count - 1), sizes.Max(s => s.Y)));
    }

    protected override void Place(Vector2 size)
    {
        var (room, x, shares) = (Turn(size), 0f, Items.Sum(w => w.Grow));
        var free = Math.Max(0, room.X - Turn(Content()).X);
        foreach (var w in Items)
        {
            var own = Turn(w.Measure());
            var length = own.X + (shares > 0 ? free * w.Grow / shares : 0);
            var breadth = Turn(new(w.Width, w.Height)).Y > 0 ? own.Y : room.Y; // a fixed breadth stands in the middle
            var (at, s) = (Turn(new(x, (room.Y - breadth) / 2)), Turn(new(length, breadth)));
            w.Arrange(SKRect.Create(at.X, at.Y, s.X, s.Y));
            x += length + Gap;
        }
    }
}
