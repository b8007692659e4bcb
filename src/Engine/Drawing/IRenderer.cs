using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

public interface IRenderer
{
    Vector2 Size { get; } // of the window, in pixels
    Camera Camera { set; } // the eye of the following meshes
    void Draw(Mesh mesh, Material material, ReadOnlySpan<Matrix4x4> places); // one call, any number of places
    void Draw(Surface panel, Matrix3x2 place, float opacity); // in window pixels
    SKImage Picture(int width, int height, Camera camera, Action draw); // draws aside, at once
}
