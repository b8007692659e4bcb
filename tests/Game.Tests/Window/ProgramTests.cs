using System.Diagnostics;
using System.Text.Json;
using SkiaSharp;
using Vardholm.LocalServer;

namespace Vardholm.Game;

/// <summary>The program as the player starts it.</summary>
public sealed class ProgramTests : IDisposable
{
    /// <summary>A new player takes the name that is proposed.</summary>
    const string enter = """
        wait text ValidateNameButton Begin
        tap ValidateNameButton
        wait state NeutralState
        """;

    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    /// <summary>Of a user who has not kept anything yet.</summary>
    string Home => Path.Combine(folder, "home");

    public void Dispose() => Directory.Delete(folder, true);

    (int Code, string Said, string Complained) Run(bool display, params string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "vardholm.dll"), .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            WorkingDirectory = folder,
        };
        start.Environment["HOME"] = Home;
        start.Environment.Remove("XDG_DATA_HOME");
        if (!display)
            start.Environment.Remove("DISPLAY");
        using var program = Process.Start(start)!;
        var (said, complained) = (program.StandardOutput.ReadToEndAsync(), program.StandardError.ReadToEndAsync());
        if (!program.WaitForExit(TimeSpan.FromMinutes(4)))
            program.Kill(entireProcessTree: true);
        return (program.ExitCode, said.Result, complained.Result);
    }

    [WindowFact]
    public void It_opens_loads_and_rests_under_a_still_screen()
    {
        var (script, picture) = (Path.Combine(folder, "script.txt"), Path.Combine(folder, "first.png"));
        File.WriteAllLines(script, [$"shot {picture}", enter, "tap Settings", .. Enumerable.Repeat("measure 3", 5)]);

        var (code, said, complained) = Run(true, "--data", Path.Combine(folder, "data"), "--size", "800x450", "--script", script);

        Assert.True(code == 0, complained);
        using var first = SKBitmap.Decode(picture);
        Assert.Equal((800, 450), (first.Width, first.Height));
        Assert.True(first.Pixels.Distinct().Take(100).Count() == 100, "the window is blank");
        // A tenth of one core is the aim. At first the game still finishes what it began while it loaded; other programs run beside it.
        double processor = said.Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Min(line => JsonDocument.Parse(line).RootElement.GetProperty("processor").GetDouble());
        Assert.InRange(processor, 0, 20);
    }

    /// <summary>What a new player does first, told nothing: two minutes are enough to win a city.</summary>
    [WindowFact]
    public void A_newcomer_grows_scouts_and_conquers()
    {
        const string target = "Garham"; // the nearest city in the world of this seed
        var script = Path.Combine(folder, "road.txt");
        File.WriteAllText(
            script,
            $"""
            {enter}
            within 120
            tap city own
            wait state CityRing
            tap LevelUp
            tap LevelUp
            key Escape
            wait state NeutralState

            tap city neutral
            wait state EnemyCityCard
            tap Scout
            wait state NeutralState
            speed 4
            wait text Reports "Reports 1"
            speed 1
            tap Reports
            tap Details
            tap ShowBattlePlace

            wait state EnemyCityCard
            tap Attack
            wait state ConfirmAttack       # there is only one city to leave from
            tap ConfirmAttack
            wait state NeutralState
            expect text Armies "Armies 1"
            speed 4
            wait text Reports "Reports 1"
            speed 1
            tap Reports
            tap Details
            wait text Title "Victory at {target}"
            tap ShowBattlePlace
            wait state NeutralState

            tap {target}                   # now it obeys
            wait state CityRing
            expect text RingCity {target}
            """
        );

        var (code, _, complained) = Run(true, "--data", Path.Combine(folder, "data"), "--seed", "7", "--script", script);

        Assert.True(code == 0, complained);
    }

    /// <summary>A click for each step, as quick as the lesson takes them.</summary>
    [WindowFact]
    public void The_first_lessons_lead_to_a_realm_of_three_cities()
    {
        var script = Path.Combine(folder, "lessons.txt");
        File.WriteAllText(
            script,
            """
            tap ValidateNameButton
            within 90
            learn OnBoarding17             # the first victory
            within 180
            learn
            learn                          # the first chest: the next lesson comes by itself
            wait state OpenLootBox
            """
        );

        var (code, _, complained) = Run(true, "--data", Path.Combine(folder, "data"), "--newcomer", "--script", script);

        Assert.True(code == 0, complained);
    }

    [Fact]
    public void It_can_be_played_without_a_window()
    {
        var script = Path.Combine(folder, "script.txt");
        File.WriteAllLines(script, [enter, "tap Settings", "expect state OpenParameter", "key Escape", "expect state NeutralState"]);

        var (code, _, complained) = Run(false, "--headless", "--script", script);

        Assert.True(code == 0, complained);
        Assert.True(File.Exists(Path.Combine(Home, ".local/share/vardholm/preferences.json")), "the player's files are kept elsewhere");
    }

    /// <summary>The machine sleeps through most of it. The end is lived through; reward, podium and new league wait for the next start.</summary>
    [Fact]
    public void A_season_is_lived_from_its_start_into_the_next_one()
    {
        const double Rest = .03;
        double hours = (DateTime.UtcNow.Date.AddDays(28) - DateTime.UtcNow).TotalHours - Rest;
        string[] start = ["--data", folder, "--headless", "--script"];
        string[][] runs =
        [
            [
                enter,
                $"sleep {hours}",
                "wait state Loading",
                "wait state NeutralState",
                "speed 20",
                "wait state EndSeason",
                "speed 1",
                "wait seconds 8",
            ],
            [
                "wait state EndSeasonReward",
                "tap ClaimSeason",
                "wait seconds 8", // nobody clicks the reveal away before it has come
                "tap CloseReward",
                "tap NewSeason",
                "tap ToArms",
                "wait state OpenIdleRecruiter",
                "key Escape",
                "wait state OpenSeasonInfo",
                "tap ToArms",
                "wait state NeutralState",
                "tap Season",
                "tap League",
                "wait text LeagueName \"Silver league\"",
            ],
        ];
        foreach (var lines in runs)
            Assert.Equal(
                (0, ""),
                Run(false, [.. start, Script(string.Join('\n', lines))]) is var (code, _, complained) ? (code, complained) : default
            );
    }

    [Theory]
    [InlineData("")]
    [InlineData("/")]
    public async Task A_server_elsewhere_can_be_joined(string end)
    {
        await using var server = await GameServer.Start(new() { DataFolder = Path.Combine(folder, "elsewhere"), Log = _ => { } });

        var (code, _, complained) = Run(false, "--data", folder, "--server", server.Address + end, "--headless", "--script", Script(enter));

        Assert.True(code == 0, complained);
    }

    [Fact]
    public async Task A_world_that_is_open_already_is_named_as_the_reason()
    {
        await using var first = await GameServer.Start(new() { DataFolder = Path.Combine(folder, "world"), Log = _ => { } });

        var (code, _, complained) = Run(false, "--data", folder, "--headless", "--script", Script(Says("VH_WORLD_IN_USE") + "\ntap Quit"));

        Assert.StartsWith("the game ended before the script did", complained.Split(": ", 2)[1].Trim());
    }

    [Fact]
    public void A_new_world_in_place_of_a_damaged_one_is_told()
    {
        Directory.CreateDirectory(Path.Combine(folder, "world"));
        File.WriteAllText(Path.Combine(folder, "world", "world.json"), "{");

        var (code, _, complained) = Run(false, "--data", folder, "--headless", "--script", Script($"{Says("VH_WORLD_ANEW")}\ntap OK\n{enter}"));

        Assert.True(code == 0, complained);
    }

    string Script(string lines)
    {
        var file = Path.Combine(folder, "script.txt");
        File.WriteAllText(file, lines);
        return file;
    }

    static string Says(string key)
    {
        using var texts = JsonDocument.Parse(Assets.Bytes("Texts/English/Startup"));
        return $"wait text DialogText \"{texts.RootElement.GetProperty(key)}\"";
    }

    [Fact]
    public void Without_a_display_it_says_so_in_one_sentence()
    {
        var (code, _, complained) = Run(false, "--data", folder);

        Assert.Equal(3, code);
        Assert.StartsWith("There is no display", complained);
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
