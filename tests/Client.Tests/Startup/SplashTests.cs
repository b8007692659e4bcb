/*
 * Tests what the player meets while the game loads: tips, the loading bar, the alert after a long
 * wait, the blocker with its spinner and the choice of language. Wait lets the scene run for the
 * given seconds, and the tests look at the nodes before and after a limit. The alert is looked up
 * by its node name AlertPush, and finding no such node counts as not shown.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests.Startup;

/// <summary>What the player sees while he waits.</summary>
public sealed class SplashTests : IDisposable
{
    readonly TestScene test = TestScene.WithHub();

    public SplashTests() => test.Step(2);

    public void Dispose() => test.Dispose();

    SplashScreen splash => test.hub.mainScreen;

    /// <summary>
    /// The preference holds the index of the last tip; the next is shown and stored, and after 50,
    /// the end of the list, it begins at 0. The number in the key need not equal the index, as 31
    /// shows tip 29.
    /// </summary>
    [Theory]
    [InlineData(0, 1, "VH_LOADING_TIP_1")]
    [InlineData(50, 0, "VH_LOADING_TIP_0")]
    [InlineData(30, 31, "VH_LOADING_TIP_29")]
    public void Tips_come_in_turn(int last, int next, string key)
    {
        test.preferences.Set("TIPS_ID", last);
        Assert.Equal(key, LoadingTips.Next(test.preferences, LoadingTips.All));
        Assert.Equal(next, test.preferences.Int("TIPS_ID"));
    }

    [Fact]
    public void The_short_list_of_tips_begins_anew_after_the_long_one()
    {
        Assert.Equal((17, 51), (LoadingTips.Short.Length, LoadingTips.All.Length));
        // Both lists share one stored index. 30 lies beyond the 17 short tips, so the count starts
        // over at 0.
        test.preferences.Set("TIPS_ID", 30);
        Assert.Equal("VH_LOADING_TIP_0", LoadingTips.Next(test.preferences, LoadingTips.Short));
    }

    [Fact]
    public void The_bar_moves_on_in_every_half_second_and_never_back()
    {
        var bar = test.scene.First<LoadingBar>()!;
        splash.RefreshLoadingBar(.1f);
        float before = 0;
        // Runs for 20 seconds with a single report of progress after five, so the bar has to creep
        // forward by itself and still leave room to grow.
        for (int i = 0; i < 40; i++)
        {
            if (i == 10)
                splash.RefreshLoadingBar(.3f);
            test.Wait(.5);
            Assert.True(bar.Size > before, $"{bar.Size} after {i / 2.0} s");
            before = bar.Size;
        }
        splash.RefreshLoadingBar(1);
        test.Wait(1);
        Assert.InRange(bar.Size, .99f, 1);
    }

    [Fact]
    public void After_a_minute_the_player_may_wait_or_restart_and_keeps_the_account()
    {
        // Ends a timer that may already be running, so that the 59 seconds count from
        // InitAlertTimer.
        splash.StopAlertTimer();
        splash.InitAlertTimer();
        test.Wait(59);
        Assert.Null(Alert());
        test.Wait(62);
        Press("VH_LOADING_WAIT");
        Assert.Null(Alert());
        // Choosing to wait starts the minute anew, so the alert must be back after 61 seconds.
        test.Wait(61);
        Press("VH_RESTART");
        test.Step(2);
        Assert.Null(Alert());
        Assert.False(test.hub.startUpService.mustUnlinkAndRestart);

        Node? Alert() => test.scene.Find("AlertPush");

        void Press(string key) => Alert()!.Below().OfType<ActionButton>().Single(button => button.Key == key).Click();
    }

    [Fact]
    public void Whoever_thinks_about_his_name_is_not_told_of_a_slow_line()
    {
        test.server.Answer("/player/genName/", """{"n":"Aelis"}""");
        // Leaves the requests under /player/ unanswered, so the loading cannot finish once the
        // name is accepted.
        test.server.Silent.Add("/player/");
        (test.hub.NetworkSettings.baseUrl, test.hub.gameInfo.SessionTicket) = ("http://server", "ticket");
        test.Do(() => splash.DisplayPlayerCreationPanel());
        test.Do(splash.LaunchGame); // all content has come meanwhile
        // Longer than the minute after which the alert would otherwise come.
        test.Wait(70);
        Assert.Null(test.scene.Find("AlertPush"));
        splash.createPlayerPanel.OnUserNameIsValidate("Aelis");
        // With the name given the player is waiting again, so the timer must run from here.
        Assert.True(((Widget)splash.Node).Below().SelectMany(node => node.Components).OfType<LoadingAlert>().Single().IsRunning);
    }

    /// <summary>The picture of loading takes longer to paint than they do.</summary>
    [Fact]
    public void The_buttons_of_the_map_are_not_seen_before_the_picture()
    {
        Assert.Equal(0, ((Widget)test.hub.uiManager.MainPanel!).Opacity);
        UIEventManager.TriggerEvent(Events.RefreshIconsOnInitGame);
        Assert.Equal(1, ((Widget)test.hub.uiManager.MainPanel!).Opacity);
    }

    [Fact]
    public void The_word_of_comfort_steps_back_for_a_dialog_and_for_a_lost_connection()
    {
        // Brings the alert on at once instead of after a minute.
        splash.TimeOut();
        test.hub.uiManager.DisplayCoLostPopup();
        test.Step();
        Assert.Null(test.scene.Find("AlertPush"));
        test.hub.uiManager.DestroyDecoPopup();
        // The dialog takes over from the lost connection, so the alert must stay away until both
        // are gone. It then returns by itself, which shows that it was held back and not dropped.
        test.hub.popup.Set("Broken", VHPopupAction.Restart);
        test.Step();
        Assert.Null(test.scene.Find("AlertPush"));
        test.hub.popup.Close();
        test.Step();
        Assert.NotNull(test.scene.Find("AlertPush"));
    }

    [Fact]
    public void A_wait_is_seen_only_when_it_is_long()
    {
        // The spinner comes between half a second and a second after the lock, but goes with the
        // unlock at once, without another step.
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "lock");
        test.Wait(.5);
        Assert.False(Spins());
        test.Wait(.5);
        Assert.True(Spins());
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
        Assert.False(Spins());

        bool Spins() => test.scene.Find("LoadingBlocker")!.Below().OfType<Spinner>().Any();
    }

    /// <summary>
    /// A stored language wins if it is known; otherwise the device's is taken, and English if that
    /// is unknown as well. Plain "Chinese" matches none of the known names.
    /// </summary>
    [Theory]
    [InlineData(null, "Portuguese", "Portuguese", false)]
    [InlineData(null, "Dutch", "English", false)]
    [InlineData(null, "Chinese", "English", false)]
    [InlineData("Korean", "French", "Korean", true)]
    [InlineData("Klingon", "French", "French", false)]
    public void The_language_is_the_players_own_or_the_devices(string? chosen, string device, string expected, bool fonts)
    {
        var scene = new Scene(new Clock(TestScene.Start)) { Device = new TestDevice { Language = device } };
        var language = new VHLanguage();
        scene.Add(new Node { Components = [language] });
        // Removes what the hub's start may have stored, so that null means a player who has not
        // chosen yet.
        test.preferences.Delete("Language");
        if (chosen != null)
            test.preferences.Set("Language", chosen);
        language.Setup();
        Assert.Equal((expected, fonts), (test.preferences.Text("Language"), language.hasCustomFonts));
    }

    [Fact]
    public void A_chosen_language_shows_at_once()
    {
        test.hub.gameInfo.SetGameIsLoad();
        var settings = test.scene.First<ParameterPanelScript>(true)!;
        settings.Node.Active = true;
        settings.OpenLanguagePanel();
        var french = test.scene.Find("LanguagePanel")!.Below().OfType<Tab>().Single(tab => tab.Text == "Français");
        french.Click();
        Assert.Null(test.scene.Find("LanguagePanel"));
        Assert.Equal("French", test.preferences.Text("Language"));
        // The open settings must show the new language without being closed and opened again.
        Assert.Contains(Gallery.Labels(settings.Node), label => label.Shows == "Français");
        Assert.Contains(Gallery.Labels(settings.Node), label => label.Shows == Read("VH_SETTINGS"));

        // Reads from a separate French Texts, so the expected label does not depend on the
        // language that the scene has set.
        static string Read(string key) => new Texts { Language = "French" }[key];
    }
}
