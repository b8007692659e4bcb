/*
 * Follows the hub from loading to the running game and through restarts. The constructor gives it
 * a player past the tutorial, a main city and three neutral cities; BuildMap then stands in for
 * the arrival of the region, which is what lets loading finish. Tests that need a running game
 * call BuildMap first, the others look at the hub while it is still loading. After a restart the
 * state is read through test.hub, since the field keeps the hub that the constructor found.
 */
namespace Vardholm.Client.Tests;

public sealed class LoadingTests : IDisposable
{
    static readonly Loc home = new(0, 0),
        first = new(2, 0),
        second = new(5, 0);
    readonly TestScene test = TestScene.WithHub();
    readonly GameManager hub;

    public LoadingTests()
    {
        hub = test.hub;
        test.Step(2);
        hub.gameInfo.pFUserData.haveFinishedTutorial = true;
        hub.gameData.player = new()
        {
            _id = "me",
            mainCityLoc = home,
            cities = [home],
        };
        hub.gameData.citiesData[home] = new() { cityType = TileTypes.MainCity };
        foreach (var at in new[] { first, second, new Loc(9, 0) })
            hub.gameData.citiesData[at] = new()
            {
                cityType = TileTypes.NeutralCity,
                gotMainCity = true,
                mainCityPos = home,
                armyAmount = 7,
            };
    }

    public void Dispose() => test.Dispose();

    /// <summary>
    /// Raises MainRegionLoaded by hand after the download is asked for, then gives the scene five
    /// steps to carry loading to its end.
    /// </summary>
    void BuildMap()
    {
        hub.DownloadRegion();
        UIEventManager.TriggerEvent(Events.MainRegionLoaded);
        test.Step(5);
    }

    [Fact]
    public void The_map_opens_the_game()
    {
        // The listener has to be there before the map is built, or the event would go by unheard.
        var opened = test.Hear(nameof(FSMEvents.EventsName.LoadComplete));
        Assert.Equal(9000, GameSettings.requestTimeOut);
        BuildMap();
        Assert.Single(opened);
        Assert.True(hub.gameInfo.GameIsLoaded && hub.synchronizer.IsSynchronizeActive);
        // The time allowed for a request falls from 9000 to 3000 once the game runs, and a restart
        // must bring the 9000 back.
        Assert.Equal((3000, 1), (GameSettings.requestTimeOut, test.preferences.Int(TutorialController.Done)));

        // Several rounds, so that a restart is also tried on a hub that came from a restart and
        // has not finished loading.
        for (int i = 0; i < 3; i++)
        {
            test.hub.RestartGame();
            test.Step(3);
            Assert.Equal((9000, false), (GameSettings.requestTimeOut, test.hub.gameInfo.GameIsLoaded));
        }
    }

    /// <summary>What is known of a server, and its art, lie outside the scene.</summary>
    [Fact]
    public void A_restart_forgets_what_the_server_has_told_but_not_the_link_that_is_still_to_be_followed()
    {
        // The variable keeps the old price while the setting goes up by one, so the setting can
        // only match it again if the restart puts it back.
        int price = GameSettings.bookmarkPrice++;
        Icons.Deliver("delivered", SkiaSharp.SKImage.Create(new(8, 8)));
        hub.deepLinkManager.OnDeepLinkActivated("link");
        hub.deepLinkManager.Init(); // loading has come so far
        hub.RestartGame();
        test.Step(3);
        Assert.Equal((price, false, "link"), (GameSettings.bookmarkPrice, Icons.Has("delivered"), test.hub.deepLinkManager.Waiting.Single()));
    }

    [Fact]
    public void No_tap_gets_through_while_the_game_ends_though_its_last_order_is_answered()
    {
        // Locked means that the first child of the blocker's node is active.
        bool IsLocked() => test.scene.First<LoadingBlocker>()!.Node.Children[0].Active;
        BuildMap();
        Assert.False(IsLocked());
        hub.RestartGame();
        Assert.True(IsLocked());
        // An order answered late sends this unlock, and it must not lift the lock that the restart
        // has set.
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
        Assert.True(IsLocked());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_notice_of_an_arrival_lasts_only_while_an_army_marches(bool marches)
    {
        var told = test.Hear(Events.LocalNotice);
        // Due after one second, while the test waits for two: without a marching army the notice
        // has to be dropped before then.
        hub.notificationManager.Schedule("Arrived", "", TimeSpan.FromSeconds(1));
        if (marches)
            hub.gameData.dataMovements.from["army"] = new PvpMovementData();
        BuildMap();
        test.Wait(2);
        Assert.Equal(marches, told.Count > 0);
    }

    [Fact]
    public void Closing_the_window_during_a_restart_leaves_the_files_as_they_were()
    {
        BuildMap();
        hub.RestartGame();
        // Written after the restart has begun, so a save on quitting would replace these bytes
        // with the state of the game that is ending.
        test.files.Write("files/battleReport.json", "kept"u8);
        test.scene.Quit();
        Assert.Equal("kept"u8.ToArray(), test.files.Read("files/battleReport.json"));
    }

    /// <summary>There is neither an address nor a token yet; the channel would end in a dialog.</summary>
    [Fact]
    public void A_hiccup_of_the_line_while_loading_leaves_the_channel_to_the_loading()
    {
        hub.OnGameReconnect();
        Assert.False(hub.popup.PopupIsActive);
    }

    [Fact]
    public void Nothing_starts_after_a_loading_error()
    {
        // The error comes first; the region that arrives afterwards must start neither the game
        // nor the synchronizer.
        hub.mainScreen.ThrowLoadingError("X", "broken");
        BuildMap();
        Assert.False(hub.gameInfo.GameIsLoaded || hub.synchronizer.IsSynchronizeActive);
    }

    [Fact]
    public void Waits_for_the_camps_where_there_are_some()
    {
        // One league with marauders is enough for the camps to be asked for, and loading must
        // still come to its end.
        GameSettings.leagueSettings = [new() { marauders = true }];
        var asked = test.Hear(Events.StartMarauder);
        BuildMap();
        Assert.Single(asked);
        Assert.True(hub.gameInfo.GameIsLoaded);
    }

    [Fact]
    public void A_second_hub_goes_away()
    {
        var other = test.Add(new GameManager(test.files, test.preferences));
        Assert.Null(other.Scene);
        Assert.Same(hub, GameManager.instance);
        // The count stays at one, so the hub that was turned away has not counted itself as a
        // connection.
        Assert.Equal(1, test.preferences.Int("CONNECTION_COUNT"));
    }

    [Theory]
    [InlineData("10", 199, 7, 7)]
    [InlineData("26", 219, 0, 86)]
    [InlineData("35", 436, 20, 0)]
    [InlineData("", 200, 7, 7)]
    public void The_onboarding_goes_on_where_it_was_left(string step, int army, int atFirst, int atSecond)
    {
        hub.tutorialFSM.Init();
        var anew = test.Hear(Events.StartTutorialEvent);
        var checkpoint = new TutorialCheckpoint(hub.gameData, hub.tutorialFSM, hub.tutorialController);
        checkpoint.Reset();
        // A stored step sets the armies for that point and stays silent. An empty one begins anew:
        // home has 200, both neighbours keep their 7, and OnBoarding01 is raised.
        checkpoint.Continue(step);
        Assert.Equal([army, atFirst, atSecond], new[] { home, first, second }.Select(at => hub.gameData.GetCity(at)!.armyAmount));
        Assert.Equal(step == "" ? ["OnBoarding01"] : [], anew);
    }
}
