/*
 * Panels are painted at once, in the order of the calls, into one bitmap that nothing here clears,
 * so a later panel lies over the earlier ones, those of past frames too. Meshes only add entries
 * to a list, which grows until its user empties it. The camera and the shared values are kept but
 * change nothing in the picture.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Draws the interface into a picture and only counts the meshes: for tests and screen pictures without a window.</summary>
public sealed class PictureRenderer(int width, int height) : IRenderer
{
    /// <summary>Made when it is first needed: most tests only measure.</summary>
    public SKBitmap Bitmap => field ??= new(width, height, Surface.Pixel, SKAlphaType.Premul);
    public List<(Mesh Mesh, Material Material, int Count)> Meshes { get; } = [];

    public Vector2 Size => new(width, height);
    public Camera Camera { get; set; } = new(Vector3.Zero, Vector3.UnitZ, 1);
    public Values Shared { get; } = new();
    public bool SoftEdges { get; set; }
    public bool Still { get; set; }

    /// <summary>
    /// One entry with the count 1, however many corners the range has.
    /// </summary>
    public void Draw(Mesh mesh, Material material, int from = 0, int count = int.MaxValue) => Meshes.Add((mesh, material, 1));

    public void Draw(Mesh mesh, Material material, ReadOnlySpan<Matrix4x4> places) => Meshes.Add((mesh, material, places.Length));

    public void Draw(Surface panel, Matrix3x2 place, float opacity)
    {
        using var c = new SKCanvas(Bitmap);
        using var image = SKImage.FromPixels(panel.Image);
        // The fraction is cut off: an opacity of 0.5 gives 127.
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * opacity)) };
        c.Concat(place.ToSkia());
        // Pixels that are only moved are copied without smoothing; turned or scaled ones are mixed
        // from their neighbours.
        bool plain = place is { M11: 1, M12: 0, M21: 0, M22: 1 };
        c.DrawImage(image, 0, 0, plain ? SKSamplingOptions.Default : new(SKFilterMode.Linear), paint);
    }

    public SKImage Picture(int w, int h, Camera camera, Action draw)
    {
        // Called for its effects alone, such as meshes counted here; the result stays transparent.
        draw();
        using var empty = SKSurface.Create(new SKImageInfo(w, h));
        return empty.Snapshot();
    }
}
