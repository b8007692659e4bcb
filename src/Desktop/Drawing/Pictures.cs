/*
 * Turns images into textures that shaders can sample, uploading each one only the first time it is
 * asked for. The texture then stays bound to the unit that Unit returns, and ShaderProgram sends
 * that number as the sampler's value.
 */
using Raylib_cs;
using SkiaSharp;

namespace Vardholm.Desktop;

/// <summary>Pictures that shaders read. Each has a texture unit of its own, so that nothing needs to be bound while drawing.</summary>
sealed unsafe class Pictures
{
    const int Units = 16; // unit 0 belongs to the panels
    readonly Dictionary<SKImage, int> known = [];

    public int Unit(SKImage image)
    {
        if (known.TryGetValue(image, out int unit))
            return unit;
        // Units are handed out in order of first use: the first picture gets 1, the fifteenth 15,
        // and a sixteenth throws.
        unit = known.Count + 1;
        if (unit == Units)
            throw new InvalidOperationException($"Shaders can read {Units - 1} pictures, not more");
        var info = new SKImageInfo(image.Width, image.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var pixels = new SKBitmap(info);
        image.ReadPixels(info, pixels.GetPixels(), info.RowBytes, 0, 0);
        var texture = new Texture2D
        {
            Id = Rlgl.LoadTexture((void*)pixels.GetPixels(), info.Width, info.Height, PixelFormat.UncompressedR8G8B8A8, 1),
            Width = info.Width,
            Height = info.Height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        };
        Raylib.GenTextureMipmaps(ref texture);
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Repeat);
        Rlgl.ActiveTextureSlot(unit);
        Rlgl.EnableTexture(texture.Id);
        // Later texture binds go to the active slot, so leaving this one active would let them
        // replace the picture.
        Rlgl.ActiveTextureSlot(0);
        return known[image] = unit;
    }
}
