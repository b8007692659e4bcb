/*
 * Registers two painters in Picture.Painters, where a picture finds its own by its material's
 * name. Each gets the canvas, the picture's size and the material. The ring needs only the size,
 * while the grey one reads its image and its strength from the material's values.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Paints the pictures that have a material, by the material's name.</summary>
static class Painters
{
    public const string Ring = "ring";

    public static void Register()
    {
        Picture.Painters["grey"] = Grey;
        Picture.Painters[Ring] = DrawRing;
    }

    static void DrawRing(SKCanvas c, Vector2 size, Material _)
    {
        using var b = new SKPathBuilder();
        b.AddCircle(size.X / 2, size.Y / 2, size.X * .4f);
        using var ring = b.Detach();
        Brush.Line(c, ring, size.X * .16f, Theme.Gold.Light, Theme.Gold.Mid);
    }

    /// <summary>"_Blend" 0 leaves the colours, 1 takes them all.</summary>
    static void Grey(SKCanvas c, Vector2 size, Material material)
    {
        // Without an image nothing is drawn; the cast further down relies on this entry.
        if (!material.Values.Has("_MainTex"))
            return;
        float grey = (float)material.Values["_Blend"],
            own = 1 - grey;
        // Four rows of five: each makes one channel out of red, green, blue, alpha and a constant.
        // The grey weights .3, .59 and .11 add up to 1, so white stays white at any blend. At .5
        // the first row begins .65, .295, .055.
        float[] matrix =
        [
            own + .3f * grey,
            .59f * grey,
            .11f * grey,
            0,
            0,
            .3f * grey,
            own + .59f * grey,
            .11f * grey,
            0,
            0,
            .3f * grey,
            .59f * grey,
            own + .11f * grey,
            0,
            0,
            0,
            0,
            0,
            1,
            0,
        ];
        using var filter = SKColorFilter.CreateColorMatrix(matrix);
        using var paint = new SKPaint { ColorFilter = filter };
        c.DrawImage((SKImage)material.Values["_MainTex"], SKRect.Create(size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear), paint);
    }
}
