using System.Runtime.InteropServices;

namespace Vardholm.Desktop;

/// <summary>What a Linux has to bring along. Without it the game would end without a word, or blame the screen.</summary>
static class Libraries
{
    /// <summary>Says what is missing; none when all is there.</summary>
    public static string? Advice(bool window)
    {
        if (!OperatingSystem.IsLinux())
            return null;
        var package =
            !Exists("libssl.so.3") && !Exists("libssl.so.1.1") ? "libssl3"
            : window && !Exists(ClickWatch.X) ? "libx11-6"
            : null;
        return package == null
            ? null
            : $"A library is missing on this machine. Please install what Debian calls {package}, and start the game again.";
    }

    static bool Exists(string name) => NativeLibrary.TryLoad(name, out _);
}
