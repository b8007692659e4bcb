using SkiaSharp;
using Svg.Skia;

namespace Vardholm.Engine;

/// <summary>Files that ship with the program, by their name below Data and without its ending: "VHHttpError", "Texts/English/Net".</summary>
public static class Assets
{
    static readonly string folder = Path.Combine(AppContext.BaseDirectory, "Data");
    static readonly Dictionary<string, SKImage> images = [];

    /// <summary>Told once about each picture that is missing or broken.</summary>
    public static Action<string> Missing { get; set; } = _ => { };

    public static byte[] Bytes(string name) => File.ReadAllBytes(Find(name) ?? throw new FileNotFoundException($"The game's file {name} is missing"));

    /// <summary>A picture, PNG, JPEG or SVG, read once. In the place of a missing one stands a plain square that nobody overlooks.</summary>
    public static SKImage Image(string name)
    {
        if (images.TryGetValue(name, out var known))
            return known;
        var image = Find(name) is { } path ? Load(path) : null;
        if (image == null)
            Missing(name);
        return images[name] = image ?? Placeholder();
    }

    static string? Find(string name)
    {
        var path = Path.Combine(folder, name);
        var near = Path.GetDirectoryName(path)!;
        return Directory.Exists(near) ? Directory.EnumerateFiles(near, Path.GetFileName(path) + ".*").Order().FirstOrDefault() : null;
    }

    static SKImage? Load(string path)
    {
        if (!path.EndsWith(".svg", StringComparison.OrdinalIgnoreCase))
            return SKImage.FromEncodedData(path);
        using var svg = new SKSvg();
        if (svg.Load(path) is not { } picture)
            return null;
        var size = picture.CullRect;
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(size.Width), (int)MathF.Ceiling(size.Height)));
        surface.Canvas.DrawPicture(picture);
        return surface.Snapshot();
    }

    static SKImage Placeholder()
    {
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        using var pink = new SKPaint
        {
            Color = SKColors.DeepPink,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 6,
        };
        surface.Canvas.DrawRect(3, 3, 58, 58, pink);
        surface.Canvas.DrawLine(0, 0, 64, 64, pink);
        return surface.Snapshot();
    }
}
