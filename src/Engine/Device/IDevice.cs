using SkiaSharp;

namespace Vardholm.Engine;

public interface IDevice
{
    /// <summary>Made once, kept in the data folder.</summary>
    string Id { get; }
    string Model { get; }
    string System { get; }
    string Language { get; }
    int FrameRate { set; }
    string Clipboard { get; set; }
    bool FullScreen { get; set; }

    /// <summary>The last drawn frame.</summary>
    SKImage Screenshot();

    /// <summary>Into an album folder in the user's pictures; gives the path written.</summary>
    string SavePicture(SKImage picture, string name);

    /// <summary>An http or https address, or a file that <see cref="SavePicture"/> made.</summary>
    void Open(string address);

    /// <summary>Tells a player who looks at other windows, where the system can.</summary>
    void Notify(string title, string text);
    void Quit();
}
