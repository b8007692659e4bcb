/*
 * Tests how the client reads and writes the player's account, along with sign-in, linked services,
 * news and the version check. A scene with a hub talks to a scripted server: Answer sets the reply
 * to one /Client/ operation, the test starts the call without awaiting it, and Step or Wait runs
 * the scene so that the reply is handled. Results are then read from the hub, or from
 * server.Asked, which holds the requests made.
 */
namespace Vardholm.Client.Tests.Startup;

public sealed class AccountTests : IDisposable
{
    readonly TestScene test = TestScene.WithHub();

    public AccountTests()
    {
        test.Step();
        // An already completed task, so whatever awaits the address of the accounts goes on at
        // once.
        test.hub.accounts = Task.FromResult("http://accounts");
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void Missing_keys_keep_their_defaults_and_a_bad_checkpoint_bars_nobody()
    {
        var empty = PFUserData.From([]);
        Assert.Equal(("", "EN", "0", "[]"), (empty.servLoc, empty.languages, empty.tutorialStep, empty.mutedPlayer));
        Assert.False(empty.haveFinishedTutorial || empty.haveNotif || empty.testerMode);
        Assert.True(PFUserData.From(new() { ["TUTO_STEP"] = "-1" }).haveFinishedTutorial);
        // Text that is no number falls back to "0", the same as a missing key.
        Assert.Equal("0", PFUserData.From(new() { ["TUTO_STEP"] = "x" }).tutorialStep);
        // The value "False" still makes a tester, so it is not read as a boolean.
        Assert.True(PFUserData.From(new() { ["TEST_ACCEESS"] = "False" }).testerMode);
    }

    [Fact]
    public void Reading_the_account_tells_the_clan_and_the_shop_and_clears_used_values()
    {
        Answer("GetUserData", """{"SERV_LOC":"US","KICKED_BY_LEAGUE":"True","MAX_BUNDLE_ID_BOUGHT":"abc","Rating":"5"}""");
        // Starts at 4 so that the 0 expected below can only come from the unreadable "abc".
        test.hub.bundlesManager.maxBundleIDBought = 4;
        _ = test.hub.playfabService.SyncAllUserData();
        test.Step(3);
        Assert.Equal("US", test.hub.gameInfo.pFUserData.servLoc);
        Assert.Equal((true, 0), (test.hub.clanController.kickByLeague, test.hub.bundlesManager.maxBundleIDBought));
        // PlayFab deletes a key whose value is sent as null; this is how a value that has been
        // used is cleared.
        Assert.Contains("""POST /Client/UpdateUserData {"Data":{"Rating":null}}""", test.server.Asked);
    }

    /// <summary>A mark set in the first seconds of an outage was gone at the next start.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_an_outage_holds_back_reaches_the_account_later_if_need_be_by_the_next_run(bool ends)
    {
        // Both writes go to the same key while UpdateUserData has no answer yet, so the later one
        // must replace the earlier in what is held back.
        foreach (var marks in (string[])["first", "second"])
            test.Do(() => test.hub.playfabService.SetUserData(new() { [PFUserData.BOOKMARK] = marks }));
        test.Wait(1);
        Answer("UpdateUserData", "{}");
        // The stale "old" must lose against the unsent "second". USER_LANG is included because an
        // account without it is told the language, which would add a second UpdateUserData to the
        // one counted at the end.
        Answer("GetUserData", """{"bookmark":"old","USER_LANG":"EN"}""");
        test.server.Asked.Clear();
        if (ends)
        {
            // Plays the next run: the scheduled retry is dropped, so only the sync can still find
            // the held-back mark and send it.
            VHScheduler.GetInstance()!.ClearAllSchedule();
            test.Do(() => _ = test.hub.playfabService.SyncAllUserData());
            test.Wait(1);
            Assert.Equal("second", test.hub.gameInfo.pFUserData.bookmarks);
        }
        // Without a restart the retry has to come by itself within this time. Two marks and one
        // request show that they were merged.
        test.Wait(60);
        Assert.Equal("second", test.Saved(PFUserData.BOOKMARK));
        Assert.Single(test.server.Asked, call => call.Contains("UpdateUserData"));
    }

    [Theory]
    [InlineData("German", "{}", "DE")]
    [InlineData("English", """{"USER_LANG":"FR"}""", "EN")]
    [InlineData("German", """{"USER_LANG":"DE"}""", null)]
    public void An_account_learns_the_language_that_the_game_starts_in(string language, string kept, string? told)
    {
        // The account is written to when it has no language or another one than the game. When
        // both agree nothing is sent, hence the null in the last case.
        test.scene.Texts.Language = language;
        Answer("GetUserData", kept);
        _ = test.hub.playfabService.SyncAllUserData();
        test.Step(3);
        Assert.Equal(told, test.Saved(PFUserData.LANGUAGE));
    }

    [Fact]
    public async Task Accounts_are_found_by_the_id_of_another_service_each_once()
    {
        var account = test.hub.playfabService;
        // The empty and the missing id are dropped and the second "B" is ignored, which leaves B,
        // A in the order of first appearance.
        Answer("GetPlayFabIDsFromGenericIDs", """{"Data":[{"PlayFabId":"B"},{"PlayFabId":""},{},{"PlayFabId":"A"},{"PlayFabId":"B"}]}""");
        // Of several locations the first one gives the country.
        Answer("GetPlayerProfile", """{"PlayerProfile":{"Locations":[{"CountryCode":"JP"},{"CountryCode":"FR"}]}}""");
        var found = account._GetPlayfabIdsFromGenericIds("me", "game");
        _ = account.GetPlayerProfile();
        test.Step(3);
        Assert.Equal(["B", "A"], (await found)!);
        Assert.Contains("""POST /Client/GetPlayFabIDsFromGenericIDs {"GenericIDs":[{"ServiceName":"game","UserId":"me"}]}""", test.server.Asked);
        Assert.Equal("JP", test.hub.vhTracking.country);
    }

    [Fact]
    public async Task Nobody_signs_in_without_a_name_or_gives_up_by_trying()
    {
        var page = test.scene.First<LocalSignIn>(true)!;
        // The task stays open until a name is given: a click on the empty field changes nothing
        // and keeps the page active. The name is trimmed and joined to the service, so "Ann "
        // gives "Facebook:Ann".
        var asked = page.Ask("Facebook");
        var (name, go) = (page.Node.Below().OfType<Field>().Single(), page.Node.Below().OfType<GoldButton>().Single());
        go.Click();
        test.Step(3);
        Assert.Equal((false, true), (asked.IsCompleted, page.Node.Active));
        name.Text = "Ann ";
        go.Click();
        Assert.Equal("Facebook:Ann", await asked);
    }

    [Fact]
    public void A_link_that_another_device_has_taken_since_the_start_is_not_offered_for_unlinking()
    {
        // The game still believes in the link while the server's answer no longer has it; the page
        // must go by the server, which leaves just the button for linking.
        test.hub.gameInfo.AccountInfo.LinkByFacebook = true;
        Answer("GetAccountInfo", """{"AccountInfo":{}}""");
        var page = new VHSocialLinkButtons().Layout();
        test.scene.Add(page);
        test.Step(3);
        Assert.Equal("LinkButton", Assert.Single(page.Children, button => button.Active).Name);
    }

    /// <summary>Quitting there would close the world also for the device that he has gone to.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_keeps_the_world_and_plays_elsewhere_is_told_what_quitting_means(bool keeps)
    {
        test.hub.notices = new() { KeepsWorld = keeps };
        test.hub.socket.Hear("kicked", null);
        Assert.Equal(keeps, Gallery.Labels(test.hub.popup.Node).Any(label => label.Shows.Contains(Utils.Text("VH_SOCKET_KEEPS_WORLD"))));
    }

    [Fact]
    public void Unread_news_make_a_badge()
    {
        Answer("GetTitleNews", """[{"Title":"old","Timestamp":"2024-01-01T00:00:00Z"},{"Title":"new","Timestamp":"2024-03-01T00:00:00Z"}]""");
        // The stored time lies between the two items, so exactly one is unread. The server sends
        // the older item first, and OrderNews has to put the newer one in front.
        test.preferences.Set("LastNews", $"{new DateTime(2024, 2, 1, 0, 0, 0, DateTimeKind.Utc).ToBinary()}");
        test.hub.playfabService.GetPlayFabNewsTitle();
        test.Step(3);
        test.hub.playfabService.OrderNews();
        Assert.Equal((1, "new"), (test.hub.notifUI.GetNotification("NotifNews"), test.hub.playfabService.titleNews[0].Title));
    }

    /// <summary>
    /// The list allows 2.2.0 and 2.1.0. The newest listed version launches, an older listed one
    /// gets the suggestion, and one above the newest goes to GOTOVA. What is not listed needs an
    /// update: 2.1.5 lies between the two, "2.1" does not count as 2.1.0, and "latest" is no
    /// version at all.
    /// </summary>
    [Theory]
    [InlineData("2.1.0", VersionChecker.Action.SUGGESTUPDATE)]
    [InlineData("2.2.0", VersionChecker.Action.LAUNCH)]
    [InlineData("2.1", VersionChecker.Action.NEEDUPDATE)]
    [InlineData("2.1.5", VersionChecker.Action.NEEDUPDATE)]
    [InlineData("2.3.0", VersionChecker.Action.GOTOVA)]
    [InlineData("latest", VersionChecker.Action.NEEDUPDATE)]
    public void The_server_decides_which_versions_play(string version, VersionChecker.Action action) =>
        Assert.Equal(
            action,
            VersionChecker.Check(
                version,
                new()
                {
                    ["editor"] = new() { versions = [new("2.2.0"), new("2.1.0")], suggestUpdate = true },
                }
            )
        );

    /// <summary>
    /// Puts the data into the envelope of a successful reply. The data must be valid JSON, as it is
    /// inserted unquoted.
    /// </summary>
    void Answer(string operation, string data) => test.server.Answer("/Client/" + operation, $$"""{"code":200,"data":{{data}}}""");
}
