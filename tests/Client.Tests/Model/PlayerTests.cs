/*
 * Checks how a player record from the server becomes the data the client works with, and what is
 * derived from it. Mine goes from JSON through MyPlayer to MyPlayerData; other tests start from
 * Player or PlayerData, or send a refresh to test.me, the player in the store. Dates are judged by
 * the clock of the test, which stands at noon of 5 March 2024. Where a length of time comes from
 * GameSettings, the test sets it before it builds the player.
 */
namespace Vardholm.Client.Tests;

public sealed class PlayerTests : IDisposable
{
    readonly TestStore test = new();

    public void Dispose() => test.Dispose();

    static MyPlayerData Mine(string json) => Json.Read<MyPlayer>(json).ToMyPlayerData();

    /// <summary>Whatever stands in a member, the others are read, and the player can be asked everything.</summary>
    [Theory]
    [InlineData("null")]
    [InlineData("5")]
    [InlineData("\"text\"")]
    [InlineData("[]")]
    [InlineData("[null,7,{}]")]
    [InlineData("{}")]
    [InlineData("{\"skin\":null,\"nP\":4,\"a\":{},\"0\":[]}")]
    [InlineData("\"9999-12-31T23:59:59Z\"")]
    public void No_member_can_spoil_a_player(string value)
    {
        // Reflection takes the fields in turn, so a new field of MyPlayer is covered without a
        // change here. The two names left out are those that must survive beside the bad value.
        foreach (var member in typeof(MyPlayer).GetFields().Select(field => field.Name).Where(name => name is not ("_id" or "l")))
        {
            var player = Mine($$"""{"_id":"me","l":7,"{{member}}":{{value}}}""");
            Assert.Equal(("me", 7), (player._id, player.level));
            // The results do not matter, only that nothing throws, as adding hours to a date at
            // the end of the year 9999 could.
            _ = (player.IsWatcherActive, player.IsWeaponMasterOn, player.GetNextActivationDate(), player.GetAvatar(), player.GetEtendard());
            _ = (player.isClanLeavedRecently(""), player.IdleLastClaim, player.lootBox, player.sapphiresToRestore);
            player.SetValorPoint(player.valorPoint);
        }
    }

    [Fact]
    public void The_possessions_show_on_the_badges()
    {
        var player = Mine(
            """
            {"_id":"me","s":3,"iv":{"g":12.9,"sa":5,"nP":{"c":1,"bC":2,"b":3,"lc":4,"bLc":5,"s":1},"ge":[{"l":1,"r":2,"b":3}]},
            "iT":[{"k":1,"l":2,"e":true,"c":[0,3,9],"g":[{"l":1,"r":2,"b":3}]},{"k":987654}],"sT":[{"k":14,"v":2},{"k":3,"v":5}]}
            """
        );
        // Gold is cut from 12.9 to 12. The loot boxes are the sum of c, bC, b, lc and bLc,
        // 1+2+3+4+5 = 15; the s beside them is not counted.
        Assert.Equal((12, 5, 15, true), (player.gold, player.sapphire, player.lootBox, player.newSeason));
        Assert.Equal((3, 15, 5), (Badge(Badges.SkillPoints), Badge(Badges.LootBox), Badge(Badges.BigLootCase)));
        // The loose gem in ge counts, the one set in the item does not.
        Assert.Equal(1, Badge(Badges.UnusedGem));
        // The tree holds skills 0 to 12: key 14 lies outside and is dropped, and a skill that is
        // not named stands at 0.
        Assert.Equal((13, 5, 0), (player.skillTree.Count, player.skillTree[3], player.skillTree[12]));
        Assert.Equal([1], test.hub.inventoryData.equippedItems.Select(item => item.id));
        // The c of the item lists the sets it belongs to. Sets 0 and 3 receive it, while 9 is
        // ignored, as there are only four.
        Assert.Equal(
            [
                [1],
                [],
                [],
                [1],
            ],
            player.preferedItemWeaponMaster
        );

        int Badge(string name) => test.hub.notifUI.GetNotification(name);
    }

    [Fact]
    public void A_left_clan_stays_closed_for_its_time_only()
    {
        var player = Mine("""{"_id":"me","cLl":[{"c":"new","d":"2024-03-05T09:00:00Z"},{"c":"old","d":"2024-03-03T12:00:00Z"}]}""");
        Assert.True(player.isClanLeavedRecently("new"));
        Assert.False(player.isClanLeavedRecently("old")); // exactly 48 hours ago
        Assert.False(player.isClanLeavedRecently("never"));
    }

    [Fact]
    public void The_first_offer_ends_some_time_after_the_account_was_made()
    {
        GameSettings.oneTimeBundleTimer = 72;
        // The timer is in hours: 72 of them after midnight of 1 January reach 4 January.
        Assert.Equal(new(2021, 1, 4), Mine("""{"cD":"2021-01-01T00:00:00Z"}""").progressiveBundleDate);
    }

