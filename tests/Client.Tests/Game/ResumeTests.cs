/*
 * Checks what the hub does when the player comes back after a pause. The constructor prepares a
 * server that agrees with the client on time, season and version, so that a restart in a test has
 * one cause: the pause, the clock or the answer which that test changes. Restarts are counted
 * through the scene's Renewed event. Tests that expect the hub to react call synchronizer.Init
 * first, for without it a return to the game does nothing.
 */
namespace Vardholm.Client.Tests;

public sealed class ResumeTests : IDisposable
{
    readonly TestScene test = TestScene.WithHub();
    readonly GameManager hub;
    int restarts;

    public ResumeTests()
    {
        hub = test.hub;
        hub.NetworkSettings.versionNumber = "2.1.0";
        test.Step(2);
        hub.NetworkSettings.SetupUrl(new() { urlApi = "http://game", urlTile = "http://game" });
        hub.gameData.player = new() { _id = "me" };
        test.scene.Renewed += () => restarts++;
        // Worked out anew for each call, so the server's time moves along with the scene's clock.
        test.server.Answer("/dateNow/", _ => (200, $"{new DateTimeOffset(test.scene.Clock.Utc).ToUnixTimeMilliseconds()}"));
        test.server.Answer("/setting/", """[{"name":"idGeneration","value":"one"}]""");
        // The same season as in the answer above; any difference would restart the game.
        GameSettings.idGeneration = "one";
        hub.accounts = Task.FromResult("http://accounts");
        test.server.Answer("/Client/ExecuteCloudScript", """{"code":200,"data":{"FunctionResult":{"versions":{"editor":{"versions":["2.1.0"]}}}}}""");
    }

    public void Dispose() => test.Dispose();

    /// <summary>
    /// Loses the focus, lets the time pass and takes the focus back; the twenty steps leave room
    /// for the requests and their answers.
    /// </summary>
    void Leave(double seconds)
    {
        test.scene.Focus(false);
        test.scene.Step(seconds);
        test.scene.Focus(true);
        test.Step(20);
    }

    /// <summary>
    /// The limit lies between 899 and 900.1 seconds, about a quarter of an hour. A shorter pause
    /// keeps the game and leaves push_count saved.
    /// </summary>
    [Theory]
    [InlineData(5, false)]
    [InlineData(899, false)]
    [InlineData(900.1, true)]
    public void A_long_pause_starts_the_game_anew(double seconds, bool restarted)
    {
        hub.synchronizer.Init(hub.gameData);
        hub.socket.Open();
        Leave(seconds);
        Assert.Equal(restarted ? 1 : 0, restarts);
        Assert.Equal(!restarted, test.Saved("push_count") != null);
    }

    /// <summary>The frames know nothing of the time that the machine has slept.</summary>
    [Theory]
    [InlineData(300, false)]
    [InlineData(600, false)] // not twice the time
    [InlineData(8 * 3600, true)]
    [InlineData(-3 * 3600, false)]
    [InlineData(74 * 365 * 24 * 3600.0, false)] // nobody sleeps for 74 years: the server's time stays
    public void A_clock_that_leaps_counts_as_a_pause_and_never_turns_time_back(double seconds, bool restarted)
    {
        hub.synchronizer.Init(hub.gameData);
        hub.socket.Open();
        // The time the game should show afterwards. A leap of 300 seconds moves it by 300, but a
        // leap back, or one beyond 1e8 seconds (some three years), leaves it where it was.
        var now = Utils.dateNow.AddSeconds(seconds is < 0 or > 1e8 ? 0 : seconds);
        test.server.Answer("/dateNow/", $"{new DateTimeOffset(now).ToUnixTimeMilliseconds()}");
        // The frame lasts a tenth of a second while the machine's clock leaps by the whole span.
        test.scene.Step(.1, test.scene.Clock.Utc.AddSeconds(seconds));
        Assert.Equal(now, Utils.dateNow, TimeSpan.FromSeconds(1));
        test.Step(20);
        Assert.Equal(restarted ? 1 : 0, restarts);
        // The server is asked in all these cases, also where no restart follows.
        Assert.Contains(test.server.Asked, call => call.Contains("dateNow"));
    }

    [Theory]
    [InlineData("""[{"name":"idGeneration","value":"two"}]""")]
    [InlineData("no list")]
    public void So_does_another_season_even_in_the_onboarding(string settings)
    {
        hub.synchronizer.Init(hub.gameData);
        hub.gameInfo.SetInTutorial(true);
        test.server.Answer("/setting/", settings);
        // Five seconds are far below the limit, so the restart comes from the settings alone; an
        // answer that cannot be read counts like another season.
        Leave(5);
        Assert.Equal(1, restarts);
    }

    [Theory]
    [InlineData("""{}""")]
    [InlineData("""[1]""")]
    [InlineData("""{"FunctionResult":"no record"}""")]
    [InlineData("""{"FunctionResult":{"versions":{"editor":{"versions":[]}}}}""")]
    public void Who_cannot_be_told_his_server_may_restart(string data)
    {
        hub.synchronizer.Init(hub.gameData);
        // With two dollar signs only double braces insert a value, so the single ones stay part of
        // the JSON.
        test.server.Answer("/Client/ExecuteCloudScript", $$"""{"code":200,"data":{{data}}}""");
        Leave(5);
        Assert.Contains(Gallery.Labels(hub.popup.guiPopup.Node), label => label.Shows == Utils.Text("VH_HTTP_ERROR_500"));
    }

    [Fact]
    public void Before_the_game_has_begun_nothing_happens()
    {
        // Longer than the pause that restarts a running game, yet the server is not even asked for
        // the time.
        Leave(1000);
        Assert.DoesNotContain(test.server.Asked, call => call.Contains("dateNow"));
        Assert.Equal(0, restarts);
    }

    [Fact]
    public void A_new_season_forgets_all_but_the_player()
    {
        test.preferences.Set("USER_ID", "me");
        test.preferences.Set("MusicVolume", 3);
        LocalDataHelper.CleanLocalDataToANewSeason(false);
        // The test sets no VERSION itself, so cleaning has to leave one behind.
        Assert.Equal(("me", true), (test.preferences.Text("USER_ID"), test.preferences.Has("VERSION")));
        Assert.False(test.preferences.Has("MusicVolume"));
    }

    [Fact]
    public void Cleaning_the_cache_leaves_the_players_choices()
    {
        test.preferences.Set("MusicVolume", 3);
        test.files.Write("files/chat.bytes", "old"u8);
        hub.CleanCache();
        Assert.Null(test.files.Read("files/chat.bytes"));
        Assert.Equal(3, test.preferences.Int("MusicVolume"));
    }
}
