/*
 * Runs the clan screen in a test scene and checks what the player sees there, with and without a
 * clan. Most tests set the player, the settings and the server's answers first, then call Open and
 * work the widgets by name. Steps and waits between the actions give the scene time to build its
 * pages and to take in answers. Some tests skip the screen and build a single row or popup, or
 * look only at the button that leads to the clans.
 */
namespace Vardholm.Client.Tests;

/// <summary>The screen of the clans, on both of its sides.</summary>
public sealed class ClanScreenTests : IDisposable
{
    const string Search = "/clan/searchByName/";
    readonly TestStore test = new();

    public void Dispose() => test.Dispose();

    /// <summary>
    /// A name that is not found gives null despite the "!", so the test fails where the widget is
    /// first used.
    /// </summary>
    T Seen<T>(string name)
        where T : Widget => (T)test.test.scene.Find(name)!;

    /// <summary>
    /// The loading must be completed before the screen can be asked for, and the steps between let
    /// the first change take effect. The final wait lets the opened page settle.
    /// </summary>
    void Open()
    {
        test.hub.fsmController.SetTrigger(Triggers.LoadComplete);
        test.test.Step(2);
        test.hub.fsmController.SetTrigger(Screen.Clan);
        test.test.Wait(3);
    }

    /// <summary>The server only turns the clan round: a switch that shows the wrong side would order the opposite.</summary>
    [Fact]
    public void A_refused_opening_of_the_clan_turns_the_switch_back()
    {
        test.me.UpdateClanInfo("ours", "Order of Ash");
        test.store.MyClan = new()
        {
            id = "ours",
            name = "Order of Ash",
            admin_id = "me",
        };
        // Must be set before the switch is touched: the refusal is what the test is about.
        test.server.Answer("/clan/switchOpen/", "", 409);
        Open();
        var open = Seen<Toggle>("OpenClan");
        // Setting On does not stand for a tap by itself, so the handler is called as well. After
        // the 409 both the switch and the clan must be back at false.
        test.test.Do(() =>
        {
            open.On = true;
            open.Changed!(true);
        });
        test.Settle();
        Assert.Equal((false, false), (open.On, test.store.MyClan.isOpen));
    }

    [Theory]
    [InlineData(true, "Temple")]
    [InlineData(false, "ClanInfo")]
    public void Only_leagues_with_temples_show_the_page_of_temples(bool temples, string page)
    {
        // The league has temples at first, so the page can be chosen. The flag then changes while
        // the screen is closed, and reopening must either keep "Temple" or fall back to
        // "ClanInfo".
        GameSettings.leagueSettings = [new() { temple = true }];
        test.me.UpdateClanInfo("ours", "Order of Ash");
        Open();
        test.hub.uiManager.clanPanelSelector.SelectPanel("Temple");
        test.hub.fsmController.SetTrigger(Triggers.ExitClick);
        test.test.Wait(2);
        GameSettings.leagueSettings[0].temple = temples; // another league
        Open();
        Assert.Equal(page, test.test.scene.Find("ClanPanel")!.Below().SelectMany(node => node.All<PanelSelectorController>()).First().currentPanel);
    }

    /// <summary>After months away there are hundreds: to show the rest anew for each of them would take seconds.</summary>
    [Fact]
    public void All_gifts_of_the_clan_leave_the_page_at_once()
    {
        // Three dollar signs make {{{i}}} the inserted number and leave shorter runs of braces as
        // text, which the "}}" at the end of the JSON needs.
        var gifts = Enumerable.Range(0, 20).Select(i => $$$"""{"_id":"{{{i}}}","t":0,"d":"2024-03-05T09:00:00.000Z","g":{"saphirs":1}}""");
        test.server.Answer("/message/", $"[{string.Join(',', gifts)}]");
        test.server.Answer("/clan/giftMembers/claim", """[{"saphirs":20}]""");
        test.me.UpdateClanInfo("ours", "Order of Ash");
        Open();
        test.test.Do(() => test.hub.uiManager.clanPanelSelector.SelectPanel("Gifts"));
        test.Settle();
        int shown = 0;
        // Listening begins after the page has filled, so only events caused by the claim are
        // counted. Twenty gifts must lead to one event, not twenty, and the badge must fall to 0.
        UIEventManager.StartListening(Events.RefreshMessagerie, _ => shown++);
        test.Click("ClaimGifts");
        test.Settle();
        Assert.Equal((0, 1), (test.hub.notifUI.GetNotification(Badges.ClanMail), shown));
    }

