/*
 * Plays the client's whole start-up, from account login to the first map request, against a
 * FakeServer. The constructor gives the start-up's calls usable answers without stepping the
 * scene, so a test can still replace one before the first frame runs. Until then steps frames
 * until a condition holds, and the request for /tile/getRegion/ counts as having reached the map.
 * Trouble shows in two ways: a dialog in hub.popup where the player can act, or
 * mainScreen.hasThrownError with a code. A restart puts another GameManager in place, so the hub
 * is looked up afresh at each use.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests.Startup;

/// <summary>The start-up against a server that answers well, but for the one answer that a test spoils.</summary>
public sealed class StartUpTests : IDisposable
{
    /// <summary>
    /// Used in two forms: as plain JSON in the cloud script's result, and serialised once more into
    /// a string where the title data carries a whole server entry.
    /// </summary>
    const string Server =
        """{"urlApi":"http://game","urlTile":"http://game","urlGlobal":"http://game","urlSocketIO":"http://game","id":"12","versions":{"editor":{"versions":["2.1.0"]}}}""";
    const string LoadData = """{"cities":[{"l":[0,0],"r":[0,0],"t":7,"c":{"_id":"home","p":"me","l":1}}]}""";
    readonly TestScene test = TestScene.WithHub();

    /// <summary>
    /// FakeServer compares whole paths and ignores the method, so "/player/" does not cover
    /// "/player/loadData/", while GET and POST on "/player/" share one answer. A later Answer for a
    /// path replaces the earlier one.
    /// </summary>
    public StartUpTests()
    {
        // Has to be among the "editor" versions in Server. A list with just 3.0.0 brings the
        // update dialog, and one with just 1.0.0 sends the client to the validation server.
        hub.NetworkSettings.versionNumber = "2.1.0";
        Account("LoginWithCustomID", """{"PlayFabId":"A1","SessionTicket":"ticket"}""");
        Account("GetUserData", """{"SERV_LOC":"EU"}""");
        Account("GetTitleData", """{"GLOBAL_SETTINGS":"{}"}""");
        Account("GetAccountInfo", """{"AccountInfo":{}}""");
        Account("GetUserReadOnlyData", "{}");
        Account("UpdateUserData", "{}");
        Account("ExecuteCloudScript", $$"""{"FunctionResult":{{Server}}}""");
        test.server.Answer("/auth/getToken/", """{"token":"the token"}""");
        test.server.Answer("/player/", """{"_id":"me","u":"Aelis"}""");
        test.server.Answer("/setting/", """[{"name":"idGeneration","value":"one"}]""");
        test.server.Answer("/player/avatar/", "");
        test.server.Answer("/player/updateInfo", "");
        test.server.Answer("/message/", """[{"_id":"gift","t":0,"g":{"saphirs":1}}]""");
        test.server.Answer("/Player/skin/getOffers", "[]");
        test.server.Answer("/player/loadData/", LoadData);
        test.server.Answer("/tile/city/by-box/", "[]");
        test.server.Answer("/tile/getByBox/", "[[0,0]]");
        // A finished task, so the start-up need not wait for the address. Its host does not
        // matter, as FakeServer looks at the path alone.
        hub.accounts = Task.FromResult("http://accounts");
    }

    /// <summary>
    /// Also puts Utils.spanDiff back, which the expedition test moves by two hours for the whole
    /// process.
    /// </summary>
    public void Dispose() => test.Dispose();

    /// <summary>
    /// Do not keep this in a field: after a restart it would still point to the GameManager that
    /// has been replaced.
    /// </summary>
    GameManager hub => test.hub;

    /// <summary>
    /// Wraps raw JSON in the envelope of a successful account call. Refusals and unreadable
    /// envelopes are given to test.server directly.
    /// </summary>
    void Account(string operation, string data) => test.server.Answer("/Client/" + operation, $$"""{"code":200,"data":{{data}}}""");

    /// <summary>Answers arrive from other threads, a frame later.</summary>
    void Until(Func<bool> done, string what = "")
    {
        // At most 3000 frames of 1/60 s, so up to 50 seconds of game time may pass here and the
        // client's own timers run on. After the first 500 frames each round also sleeps, which
        // gives the answering threads real time.
        for (int i = 0; i < 3000 && !done(); i++)
        {
            Thread.Yield();
            test.Step();
            if (i > 500)
                Thread.Sleep(1);
        }
        // The condition is evaluated once more here, so it must have no side effects. A failure
        // lists the client's log and its calls, which shows how far loading came.
        Assert.True(done(), $"{what}\n{string.Join('\n', test.log)}\n{string.Join('\n', test.server.Asked)}");
    }

    /// <summary>
    /// Matches the start of "METHOD path body", so the body may be left out or given in part. The
    /// list is not cleared by a restart: a call made by an earlier run still counts.
    /// </summary>
    bool Asked(string call) => test.server.Asked.Exists(asked => asked.StartsWith(call, StringComparison.Ordinal));

    IEnumerable<string> Dialog => Gallery.Labels(hub.popup.guiPopup.Node).Select(label => label.Shows);

    [Fact]
    public void All_answers_lead_to_the_map()
    {
        // This path has no answer and gets 404; that the client asks at all is what matters.
        Until(() => Asked("POST /tile/getRegion/"));
        // Each value stems from a different answer: login, user data, player and token.
        Assert.Equal(("A1", "EU", "me", "the token"), (hub.gameInfo.PlayfabId, hub.gameInfo.ServLoc, hub.gameInfo.MyPlayerId, hub.gameInfo.Token));
        Assert.Equal("Aelis", test.preferences.Text("USER_NAME"));
        // The single message in the "/message/" answer makes the badge 1. It may come after the
        // map request, hence a second wait.
        Until(() => hub.notifUI.GetNotification(Badges.ClanMail) == 1);
        Assert.False(hub.mainScreen.hasThrownError || hub.popup.PopupIsActive);
    }

    [Fact]
    public void The_expedition_goes_by_the_server_s_clock_though_this_machine_s_is_behind()
    {
        // The trip began 3.5 minutes ago by the server's clock, but lies 116.5 minutes ahead by
        // this machine's. Half a minute over three leaves room on both sides, so a few frames more
        // or less do not change the number of steps.
        var serverTime = test.scene.Clock.Utc.AddHours(2);
        var trip = new ExpeditionData
        {
            type = 1,
            life = 9,
            start = Utils.DateToString(serverTime.AddMinutes(-3.5)),
            steps = [.. Enumerable.Range(0, 9).Select(_ => new ExpeditionStep())],
        };
        // Written twice on purpose: the first pass makes JSON of the trip, the second a quoted and
        // escaped string, because "s" holds text and not an object.
        test.server.Answer(
            "/player/",
            """{"_id":"me","u":"Aelis","piv":{"eX":{"t":[1,2],"s":TRIP}}}""".Replace("TRIP", Json.Write(Json.Write(trip)))
        );
        // LoadData[1..] drops the opening brace, so the date becomes the first member of the same
        // object.
        test.server.Answer("/player/loadData/", $$"""{"date":{{new DateTimeOffset(serverTime).ToUnixTimeMilliseconds()}},""" + LoadData[1..]);
        // The offset starts at zero and becomes about two hours once the date has been read.
        // FollowPlayer must not run before that, or the trip would be reckoned by the machine's
        // clock.
        Until(() => Utils.spanDiff > TimeSpan.FromHours(1));
        test.Do(hub.FollowPlayer);
        Assert.Equal(4, hub.expeditionUpdater.expeditionManager.Diary.Count); // the start and three steps
    }

    /// <summary>
    /// The HTTP status stays 200 in these rows; it is the content that cannot be used, because it
    /// is no JSON, has the wrong type or lacks a needed member. A null token is treated like an
    /// unreadable one.
    /// </summary>
    [Theory]
    [InlineData("/Client/LoginWithCustomID", """{"code":200,"data":"nonsense"}""", "PA_1_02_D")]
    [InlineData("/Client/GetUserData", """{"code":200,"data":"nonsense"}""", "PA_2_02_D")]
    [InlineData("/Client/GetTitleData", """{"code":200,"data":{}}""", "PA_2_07_D")]
    [InlineData("/Client/GetAccountInfo", """{"code":200,"data":{"AccountInfo":{"GoogleInfo":"nonsense"}}}""", "PA_2_09_D")]
    [InlineData("/Client/GetUserReadOnlyData", """{"code":200,"data":{"achievements":"nonsense"}}""", "PA_2_13_D")]
    [InlineData("/Client/ExecuteCloudScript", """{"code":200,"data":{}}""", "CS_1_02_D")]
    [InlineData("/Client/ExecuteCloudScript", """{"code":200,"data":{"FunctionResult":{"versions":{}}}}""", "CS_2_01_C")]
    [InlineData("/auth/getToken/", "nonsense", "CS_3_01_C")]
    [InlineData("/auth/getToken/", """{"token":null}""", "CS_3_01_C")]
    [InlineData("/player/", "nonsense", "GD_1_01_D")]
    [InlineData("/setting/", "nonsense", "GD_2_01_D")]
    [InlineData("/player/loadData/", "nonsense", "GD_4_01_D")]
    [InlineData("/tile/city/by-box/", "nonsense", "LM_1_01_D")]
    public void An_unusable_answer_ends_loading_under_its_code(string path, string answer, string code)
    {
        test.server.Answer(path, answer);
        Until(() => hub.mainScreen.hasThrownError, code);
        hub.mainScreen.CopyErrorInfoInClipBoard();
        Assert.Contains($"Error Code: {code}", test.scene.Device.Clipboard);
        // A hundred frames more, about 1.7 seconds, show that no dialog follows late on top of the
        // error.
        test.Step(100);
        Assert.False(hub.popup.PopupIsActive);
    }

    /// <summary>
    /// A refusal comes with HTTP status 200 and its own code inside the envelope, where errorCode
    /// picks the text: 1002 banned, 1003 full, 1 the general message. "down" is no envelope at all
    /// and is taken for an outage, unlike a good envelope with nonsense in it, which ends under an
    /// error code.
    /// </summary>
    [Theory]
    [InlineData("/Client/LoginWithCustomID", """{"code":400,"errorCode":1002,"error":"AccountBanned"}""", "VH_BANNED_MESSAGE", "VH_CLOSE")]
    [InlineData("/Client/LoginWithCustomID", """{"code":400,"errorCode":1003,"error":"WorldIsFull"}""", "VH_WORLD_FULL", "VH_QUIT")]
    [InlineData("/Client/LoginWithCustomID", """{"code":400,"errorCode":1,"error":"Other"}""", "VH_HTTP_ERROR_500", "VH_RESTART")]
    [InlineData("/Client/GetUserData", "down", "VH_HTTP_ERROR_500", "VH_RESTART")]
    [InlineData("/Client/GetAccountInfo", "down", "VH_HTTP_ERROR_500", "VH_RESTART")]
    [InlineData("/Client/ExecuteCloudScript", "down", "VH_HTTP_ERROR_500", "VH_RESTART")]
    [InlineData(
        "/Client/ExecuteCloudScript",
        """{"code":200,"data":{"FunctionResult":{"versions":{"editor":{"versions":["3.0.0"]}}}}}""",
        "VH_HTTP_ERROR_700",
        "VH_QUIT" // this build has no page to update from
    )]
    public void What_the_player_can_mend_is_said_in_a_dialog(string path, string answer, string text, string button)
    {
        test.server.Answer(path, answer);
        Until(() => hub.popup.PopupIsActive, text);
        Assert.Contains(Utils.Text(text), Dialog);
        Assert.Contains(Utils.Text(button), Dialog);
        test.Step(100);
        // Loading has to stop at the dialog: no error beside it, and no step on to the game
        // server's token.
        Assert.False(hub.mainScreen.hasThrownError || Asked("POST /auth/getToken/"));
    }

    [Fact]
    public void Between_two_seasons_loading_waits_for_the_new_land()
    {
        Account("ExecuteCloudScript", """{"FunctionResult":{"etat":2}}""");
        Until(() => Asked("POST /Client/ExecuteCloudScript"));
        // Silence has to last for 50 seconds, although the answer is broken for the last 40 of
        // them. By 65 seconds the season dialog is up, and not the one for an outage.
        test.Wait(10);
        test.server.Answer("/Client/ExecuteCloudScript", "down"); // the line breaks off meanwhile
        test.Wait(40);
        Assert.False(hub.popup.PopupIsActive || hub.mainScreen.hasThrownError);
        test.Wait(15);
        Assert.Contains(Utils.Text("VH_SEASON_LEAVE"), Dialog);

        // Nobody clicks: the client asks again by itself, finds the server and closes the dialog.
        Account("ExecuteCloudScript", $$"""{"FunctionResult":{{Server}}}""");
        Until(() => Asked("POST /tile/getRegion/"));
        Assert.False(hub.popup.PopupIsActive);
    }

    /// <summary>Nobody has to press "Restart".</summary>
    [Theory]
    [InlineData("/Client/LoginWithCustomID", """{"code":200,"data":{"SessionTicket":"ticket"}}""")]
    [InlineData("/player/", """{"_id":"me","u":"Aelis"}""")]
    public void After_an_outage_loading_goes_on_by_itself(string path, string answer)
    {
        // Status 500 with an empty body is an outage. The dialog offers a restart, but the test
        // restores the answer without a click, and loading must go on and take the dialog away.
        test.server.Answer(path, "", 500);
        Until(() => test.server.Asked.Exists(call => call.Contains(path)));
        test.Wait(100);
        Assert.Contains(Utils.Text("VH_RESTART"), Dialog);
        test.server.Answer(path, answer);
        Until(() => Asked("POST /tile/getRegion/"));
        Assert.False(hub.popup.PopupIsActive);
    }

    [Fact]
    public void A_silent_account_service_is_named_after_15_seconds_and_a_restart_begins_anew()
    {
        // A silent call is still recorded in Asked, then hangs until it is cancelled. Clearing the
        // set later does not release it; just new calls are answered, so the restart has to ask
        // again.
        test.server.Silent.Add("/Client/LoginWithCustomID");
        Until(() => Asked("POST /Client/LoginWithCustomID"));
        test.Wait(14);
        Assert.False(hub.mainScreen.hasThrownError);
        // 14 + 1.2 = 15.2 seconds, just past the limit.
        test.Wait(1.2);
        Assert.Contains(test.log, line => line.Contains("PA_1_01_S"));
        test.server.Silent.Clear();
        hub.RestartGame();
        Until(() => Asked("POST /tile/getRegion/"));
        Assert.False(hub.mainScreen.hasThrownError);
    }

    /// <summary>The device may lead to another account by now, whose feats and links are not those of the player's realm.</summary>
    [Fact]
    public void A_restart_goes_on_with_the_account_until_the_player_leaves_it_or_its_session_has_ended()
    {
        Until(() => hub.gameInfo.Token != null);
        // From here on a new login would give B2, so the account after a restart tells whether the
        // client has logged in again.
        Account("LoginWithCustomID", """{"PlayFabId":"B2","SessionTicket":"another ticket"}""");
        // The token tells which way a restart took: "the token" was kept, "renewed" was fetched
        // with the old ticket, "another" with the ticket of a new login.
        test.server.Answer("/auth/getToken/", ticket => (200, ticket.Contains("another") ? """{"token":"another"}""" : """{"token":"renewed"}"""));
        Assert.Equal(("A1", "the token"), After(() => hub.RestartByItself()));
        Assert.Equal(("A1", "renewed"), After(() => hub.RestartGame()));

        // A start that fails half-way must not lose the account: the next one still belongs to A1.
        test.server.Answer("/Client/GetUserData", "down");
        Restart(() => hub.RestartByItself(), () => hub.popup.PopupIsActive);
        Account("GetUserData", """{"SERV_LOC":"EU"}""");
        Assert.Equal("A1", After(() => hub.RestartGame()).Account);

        test.server.Answer("/Client/GetAccountInfo", "down");
        Restart(() => hub.RestartByItself(), () => hub.popup.PopupIsActive);
        Account("GetAccountInfo", """{"AccountInfo":{}}""");
        Until(() => hub.gameInfo.Token != null);
        Assert.Equal("A1", hub.gameInfo.PlayfabId);

        // The first call says that the session has ended, later ones succeed. The client must then
        // log in anew, which leads to B2.
        int asked = 0;
        test.server.Answer(
            "/Client/GetAccountInfo",
            _ => (200, asked++ == 0 ? """{"code":401,"errorCode":1074,"error":"NotAuthenticated"}""" : """{"code":200,"data":{"AccountInfo":{}}}""")
        );
        Assert.Equal(("B2", "another"), After(() => hub.RestartByItself()));

        Account("LoginWithCustomID", """{"PlayFabId":"C3","SessionTicket":"ticket"}""");
        hub.startUpService.relinkAnotherAccount = true; // he has signed in, and the machine slept before he went on
        // The new login's ticket does not contain "another", so its token reads "renewed" although
        // the account is new.
        Assert.Equal(("C3", "renewed"), After(() => hub.RestartByItself()));

        (string? Account, string? Token) After(Action order)
        {
            Restart(order, () => hub.gameInfo.Token != null);
            return (hub.gameInfo.PlayfabId, hub.gameInfo.Token);
        }
        void Restart(Action order, Func<bool> done)
        {
            // The old hub may already fulfil the condition, so the wait also demands that it has
            // been replaced.
            var before = hub;
            test.Do(order);
            Until(() => hub != before && done());
        }
    }

    [Fact]
    public void Without_an_answer_the_bar_does_not_stand_still_for_ever()
    {
        test.server.Answer("/player/", "", 400);
        Until(() => hub.popup.PopupIsActive);
        // While the dialog is open, loading is not yet given up. Closing it without an answer must
        // end in an error within 0.2 seconds.
        test.Wait(3);
        Assert.False(hub.mainScreen.hasThrownError);
        hub.popup.guiPopup.yesBtn.Click();
        test.Wait(.2);
        Assert.True(hub.mainScreen.hasThrownError);
    }

    [Fact]
    public void A_new_run_ends_the_one_before()
    {
        test.server.Silent.Add("/player/");
        Until(() => Asked("GET /player/"));
        test.server.Silent.Clear();
        hub.RestartGame();
        Until(() => Asked("POST /tile/getRegion/"));
        // Two calls for the player, one per run, but a single one for the settings: had the first
        // run gone on after the restart, it would have asked for them as well.
        Assert.Equal(2, test.server.Asked.Count(call => call.StartsWith("GET /player/", StringComparison.Ordinal)));
        Assert.Single(test.server.Asked, call => call.StartsWith("GET /setting/", StringComparison.Ordinal));
    }

    [Fact]
    public void A_new_account_gets_its_place_in_the_world()
    {
        // Without SERV_LOC the client looks up where it is. The continent NA becomes US, which is
        // used for this run and saved with the account.
        Account("GetUserData", "{}");
        test.server.Answer("/json", """{"continent_code":"NA","country_code_iso3":"CAN"}""");
        Until(() => hub.gameInfo.ServLoc == "US");
        Assert.Equal("US", hub.NetworkSettings.loc);
        Assert.True(Asked("""POST /Client/UpdateUserData {"Data":{"SERV_LOC":"US"}}"""));
    }

    [Fact]
    public void A_client_newer_than_all_plays_on_the_validation_server()
    {
        // This answer carries no addresses, so the base URL checked below can come just from the
        // "VA" entry of the title data.
        Account("ExecuteCloudScript", """{"FunctionResult":{"id":"12","versions":{"editor":{"versions":["1.0.0"]}}}}""");
        Account("GetTitleData", $$"""{"GLOBAL_SETTINGS":"{}","VA":{{System.Text.Json.JsonSerializer.Serialize(Server)}}}""");
        Until(() => Asked("POST /auth/getToken/"));
        Assert.Equal(("VA", "http://game"), (hub.gameInfo.ServLoc, hub.NetworkSettings.baseUrl));
    }

    [Fact]
    public void A_new_player_chooses_a_name_and_goes_on()
    {
        int tokens = 0;
        // Code 624 on the first token call opens the name panel; the call after the player has
        // been created succeeds.
        test.server.Answer("/auth/getToken/", _ => tokens++ == 0 ? (624, "") : (200, """{"token":"t"}"""));
        test.server.Answer("/player/genName/", """{"n":"Ragnald"}""");
        test.server.Answer("/player/usernameIsAvailable/", body => (200, body.Contains("Ragnald") ? "false" : "true"));
        var panel = hub.mainScreen.createPlayerPanel;
        Until(() => panel.IsAsking && panel.Node.Shown);
        Type("Ragnald");
        Until(() => Says("VH_NAMECREATION_TAKEN"));
        Type("Ragnald!");
        Assert.Equal("Ragnald!", Name().Text); // to be corrected

        int made = 0;
        // The first call to "/player/" fails and the next ones succeed, so the name has to be
        // entered twice.
        test.server.Answer("/player/", _ => made++ == 0 ? (400, "") : (200, """{"_id":"me","u":"Aelis"}"""));
        Type("Aelis");
        Until(() => made == 1 && panel.IsAsking && panel.Node.Shown, "a failed creation leads back to the name");
        Assert.Equal("Aelis", Name().Text);
        hub.popup.guiPopup.yesBtn.Click();
        test.Wait(2.1); // equal requests within two seconds pass for a double tap
        Type("Aelis");
        Until(() => Asked("POST /tile/getRegion/"));
        Assert.True(Asked("""POST /player/ {"u":"Aelis","t":"ticket","""));
        Assert.True(Asked("""POST /Client/UpdateUserTitleDisplayName {"DisplayName":"Aelis"}"""));

        Field Name() => panel.Node.Below(true).OfType<Field>().Single();

        void Type(string name)
        {
            // Setting the text alone submits nothing; OnEndEdit stands for leaving the field.
            Name().Text = name;
            panel.userNameInput.OnEndEdit();
        }

        bool Says(string key) => Gallery.Labels(panel.Node).Any(label => label.Key == key);
    }
}
