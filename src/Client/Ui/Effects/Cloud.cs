/*
 * Draws a cloud from overlapping circles joined in one path, so that shadow and fill treat them as
 * one shape, then lays a soft highlight over each circle. CloudsTransition moves, scales and fades
 * the finished panel.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>One cloud. It is painted once and then only moved.</summary>
public sealed class Cloud : Panel
{
    /// <summary>
    /// Shares of the panel: X of its width, Y and radius of its height.
    /// </summary>
    static readonly (float X, float Y, float Radius)[] puffs =
    [
        (.18f, .66f, .17f),
        (.32f, .48f, .22f),
        (.5f, .4f, .27f),
        (.68f, .5f, .22f),
        (.83f, .66f, .16f),
        (.5f, .68f, .24f),
    ];

    public Cloud()
    {
        (Width, Height) = (1100, 620);
        Anchor = Anchor.Centre;
    }

    public bool Mirrored
    {
        get;
        set => Set(ref field, value);
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        // Flips about the vertical middle line, so the cloud stays within the same panel.
        if (Mirrored)
            c.Scale(-1, 1, size.X / 2, 0);
        using var b = new SKPathBuilder();
        foreach (var (x, y, radius) in puffs)
            b.AddCircle(size.X * x, size.Y * y, size.Y * radius * 1.35f);
        using var cloud = b.Detach();
        Brush.Shadow(c, cloud, 26, 10, 90, new(0xff6d8fc0));
        Brush.Fill(c, cloud, SKColors.White, new(0xffd3e4f6), new(0xfff4f9ff));
        foreach (var (x, y, radius) in puffs)
            Brush.Glow(c, new(size.X * x, size.Y * (y - .07f)), size.Y * radius * 1.15f, SKColors.White.WithAlpha(190));
    }
}
