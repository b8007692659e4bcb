/*
 * Records requests in lists and flags for a test to read back, and passes nothing on to the
 * system.
 */
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>A machine that only remembers what it was asked: for tests and for pictures without a window.</summary>
public sealed class TestDevice : IDevice
{
    public string Id { get; init; } = "test-device";
    public string Model => "Test";
    public string System => "Linux";
    public string Language { get; init; } = "English";
    public int FrameRate { get; set; } = 60;
    public string Clipboard { get; set; } = "";
    public bool FullScreen { get; set; }
    public List<string> Opened { get; } = [];
    public List<string> Notified { get; } = [];
    public bool HasQuit { get; private set; }

    /// <summary>
    /// Nothing is drawn into it: only its size can be counted on, not its pixels.
    /// </summary>
    public SKImage Screenshot() => SKImage.Create(new SKImageInfo(16, 9));

    /// <summary>
    /// No file is written; the name comes back as the path, so opening the result puts that name
    /// into Opened.
    /// </summary>
    public string SavePicture(SKImage picture, string name) => name;

    public void Open(string address) => Opened.Add(address);

    public void Notify(string title, string text) => Notified.Add(title);

    public void Quit() => HasQuit = true;
}
