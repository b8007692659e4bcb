using System.Diagnostics;
using Vardholm.Client;

namespace Vardholm.Desktop;

/// <summary>Fetches the letters of Japanese, Chinese or Korean once the player chooses such a language. Until they are here, texts are English.</summary>
sealed class FarFonts(Texts texts, Notices notices)
{
    readonly HashSet<string> onTheWay = [];

    public async void Fetch()
    {
        if (Fonts.Missing is not { } script || !onTheWay.Add(script))
            return;
        try
        {
            await Get(script);
            Fonts.Refresh();
            texts.Language = texts.Language; // what was laid out in English
        }
        catch (Exception e)
        {
            Log.Warning($"The font {script} cannot be fetched: {e.Message}");
            notices.Tell(Notices.LettersMissing);
        }
        finally
        {
            onTheWay.Remove(script);
        }
    }

    static async Task Get(string script)
    {
        using var get =
            Process.Start(new ProcessStartInfo("sh", [Path.Combine(Fonts.Folder, "get"), script]) { RedirectStandardError = true })
            ?? throw new IOException("nothing was started");
        var said = await get.StandardError.ReadToEndAsync();
        await get.WaitForExitAsync();
        if (get.ExitCode != 0)
            throw new IOException(said.Trim());
    }
}
