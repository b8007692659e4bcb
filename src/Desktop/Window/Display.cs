using System.Runtime.InteropServices;

namespace Vardholm.Desktop;

/// <summary>Is there a screen to open a window on? The window library would crash without one.</summary>
static partial class Display
{
    public const string Advice =
        "There is no display to open a window on. Start the game from a desktop session, or give DISPLAY the name of one. "
        + "Pictures of screens (--screen NAME --out FILE) and scripts (--headless) need none.";

    /// <summary>
    /// The line to the screen stays open until the end: a bare X server begins anew when its last guest leaves, and whoever comes meanwhile,
    /// as the window would, is turned away.
    /// </summary>
    static readonly Lazy<bool> exists = new(Look);

    public static bool Exists => exists.Value;

    static bool Look()
    {
        if (!OperatingSystem.IsLinux())
            return true;
        try
        {
            // A busy screen may turn the first caller away.
            for (int tries = 0; tries < 5; tries++)
            {
                if (Open(null) != 0)
                    return true;
                if (string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")))
                    return false;
                Thread.Sleep(100);
            }
            return false;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [LibraryImport(ClickWatch.X, EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(string? name);
}
