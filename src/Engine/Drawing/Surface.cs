using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>The pixels of a panel. They reach as far as its painting does, shadows and badges included, and only what changed is painted again.</summary>
public sealed class Surface : IDisposable
{
    /// <summary>Pixels of a piece when there is little time.</summary>
    const int Piece = 250_000;

    /// <summary>More small parts than this are painted as one large one.</summary>
    const int MostParts = 6;

    static readonly SKRectI Everything = new(int.MinValue / 2, int.MinValue / 2, int.MaxValue / 2, int.MaxValue / 2);

    /// <summary>Blue first: pictures are drawn into these pixels more than ten times as fast as into the other order.</summary>
    public const SKColorType Pixel = SKColorType.Bgra8888;

    SKSurface? skia;
    SKRectI area; // in pixels from the origin of what is painted
    readonly List<SKRectI> soiled = [Everything]; // apart from each other
    float density = 1;

    /// <summary>None when there is nothing to be seen.</summary>
    public SKPixmap? Image { get; private set; }

    /// <summary>Counts the paintings, so that a renderer knows when to copy the pixels again.</summary>
    public int Version { get; private set; }

    /// <summary>The pixels that the last painting changed.</summary>
    public SKRectI Fresh { get; private set; }

    /// <summary>What the renderer keeps of this panel. Only the renderer touches it.</summary>
    public IDisposable? Copy { get; set; }

    /// <summary>From the pixels to the units of what is painted.</summary>
    internal Matrix3x2 Place => Matrix3x2.CreateTranslation(area.Left, area.Top) * Matrix3x2.CreateScale(1 / density);

    internal bool Stale(float wantedDensity) => soiled.Count > 0 || density != wantedDensity;

    /// <summary>Nothing of the painting is good any more.</summary>
    internal bool IsAllSoiled => soiled.Count == 1 && soiled[0] == Everything;

    internal void Soil()
    {
        soiled.Clear();
        soiled.Add(Everything);
    }

    /// <summary>A part has changed, given in units.</summary>
    internal void Soil(SKRect part)
    {
        var pixels = Pixels(part);
        if (pixels.IsEmpty)
            return;
        for (int i = soiled.Count - 1; i >= 0; i--)
            if (soiled.Count > MostParts || soiled[i].IntersectsWithInclusive(pixels))
            {
                pixels = SKRectI.Union(soiled[i], pixels);
                soiled.RemoveAt(i);
            }
        soiled.Add(pixels);
    }

    /// <summary>Paints what is soiled. Nothing is kept of what lies outside of <paramref name="reach"/>.</summary>
    /// <param name="seconds">After so much time the rest stays soiled, for the next call.</param>
    internal void Paint(SKRect reach, float wantedDensity, Action<SKCanvas> paint, double seconds = double.PositiveInfinity)
    {
        long start = Stopwatch.GetTimestamp();
        if (density != wantedDensity)
        {
            density = wantedDensity;
            Soil();
        }
        var most = Pixels(reach);
        using var recorder = new SKPictureRecorder();
        var recording = recorder.BeginRecording(most, useRTree: true);
        recording.Scale(density);
        paint(recording);
        using var picture = recorder.EndRecording();
        Fit(SKRectI.Intersect(most, SKRectI.Ceiling(picture.CullRect, outwards: true)));
        if (skia != null)
        {
            Fresh = SKRectI.Empty;
            int pixels = seconds < double.PositiveInfinity ? Piece : int.MaxValue;
            do PaintPart(skia.Canvas, picture, TakePiece(pixels));
            while (soiled.Count > 0 && Stopwatch.GetElapsedTime(start).TotalSeconds < seconds);
            Version++;
        }
        else
            soiled.Clear();
    }

    /// <summary>A band of what is soiled, from above downwards.</summary>
    SKRectI TakePiece(int pixels)
    {
        if (soiled.Count == 0)
            return SKRectI.Empty;
        var part = SKRectI.Intersect(soiled[^1], area);
        soiled.RemoveAt(soiled.Count - 1);
        int rows = Math.Max(1, pixels / Math.Max(1, part.Width));
        if (rows < part.Height)
        {
            soiled.Add(part with { Top = part.Top + rows });
            part.Bottom = part.Top + rows;
        }
        return part;
    }

    void PaintPart(SKCanvas c, SKPicture picture, SKRectI part)
    {
        if (part.IsEmpty)
            return;
        part.Offset(-area.Left, -area.Top);
        Fresh = Fresh.IsEmpty ? part : SKRectI.Union(Fresh, part);
        c.Save();
        c.ClipRect(part);
        c.Clear();
        c.Translate(-area.Left, -area.Top);
        c.DrawPicture(picture);
        c.Restore();
    }

    /// <summary>Gives the pixels back, here and in the renderer. The next painting makes new ones.</summary>
    public void Dispose()
    {
        Copy?.Dispose();
        Copy = null;
        skia?.Dispose();
        skia = null;
        Image = null;
        Soil();
    }

    /// <summary>Keeps the pixels as long as they hold the painting without being far too many.</summary>
    void Fit(SKRectI needed)
    {
        bool fits = skia != null && area.Contains(needed) && (long)area.Width * area.Height <= 2L * needed.Width * needed.Height;
        if (fits)
            return;
        if (needed.IsEmpty)
        {
            Dispose();
            return;
        }
        skia?.Dispose();
        area = needed;
        skia = SKSurface.Create(new SKImageInfo(area.Width, area.Height, Pixel, SKAlphaType.Premul));
        Image = skia.PeekPixels();
        Soil();
    }

    SKRectI Pixels(SKRect r) =>
        r.IsEmpty
            ? SKRectI.Empty
            : new(
                (int)MathF.Floor(r.Left * density),
                (int)MathF.Floor(r.Top * density),
                (int)MathF.Ceiling(r.Right * density),
                (int)MathF.Ceiling(r.Bottom * density)
            );
}
