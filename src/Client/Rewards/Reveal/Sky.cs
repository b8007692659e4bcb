using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The colour of what was won, over the whole window.</summary>
public sealed class Sky : Panel
{
    public Ramp Colour
    {
        get;
        set => Set(ref field, value);
    } = Theme.Lacquer;

    protected override float Reach => 0;

    protected override void Draw(SKCanvas c, Vector2 size) => Glitter.Sky(c, size, new(size.X / 2, size.Y * .46f), Colour, 255);
}
