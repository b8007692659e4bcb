using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A pale hollow for lists, empty slots and quiet rows.</summary>
public sealed class Well : Stack
{
    protected override void Draw(SKCanvas c, Vector2 size) => Frames.Well(c, SKRect.Create(size.X, size.Y), 14, false);
}
