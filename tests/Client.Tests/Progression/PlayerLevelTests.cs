/*
 * Checks what follows a full experience bar: one request for rewards, gifts booked at once, and
 * their reveal held back until the level-up panel closes. The constructor leaves a level 14 player
 * with a full bar, Gift builds the server's answer, and Check looks for a level-up and lets the
 * request finish. Other cases cover the coin counter during a reveal, the openings between two
 * levels, the onboarding and the steps of the prestige frame.
 */
namespace Vardholm.Client.Tests;

public sealed class PlayerLevelTests : IDisposable
{
    readonly TestStore world = new();

    public PlayerLevelTests()
    {
        world.hub.HideSplashScreen();
        world.hub.tutorialFSM.Init();
        GameSettings.clanRewardLevel = 20;
        // The level comes first, SetXPToLevelUp then works out its threshold, and only after that
        // can xp be set to it to fill the bar.
        world.me.level = 14;
        world.hub.xpController.SetXPToLevelUp();
        world.me.xp = world.me.nextLevelUpXP;
        world.test.Wait(1.5);
    }

    public void Dispose() => world.Dispose();

    int Asked => world.server.Asked.Count(call => call.StartsWith("GET /player/applyRewards"));

    void Check()
    {
        world.test.Do(world.hub.xpController.CheckXP);
        world.Settle();
    }

    /// <summary>
    /// Here xp and l are the player's new values and g holds the gifts; army can be varied because
    /// an answer with 0 is not accepted.
    /// </summary>
    static string Gift(int level, double army = 70) => $$$"""{"xp":3,"l":{{{level}}},"g":{"gold":50,"army":{{{army}}},"skillPoint":1}}""";

    [Fact]
    public void A_full_bar_asks_once_and_the_gifts_are_revealed_when_the_panel_closes()
    {
        world.server.Answer("/player/applyRewards/", Gift(15));
        var levels = world.test.Hear(Events.SetLevel);
        (double gold, int points) = (world.me.gold, world.me.skillPoint);
        Check();
        Check();
        Assert.Equal(1, Asked);
        world.test.Wait(.5);
        Assert.Equal((15, 3.0, "15"), (world.me.level, world.me.xp, Assert.Single(levels)));
        Assert.Equal((Math.Round(gold + 50), points + 1), (Math.Round(world.me.gold), world.me.skillPoint)); // booked as on the server
        Assert.False(world.hub.rewardList.rewardAnim.Node.Active);

        // Closing the panel reveals the gifts but must not book them again, so the skill points
        // stay at points + 1.
        world.test.Do(LevelUpPanel.QuitLevelUpPanel);
        world.test.Wait(.5);
        Assert.True(world.hub.rewardList.rewardAnim.Node.Active);
        Assert.Equal(points + 1, world.me.skillPoint);
        Assert.Equal(15, world.hub.achievementManager.GetCurrentAchievementValueFromTag("LVL"));
    }

    /// <summary>Neither a battle's coins that land meanwhile nor the income of a moment give the gift away.</summary>
    [Fact]
    public void The_counter_leaves_a_gift_out_until_it_is_revealed_and_goes_on_meanwhile()
    {
        var counter = world.hub.guiManager.Coins.Amount;
        Set(1000);
        Action reveal = () => { };
        // Grant hands back the action that reveals the gift. The 1700 set below stands for 1000,
        // the gift of 500 and 200 of other coins, so the counter shows 1700 - 500 = 1200.
        world.test.Do(() => reveal = world.hub.rewardList.Grant(new() { gold = 500 }));
        UIEventManager.TriggerEvent(Events.WaitGold, "True");
        Set(1700);
        UIEventManager.TriggerEvent(Events.WaitGold, "False");
        world.test.Wait(3);
        Assert.Equal(NumberFormat.Format(1200), counter.Text);

        world.test.Do(reveal);
        // Revealing alone does not release the 500; the counter takes them in after the reward
        // window is closed.
        Set(1700);
        Assert.Equal(NumberFormat.Format(1200), counter.Text);
        world.test.Wait(4);
        world.test.Do(world.hub.rewardList.rewardAnim.OnClickClose);
        world.test.Wait(4);
        Assert.Equal(NumberFormat.Format(1700), counter.Text);

        void Set(double gold)
        {
            world.me.gold = gold;
            UIEventManager.TriggerEvent(Events.Gold, $"{gold}");
        }
    }

