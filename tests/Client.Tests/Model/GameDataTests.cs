/*
 * Checks the store of cities and players: which news may change it, what must outlast the news,
 * and how purchases, mutes and preloading work with a fake server. Each test has a fresh TestStore
 * with the player "me", whose home is already among the own cities. Where the server takes part,
 * its answers are set first, then the call is started, and Settle lets it finish before the result
 * is read. News is written into the objects already held, so a reference taken earlier shows it
 * too.
 */
namespace Vardholm.Client.Tests;

public sealed class GameDataTests : IDisposable
{
    readonly TestStore test = new();
    GameData store => test.store;

    public void Dispose() => test.Dispose();

    [Fact]
    public void Own_cities_follow_their_owner()
    {
        var at = new Loc(3, 4);
        store.UpdateCity(TestStore.City(at, "me", army: 50), true);
        var city = store.GetCity(at)!;
        Assert.Equal([TestStore.Home, at], test.me.cities);

        // The city passes to another player: it leaves the own list and takes level 5, but the
        // army of 70 is not taken over and 50 stays.
        store.UpdateCity(TestStore.City(at, "foe", army: 70, level: 5), true);
        Assert.Same(city, store.GetCity(at));
        Assert.Equal([TestStore.Home], test.me.cities);
        Assert.Equal((50, 5), (city.armyAmount, city.level));

        // News of the type MainCity also moves the player's main city to this place.
        store.UpdateCity(TestStore.City(at, "me", TileTypes.MainCity), false);
        Assert.Equal(at, test.me.mainCityLoc);
        Assert.Equal(50, city.armyAmount);
    }

    [Fact]
    public void A_city_being_levelled_up_keeps_its_level()
    {
        var (mine, other) = (new Loc(1, 1), new Loc(2, 2));
        store.UpdateCity(TestStore.City(mine, "me", level: 7), true);
        store.UpdateCity(TestStore.City(other, "me", level: 7), true);
        // Raise lifts the level from 7 to 8 at once and must come before the next news. Level 3 is
        // then ignored for this city but taken for the other.
        test.hub.cityGrowth.Raise(store.GetCity(mine)!);
        store.UpdateCity(TestStore.City(mine, "me", level: 3), true);
        store.UpdateCity(TestStore.City(other, "me", level: 3), true);
        Assert.Equal((8, 3), (store.GetCity(mine)!.level, store.GetCity(other)!.level));
    }

    [Fact]
    public void Old_players_are_queued_once_and_never_the_neutral_one()
    {
        store.UpdatePlayer(new() { _id = "foe" });
        // News under the player's own id does not touch the own player, who is kept apart from the
        // players dictionary.
        store.UpdatePlayer(new() { _id = "me", u = "Somebody" });
        Assert.Equal("Aelis", store.GetPlayer("me")!.username);
        Assert.False(store.players.ContainsKey("me"));
        Assert.Null(store.GetPlayer("stranger"));

        // After this wait the entry for foe is old enough to be queued when somebody asks for it.
        test.test.Wait(59.5);
        for (int i = 0; i < 2; i++)
            Assert.NotNull(store.GetPlayer("foe"));
        Assert.NotNull(store.GetPlayer(PlayerData.NeutralId));
        Assert.Equal(["foe"], store.GetPlayersIdsToTheNextRefresh());
        // Reading the queue empties it.
        Assert.Empty(store.GetPlayersIdsToTheNextRefresh());
    }

    [Fact]
    public void Whoever_holds_a_player_sees_its_news()
    {
        store.UpdatePlayer(new() { _id = "foe", l = 3 });
        var held = store.GetPlayer("foe")!;
        // The second update fills the object that is already held instead of putting a new one in
        // its place.
        store.UpdatePlayer(new() { _id = "foe", l = 4 });
        Assert.Equal(4, held.level);
    }

    [Fact]
    public void Sapphires_are_announced_only_when_they_change()
    {
        var heard = test.test.Hear(Events.Sapphire);
        store.AddSapphir(1200);
        store.AddSapphir(0);
        store.AddSapphir(-200);
        // Adding 0 raises no event. The thousands are parted by a no-break space, so a plain space
        // would not match.
        Assert.Equal(["1\u00a0200", "1\u00a0000"], heard);
    }

