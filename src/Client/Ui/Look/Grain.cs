/*
 * Paints two seamless tiles, parchment and wood, out of layered noise and fills rounded rectangles
 * with them. The first call of Parchment or Wood builds its tile through Lazy, and later calls
 * reuse the shader for as long as the program runs. Both go through Lay and the one shared paint,
 * which carries a shader only during the draw.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Tiles of parchment and wood, made from noise at the first use, without seams.</summary>
public static class Grain
{
    const int Size = 512;
    static readonly SKPaint paint = new() { IsAntialias = true };

    /// <summary>
    /// The layers lie over one another in the order of the calls. Unequal x and y frequencies draw
    /// the noise out along the axis with the lower one, as with .03 and .16 in the last.
    /// </summary>
    static readonly Lazy<SKShader> parchment = new(() =>
        Tile(c =>
        {
            c.Clear(Theme.Parchment);
            Noise(c, .006f, .008f, 4, 3, new(0xffb5803f), .8f, -.34f);
            Noise(c, .012f, .010f, 3, 9, new(0xfffff6dc), 1.0f, -.42f);
            Noise(c, .03f, .16f, 2, 5, new(0xff8d6030), .3f, -.13f);
        })
    );

    static readonly Lazy<SKShader> wood = new(() =>
        Tile(c =>
        {
            c.Clear(Theme.Walnut.Mid);
            Noise(c, .004f, .06f, 4, 2, new(0xff1c0d05), 2.6f, -1.05f);
            Noise(c, .006f, .2f, 2, 7, new(0xffb67b4a), 1.4f, -.62f);
        })
    );

    public static void Parchment(SKCanvas c, SKRect r, float radius = 6) => Lay(c, r, radius, parchment.Value);

    public static void Wood(SKCanvas c, SKRect r, float radius = 6) => Lay(c, r, radius, wood.Value);

    static void Lay(SKCanvas c, SKRect r, float radius, SKShader grain)
    {
        paint.Shader = grain;
        c.DrawRoundRect(r, radius, radius, paint);
        paint.Shader = null;
    }

    static SKShader Tile(Action<SKCanvas> paint)
    {
        using var s = SKSurface.Create(new SKImageInfo(Size, Size));
        paint(s.Canvas);
        return s.Snapshot().ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>One channel of noise as the strength of a colour: strength = noise * gain + offset.</summary>
    static void Noise(SKCanvas c, float x, float y, int octaves, float seed, SKColor colour, float gain, float offset)
    {
        // Four rows of five: the constants in 4, 9 and 14 fix the colour, and row four makes alpha
        // from red alone. With gain 2.6 and offset -1.05, noise of .5 gives .25, and anything
        // below about .4 stays clear.
        float[] matrix = new float[20];
        (matrix[4], matrix[9], matrix[14]) = (colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f);
        (matrix[15], matrix[19]) = (gain, offset);
        // The tile size makes the noise meet itself at the edges, which the repeating shader
        // relies on.
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(x, y, octaves, seed, new SKSizeI(Size, Size));
        using var strength = SKColorFilter.CreateColorMatrix(matrix);
        using var p = new SKPaint { Shader = noise, ColorFilter = strength };
        c.DrawRect(0, 0, Size, Size, p);
    }
}
