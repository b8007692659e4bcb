/*
 * Starts the desktop game and turns its outcome into the exit code of the process. Main prepares
 * culture, proxy and terminal, then hands Run to the option reader; Run either saves pictures of
 * screens, passes the start on to a game that is already open, or goes on to Play. Play opens the
 * player's own world in the background, or takes the address of another server, and runs a session
 * on a stage. The world, the session and the window depend on each other, so the order in which
 * they are closed matters.
 */
using System.Globalization;
using System.Net.Sockets;
using System.Text;
using Vardholm.Client;
using Vardholm.LocalServer;

namespace Vardholm.Desktop;

static class Program
{
    /// <summary>
    /// Differs from the code for other failures, so a caller can tell a missing display from a game
    /// that broke.
    /// </summary>
    public const int NoDisplay = 3;
    const int Failed = 1;

    /// <summary>The same each time, so that friends find the world again.</summary>
    public const int PortForFriends = 7300;

    static int Main(string[] args)
    {
        // Numbers in files and requests look the same on every machine.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        // Wraps the system's proxy so that requests to loopback addresses go direct; the player's
        // own world is reached that way.
        HttpClient.DefaultProxy = new Proxy(HttpClient.DefaultProxy);
        Terminal.Borrow();
        return Options.Read(args, Run);
    }

    static int Run(Options options)
    {
        if (Libraries.Advice(window: options.Screen == null && !options.Headless) is { } advice)
            return Say(advice, Failed);
        // Stands before the display check, because saving pictures falls back to a headless stage
        // and needs no display.
        if (options.Screen != null)
            return SaveScreens(options);
        if (!options.Headless && !Display.Exists)
            return Say(Display.Advice, NoDisplay);
        var folder = new DataFolder(options.Data ?? DefaultFolder);
        // A script skips the bell and runs even beside an open game. Otherwise a plain second
        // start counts as success, with code 0, while one that asks for friends or another server
        // fails, since the open game cannot take those options over.
        if (options.Script == null && Doorbell.Ring(folder.Path, options.Link).GetAwaiter().GetResult())
            return options is { Friends: false, Server: null }
                ? 0 // the game is open, and now in front
                : Say("The game is already open. Close it first: only then can it let friends in or join another world.", Failed);
        if (options.Data == null)
            folder.MakePrivate(); // one that the player names is as open as he makes it
        try
        {
            return Play(options, folder);
        }
        catch (Exception e)
        {
            // The message names the crash file only if writing it succeeded.
            bool kept = folder.Write("crash.txt", Encoding.UTF8.GetBytes($"{DateTime.UtcNow:u}\n{e}\n"));
            var where = kept ? $"\nWhat happened is written in {Path.Combine(folder.Path, "crash.txt")}." : "";
            return Say($"The game had to end: {e.Message}{where}", Failed);
        }
    }

    static int Play(Options options, DataFolder folder)
    {
        // Door and journal are declared outside the try, so they are disposed after its finally
        // block: the journal can still take what the world logs while it closes.
        using var door = new Doorbell(folder.Path);
        using var journal = new Journal(folder);
        var clock = new WorldClock();
        var notices = new Notices { KeepsWorld = options.Server == null };
        var player = PlayerFiles.Of(folder, isGuest: options.Server != null);
        // The world opens and the map's models are made while the window opens.
        _ = Task.Run(MapArt.Prepare);
        // Stays null when the player joins another server. If the own world fails to open, the
        // task yields null and the address for the session becomes empty text.
        var world = options.Server == null ? Task.Run(() => OpenWorld(options, folder, player.Id, journal, clock, notices)) : null;
        // Clients add the path as it is, so no address ends in "/".
        var accounts = world == null ? Task.FromResult(options.Server!.AbsoluteUri.TrimEnd('/')) : Task.Run(async () => (await world)?.Address ?? "");
        try
        {
            var (width, height) = options.Size;
            using IStage stage = options.Headless ? new HeadlessStage(width, height) : new WindowStage(width, height);
            // Only a real window without a script or a given size has its place restored and kept,
            // so a run with a forced size does not overwrite the player's choice.
            var place = stage is WindowStage && options.Script == null && !options.SizeGiven ? new WindowPlace(player.Choices) : null;
            place?.Restore();
            var audio = options.Headless ? new SilentAudio() : Speaker.Open(folder, journal);
            using var speaker = audio as Speaker;
            // Declared last, so disposed first: its farewell to the server still needs the stage
            // and the running world.
            using var session = new Session(player, accounts, notices, journal, stage, audio, clock, options.Developer ? Environnement.dev : null);
            // Must follow the session, whose constructor builds the game scene; the manager is
            // used here without a null check.
            GameManager.instance!.deepLinkManager.OnDeepLinkActivated(options.Link);
            _ = door.Answer(link =>
            {
                stage.ComeToFront();
                GameManager.instance!.deepLinkManager.OnDeepLinkActivated(link);
            });
            int code = options.Script == null ? session.Play() : session.Follow(options.Script, options.Newcomer);
            place?.Keep();
            // For the player this is the end. The session still has to tell the server of his last deeds.
            door.IsClosing = true;
            stage.Hide();
            speaker?.Hush();
            return code;
        }
        finally
        {
            // Runs after the session is disposed, so its last requests find the world open.
            // Waiting here keeps the process from ending before the world has closed.
            Task.Run(async () =>
                {
                    if (world != null && await world is { } open)
                        await open.DisposeAsync();
                })
                .Wait();
        }
    }

