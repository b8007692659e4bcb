/*
 * Starts the program under various arguments and surroundings and judges it from outside, by its
 * exit code, its error output and the files it leaves. Where a test needs something in the way,
 * such as a server that holds the world, a taken port or a damaged file, it sets that up in its
 * own process before calling Run. The scripts check what is on the screen, so exit code 0 means
 * that their expectations came true. Reading an address is tested directly, without a second
 * process.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text.Json;
using Vardholm.Desktop;
using Vardholm.LocalServer;

namespace Vardholm.Game;

/// <summary>
/// Tests of one collection run one after another, so these do not start their programs side by
/// side.
/// </summary>
[Collection("The program")]
public sealed class ProgramTests : ProgramRun
{
    [Fact]
    public void It_can_be_played_without_a_window()
    {
        Told["http_proxy"] = "http://127.0.0.1:9"; // the way out of a company's network, which does not lead back in
        // Nobody creates this directory, so the program has to manage with a temporary folder that
        // does not exist.
        Told["TMPDIR"] = Path.Combine(folder, "gone");
        var script = Path.Combine(folder, "script.txt");
        File.WriteAllLines(script, [enter, "tap Settings", "expect state OpenParameter", "key Escape", "expect state NeutralState"]);

        // Without --data the program chooses the place itself. Run sets HOME and removes
        // XDG_DATA_HOME, which is why the files are looked for under .local/share in Home.
        var (code, _, complained) = Run(false, "--headless", "--script", script);

        Assert.True(code == 0, complained);
        var kept = Path.Combine(Home, ".local/share/vardholm");
        Assert.True(File.Exists(Path.Combine(kept, "preferences.json")), "the player's files are kept elsewhere");
        // The modes must match exactly: a single right for the group or for others fails the test.
        // Windows has no such modes, and asking for them there throws.
        if (!OperatingSystem.IsWindows())
            foreach (var place in new[] { kept, Path.Combine(kept, "world") })
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(place));
    }

    [Theory]
    [InlineData("")]
    [InlineData("/")]
    public async Task A_server_elsewhere_can_be_joined(string end)
    {
        // Runs inside the test process and keeps its world apart from the program's own data
        // folder.
        await using var server = await GameServer.Start(new() { DataFolder = Path.Combine(folder, "elsewhere"), Log = _ => { } });

        var (code, _, complained) = Run(false, "--data", folder, "--server", server.Address + end, "--headless", "--script", Script(enter));

        Assert.True(code == 0, complained);
    }

    /// <summary>
    /// Without a protocol, http and port 7300 are filled in; with one, the port stays that of the
    /// protocol. Port 80 vanishes from the result because AbsoluteUri leaves out a default port.
    /// Null stands for an address that is not accepted.
    /// </summary>
    [Theory]
    [InlineData("192.168.1.5:7300", "http://192.168.1.5:7300/")]
    [InlineData("localhost:7300", "http://localhost:7300/")]
    [InlineData("https://example.org", "https://example.org/")]
    [InlineData(" 192.168.1.5/ ", "http://192.168.1.5:7300/")]
    [InlineData("[fd00::5]", "http://[fd00::5]:7300/")]
    [InlineData("example.org:80", "http://example.org/")]
    [InlineData("example.org/east", "http://example.org:7300/east")]
    [InlineData("ftp://example.org", null)]
    [InlineData("", null)]
    public void An_address_needs_neither_protocol_nor_port(string written, string? meant)
    {
        string? read = null;
        // The callback only catches the address; the number it returns merely satisfies the
        // signature. If it is not called, or gets no server, read stays null.
        Options.Read(["--server", written], options => (read = options.Server?.AbsoluteUri)?.Length ?? 0);
        Assert.Equal(meant, read);
    }

    [WindowFact]
    public void Who_wants_another_world_while_the_game_is_open_is_told_to_close_it()
    {
        // Takes the part of a game already open on this folder. A plain second start then ends
        // with 0, but one that asks for another world ends with 1.
        using var door = new Doorbell(folder);
        _ = door.Answer(_ => { });
        Assert.Equal(0, Run(true, "--data", folder).Code);
        foreach (
            var wish in (string[][])
                [
                    ["--friends"],
                    ["--server", "localhost:7300"],
                ]
        )
        {
            var (code, _, complained) = Run(true, ["--data", folder, .. wish]);
            Assert.Equal(1, code);
            Assert.StartsWith("The game is already open. Close it first", complained);
        }
    }

    [Fact]
    public async Task Scripts_skip_the_first_lessons_on_any_server()
    {
        await using var server = await GameServer.Start(
            new()
            {
                DataFolder = Path.Combine(folder, "elsewhere"),
                Onboarding = true,
                Log = _ => { },
            }
        );

        // The server has lessons switched on, so the script reaches NeutralState and the settings
        // only if they are skipped.
        string[] lines = [enter, "tap Settings", "expect state OpenParameter"];
        var (code, _, complained) = Run(
            false,
            "--data",
            folder,
            "--server",
            server.Address,
            "--headless",
            "--script",
            Script(string.Join('\n', lines))
        );

        Assert.True(code == 0, complained);
    }

    [Fact]
    public void A_script_sleeps_as_long_in_a_world_where_another_has_slept()
    {
        // Only the first run meets a new player, so only its script accepts a name; the second
        // finds the world as the first left it.
        const string sleep = "wait state NeutralState\nsleep 8";
        var begin = DateTime.UtcNow;
        foreach (var lines in (string[])[$"{enter}\n{sleep}", sleep])
            Assert.Equal("", Run(false, "--data", folder, "--headless", "--script", Script(lines)).Complained);

        using var world = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, "world", "world.json")));
        // Two sleeps of 8 hours add up to 16, and the hour above that leaves room for the real
        // time of both runs. Had the second sleep been counted from the wall clock, the result
        // would be near 8.
        Assert.InRange((world.RootElement.GetProperty(nameof(World.SavedAt)).GetDateTime() - begin).TotalHours, 16, 17);
    }

    [Fact]
    public void A_server_that_cannot_be_reached_is_named()
    {
        // The test counts on nothing listening at this port. The same address replaces {0} in the
        // expected text, so the message has to name it.
        const string nobody = "http://127.0.0.1:9";
        var says = Says("VH_SERVER_AWAY").Replace("{0}", nobody);

        var (code, _, complained) = Run(false, "--data", folder, "--server", nobody, "--headless", "--script", Script(says));

        Assert.True(code == 0, complained);
    }

    [Fact]
    public async Task A_world_that_is_open_already_is_named_as_the_reason()
    {
        // Holds the very folder that the program opens under --data, so the program finds its
        // world in use.
        await using var first = await GameServer.Start(new() { DataFolder = Path.Combine(folder, "world"), Log = _ => { } });

        var (code, _, complained) = Run(false, "--data", folder, "--headless", "--script", Script(Says("VH_WORLD_IN_USE") + "\ntap Quit"));

        // What stands before the first colon and space is cut off. This complaint shows that the
        // dialog came and that Quit ended the game; a text that never appeared would not get as
        // far as the tap.
        Assert.StartsWith("the game ended before the script did", complained.Split(": ", 2)[1].Trim());
    }

    [Fact]
    public void A_second_game_for_friends_says_that_there_is_one()
    {
        // Port 7300 is taken either way: by this listener, or by whoever made Start throw.
        using var first = new TcpListener(IPAddress.Any, 7300);
        try
        {
            first.Start();
        }
        catch (SocketException)
        {
            // There is one indeed.
        }

        var (code, _, complained) = Run(false, "--data", folder, "--friends", "--headless", "--script", Script(Says("VH_FRIENDS_TAKEN")));

        Assert.True(code == 0, complained);
    }

    [Fact]
    public void A_new_world_in_place_of_a_damaged_one_is_told()
    {
        Directory.CreateDirectory(Path.Combine(folder, "world"));
        // An opening brace alone is not valid JSON, so the world cannot be read. Once the message
        // is confirmed, the script has to name a player again, as in any new world.
        File.WriteAllText(Path.Combine(folder, "world", "world.json"), "{");

        var (code, _, complained) = Run(false, "--data", folder, "--headless", "--script", Script($"{Says("VH_WORLD_ANEW")}\ntap OK\n{enter}"));

        Assert.True(code == 0, complained);
    }

    [Fact]
    public void Whoever_closes_the_terminal_leaves_the_game_as_by_its_window()
    {
        if (OperatingSystem.IsWindows())
            return;
        var ready = Path.Combine(folder, "ready.png");
        Meanwhile = program =>
        {
            // The picture is taken after the name is accepted, so its file tells that the game is
            // running and the script has gone on to its long wait. Checking for an exit keeps a
            // failed start from looping forever.
            while (!File.Exists(ready) && !program.HasExited)
                Thread.Sleep(20);
            Process.Start("kill", ["-HUP", $"{program.Id}"]).WaitForExit();
        };

        var (_, _, complained) = Run(false, "--data", folder, "--headless", "--script", Script($"{enter}\nshot {ready}\nwait seconds 60"));

        // A process simply killed by the signal would write nothing, so this sentence shows that
        // the program ended in its own way.
        Assert.Contains("the game ended before the script did", complained);
    }

    /// <summary>
    /// Takes the wording from the game's own texts, so a changed sentence needs no change here. An
    /// unknown key throws and fails the test at once.
    /// </summary>
    static string Says(string key)
    {
        using var texts = JsonDocument.Parse(Assets.Bytes("Texts/English/Startup"));
        return $"wait text DialogText \"{texts.RootElement.GetProperty(key)}\"";
    }

    [Fact]
    public void Without_a_display_it_says_so_in_one_sentence()
    {
        // Run removes DISPLAY, and without --headless the program still wants a window.
        var (code, _, complained) = Run(false, "--data", folder);

        Assert.Equal(3, code);
        Assert.StartsWith("There is no display", complained);
        // Lines of a .NET stack trace begin like this, so an unhandled exception would be noticed.
        Assert.DoesNotContain("   at ", complained);
    }

    [Fact]
    public void Wrong_arguments_are_explained()
    {
        var (code, _, complained) = Run(false, "--size", "huge");

        Assert.NotEqual(0, code);
        Assert.Contains("--size takes a width and a height", complained);
    }
}
