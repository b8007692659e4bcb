using System.Runtime.InteropServices;

namespace Vardholm.Desktop;

/// <summary>
/// Where the program speaks to whoever started it. On Windows the game has no console of its own: it borrows that of the shell,
/// and speaks in a box when it was started by a double click.
/// </summary>
static partial class Terminal
{
    const int OfParent = -1,
        Errors = -12,
        Warning = 0x30;
    static bool lacking;

    public static void Borrow() => lacking = OperatingSystem.IsWindows() && !AttachConsole(OfParent) && GetStdHandle(Errors) == 0;

    public static void Say(string text)
    {
        if (lacking)
            _ = MessageBox(0, text, "Vardholm", Warning);
        else
            Console.Error.WriteLine(text);
    }

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);

    [LibraryImport("kernel32")]
    private static partial nint GetStdHandle(int which);

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, int kind);
}
