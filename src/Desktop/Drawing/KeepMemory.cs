using System.Runtime.InteropServices;

namespace Vardholm.Desktop;

/// <summary>
/// A software renderer takes and frees megabytes for every large draw call. By default the C library hands them back to the system
/// each time, and the page faults cost as much as the drawing: keeping them halves the time of a frame.
/// </summary>
static partial class KeepMemory
{
    const int TrimThreshold = -1,
        TopPad = -2,
        MapThreshold = -3;

    public static void On()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            MallOpt(MapThreshold, 32 << 20);
            MallOpt(TrimThreshold, 1 << 30);
            MallOpt(TopPad, 64 << 20);
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library: it has its own ways.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int MallOpt(int what, int value);
}
