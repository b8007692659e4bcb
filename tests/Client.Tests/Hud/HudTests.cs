/*
 * Checks the buttons and displays that lie over the map: when they show, what they open and how
 * they follow the player's data. The constructor gives the player a home city and starts the game
 * through InitGame. Tests change the data or raise an event, let the scene run and look widgets up
 * by name. Tap calls a button's Click directly, so whether the pointer would reach a widget is
 * checked in a test of its own.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class HudTests : IDisposable
{
    readonly TestStore world = new();
    readonly GameManager hub;

    public HudTests()
    {
        hub = world.hub;
        world.me.mainCityLoc = TestStore.Home;
        world.me.cities = [TestStore.Home];
        // No map is built in this class, so the place of the city in the world is set by hand
        // before the game starts.
        world.store.GetCity(TestStore.Home)!.worldPosition = Hex.World(TestStore.Home);
        hub.InitGame();
        world.test.Step(10);
    }

    public void Dispose() => world.Dispose();

    GUIManager Hud => hub.guiManager;

    /// <summary>
    /// Finds hidden widgets too, which the checks for what is not shown depend on.
    /// </summary>
    Widget Find(string name) => (Widget)world.test.scene.Find(name, true)!;

    void Tap(string name)
    {
        ((Button)Find(name)).Click();
        world.test.Step(2);
    }

    /// <summary>
    /// Goes down the tree and stops at each shown button, so buttons within a shown button are not
    /// listed.
    /// </summary>
    static IEnumerable<Button> Buttons(Node node) => node is Button { Shown: true } button ? [button] : node.Children.SelectMany(Buttons);

    [Fact]
    public void The_onboarding_reveals_the_parts_one_by_one()
    {
        UIEventManager.TriggerEvent(Events.GUI_DISACTIVE_ALL);
        UIEventManager.TriggerEvent(Events.GUI_ACTIVE_REPORT);
        // The whole list is compared, so any other button left visible in the main panel would
        // fail here.
        Assert.Equal(["Reports"], Buttons(Find("MainPanel")).Select(button => button.Name));

        UIEventManager.TriggerEvent(Events.GUI_ACTIVE_PLAYER_PROFILE);
        Assert.True(Find("Profile").Shown);
        UIEventManager.TriggerEvent(Events.GUI_ACTIVE_ALL);
        Assert.True(Find("Settings").Shown && Find("Cities").Shown);
        // The event that shows everything must still respect conditions of its own: a level for
        // the clans, news for the mark on the player.
        Assert.False(Find("Clan").Shown, "the clans open by level alone");
        Assert.False(Hud.notifPlayer.Shown, "there is no news");
        UIEventManager.TriggerEvent(Events.GUI_Desactive_QuickShowMission_Button);
        Assert.False(Hud.QuickShowMissionButton.Active);
    }

    /// <summary>Between and beside the buttons too: a click on the gold must not open an attack.</summary>
    [Fact]
    public void What_lies_on_the_map_takes_the_clicks()
    {
        // A splash screen still lying over everything could make any point count as covered.
        hub.HideSplashScreen();
        world.test.Wait(2);
        Widget[] all = [(Widget)Hud.gold, (Widget)Hud.soldiers, (Widget)Hud.sapphir, (Widget)Hud.etendard, (Widget)Hud.buttons[0]];
        Assert.All(all, part => Assert.True(Utils.IsScreenPositionOverUI(part.Centre), part.GetType().Name));
    }

    [Theory]
    [InlineData("Settings", "OpenParameter")]
    [InlineData("Profile", "OpenPlayer")]
    [InlineData("Season", "OpenLeaderBoard")]
    [InlineData("Feats", "OpenAchievement")]
    [InlineData("Guide", "OpenGameGuide")]
    [InlineData("Mail", "OpenInternalMessage")]
    [InlineData("News", "OpenNews")]
    [InlineData("Chat", "OpenChat")]
    [InlineData("Cities", "OpenCityList")]
    [InlineData("Shop", "OpenShop")]
    public void Every_way_opens_a_screen_that_can_be_closed(string name, string state)
    {
        Tap(name);
        Assert.Equal(state, hub.fsmController.State);
        var screens = Find("CameraCanvas")
            .All<Component>()
            .Select(c => c is Door ? c.Node : c.Node.Above<Window>())
            .OfType<Node>()
            .Distinct()
            .ToList();
        Assert.NotEmpty(screens);
        hub.fsmController.SetTrigger(Triggers.ExitClick);
        world.test.Wait(1);
        Assert.Equal("NeutralState", hub.fsmController.State);
        // Looks at the screens gathered while one was open, so a screen that stays visible after
        // the state has gone back is caught.
        Assert.DoesNotContain(screens, screen => screen.Shown);
    }

    [Fact]
    public void The_armies_open_while_some_are_on_their_way()
    {
        Assert.False(Find("Armies").Interactable);
        // One minute ahead, so the army is still on its way when the button is tapped.
        var soon = Utils.DateToString(Utils.dateNow.AddMinutes(1));
        hub.gameData.AddMovements(
            new PvpMovementData
            {
                _id = "march",
                fromPlayer = world.me,
                fromDate = soon,
                toDate = soon,
            }
        );
        Assert.True(Find("Armies").Interactable);
        var opened = world.test.Hear("OpenMvtAttPanel");
        Tap("Armies");
        Assert.Single(opened);
    }

    [Fact]
    public void The_clans_open_with_a_level()
    {
        world.me.level = GameSettings.clanRewardLevel;
        UIEventManager.TriggerEvent(Events.SetLevel);
        Assert.True(Find("Clan").Shown);
    }

    [Fact]
    public void Far_from_the_city_its_panel_unfolds_and_leads_back()
    {
        var button = Find("FocusCity");
        hub.camController.GoToPosition(TestStore.Home);
        // The camera needs time to arrive before the button can tell whether home is in view.
        world.test.Wait(1);
        Assert.False(button.Interactable);
        hub.camController.GoToPosition(new(40, 20));
        world.test.Wait(1);
        Assert.True(button.Interactable);
        Tap("FocusCity");
        world.test.Wait(1);
        // Compares hexes, not exact points, so the camera need not stop at the very centre of the
        // city.
        Assert.Equal(TestStore.Home, Hex.At(hub.camController.focus));
    }

    [Fact]
    public void The_bar_of_experience_fills_and_begins_anew_with_a_level()
    {
        var bar = (ProgressBar)Find("Xp");
        (world.me.xp, world.me.nextLevelUpXP) = (40, 50);
        world.test.Wait(1.5);
        // 40 of 50 is .8; no event was needed for the first filling.
        Assert.Equal(.8f, bar.Value, .01f);
        (world.me.xp, world.me.nextLevelUpXP) = (13, 65);
        UIEventManager.TriggerEvent(Events.UpdateXpUI);
        // 13 of 65 is .2, less than the .8 shown before. The bar drops to zero at once and fills
        // from there instead of sliding back.
        Assert.Equal(0, bar.Value);
        world.test.Wait(1.5);
        Assert.Equal(.2f, bar.Value, .01f);
    }
}
