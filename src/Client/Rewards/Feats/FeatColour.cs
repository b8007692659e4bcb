using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The ground of an achievement's or a quest's icon.</summary>
static class FeatColour
{
    /// <param name="hex">Six digits; white when it cannot be read.</param>
    public static Ramp Of(string hex)
    {
        var ground = SKColor.TryParse("#" + hex, out var read) ? read : SKColors.White;
        return new(Brush.Mix(ground, SKColors.White, .4f), ground, Brush.Mix(ground, SKColors.Black, .5f), Theme.Outline);
    }
}
