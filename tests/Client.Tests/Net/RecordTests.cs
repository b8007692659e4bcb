/*
 * Checks what changes in the game when DataService.ReadRecord fetches the player's record and the
 * session data. Read registers both answers, starts the reading in the scene and settles until it
 * is done. Each test calls it several times with different pieces of JSON and compares the state
 * after each reading. The constructor answers the side questions and ends the tutorial.
 */
namespace Vardholm.Client.Tests.Net;

/// <summary>Nothing was pushed: the record is the first to tell.</summary>
public sealed class RecordTests : IDisposable
{
    /// <summary>
    /// This city is in each session answer because the list of own cities is replaced by what the
    /// answer holds.
    /// </summary>
    const string Home = """{"l":[10,20],"t":7,"c":{"_id":"home","l":1}}""";
    readonly TestStore test = new();

    public RecordTests()
    {
        test.server.Answer("/player/updateInfo", "");
        test.server.Answer("/player/multi/", """[{"_id":"other","u":"Rolf"}]""");
        test.hub.gameInfo.SetInTutorial(false);
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void A_clan_takes_the_player_in_and_sends_him_away()
    {
        test.server.Answer("/clan/myClan", """{"_id":"ours","m":[{"p":"me","isCo":true},{"p":"other","isCo":true}]}""");
        test.server.Answer("/clan/ours/pendingPlayers", "[]");
        test.server.Answer("/clan/ours/getInvitationsPlayers", "[]");
        Read(player: """ "cL":"ours" """);
        Assert.Equal((true, "ours"), (test.store.IsInMyClan("other"), test.hub.clanController.data?.clanId));

        // This record names no current clan, just a former one with the date of leaving.
        // Membership ends, and the hour 10 below comes from that date.
        Read(player: """ "cLl":[{"c":"ours","d":"2024-03-05T10:00:00.000Z"}] """);
        Assert.Equal((false, ""), (test.store.IsInMyClan("other"), test.hub.clanController.data?.clanId));
        Assert.Equal(10, test.me.GetClanLeavedDate("ours").Hour);
    }

    [Fact]
    public void A_lost_temple_helps_no_more_and_is_asked_for_until_its_new_lord_is_known()
    {
        test.hub.NetworkSettings.InfoServer = new() { league_index = 2 };
        Read(session: $$$""" "temples":[{"l":[5,5],"t":{{{TileTypes.AttackTemple}}},"c":{"_id":"temple"}}] """);
        var temple = test.store.GetCity(new(5, 5))!;
        // The session lists the temple as the player's own, so it cannot be attacked.
        Assert.False(test.hub.skillsManager.CanAttackTemple(temple.templeType));

        // The session no longer lists the temple, and the question about its new owner is refused.
        // The reading therefore counts as incomplete, but the temple is already open to attack.
        test.server.Answer("/tile/city/by-multibox/", "", 409);
        Assert.False(Read());
        Assert.True(test.hub.skillsManager.CanAttackTemple(temple.templeType));

        test.server.Answer("/tile/city/by-multibox/", $$$"""[{"l":[5,5],"t":{{{TileTypes.AttackTemple}}},"c":{"_id":"temple","p":"other"}}]""");
        Assert.True(Read());
        // The object fetched before the loss shows the new owner, so the store updates the city in
        // place and does not swap it for another.
        Assert.Equal("Rolf", temple.GetPlayer?.username);
    }

    [Fact]
    public void Battles_are_told_once_and_the_beaten_camp_goes_but_nothing_is_booked_again()
    {
        const string Battles = """
            "gold":500,"reports":[{"_id":"raid","mrd":3,"fW":true,"fA":50,"tD":"2024-03-05T13:00:00.000Z","fG":{"re":75}},
                                  {"_id":"siege","mrd":-1,"fA":50,"tD":"2024-03-05T13:00:00.000Z"},
                                  {"_id":"scout","mrd":-1,"fA":1,"tD":"2024-03-05T13:00:00.000Z"}]
            """;
        // The camp has to be there before the reading, which marks this very object as beaten.
        var camp = test.hub.pveManager.listCampPos[new(30, 30)] = new() { position = new(30, 30), level = 3 };
        var told = test.test.Hear(Events.BattleReportNotification);
        Read(session: Battles);
        // Three reports lead to two notifications. The gold stays at 500, as the server stated it:
        // the 75 in the report is not added on top.
        Assert.Equal((2, false, 500), (told.Count, camp.isAlive, Math.Floor(test.me.gold)));
        Read(session: Battles);
        // The same reports again raise no further notification.
        Assert.Equal(2, told.Count);
    }

    [Fact]
    public void The_first_item_brings_the_button_for_the_items()
    {
        var button = test.test.scene.First<InventoryAdvisorBTN>(true)!.Node;
        Read();
        Assert.False(button.Active);
        // One entry in the player's items is enough to show the button that was hidden after the
        // reading before.
        Read(player: $$""" "iT":[{"k":{{Items.Id(0, 0, 0)}},"l":1}] """);
        Assert.True(button.Active);
    }

    /// <summary>
    /// Both arguments are members of a JSON object without its braces, set in after a comma. They
    /// must not be empty, and so the defaults are harmless members.
    /// </summary>
    bool Read(string player = """ "u":"Aelis" """, string session = """ "gold":0 """)
    {
        test.server.Answer("/player/", $$"""{"_id":"me",{{player}}}""");
        test.server.Answer("/player/loadData/", $$"""{"date":1709640000000,"cities":[{{Home}}],{{session}}}""");
        // Do has to run the action before it returns, because the loop below uses the task at
        // once.
        Task<bool> reading = null!;
        test.test.Do(() => reading = test.hub.dataService.ReadRecord());
        // At most 50 times 20 frames; the check after the loop keeps Result from blocking on an
        // unfinished task.
        for (int tries = 0; tries < 50 && !reading.IsCompleted; tries++)
            test.Settle();
        Assert.True(reading.IsCompleted);
        return reading.Result;
    }
}
