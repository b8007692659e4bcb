/*
 * Checks what DataService makes of the answer to one loadData call: clock, gold, cities, seasons,
 * reports and moving armies. The constructor lets the hub take its first step, then sets addresses
 * and a store for "me", and so has to keep that order. Tests hand an answer to Sync, which runs
 * SyncAllData for five seconds of the scene, and then read the store. One test calls ReadRecord
 * instead and counts the questions that reach the server.
 */
using Vardholm.Client;

namespace Vardholm.Client.Tests.Net;

public sealed class DataServiceTests : IDisposable
{
    const string Path = "/player/loadData/";
    readonly TestScene test = TestScene.WithHub();
    readonly GameData store;

    public DataServiceTests()
    {
        // The hub begins to load in its first frame, which ends what went before.
        test.Step();
        test.hub.NetworkSettings.baseUrl = test.hub.NetworkSettings.tilesUrl = "http://server";
        test.hub.gameInfo.MyPlayerId = "me";
        store = test.hub.gameData;
        store.SetupGameData(new() { _id = "me" }, new(test.preferences, test.hub.NetworkSettings, [], "me"));
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void One_answer_sets_clock_purse_cities_passes_and_tells_the_server_what_it_lacks()
    {
        test.server.Answer("/player/updateInfo", "");
        // The answer does not list this place, so it has to be gone afterwards.
        store.player.cities = [new(9, 9)];
        var synced = Sync(
            """
            {"date":1709640060000,"gold":123456789.9,"sbD":"2030-01-01T00:00:00.000Z","adv":{"wmD":"2031-01-01T00:00:00.000Z","coD":"never"},
             "cities":[{"l":[1,2],"t":7,"c":{"_id":"c1","n":"Home","l":3,"a":200}},{"l":[4,4],"t":8}],
             "temples":[{"l":[5,5],"t":11,"c":{"_id":"t1","a":7}}],
             "seasons":[{"id":1},{"id":3},{"id":2}],"info":{"version":"1","platform":"Linux"}}
            """
        );
        Assert.True(synced);
        // 1709640060000 milliseconds after 1970 are 12:01 on 5 March 2024. The clock runs on while
        // Sync waits five seconds, hence the six seconds of tolerance.
        Assert.Equal(new DateTime(2024, 3, 5, 12, 1, 0, DateTimeKind.Utc), Utils.dateNow, TimeSpan.FromSeconds(6));
        // The fraction of the gold is cut off, not rounded: 123456789.9 becomes 123456789.
        Assert.Equal((123456789, 2030, 2031), (store.player.gold, store.player.dateSeasonBundle.Year, store.player.dateWeaponMaster.Year));
        // A date that cannot be read stays at its default and does not spoil the rest of the
        // answer.
        Assert.Equal(default, store.player.dateCommander);
        // The list is replaced, not extended. (4,4) has no city data and is left out, and the
        // temple follows the cities.
        Assert.Equal([new(1, 2), new(5, 5)], store.player.cities);
        Assert.Equal(
            ("Home", 200, "me"),
            (store.GetCity(new(1, 2))!.name, store.GetCity(new(1, 2))!.armyAmount, store.GetCity(new(5, 5))!.player_id)
        );
        // The seasons arrive as 1, 3, 2 and are kept with the highest id first.
        Assert.Equal([3, 2, 1], test.hub.seasonController.playerLastSeasonsInfo.seasons.Select(season => season.id));
        // The info in the answer names no device, so the client sends its own.
        Assert.Contains(
            test.server.Asked,
            call => call.Contains("updateInfo") && call.Contains("\"device\":\"Test\",\"platform\":\"Linux\",\"version\":\"1\"")
        );
    }

    [Fact]
    public void The_record_is_not_read_anew_under_the_players_hand()
    {
        int Asked() => test.server.Asked.Count(call => call.Contains(Path));
        // While the pointer is down, ReadRecord holds its question back; letting go releases it
        // exactly once.
        test.scene.Input.Down = true;
        test.Do(() => _ = test.hub.dataService.ReadRecord());
        test.Wait(1);
        Assert.Equal(0, Asked());
        test.scene.Input.Down = false;
        test.Wait(1);
        Assert.Equal(1, Asked());
    }

    [Fact]
    public void Reports_count_once_and_armies_of_others_set_the_date_of_the_next_question()
    {
        const string Answer = """
            {"reports":[{"_id":"r2","mrd":3,"tD":"2024-03-05T11:00:00.000Z"},{"_id":"r1","mrd":-1,"tD":"2024-03-05T10:00:00.000Z"},
                        {"_id":"r3","mrd":-1,"t":5,"tD":"2024-03-05T10:00:00.000Z"}],
             "from":[{"_id":"m1","t":0,"fD":"2024-03-05T11:59:00.000Z","tD":"2024-03-05T13:00:00.000Z","fC":["a"],"tC":["b"],"fA":[5],"path":[[[1,2],[1,5]]]}],
             "to":[{"_id":"m2","t":0,"fP":"foe","fD":"2024-03-05T11:50:00.000Z","tD":"2024-03-05T13:00:00.000Z","fC":["c"],"tC":["a"],"fRA":[9],"path":[[[1,5],[1,9]]]}]}
            """;
        // The armies name cities and a player that the store does not hold yet, and these are the
        // answers to the questions about them.
        test.server.Answer("/tile/city/multi/", "[]");
        test.server.Answer("/player/multi/", """[{"_id":"foe","u":"Foe"}]""");
        Assert.True(Sync(Answer));
        Assert.True(Sync(Answer.Replace("T13:00", "T13:05"))); // the foe's army was held up
        // Three reports arrive twice, yet the badge shows 2: one of them does not count, and the
        // second round adds nothing.
        Assert.Equal(2, test.hub.notifUI.GetNotification(Badges.BattleReport));
        Assert.Equal(["m1", "m2"], [.. store.dataMovements.from.Keys, .. store.dataMovements.to.Keys]);
        // The second answer has a known id with a later arrival, so the entry must be updated in
        // place.
        Assert.Equal("2024-03-05T13:05:00.000Z", store.dataMovements.to["m2"].toDate);
        // The date is the departure of m2, the army of the foe. It is neither its arrival nor the
        // departure of the own army m1 at 11:59.
        Assert.Equal(new DateTime(2024, 3, 5, 11, 50, 0, DateTimeKind.Utc), store.lastMvtTo);
    }

    [Fact]
    public void Armies_of_clan_mates_are_no_threat_from_the_first_look_on()
    {
        // Just the own clan is known beforehand. That "mate" belongs to it comes out during the
        // same sync that reports his army.
        store.player.UpdateClanInfo("ours", "Order of Ash");
        foreach (var nothing in (string[])["/tile/city/multi/", "/clan/ours/pendingPlayers", "/clan/ours/getInvitationsPlayers"])
            test.server.Answer(nothing, "[]");
        test.server.Answer("/player/multi/", """[{"_id":"mate","u":"Rolf","cL":"ours"}]""");
        test.server.Answer("/clan/myClan", """{"_id":"ours","m":[{"p":"me","isCo":true},{"p":"mate","isCo":true}]}""");
        Sync(
            """{"to":[{"_id":"m1","t":0,"fP":"mate","fD":"2024-03-05T11:50:00.000Z","tD":"2024-03-05T13:00:00.000Z","fC":["c"],"tC":["a"],"fRA":[9],"path":[[[1,5],[1,9]]]}]}"""
        );
        Assert.True(store.IsInMyClan("mate"));
        // An army sent by a clan mate is not even entered in the list.
        Assert.Empty(store.dataMovements.to);
    }

    [Fact]
    public void Without_an_answer_nothing_changes_and_an_unreadable_one_ends_loading()
    {
        store.player.gold = 5;
        // A refusal gives false and leaves the screen alone, whereas text that is no JSON makes
        // the task fail, raises the error flag and logs a code.
        Assert.False(Sync("", 400));
        Assert.Equal((5, false), (store.player.gold, test.hub.mainScreen.hasThrownError));
        Assert.Null(Sync("nonsense"));
        Assert.True(test.hub.mainScreen.hasThrownError);
        Assert.Contains(test.log, line => line.Contains("GD_4_01_D"));
    }

    [Fact]
    public void A_report_of_the_year_one_does_not_bar_the_next_question()
    {
        // This is the earliest date DateTime can hold, so going back even a second from it throws.
        // The second Sync is the one that matters, as the report is in the store by then.
        const string Answer = """{"reports":[{"_id":"r1","mrd":-1,"tD":"0001-01-01T00:00:00.000Z"}]}""";
        Assert.True(Sync(Answer) == true && Sync(Answer) == true);
        Assert.Single(store.pvpBattleReport);
    }

    /// <summary>None when the sync failed with an error.</summary>
    bool? Sync(string answer, int code = 200)
    {
        test.server.Answer(Path, answer, code);
        var sync = test.hub.dataService.SyncAllData();
        // The sync has to end within this time, since Result would otherwise block the thread that
        // steps the frames.
        test.Wait(5);
        // Result would throw the error of a failed task, so that case is sorted out first.
        return sync.IsFaulted ? null : sync.Result;
    }
}