    /// <summary>
    /// Minutes count from the start of the season. One minute after it, the place exists and has
    /// its button; one minute before, it belongs to the last season's land and has none. The second
    /// case also switches the league's temples off.
    /// </summary>
    [Theory]
    [InlineData(1, true, true)]
    [InlineData(-1, false, false)]
    public void Only_places_of_this_seasons_land_can_be_shown(int minutes, bool isThere, bool temples)
    {
        GameSettings.dateDebutSaison = TestScene.Start;
        GameSettings.leagueSettings = [new() { temple = temples }];
        foreach (int type in (int[])[MessageModel.TempleWon, MessageModel.SharedCity])
        {
            var said = new MessageData(new() { t = type, d = Utils.DateToString(TestScene.Start.AddMinutes(minutes)) });
            // A shared city is shown as a line of chat and a won temple as a notice. They are
            // different widgets with differently named buttons, so either name is accepted.
            Widget row = type == MessageModel.SharedCity ? new ClanChatItem(said, null!) : new NotifClanItem(said);
            Assert.Equal(isThere, row.Below().OfType<Button>().Any(button => button.Name is "ShowPlace" or "ShowOnMap"));
        }
    }

    [Fact]
    public void A_new_season_at_level_1_keeps_the_way_to_the_own_clan()
    {
        // The way to the clans is missing at first. The level event carries "1", so only the
        // membership set just before it can bring the button back.
        Open();
        Assert.Null(test.test.scene.Find("Clan"));
        test.me.UpdateClanInfo("ours", "Order of Ash");
        UIEventManager.TriggerEvent(Events.SetLevel, "1");
        Assert.NotNull(test.test.scene.Find("Clan"));
    }

    /// <summary>Below the level of the clans, too.</summary>
    [Fact]
    public void An_invitation_shows_the_way_to_the_clans()
    {
        test.server.Answer("/player/requests", "[]");
        test.server.Answer("/player/invitations", """[{"_id":"ash","n":"Order of Ash"}]""");
        test.hub.fsmController.SetTrigger(Triggers.LoadComplete);
        test.test.Step(2);
        Assert.Null(test.test.scene.Find("Clan"));
        // The event carries just the clan's id. The invitation itself comes from the answer set
        // above, so the button appears only after Settle.
        test.test.Do(() => test.hub.socket.Hear("clan:invitations:add", "ash"));
        test.Settle();
        Assert.NotNull(test.test.scene.Find("Clan"));
    }

    /// <summary>A share of its quest was ready, and the player was just asked whether he wants to leave.</summary>
    [Fact]
    public void A_lost_clan_leaves_neither_news_nor_orders()
    {
        // Makes today the one active day, so the quest runs whenever the test is run. A goal of
        // 100 and a quest value of 100 make a share ready.
        GameSettings.battleClanActiveDay = [(int)Utils.dateNow.DayOfWeek];
        GameSettings.weeklyClanQuest = [new() { goal = 100 }];
        test.me.UpdateClanInfo("ours", "Order of Ash");
        test.store.MyClan = new() { id = "ours", quest = 100 };
        Open();
        test.hub.questManager.Refresh();
        // With this badge cleared, the 1 on the medallion comes from the share that is ready and
        // not from the running quest.
        test.hub.notifUI.SetNotification(Badges.ClanQuestActive, 0); // seen
        test.test.Wait(1);
        var badge = Seen<Medallion>("Clan").Badge;
        Assert.Equal(1, badge.Count);
        test.hub.popup.OnClosePopup(); // this server knows hardly any answer
        // Opens the question whether to leave. The clan is then lost while the question still
        // stands, so "yes" is clicked for a clan that no longer exists.
        test.test.Do(test.hub.clanController.LeaveClan);
        test.me.UpdateClanInfo("", "");
        test.store.DeleteMyLocalClan();
        List<Exception> faults = [];
        // Faults in the scene are gathered from here on, so an exception thrown by the click shows
        // up in the last check.
        test.test.scene.Failed = (_, fault) => faults.Add(fault);
        test.test.Do(test.hub.popup.guiPopup.yesBtn.Click);
        test.test.Wait(1);
        Assert.Equal(0, badge.Count);
        Assert.Empty(faults);
    }

