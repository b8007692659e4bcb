/*
 * Lets a scene be drawn and photographed with no window: Draw empties the bitmap and the mesh
 * list, then has the scene fill them, and Shot does the same before it turns the bitmap into an
 * image.
 */
using SkiaSharp;

namespace Vardholm.Desktop;

/// <summary>Without a window: the interface is drawn into a picture, the world only counted.</summary>
sealed class HeadlessStage(int width, int height) : IStage
{
    readonly PictureRenderer renderer = new(width, height);

    public IRenderer Renderer => renderer;
    public bool Closed => false;
    public bool Minimised => false;
    public bool Worn => false;
    public int Painted => 0;

    public void Read(Input input) { }

    public void ComeToFront() { }

    public void Hide() { }

    public void Draw(Scene scene)
    {
        renderer.Bitmap.Erase(SKColors.Transparent);
        // Meshes left from the last frame would otherwise be counted again.
        renderer.Meshes.Clear();
        scene.Draw();
    }

    public SKImage Shot(Scene scene)
    {
        Draw(scene);
        return SKImage.FromBitmap(renderer.Bitmap);
    }

    public void Dispose() => renderer.Bitmap.Dispose();
}