    /// <summary>Now is noon of 5 March; a protection lasts eight hours.</summary>
    [Theory]
    [InlineData(-1, "2024-04-01", "", false)]
    [InlineData(10, "2024-04-01", "", true)]
    [InlineData(12, "2024-04-01", "", true)]
    [InlineData(4, "2024-04-01", "", false)] // ended at noon
    [InlineData(10, "2024-04-01", "2024-03-05T13:00Z", false)] // switched off
    [InlineData(10, "2024-03-05T11:00Z", "", true)] // he ends the last watch
    [InlineData(10, "2024-03-05T09:00Z", "", false)] // and begins no other
    [InlineData(10, "2024-03-05T11:00Z", "2024-03-05T11:30Z", false)] // he rested when the hire ended
    [InlineData(10, "no date", "", false)]
    public void The_watcher_protects_for_some_hours_a_day(int start, string hiredUntil, string offUntil, bool active)
    {
        GameSettings.watcherProtectTime = 8;
        var record = new Player
        {
            adv = new() { waD = hiredUntil },
            wA = new() { hour = start, cooldown = offUntil },
        };
        // A watch from 10 runs until 18, so noon lies within it; one from 4 ends at 12, and the
        // end no longer counts. A hire that ran out at 11 still covers the watch begun at 10,
        // unless the watcher was switched off at that moment.
        Assert.Equal(active, record.ToPlayerData().IsWatcherActive);
    }

    /// <summary>
    /// Now is noon of 5 March. A watch from 12 is already running, so the next one begins tomorrow,
    /// while the end is today at 20:00. A cooldown until 7 March, 09:00, delays only the start: a
    /// watch from 22 waits for that evening, one from 8 begins at 09:00, within its own hours. The
    /// end is the same as without a cooldown.
    /// </summary>
    [Theory]
    [InlineData(22, "", "2024-03-05T22:00", "2024-03-06T06:00")]
    [InlineData(12, "", "2024-03-06T12:00", "2024-03-05T20:00")]
    [InlineData(22, "2024-03-07T09:00Z", "2024-03-07T22:00", "2024-03-06T06:00")]
    [InlineData(8, "2024-03-07T09:00Z", "2024-03-07T09:00", "2024-03-05T16:00")]
    public void The_next_protection_is_known(int start, string offUntil, string next, string end)
    {
        GameSettings.watcherProtectTime = 8;
        var player = new PlayerData { startHourWatcher = start, watcherCooldown = WireDate.Read(offUntil) };
        Assert.Equal((DateTime.Parse(next), DateTime.Parse(end)), (player.GetNextActivationDate(), player.GetNextDesactivationDate()));
    }

    [Fact]
    public void Levels_open_features_in_the_first_league_only()
    {
        var player = new PlayerData { level = 3 };
        Assert.False(player.CheckNewPlayerAndLevel(5));
        test.hub.NetworkSettings.InfoServer = new() { league_index = 1 };
        Assert.True(player.CheckNewPlayerAndLevel(5));
    }

    [Fact]
    public void A_refresh_changes_only_what_it_tells()
    {
        var me = test.me;
        (me.skillTreeReset, me.conquestCounter, me.idleArmyPot, me.clan_id) = (2, 9, 4.5f, "clan");
        var claims = test.test.Hear(Events.IDLE_RECRUITER_UPDATE_CLAIM_DATE);
        for (int i = 0; i < 2; i++)
            me.UpdateMyPlayer(Json.Read<MyRefreshPlayerModel>("""{"cL":"other","cLn":"Others","cC":10,"sTr":{},"aCD":"2024-03-05T09:00:00.000Z"}"""));
        // The answer has no pot and its sTr is empty, so both values stay; the counter is set to
        // 10, not added to, even when the refresh comes twice.
        Assert.Equal((2, 10, 4.5f), (me.skillTreeReset, me.conquestCounter, me.idleArmyPot));
        Assert.Equal(("other", "Others"), (me.clan_id, me.clanName));
        Assert.Equal(["2024-03-05T09:00:00.000Z", "2024-03-05T09:00:00.000Z"], claims); // the next claim may have fallen due
    }

    [Fact]
    public void A_refresh_does_not_count_a_battle_whose_report_is_still_to_come()
    {
        var quest = test.hub.dailyQuestManager.GetQuest("q2")!;
        // Has to be pending before the refresh. The server's count already includes this battle,
        // so its 1 and the 1 added by the report would otherwise make 2.
        test.hub.pendingReports.AddPendingReport("march", null, null);
        test.me.UpdateMyPlayer(new() { dQ = new() { q2 = { v = 1 } } });
        test.hub.dailyQuestManager.AddQuest("q2", 1); // as the report does
        test.hub.pendingReports.RemovePendingReport("march");
        Assert.Equal(1, quest.value);
    }

    [Fact]
    public void Shop_counters_start_at_nothing()
    {
        var player = new MyPlayerData();
        // An item that was never bought still yields counters, all at their start, so the caller
        // needs no check for null.
        Assert.Equal(0, player.GetBuyCountShopItem("egg").daily);
        Assert.Empty(player.liveOpsItemCounters);
        player.AddBuyCountShopItem("egg");
        player.AddBuyCountShopItem("egg");
        Assert.Equal(2, player.GetBuyCountShopItem("egg").totalEvent);
        player.AddLiveOpsCurrency("star", 4);
        Assert.Equal((4, 0), (player.GetLiveOpsCurrency("star"), player.GetLiveOpsCurrency("moon")));
    }
}
