using System.Runtime.InteropServices;

namespace Vardholm.Desktop;

/// <summary>Is there a screen to open a window on? The window library would crash without one.</summary>
static partial class Display
{
    public const string Advice =
        "There is no display to open a window on. Start the game from a desktop session, or give DISPLAY the name of one. "
        + "Pictures of screens (--screen NAME --out FILE) and scripts (--headless) need none.";

    public static bool Exists
    {
        get
        {
            if (!OperatingSystem.IsLinux())
                return true;
            try
            {
                nint display = Open(null);
                if (display != 0)
                    Close(display);
                return display != 0;
            }
            catch (DllNotFoundException)
            {
                return false;
            }
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(string? name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int Close(nint display);
}
