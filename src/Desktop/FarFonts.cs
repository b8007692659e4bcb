using System.Diagnostics;
using Vardholm.Client;

namespace Vardholm.Desktop;

/// <summary>
/// Fetches the letters of Japanese, Chinese or Korean once the player chooses such a language, or somebody writes to him in it. The game
/// goes on meanwhile, with its own texts in English.
/// </summary>
sealed class FarFonts(Texts texts, Notices notices)
{
    readonly HashSet<string> onTheWay = [];

    /// <summary>Where the program goes on: the game that lacks the letters may begin anew before they are here.</summary>
    readonly SynchronizationContext program = SynchronizationContext.Current!;

    public void FetchOwn()
    {
        if (Fonts.Missing is { } script)
            Fetch(script);
    }

    public void Fetch(string script) => program.Post(_ => Bring(script), null);

    async void Bring(string script)
    {
        if (!onTheWay.Add(script))
            return;
        try
        {
            await Get(script);
            texts.Language = texts.Language; // what was laid out without them
            UIEventManager.TriggerEvent(Events.NotAutoLanguageChangeTrigger, "null"); // and written
        }
        catch (Exception e)
        {
            Log.Warning($"The font {script} cannot be fetched: {e.Message}");
            if (script == Fonts.Missing)
                notices.Tell(Notices.LettersMissing);
        }
        finally
        {
            onTheWay.Remove(script);
        }
    }

    /// <summary>These fonts are heavy, so the build does without them.</summary>
    public static async Task Get(string script)
    {
        var package = $"@expo-google-fonts/noto-sans-{script.ToLowerInvariant()}";
        var room = Directory.CreateDirectory(Path.Combine(Fonts.Folder, "new-" + script)).FullName;
        try
        {
            await Npm(
                "install",
                "--prefix",
                room,
                "--no-audit",
                "--no-fund",
                "--ignore-scripts",
                "--no-package-lock",
                "--silent",
                package + "@0.4.3"
            );
            foreach (var font in Directory.EnumerateFiles(Path.Combine(room, "node_modules", package, "500Medium"), "*.ttf"))
                File.Move(font, Path.Combine(Fonts.Folder, Path.GetFileName(font)), true);
            Fonts.Refresh();
        }
        finally
        {
            Directory.Delete(room, true);
        }
    }

    static async Task Npm(params string[] order)
    {
        // On Windows it is a script, and only the shell finds it.
        var start = OperatingSystem.IsWindows() ? new ProcessStartInfo("cmd", ["/c", "npm", .. order]) : new ProcessStartInfo("npm", order);
        start.CreateNoWindow = start.RedirectStandardError = true;
        using var npm = Process.Start(start) ?? throw new IOException("nothing was started");
        var said = await npm.StandardError.ReadToEndAsync();
        await npm.WaitForExitAsync();
        if (npm.ExitCode != 0)
            throw new IOException(said.Trim());
    }
}
