using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Anything drawn by hand.</summary>
public sealed class Drawing(Action<SKCanvas, Vector2> draw) : Widget
{
    /// <summary>What the function looks at has changed.</summary>
    public new void Repaint() => base.Repaint();

    protected override void Draw(SKCanvas c, Vector2 size) => draw(c, size);
}
