/*
 * Tints a picture through the play that VHTweenPlayer drives; without an image the tween runs but
 * changes nothing. The blink uses the same mixing.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Leads a picture from one colour to another.</summary>
public class VHTweenColor : VHTweenPlayer
{
    public SKColor baseColor = SKColors.White,
        finalColor = SKColors.White;
    public ITinted? image;

    protected override void Apply(float value) => image?.Tint = Between(baseColor, finalColor, value);

    protected override void End() => image?.Tint = finalColor;

    /// <summary>Each channel, the opacity too.</summary>
    internal static SKColor Between(SKColor from, SKColor to, float share)
    {
        // Keeps each channel within a byte: from 200 to 255, a share of 1.2 would give 266.
        share = Math.Clamp(share, 0, 1);
        return new(Mix(from.Red, to.Red), Mix(from.Green, to.Green), Mix(from.Blue, to.Blue), Mix(from.Alpha, to.Alpha));

        byte Mix(byte a, byte b) => (byte)MathF.Round(a + (b - a) * share);
    }
}
