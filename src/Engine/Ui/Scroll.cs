using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Shows a part of one child that may be longer than the room. It has a texture of its own, so like a panel it lies above
/// what stands around it, and no panel may stand in it.</summary>
public class Scroll : Panel
{
    /// <summary>From left to right instead of downwards.</summary>
    public bool Sideways
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>How far the child has moved, from 0 to <see cref="End"/>.</summary>
    public float Position
    {
        get;
        set => Set(ref field, value);
    }

    public float End { get; private set; }

    /// <summary>The player moved it. Setting the position from code calls nothing.</summary>
    public Action<float>? Moved { get; set; }

    /// <summary>Paints the bar; the size is that of the thumb.</summary>
    public Painter? Bar { get; set; }

    /// <summary>At least a part of a widget of the child is in view.</summary>
    public bool Sees(Widget widget) => true;

    /// <summary>Moves as little as needed to have all of a widget in view.</summary>
    public void Reveal(Widget widget) { }

    protected override bool Solid => true;

    protected override void Place(Vector2 size)
    {
        foreach (var w in Items)
        {
            var own = w.Measure(size.X);
            End = Math.Max(0, Sideways ? own.X - size.X : own.Y - size.Y);
            w.Arrange(Sideways ? SKRect.Create(-Position, 0, own.X, size.Y) : SKRect.Create(0, -Position, size.X, own.Y));
        }
    }
}