    /// <summary>The server has granted the gifts: the next loading brings them.</summary>
    [Fact]
    public void A_restart_under_the_panel_reveals_nothing_over_the_loading()
    {
        world.server.Answer("/player/applyRewards/", Gift(15));
        Check();
        world.test.Wait(.5);
        Assert.True(world.hub.uiManager.levelUpPanel.Node.Active);
        world.test.Do(world.hub.RestartGame);
        world.test.Wait(1);
        Assert.Equal((false, false), (world.hub.uiManager.levelUpPanel.Node.Active, world.hub.rewardList.rewardAnim.Node.Active));
    }

    /// <summary>
    /// Both answers name level 15. The first is turned down for its army of 0, the second for its
    /// code, and the bar that is still full leads to a second request.
    /// </summary>
    [Theory]
    [InlineData(200, 0)]
    [InlineData(409, 70)]
    public void An_answer_without_a_level_changes_nothing_and_it_is_asked_again(int code, int army)
    {
        world.server.Answer("/player/applyRewards/", Gift(15, army), code);
        Check();
        world.test.Wait(3);
        Check();
        Assert.Equal((14, 2), (world.me.level, Asked));
    }

    [Fact]
    public void Levels_that_come_while_another_screen_is_open_are_shown_together_and_lose_no_gift()
    {
        int points = world.me.skillPoint;
        world.hub.fsmController.SetTrigger(Screen.Player);
        world.test.Wait(.5);
        // Each level books its skill point at once, although the panel waits until the Player
        // screen is left.
        foreach (int level in new[] { 15, 16 })
            world.test.Do(() =>
                world.hub.uiManager.levelUpPanel.SetReward(
                    new()
                    {
                        l = level,
                        g = new() { army = 5, skillPoint = 1 },
                    }
                )
            );
        world.test.Wait(.5);
        Assert.Equal((16, points + 2), (world.me.level, world.me.skillPoint));
        Assert.False(world.hub.uiManager.levelUpPanel.Node.Active);
        world.hub.fsmController.SetTrigger(Triggers.ExitClick);
        world.test.Wait(.5);
        Assert.True(world.hub.uiManager.levelUpPanel.Node.Active);
        world.test.Do(LevelUpPanel.QuitLevelUpPanel);
        world.test.Wait(.5);
        Assert.Equal(points + 2, world.me.skillPoint);
    }

    /// <summary>
    /// The old level is excluded and the new one included: 19 to 21 passes the clan level 20 set in
    /// the constructor, while 15 to 16 does not repeat what 15 opened.
    /// </summary>
    [Theory]
    [InlineData(14, 15, "multiscout bookmarks")]
    [InlineData(15, 16, "")]
    [InlineData(19, 21, "clan")]
    public void A_level_opens_what_waits_between_the_old_and_the_new_one(int from, int to, string opens)
    {
        // Set beforehand to show that Mark also clears what the step does not open.
        var gift = new RewardData { regroup = true, clan = true };
        LevelOpening.Mark(gift, from, to);
        var marked = new[]
        {
            (gift.regroup, "regroup"),
            (gift.multiscout, "multiscout"),
            (gift.bookmarks, "bookmarks"),
            (gift.clan, "clan"),
            (gift.events, "events"),
            (gift.expedition, "expedition"),
        };
        Assert.Equal(opens, string.Join(' ', marked.Where(mark => mark.Item1).Select(mark => mark.Item2)));
    }

    /// <summary>
    /// The onboarding levels up without the server, so Asked stays 0, and gives one skill point a
    /// level: 1 to 3 brings 2.
    /// </summary>
    [Theory]
    [InlineData(1, 3, 2, 27)]
    [InlineData(3, 4, 1, 92)]
    [InlineData(4, 6, 2, 106)]
    public void The_onboarding_plays_its_own_level_ups(int from, int to, int points, double xp)
    {
        world.hub.gameInfo.SetInTutorial(true);
        world.me.level = from;
        int before = world.me.skillPoint;
        Check();
        world.test.Wait(1);
        world.test.Do(LevelUpPanel.QuitLevelUpPanel);
        world.test.Wait(.5);
        Assert.Equal((to, before + points, xp, 0), (world.me.level, world.me.skillPoint, world.me.xp, Asked));
    }

    /// <summary>
    /// Progress is measured between neighbouring steps: 30 lies between 10 and 50, so (30 - 10) /
    /// (50 - 10) = .5 with step 1 reached. At the last step it is 1.
    /// </summary>
    [Theory]
    [InlineData(30, 1, .5f)]
    [InlineData(100, 3, 1f)]
    [InlineData(0, 0, 0f)]
    public void Each_step_to_the_next_frame_counts_the_same(int prestige, int reached, float progress)
    {
        int[] steps = [0, 10, 50, 100];
        Assert.Equal((reached, progress), (PrestigeCadrePanel.GetPrestigeLvlInt(prestige, steps), PrestigeCadrePanel.Progression(prestige, steps)));
    }
}
