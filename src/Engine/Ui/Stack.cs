using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Children on top of each other, each placed by its Anchor.</summary>
public class Stack : Widget
{
    protected override Vector2 Content() => Items.Aggregate(Vector2.Zero, (s, w) => Vector2.Max(s, w.Measure()));

    protected override void Place(Vector2 size)
    {
        foreach (var w in Items)
        {
            var s = w.Anchor.Keeps ? Vector2.Min(w.Measure(), size) : size;
            var at = (size - s) * new Vector2(w.Anchor.X, w.Anchor.Y);
            w.Arrange(SKRect.Create(at.X, at.Y, s.X, s.Y));
        }
    }
}
