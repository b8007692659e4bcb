using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A repeating picture that breaks up every line between two colours of the ground. Red is broad, green finer, blue the finest.</summary>
static class NoisePicture
{
    const int Size = 256;

    static readonly Lazy<SKImage> image = new(Make);

    public static SKImage Image => image.Value;

    static SKImage Make()
    {
        var pixels = new byte[Size * Size * 4];
        Parallel.For(
            0,
            Size * Size,
            i =>
            {
                float x = i % Size / (float)Size,
                    y = i / Size / (float)Size;
                pixels[i * 4] = Wave(x, y, 4, 1, 3);
                pixels[i * 4 + 1] = Wave(x, y, 8, 2, 3);
                pixels[i * 4 + 2] = Wave(x, y, 16, 3, 2);
                pixels[i * 4 + 3] = byte.MaxValue;
            }
        );
        return SKImage.FromPixelCopy(new(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul), pixels);
    }

    static byte Wave(float x, float y, int waves, int seed, int octaves)
    {
        float value = Noise.Fbm(x * waves, y * waves, seed, octaves, waves);
        return (byte)(Math.Clamp((value - .5f) * 1.5f + .5f, 0, 1) * 255);
    }
}
