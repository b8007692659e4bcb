using Vardholm.Engine;

namespace Vardholm.Desktop;

/// <summary>A panel's pixels on the graphics side.</summary>
sealed class PanelCopy(PanelPages pages) : IDisposable
{
    int version;

    public PanelPages.Room? Room { get; private set; }

    /// <summary>Copies the pixels again when the panel was painted since. Tells whether it was.</summary>
    public unsafe bool Follow(Surface panel)
    {
        if (version == panel.Version)
            return false;
        var image = panel.Image!;
        bool next = version == panel.Version - 1;
        version = panel.Version;
        if (Room?.Width == image.Width && Room.Height == image.Height && next)
        {
            Room.Fill((byte*)image.GetPixels(), panel.Fresh.Top, panel.Fresh.Height);
            return true;
        }
        if (Room?.Width != image.Width || Room.Height != image.Height)
        {
            Room?.Free();
            Room = pages.Take(image.Width, image.Height);
        }
        Room.Fill((byte*)image.GetPixels(), 0, image.Height);
        return true;
    }

    public void Dispose() => Room?.Free();
}