    [Fact]
    public void The_quest_tells_how_long_it_lasts_by_now()
    {
        GameSettings.battleClanActiveDay = [(int)Utils.dateNow.DayOfWeek];
        var told = test.test.scene.First<ClanQuestPopUp>(true)!;
        test.test.Do(() => told.Setup(true));
        test.test.Wait(1);
        // All labels are joined into one text, so the test does not depend on which of them holds
        // the time. After 90 seconds at least one must read differently.
        string before = Said();
        test.test.Wait(90);
        Assert.NotEqual(before, Said());

        string Said() => string.Join("|", Gallery.Labels(told.Node).Select(label => label.Shows));
    }

    [Fact]
    public void A_search_lists_by_name_and_the_next_one_begins_with_enter()
    {
        // The server sends "Wolves of Oak" first. Sorting by name must turn the two round, and the
        // order chosen before the search must apply to its results.
        test.server.Answer(Search, """[{"_id":"b","u":"Wolves of Oak"},{"_id":"a","u":"Ash Wolves"}]""");
        Open();
        test.Click("SortByName");
        Enter("Wolves");
        Assert.Equal(["Ash Wolves", "Wolves of Oak"], Names());

        test.server.Answer(Search, """[{"_id":"c","u":"Bears"}]""");
        test.test.Wait(3);
        // The second search must replace the first list: a leftover row would show among the
        // names.
        Enter("Bears");
        Assert.Equal(["Bears"], Names());

        void Enter(string name)
        {
            var field = Seen<Field>("SearchClan");
            field.Text = name;
            test.test.Do(() => field.Entered!(name));
            test.Settle();
        }

        // The panel holds other labels too, so only the clan names used here are let through, in
        // the order in which the labels are found.
        IEnumerable<string> Names() =>
            Gallery.Labels(Seen<Widget>("ClanPanel")).Select(label => label.Shows).Where(text => text is "Ash Wolves" or "Wolves of Oak" or "Bears");
    }

    [Fact]
    public void Who_finds_nobody_to_invite_is_told_whether_it_is_for_the_name()
    {
        test.me.UpdateClanInfo("ours", "Order of Ash");
        test.store.MyClan = new() { id = "ours", admin_id = "me" };
        // Isik is the only lord who can be invited, so inviting him empties the list.
        test.server.Answer("/player/aroundWoClan", """[{"_id":"isik","u":"Isik"}]""");
        test.server.Answer("/clan/addClanInvit/", "");
        Open();
        var suggestions = test.hub.uiManager.Node.Below(true).OfType<PlayerSuggestionPanel>().First();
        test.test.Do(suggestions.Open);
        test.Settle();
        Search("Maren");
        Assert.True(Says("VH_CLAN_NOSUCHLORD"));
        // Other case, letters with marks and a blank at the end must still find "Isik".
        Search("IŞıK "); // as his friends write him
        Assert.False(Says("VH_CLAN_NOSUCHLORD"));
        // The search text is still in the field, but now nobody is left at all. The panel must say
        // that, instead of blaming the name.
        test.Click("InvitePlayer");
        Assert.True(Says("VH_CLAN_NOLORDS"));

        void Search(string name) =>
            test.test.Do(() =>
            {
                var field = Seen<Field>("SearchPlayer");
                field.Text = name;
                field.Changed!(name);
            });

        bool Says(string key) => Gallery.Labels(suggestions).Any(label => label.Shown && label.Key == key);
    }
}
