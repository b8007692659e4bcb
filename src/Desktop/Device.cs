using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;
using Vardholm.Client;

namespace Vardholm.Desktop;

/// <summary>The player's machine.</summary>
sealed partial class Device : IDevice
{
    readonly Func<SKImage> shoot;
    readonly bool window;
    string clipboard = "";

    public Device(string id, Func<SKImage> shoot, bool window)
    {
        this.shoot = shoot;
        this.window = window;
        Id = id;
    }

    public string Id { get; }
    public string Model => RuntimeInformation.OSArchitecture.ToString();
    public string System => RuntimeInformation.OSDescription;
    public string Language => LanguageOf(CultureInfo.InstalledUICulture);
    public int FrameRate { get; set; } = 60;
    public bool HasQuit { get; private set; }

    /// <summary>Told when the machine has nothing to open an address with. The clipboard holds it then.</summary>
    public Action? NotOpened { get; init; }

    public string Clipboard
    {
        get => window ? Raylib.GetClipboardText_() ?? "" : clipboard; // the library gives none when it is empty
        set
        {
            clipboard = value;
            if (window)
                Raylib.SetClipboardText(value);
        }
    }

    /// <summary>Without a frame, as large as the screen: the other windows stay in reach.</summary>
    public bool FullScreen
    {
        get => window && Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        set
        {
            if (window && value != FullScreen)
                Raylib.ToggleBorderlessWindowed();
        }
    }

    /// <summary>By the name in <see cref="LanguageInfo"/>. Chinese has one for each way to write it.</summary>
    internal static string LanguageOf(CultureInfo culture) =>
        culture.Parent.Name switch
        {
            "zh-Hans" => "Simplified_Chinese",
            "zh-Hant" => "Traditional_Chinese",
            _ => culture.EnglishName.Split(' ')[0],
        };

    static string Album =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify), "Vardholm");

    public SKImage Screenshot() => shoot();

    public string SavePicture(SKImage picture, string name)
    {
        Directory.CreateDirectory(Album);
        var path = Path.Combine(Album, Path.GetFileNameWithoutExtension(name) + ".png");
        picture.Save(path);
        return path;
    }

    public void Open(string address)
    {
        bool web = Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https";
        bool own = Path.GetDirectoryName(address) == Album && File.Exists(address);
        if (!web && !own)
            throw new ArgumentException("Only web addresses and saved pictures can be opened", nameof(address));
        var target = web ? uri!.AbsoluteUri : address;
        try
        {
            // The shell is the system's own way to open things; the address is one argument and cannot become a command.
            using var started = Process.Start(new ProcessStartInfo(target) { UseShellExecute = true });
        }
        catch (Win32Exception e) // a machine without a browser
        {
            Log.Warning($"{target} cannot be opened: {e.Message}");
            Clipboard = target;
            NotOpened?.Invoke();
        }
    }

    public void Notify(string title, string text)
    {
        string[] call =
            OperatingSystem.IsLinux() ? ["notify-send", "--app-name=Vardholm", "--", title, WebUtility.HtmlEncode(text)]
            : OperatingSystem.IsMacOS()
                ?
                [
                    "osascript",
                    "-e",
                    "on run it",
                    "-e",
                    "display notification (item 2 of it) with title (item 1 of it)",
                    "-e",
                    "end run",
                    title,
                    text,
                ]
            : [];
        if (window && OperatingSystem.IsWindows())
            FlashWindow(); // the button in the task bar
        if (!window || call is not [var program, .. var words])
            return;
        try
        {
            using var started = Process.Start(program, words);
        }
        catch (Win32Exception)
        {
            // A system without notices: the game shows it as well.
        }
    }

    static unsafe void FlashWindow() => _ = FlashWindow((nint)Raylib.GetWindowHandle(), 1);

    [LibraryImport("user32")]
    private static partial int FlashWindow(nint window, int invert);

    public void Quit() => HasQuit = true;
}
