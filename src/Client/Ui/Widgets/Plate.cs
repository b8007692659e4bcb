using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A dark plate with a gold hairline: the heads of tables, tips, and all that lies on the map.</summary>
public sealed class Plate : Stack
{
    public float Radius
    {
        get;
        set => Set(ref field, value);
    } = 18;

    protected override bool Solid => true;

    protected override void Draw(SKCanvas c, Vector2 size) => Frames.Plate(c, SKRect.Create(size.X, size.Y), Math.Min(Radius, size.Y / 2));
}
