using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

public sealed class Picture : Widget
{
    public SKImage? Image
    {
        get;
        set => Set(ref field, value);
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        if (Image != null)
            c.DrawImage(Image, SKRect.Create(size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear));
    }
}
