using System.Globalization;

namespace Vardholm.Desktop;

static class Program
{
    const int Failed = 1,
        NoDisplay = 3;

    static int Main(string[] args)
    {
        // Numbers in files and requests look the same on every machine.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        return Options.Read(args, Run);
    }

    static int Run(Options options)
    {
        var folder = new DataFolder(options.Data ?? DefaultFolder);
        try
        {
            if (!Display.Exists)
                return Say(Display.Advice, NoDisplay);
            using var session = new Session(folder, new WindowStage(options.Size.Width, options.Size.Height), new SilentAudio());
            session.Loop.Run(() => false);
            return 0;
        }
        catch (NoWindowException e)
        {
            return Say(e.Message, NoDisplay);
        }
        catch (Exception e)
        {
            folder.Write("crash.txt", System.Text.Encoding.UTF8.GetBytes($"{DateTime.UtcNow:u}\n{e}\n"));
            return Say($"The game had to end: {e.Message}\nWhat happened is written in {Path.Combine(folder.Path, "crash.txt")}.", Failed);
        }
    }

    /// <summary>Where the system keeps the files of the user's programs.</summary>
    static string DefaultFolder => Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "vardholm");

    static int Say(string text, int code)
    {
        Console.Error.WriteLine(text);
        return code;
    }
}
