/*
 * Gives the slider a fixed height and a static painter, which gets everything it draws from its
 * arguments.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>How many: a golden track with marks at the quarters.</summary>
public sealed class AmountSlider : Slider
{
    public AmountSlider()
    {
        Height = 80;
        Look = Paint;
    }

    static void Paint(SKCanvas c, Vector2 size, float value, State state)
    {
        float y = size.Y / 2,
            knob = state == State.Pressed ? 80 : 70;
        Fittings.Bar(c, SKRect.Create(0, y - 15, size.X, 30), value, state == State.Disabled ? Theme.Grey : Theme.Yellow);
        // Skips both ends: a track 400 wide gets marks at 100, 200 and 300.
        for (int quarter = 1; quarter < 4; quarter++)
            Brush.Line(c, size.X * quarter / 4, y + 20, size.X * quarter / 4, y + 28, 3, Theme.InkSoft);
        // The knob is centred on the value, so at 0 and 1 half of it reaches past the track.
        Fittings.Knob(c, SKRect.Create(size.X * value - knob / 2, y - knob / 2, knob, knob), state, true);
    }
}
