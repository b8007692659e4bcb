using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A raised material: light falls from above, so the top is lighter and the lip below darker.</summary>
public readonly record struct Ramp(SKColor Light, SKColor Mid, SKColor Dark, SKColor Rim)
{
    /// <summary>The material of a single colour: cloth, skin, a realm's label.</summary>
    public static Ramp Of(SKColor mid) => new(Brush.Mix(mid, SKColors.White, .38f), mid, Brush.Mix(mid, new(0xff2a0f10), .42f), Theme.Outline);
}
