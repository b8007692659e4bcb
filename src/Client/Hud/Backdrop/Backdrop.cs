using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Darkness over the whole window, of any strength. A few pixels that are drawn large: it costs no texture, and fading it paints nothing.</summary>
public sealed class Backdrop : Stack
{
    const float Piece = 16;

    /// <summary>Beyond the edge, where the stretched pixels would fade.</summary>
    const float Over = 1.2f;
    readonly Panel shade = new() { Look = (c, _, _) => c.Clear(SKColors.Black) };

    public Backdrop() => Add(shade);

    protected override bool Solid => true;

    protected override void Place(Vector2 size)
    {
        shade.Arrange(SKRect.Create((size.X - Piece) / 2, (size.Y - Piece) / 2, Piece, Piece));
        shade.Scale = Math.Max(size.X, size.Y) / Piece * Over;
    }
}
