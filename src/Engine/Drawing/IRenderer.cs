using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>
/// Draws a frame: first the world, mesh by mesh from the components' OnDraw, then the panels of the interface over it.
/// The world is one pass over the whole window; the first panel ends it.
/// </summary>
public interface IRenderer
{
    /// <summary>Of the window, in pixels.</summary>
    Vector2 Size { get; }

    /// <summary>The eye of the following meshes.</summary>
    Camera Camera { get; set; }

    /// <summary>Values that every shader sees: "_LightSource", "time", "haze" ...</summary>
    Values Shared { get; }

    /// <summary>Softens the edges of the world.</summary>
    bool SoftEdges { get; set; }

    /// <summary>The world stands still, as under an open screen: its last picture is shown again until the camera or the window changes.</summary>
    bool Still { get; set; }

    /// <summary>A mesh whose points are places in the world, or a range of the corners of its triangles.</summary>
    void Draw(Mesh mesh, Material material, int from = 0, int count = int.MaxValue);

    /// <summary>A mesh at any number of places, in one call.</summary>
    void Draw(Mesh mesh, Material material, ReadOnlySpan<Matrix4x4> places);

    /// <summary>A panel; <paramref name="place"/> turns its pixels into those of the window.</summary>
    void Draw(Surface panel, Matrix3x2 place, float opacity);

    /// <summary>Draws meshes aside, at once, on transparent ground.</summary>
    SKImage Picture(int width, int height, Camera camera, Action draw);
}
