/*
 * Drives the client through a test world with scripted server answers to check the recruiter,
 * harvester, watcher and weapon master, and the treasures on the map. xUnit builds a new instance
 * for every test, so each one starts with its own player and one city and disposes of them
 * afterwards. A test first sets the player's dates and amounts and the server's answers, then
 * opens a panel with Open or calls Init, lets time or requests run out, and only then looks at
 * nodes, player data or the calls that the server received. Dates are set relative to
 * Utils.dateNow, which moves on with the simulated time, so the order of setting, waiting and
 * reading matters.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class AdvisorTests : IDisposable
{
    readonly TestStore world = new();

    /// <summary>
    /// The player needs a home city before the splash screen goes, and the four seconds let the
    /// start of the game run out before a test touches anything.
    /// </summary>
    public AdvisorTests()
    {
        world.me.mainCityLoc = TestStore.Home;
        world.me.cities = [TestStore.Home];
        world.hub.HideSplashScreen();
        world.test.Step(4);
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Throws when no node has this name, so a misspelt name fails the test instead of passing as
    /// hidden.
    /// </summary>
    bool Shown(string name) => world.test.scene.Find(name, true)!.Shown;

    /// <summary>
    /// Counts the recorded calls that contain the path. Case is ignored because the paths are not
    /// written alike: one answer is set for idlearmy, another for IdleArmy.
    /// </summary>
    int Asked(string path) => world.server.Asked.Count(call => call.Contains(path, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Sets the trigger as a button would and gives the state machine half a second. Reading the
    /// panel without that wait could still find the previous state.
    /// </summary>
    void Open(string trigger)
    {
        world.hub.fsmController.SetTrigger(trigger);
        world.test.Wait(.5);
    }

    /// <summary>
    /// Both conditions must hold: a full hour since the last claim and something in the pot. At 59
    /// minutes the hour is missing, and after 600 minutes an empty pot still offers nothing.
    /// </summary>
    [Theory]
    [InlineData(60, 12, true)]
    [InlineData(59, 12, false)]
    [InlineData(600, 0, false)]
    public void Recruits_wait_for_an_hour_and_then_tell_at_once(int minutes, float pot, bool waits)
    {
        world.me.idleArmyPot = pot;
        world.me.IdleLastClaim = Utils.DateToString(Utils.dateNow.AddMinutes(-minutes));
        world.test.Do(world.hub.idleRecruiter.Init);
        world.test.Wait(.5);
        // The button and the panel are compared as a pair, since they have to come and stay away
        // together.
        Assert.Equal((waits, waits), (world.hub.idleRecruiter.Node.Active, Shown("IdleRecruiterPanel")));
    }

    [Fact]
    public void The_recruiter_s_button_comes_while_playing()
    {
        world.me.idleArmyPot = 12;
        string claimed = world.me.IdleLastClaim = Utils.DateToString(Utils.dateNow);
        world.test.Do(world.hub.idleRecruiter.Init);
        Assert.False(world.hub.idleRecruiter.Node.Active);
        // One second more than the hour. The update that follows repeats the old claim time, so
        // only the elapsed time can bring the button.
        world.test.Wait(3601);
        world.test.Do(() => world.me.UpdateMyPlayer(new() { aCD = claimed }));
        Assert.True(world.hub.idleRecruiter.Node.Active);
    }

    [Fact]
    public void The_harvester_s_time_ends_at_nothing()
    {
        // The hire ends two seconds from now and the panel is read after more than five, so the
        // countdown has passed its end and must show the default time, not a negative one.
        world.me.dateRecolter = Utils.dateNow.AddSeconds(2);
        Open(Screen.Recolter);
        world.test.Wait(5);
        Assert.Contains(Gallery.Labels(world.test.scene.Find("HarvesterPanel")!), label => label.Shows == Utils.FormatDate2Infos(default));
    }

    [Theory]
    [InlineData(200, 35, false)]
    [InlineData(409, 0, true)]
    public void Recruits_come_once_or_stay_in_the_pot(int code, double army, bool stays)
    {
        // The pot takes three values in turn: 12 on the client, 30 from the server when the panel
        // opens, and 35 from a player update while it is open.
        world.server.Answer("/player/idlearmy/get", "30");
        world.server.Answer("/player/IdleArmy/claim", "{\"army\":35}", code);
        world.me.idleArmyPot = 12;
        Open(Screen.IdleRecruiter);
        world.Settle();
        // Taken before the claim, because the check is on the difference and not on what the city
        // already holds.
        double before = world.store.GetCity(TestStore.Home)!.armyAmount;
        Assert.StartsWith("30", ((Label)world.test.scene.Find("Recruits", true)!).Text);
        world.test.Do(() => world.me.UpdateMyPlayer(new() { iv = new() { iA = 35 } }));
        world.test.Wait(.1);
        Assert.StartsWith("35", ((Label)world.test.scene.Find("Recruits", true)!).Text);
        world.Click("ClaimRecruits");
        world.test.Wait(1);
        // Floor leaves out the fraction of a soldier that the city may gain while the test waits.
        // A refused claim adds 0 and leaves the panel open, so the recruits are not lost.
        Assert.Equal(army, Math.Floor(world.store.GetCity(TestStore.Home)!.armyAmount - before));
        Assert.Equal((1, stays), (Asked("IdleArmy/claim"), Shown("IdleRecruiterPanel")));
    }

    [Fact]
    public void Changing_the_hours_can_be_left_but_the_first_choice_cannot()
    {
        world.me.dateWatcher = Utils.dateNow.AddDays(2);
        Open(Screen.Watcher);
        var window = (Window)world.test.scene.Find("WatcherPanel", true)!;
        // Without a chosen hour the window has no way out: Leave is null, a click beside the panel
        // is not answered, and the back key below changes nothing.
        Assert.Equal((null, false), (window.Leave, world.hub.ExitClickPanel.button.Answers));
        Escape();
        Assert.True(window.Shown);
        // Half a day away from now, kept within 0 to 23 by the remainder: at 20 o'clock, 32
        // becomes 8.
        world.me.startHourWatcher = (Utils.dateNow.Hour + 12) % 24;
        Open(Triggers.ExitClick);
        Open(Screen.Watcher);
        world.Click("ChangeWatcher");
        world.Click("AddHour");
        // With an hour already set, the first step back only drops the unsaved change and returns
        // to the view with ChangeWatcher. The second one closes the window.
        Escape();
        Assert.Equal((true, (Utils.dateNow.Hour + 12) % 24), (Shown("ChangeWatcher"), world.me.startHourWatcher));
        Escape();
        Assert.False(window.Shown);

        // Presses the device's back key and waits until the scene has handled it.
        void Escape()
        {
            world.test.scene.Input.Back = true;
            world.test.Wait(.5);
        }
    }

    /// <summary>
    /// The status decides, not the body: an unreadable answer with 200 still sets 23. With 641 the
    /// hour stays at -1, which stands for no hour chosen, and the confirm button remains.
    /// </summary>
    [Theory]
    [InlineData(200, "{\"hour\":23,\"cooldown\":\"2020-01-01T00:00:00.000Z\"}", 23)]
    [InlineData(200, "?", 23)]
    [InlineData(641, "{}", -1)]
    public void The_watcher_guards_from_the_hour_that_the_server_accepts(int code, string answer, int hour)
    {
        world.server.Answer("/player/advisor/watcher/set/", answer, code);
        world.me.dateWatcher = Utils.dateNow.AddDays(2);
        Open(Screen.Watcher);
        world.Click("SubHour");
        world.Click("ConfirmWatcher");
        Assert.Contains("POST /player/advisor/watcher/set/ {\"hour\":23}", world.server.Asked);
        Assert.Equal((hour, hour == -1), (world.me.startHourWatcher, Shown("ConfirmWatcher")));
        Assert.NotNull(((Window)world.test.scene.Find("WatcherPanel")!).Close); // a refusal locks nobody in
    }

    /// <summary>He is hired in whole hours of the server. In New York summer time begins in the night of 10 March.</summary>
    [Theory]
    [InlineData("Asia/Kolkata", 0, 12, "17:30 – 23:30")]
    [InlineData("America/New_York", 0, 4, "23:00 – 05:00")]
    [InlineData("America/New_York", 4, 4, "23:00 – 06:00")]
    [InlineData("America/New_York", 5, 4, "00:00 – 06:00")]
    public void The_watcher_keeps_the_hours_that_the_player_s_clock_shows(string zone, int days, int hour, string shown)
    {
        using var abroad = new Abroad(zone);
        world.test.scene.Step(days * 86400);
        (world.me.dateWatcher, world.me.startHourWatcher) = (Utils.dateNow.AddDays(2), hour);
        Open(Screen.Watcher);
        Assert.Contains(Gallery.Labels(world.test.scene.Find("WatcherPanel")!), label => label.Shows == shown);
    }

    /// <summary>
    /// The watch begins in five hours. A hire of four hours ends before that, so he says that he
    /// leaves, unless the pass renews. A hire of six hours reaches the beginning.
    /// </summary>
    [Theory]
    [InlineData(4, "false", "VH_WATCHER_LEAVES")]
    [InlineData(4, "true", "VH_WATCHER_OPENTEXT")]
    [InlineData(6, "false", "VH_WATCHER_OPENTEXT")]
    public void The_watcher_promises_no_watch_that_begins_after_his_hire(int hired, string passRenews, string told)
    {
        using var home = new Abroad("UTC");
        // With three dollar signs, only triple braces insert a value. The two braces left over at
        // the end close the JSON objects.
        world.server.Answer("/teststore/passes", $$$"""{"monthlybundle":{"end":"2024-03-12","renews":{{{passRenews}}}}}""");
        world.test.Do(() => _ = world.hub.shopController.SetSubscriptionInitialisation());
        // The passes have to arrive before the panel opens, since its text depends on whether the
        // pass renews.
        world.Settle();
        (world.me.dateWatcher, world.me.startHourWatcher) = (Utils.dateNow.AddHours(hired), Utils.dateNow.Hour + 5);
        Open(Screen.Watcher);
        Assert.Contains(Gallery.Labels(world.test.scene.Find("WatcherPanel")!), label => label.Shows == Utils.texts.Format(told, "17:00"));
    }

    /// <summary>He may come from a box or a fair, long before there are advisors in the shop.</summary>
    [Theory]
    [InlineData(12, 0, false, false)]
    [InlineData(12, 1, true, false)]
    [InlineData(50, 0, true, true)]
    public void Whoever_has_an_advisor_finds_him_and_whoever_can_hire_one_is_asked(int level, int days, bool seen, bool sold)
    {
        (world.me.level, world.me.dateWatcher) = (level, Utils.dateNow.AddDays(days));
        // With 0 days the hire ends at this very moment, and one second later it is surely over.
        world.test.Wait(1);
        world.hub.inventoryData.inventory.Add(new());
        Open(Screen.Player);
        var tabs = world.hub.uiManager.playerPanelSelector;
        Assert.Equal(seen, tabs.panels.Single(tab => tab.panelName == PlayerPanelScript.Advisors).button.Active);
        foreach (var tab in (string[])[PlayerPanelScript.Advisors, PlayerPanelScript.Inventory])
        {
            tabs.SelectPanel(tab);
            world.test.Wait(.3);
            // A missing button and a hidden one both count as not for sale.
            Assert.Equal(sold, world.test.scene.Find("HireWeaponMaster") is { Shown: true });
        }
        var refusal = new Refusal();
        refusal.Show("VH_CARD_GUARDED");
        // A refusal because of a guard leads to the watcher under the same condition that shows
        // the advisors' tab.
        Assert.Equal(seen, refusal.Below().Any(node => node.Name == "SeeWatcher"));
    }

    [Fact]
    public void The_golden_border_follows_the_watcher_s_hours()
    {
        var border = world.hub.uiManager.Node.All<Bordure>(true).First(border => border.activateEvent == Events.ActivateWatcherBordure);
        (world.me.dateWatcher, world.me.startHourWatcher) = (Utils.dateNow.AddDays(2), Utils.dateNow.Hour + 1);
        world.hub.FollowPlayer();
        world.hub.watcherBtn.Init();
        // The steps add up: now, one hour on, and then the whole length of the watch after that.
        // The spread runs After once for each value and in this order.
        bool[] shown = [.. new[] { 0, 1, GameSettings.watcherProtectTime }.Select(After)];
        Assert.Equal([false, true, false], shown);

        bool After(int hours)
        {
            world.test.scene.Step(hours * 3600);
            // The border does not change in the instant the clock jumps, so it gets six seconds to
            // follow.
            world.test.Wait(6);
            return border.isBorderActive;
        }
    }

    [Fact]
    public void A_watcher_who_was_sent_to_bed_protects_again_the_next_day()
    {
        world.server.Answer("/player/advisor/watcher/disable/", "");
        (world.me.dateWatcher, world.me.startHourWatcher) = (Utils.dateNow.AddDays(2), Utils.dateNow.Hour);
        Open(Screen.Watcher);
        Assert.True(world.me.IsWatcherActive);
        world.Click("DisableWatcher");
        // The click on DisableWatcher only asks. The request goes out once the popup is answered
        // with yes.
        world.test.Do(world.hub.popup.guiPopup.yesBtn.Click);
        world.Settle();
        Assert.Equal((false, true), (world.me.IsWatcherActive, Shown("ChangeWatcher")));
        // The watch began in the current hour and is called off for today, so the next one starts
        // at the same hour tomorrow, hence the 24 added to today's date.
        Assert.Equal(Utils.dateNow.Date.AddHours(world.me.startHourWatcher + 24), world.me.GetNextActivationDate());
    }

    [Fact]
    public void The_worn_items_count_again_as_soon_as_the_weapon_master_leaves()
    {
        var items = (Medallion)world.test.scene.Find("Items", true)!;
        world.me.dateWeaponMaster = Utils.dateNow.AddSeconds(5);
        world.test.Do(() => UIEventManager.TriggerEvent(Events.UpdateInventoryBtn));
        world.test.Do(world.hub.inventoryData.CalculatingLocalBonus);
        Assert.Equal(("weapon-master", 12), (items.Icon, world.hub.inventoryData.inventoryStats.Count));
        // Nothing recalculates the bonus by hand here: the end of the hire has to do it. No item
        // is worn, so the twelve entries drop to none.
        world.test.Wait(7);
        Assert.Equal(("inventory", 0), (items.Icon, world.hub.inventoryData.inventoryStats.Count));
    }

    /// <summary>
    /// With a harvester the first treasure is claimed without a click, and the second after another
    /// cooldown. Without one, the index stays 0 until the chest is clicked.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 1)]
    [InlineData(true, 1, 2)]
    public void Treasures_wait_for_a_click_or_come_home_with_the_harvester(bool harvester, int first, int second)
    {
        world.server.Answer("/player/claimTreasure", "{\"gold\":500}");
        if (harvester)
            world.me.dateRecolter = Utils.dateNow.AddDays(1);
        world.test.Do(world.hub.harvestManager.Init);
        // One second before the cooldown ends nothing may be claimed. The four seconds below carry
        // the time three seconds past it.
        world.test.Wait(GameSettings.treasureSpawnCooldown - 1);
        Assert.Equal(0, Asked("claimTreasure"));
        world.test.Wait(4);
        world.Settle();
        Assert.Equal(first, world.me.treasureIndex);
        if (harvester)
            world.test.Wait(GameSettings.treasureSpawnCooldown + 3);
        else // the chest stands beside the city: no tile is known to be free
            world.test.Do(() => Assert.True(world.hub.harvestManager.IsTreasure(new(TestStore.Home.X, TestStore.Home.Y - 1))));
        world.Settle();
        Assert.Equal((second, second), (world.me.treasureIndex, Asked("claimTreasure")));
        Assert.False(world.hub.harvestManager.IsTreasure(new(TestStore.Home.X, TestStore.Home.Y - 1)));
    }

    [Fact]
    public void No_treasure_comes_after_the_last_one()
    {
        // An index equal to the length of the list lies just behind the last treasure, so even a
        // hired harvester has nothing left to claim.
        world.me.treasureIndex = GameSettings.treasureSpawnList.Length;
        world.me.dateRecolter = Utils.dateNow.AddDays(1);
        world.test.Do(world.hub.harvestManager.Init);
        world.test.Wait(GameSettings.treasureSpawnCooldown + 5);
        Assert.Equal(0, Asked("claimTreasure"));
    }
}