    /// <summary>None when it cannot be opened. The player is told why.</summary>
    static async Task<GameServer?> OpenWorld(Options options, DataFolder folder, string owner, Journal journal, WorldClock clock, Notices notices)
    {
        try
        {
            var server = await GameServer.Start(
                new()
                {
                    DataFolder = Path.Combine(folder.Path, "world"),
                    Seed = options.Seed,
                    Owner = new(owner, DeviceId.Of(folder, DeviceId.Guest)),
                    Friends = options.Friends,
                    Port = options.Friends ? PortForFriends : 0,
                    DeveloperMode = options.Developer,
                    Onboarding = options.Script == null || options.Newcomer,
                    Log = journal.Write,
                    Clock = clock,
                    Troubled = trouble =>
                        notices.Tell(
                            trouble switch
                            {
                                WorldTrouble.BegunAnew => Notices.WorldBegunAnew,
                                WorldTrouble.ClockLeapt => Notices.ClockLeapt,
                                WorldTrouble.NotSaved => Notices.WorldNotSaved,
                                _ => Notices.DiskFull,
                            }
                        ),
                }
            );
            if (options.Script != null)
                clock.CatchUp(server.Now); // scripts before may have slept
            if (options.Friends)
                Terminal.Say(server.Invitation);
            return server;
        }
        catch (Exception e)
        {
            journal.Write($"The world cannot be opened: {e}");
            // The socket error may be wrapped in others, so the innermost exception is examined.
            // With friends invited, a second program on port 7300 gives VH_FRIENDS_TAKEN.
            var reason = e switch
            {
                WorldInUseException => "VH_WORLD_IN_USE",
                _ when e.GetBaseException() is SocketException { SocketErrorCode: SocketError.AddressAlreadyInUse } => "VH_FRIENDS_TAKEN",
                _ => "VH_WORLD_CLOSED",
            };
            // Set before null is returned, so the reason is already there when the empty address
            // reaches the session.
            notices.Closed = (reason, e.Message);
            return null;
        }
    }

    /// <summary>Models need the graphics library; without a display their place stays plain.</summary>
    static int SaveScreens(Options options)
    {
        var (width, height) = options.Size;
        using IStage stage = Display.Exists ? new WindowStage(width, height, hidden: true) : new HeadlessStage(width, height);
        bool all = options.Screen == "all";
        // A failure sets the code but does not stop the loop: if one of ten screens fails, the
        // other nine are still saved and the result is 1.
        int code = 0;
        Fonts.Language = options.Language;
        if (Fonts.Missing is { } script)
            try
            {
                // Wait wraps a failure in an AggregateException, hence the inner message below.
                FarFonts.Get(script).Wait();
            }
            catch (AggregateException e)
            {
                code = Say($"The pictures are in English, as the letters cannot be fetched: {e.InnerException!.Message}", Failed);
            }
        foreach (var name in all ? [.. Gallery.Screens.Keys] : new[] { options.Screen! })
            try
            {
                var scene = Gallery.Open(name, Filling.Loaded, stage.Renderer, options.Language);
                using var picture = stage.Shot(scene);
                // With "all" the output is a folder that gets one file per screen; otherwise it is
                // the file itself.
                picture.Save(all ? Path.Combine(options.Out!, name + ".png") : options.Out!);
                scene.Quit();
            }
            catch (Exception e)
            {
                // An unknown screen name needs only its message; any other error is printed whole,
                // with its stack.
                code = Say(e is KeyNotFoundException && !Gallery.Screens.ContainsKey(name) ? e.Message : $"{name}: {e}", Failed);
            }
        return code;
    }

    /// <summary>Where the system keeps the files of the user's programs. That folder need not exist yet.</summary>
    static string DefaultFolder =>
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            "vardholm"
        );

    /// <summary>
    /// Hands the code back so that callers can report and return in one expression.
    /// </summary>
    static int Say(string text, int code)
    {
        Terminal.Say(text);
        return code;
    }
}
