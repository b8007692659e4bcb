/*
 * Draws icons by name from two sources: delivered pictures, which win, and SVG files in the icon
 * folder. Draw works out the size in pixels and asks Get for an image, which is made on the first
 * request and kept. Recorded drawings are kept apart from the images, so a new size needs no
 * second reading of the file. Theme empties the images when the pixel density changes.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>SVG icons, rasterised once for each size used and then drawn as pictures.</summary>
public static class Icons
{
    const float Large = 120; // from here on a thinner outline looks the same as on small icons
    /// <summary>
    /// At this many images the whole cache is emptied, not just its oldest entries.
    /// </summary>
    const int Most = 1500;
    static readonly string folder = Path.Combine(AppContext.BaseDirectory, "Data", "Icons");
    static readonly Dictionary<(string Name, bool Fine), SKPicture> drawings = [];
    static readonly Dictionary<(string Name, int Pixels, bool Fine), SKImage> cache = [];

    /// <summary>Pictures that came after the game was installed.</summary>
    static readonly Dictionary<string, SKImage> delivered = [];

    static readonly SKPaint plain = new() { IsAntialias = true };
    /// <summary>
    /// White becomes .92, .88, .83 and black .08, .07, .06: a warm grey with less contrast, at four
    /// fifths of the alpha.
    /// </summary>
    static readonly SKPaint grey = new()
    {
        IsAntialias = true,
        ColorFilter = SKColorFilter.CreateColorMatrix([.24f, .5f, .1f, 0, .08f, .23f, .48f, .1f, 0, .07f, .21f, .46f, .1f, 0, .06f, 0, 0, 0, .8f, 0]),
    };

    public static IEnumerable<string> Names => Directory.GetFiles(folder, "*.svg").Select(f => Path.GetFileNameWithoutExtension(f)!).Order();

    public static bool Has(string name) => delivered.ContainsKey(name) || File.Exists(Path.Combine(folder, name + ".svg"));

    /// <summary>From now on <paramref name="name"/> draws this square picture.</summary>
    public static void Deliver(string name, SKImage picture)
    {
        delivered[name] = picture;
        // Images made earlier under this name would otherwise go on being drawn. The keys are
        // copied first, as the loop removes from the dictionary.
        foreach (var old in cache.Keys.Where(key => key.Name == name).ToList())
            cache.Remove(old);
    }

    /// <summary>
    /// Drawings and delivered pictures stay, so the images can be made again from them.
    /// </summary>
    public static void Clear()
    {
        foreach (var i in cache.Values)
            i.Dispose();
        cache.Clear();
    }

    /// <summary>Draws an icon centred on a point in a square of the given size.</summary>
    public static void Draw(SKCanvas c, string name, float cx, float cy, float size, bool disabled = false, byte alpha = 255)
    {
        // Must be measured before Pixels.Enter, which changes the matrix it is read from. The
        // minimum of 8 keeps a tiny icon from asking for an empty surface.
        int pixels = Math.Max(8, Pixels.Of(c, size));
        var p = disabled ? grey : plain;
        p.Color = SKColors.White.WithAlpha(alpha);
        c.Save();
        var r = Pixels.Enter(c, SKRect.Create(cx - size / 2, cy - size / 2, size, size));
        c.DrawImage(Get(name, pixels, size >= Large), r, new SKSamplingOptions(SKFilterMode.Linear), p);
        c.Restore();
    }

    static SKImage Get(string name, int pixels, bool fine)
    {
        if (cache.TryGetValue((name, pixels, fine), out var known))
            return known;
        if (cache.Count >= Most)
            Clear();
        using var s = SKSurface.Create(new SKImageInfo(pixels, pixels));
        if (delivered.TryGetValue(name, out var picture))
        {
            // A delivered picture may be much larger than the icon, and mipmaps keep it smooth
            // when it shrinks.
            s.Canvas.DrawImage(picture, SKRect.Create(pixels, pixels), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            return cache[(name, pixels, fine)] = s.Snapshot();
        }
        if (!drawings.TryGetValue((name, fine), out var drawing))
            drawings[(name, fine)] = drawing = IconFile.Read(Path.Combine(folder, name + ".svg"), fine ? 4.5f : 0);
        // Drawings are 128 units wide, so 64 pixels give a scale of .5.
        s.Canvas.Scale(pixels / 128f);
        s.Canvas.DrawPicture(drawing);
        return cache[(name, pixels, fine)] = s.Snapshot();
    }
}
