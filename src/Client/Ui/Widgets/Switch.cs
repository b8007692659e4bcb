/*
 * Sets a fixed size and hands Paint to Look; Paint is static and takes all it needs as arguments,
 * so it can draw a switch without an instance.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>On or off.</summary>
public sealed class Switch : Toggle
{
    public static readonly Vector2 Size = new(112, 56);

    public Switch()
    {
        (Width, Height) = (Size.X, Size.Y);
        Look = Paint;
    }

    /// <param name="on">0 or 1.</param>
    public static void Paint(SKCanvas c, Vector2 size, float on, State state)
    {
        float y = size.Y / 2;
        Fittings.Bar(c, SKRect.Create(size.X, size.Y), on, state == State.Disabled ? Theme.Grey : Theme.Green);
        if (on > 0)
        {
            // Invariant, because a decimal comma in y would break the path.
            using var check = Brush.Svg(FormattableString.Invariant($"M22 {y} l9 10 l16 -19"));
            Brush.Line(c, check, 6, SKColors.White);
        }
        // At a width of 112 the knob's left edge goes from -2 to 54, so it overhangs either end by
        // 2.
        Fittings.Knob(c, SKRect.Create(-2 + on * (size.X - 56), y - 30, 60, 60), state, false);
    }
}
