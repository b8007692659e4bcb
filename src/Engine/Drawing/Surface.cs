using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>The pixels of a panel. Version counts the paintings, so that a renderer knows when to copy them again.</summary>
public sealed class Surface : IDisposable
{
    SKSurface? skia;
    public SKPixmap? Image { get; private set; }
    public int Version { get; private set; }

    /// <summary>What the renderer keeps of this panel. Only the renderer touches it.</summary>
    public IDisposable? Copy { get; set; }

    public void Paint(float width, float height, float density, Widget w)
    {
        var info = new SKImageInfo(
            (int)MathF.Ceiling(width * density),
            (int)MathF.Ceiling(height * density),
            SKColorType.Rgba8888,
            SKAlphaType.Premul
        );
        if (Image?.Info != info)
        {
            skia?.Dispose();
            skia = SKSurface.Create(info);
            Image = skia.PeekPixels();
        }
        var c = skia!.Canvas;
        c.Clear();
        c.Save();
        c.Scale(density);
        w.Paint(c);
        c.Restore();
        Version++;
    }

    /// <summary>Gives the pixels back, here and in the renderer. The next painting makes new ones.</summary>
    public void Dispose()
    {
        Copy?.Dispose();
        Copy = null;
        skia?.Dispose();
        skia = null;
        Image = null;
    }
}
