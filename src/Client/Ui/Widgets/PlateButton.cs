using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A dark plate on the map that opens what it tells about.</summary>
public sealed class PlateButton : TouchButton
{
    public PlateButton() => Sound = Sounds.EachTap;

    protected override void Ground(SKCanvas c, Vector2 size, State state, byte alpha)
    {
        var plate = SKRect.Create(size.X, size.Y);
        Frames.Plate(c, plate, 18, alpha);
        if (state == State.Hover)
            Brush.Line(c, plate.Grown(-1.5f), 16.5f, 4, Theme.Gold.Light.WithAlpha(alpha));
    }
}
