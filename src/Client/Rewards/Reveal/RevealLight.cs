using SkiaSharp;

namespace Vardholm.Client;

/// <summary>What glitters around anything that is won.</summary>
static class RevealLight
{
    /// <summary>Stars that fly out of the middle when told to.</summary>
    public static Sparks Stars(SKColor light, float reach) =>
        new()
        {
            Life = .9f,
            Size = 22,
            Speed = reach / .6f,
            Rate = 5,
            Spark = (c, size) => Glitter.Star(c, 0, 0, size, light),
        };
}