    [Fact]
    public void Muted_players_are_kept_with_the_account()
    {
        test.hub.accounts = Task.FromResult("http://accounts");
        store.AddMutedPlayers("foe", "Foe");
        // Muting the same player again adds no second entry to the saved list.
        store.AddMutedPlayers("foe", "Foe");
        Assert.True(store.IsMuted("foe"));
        Assert.Equal("""[{"id":"foe","u":"Foe"}]""", test.test.Saved("MutedPlayer"));
        store.DeleteMutedPlayers("foe");
        Assert.False(store.IsMuted("foe"));
        test.Settle();
    }

    /// <summary>
    /// At noon, a start hour of 12 has just begun today, while 13 is still to come and so counts
    /// from yesterday. The cooldown is added to that start.
    /// </summary>
    [Theory]
    [InlineData(12, "2024-03-05T12:00")] // it is noon
    [InlineData(13, "2024-03-04T13:00")]
    public void Switching_the_watcher_off_counts_from_the_last_start(int startHour, string start)
    {
        test.me.startHourWatcher = startHour;
        store.SetWatcherCooldown(default);
        Assert.Equal(DateTime.Parse(start).AddHours(GameSettings.watcherCooldownDuration), test.me.watcherCooldown);
    }

    [Theory]
    [InlineData(true, 200)]
    [InlineData(false, 700)]
    public void Supplies_are_bought_once_the_server_agrees(bool hasPaidBefore, int left)
    {
        GameSettings.leagueSettings = [new() { marauders = true }];
        (test.me.iap, test.me.sapphire) = (hasPaidBefore, 700);
        test.server.Answer("/player/supplies", """{"supplies":30}""");
        var locks = test.test.Hear(Events.BLOCK_SCREEN);
        store.PveEnergyRefill();
        test.Settle();
        // For a player with iap set the refill costs 700 - 200 = 500 sapphires; without it the 700
        // stay. The supplies take the number that the server answers.
        Assert.Equal((left, 30), (test.me.sapphire, test.me.pveSupplies));
        Assert.Equal(["lock", "unlock"], locks);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(120)]
    public void The_next_advert_for_supplies_is_offered_after_the_pause_that_the_server_names(int minutes)
    {
        GameSettings.minuteBetweenSuppliesAds = minutes;
        test.server.Answer("/player/supplies", """{"supplies":30}""");
        Assert.True(PveSuppliesRefill.IsOffered);
        store.PveEnergyRefill();
        test.Settle();
        // With a pause of 0 the offer is back at once. With 120 it is gone until 120 * 60 = 7200
        // seconds have passed.
        Assert.Equal(minutes == 0, PveSuppliesRefill.IsOffered);
        test.test.scene.Step(minutes * 60);
        Assert.True(PveSuppliesRefill.IsOffered);
    }

    [Fact]
    public void Preloading_fetches_the_owners_that_are_missing()
    {
        // 250 cities with an owner each, p0 to p249, are more than one request for players takes.
        var tiles = Enumerable.Range(0, 250).Select(i => $$$"""{"l":[{{{i}}},0],"r":[0,0],"t":8,"c":{"_id":"c{{{i}}}","p":"p{{{i}}}","l":1}}""");
        // Entries without a city, with an empty one, with wrong types or null must not keep the
        // good ones from being read.
        var strange = """{"l":[0,9],"t":0},{"l":[1,9],"t":8,"c":{}},{"l":"?","t":8,"c":{"_id":"x","p":5}},null""";
        test.server.Answer("/tile/city/by-box/", $"[{string.Join(',', tiles)},{strange}]");
        test.server.Answer("/player/multi/", """[{"_id":"p0","u":"First"},{"_id":"me","u":"Not me"},{"u":"Nobody"}]""");
        var done = store.PreloadCitiesAndPlayersArroundMainCity();
        test.Settle();
        Assert.True(done.IsCompletedSuccessfully);
        Assert.Equal("First", store.GetCity(new(0, 0))!.GetPlayer!.username);
        var asked = test.server.Asked.FindAll(call => call.Contains("/player/multi/"));
        Assert.Contains("\"p199\"", Assert.Single(asked));
        // The request ends with p199, so it names 200 of the owners, and no second request follows
        // for the rest.
        Assert.DoesNotContain("\"p200\"", asked[0]);
    }

    [Fact]
    public void An_unreadable_map_ends_loading_with_its_code()
    {
        test.server.Answer("/tile/city/by-box/", "<html>");
        store.PreloadCitiesAndPlayersArroundMainCity();
        test.Settle();
        // The failure does not reach the caller as an exception: it is shown on the main screen
        // and logged with its code.
        Assert.True(test.hub.mainScreen.hasThrownError);
        Assert.Contains(test.test.log, line => line.Contains("LM_1_01_D"));
    }
}
