using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A golden line with a small diamond, between sections.</summary>
public sealed class Rule : Widget
{
    /// <summary>On a dark ground.</summary>
    public bool Dark
    {
        get;
        set => Set(ref field, value);
    }

    protected override Vector2 Content(float room) => new(0, 18);

    protected override void Draw(SKCanvas c, Vector2 size) => Frames.Rule(c, 0, size.X, size.Y / 2, Dark);
}
