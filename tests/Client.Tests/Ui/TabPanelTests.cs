/*
 * Checks which panel a PanelSelectorController shows after clicks, calls, events and the hiding of
 * its screen. Gold and army are panels with tab buttons, while rename is a sub-panel without one.
 * The constructor nests the tabs in a screen that tests can hide or destroy, and steps the scene
 * once before a test begins. Seen sums up the result as the names of the active panels.
 */
namespace Vardholm.Client.Tests;

public sealed class TabPanelTests : IDisposable
{
    readonly TestScene test = new();
    readonly Stack gold = new(),
        army = new(),
        rename = new();
    readonly PanelSelectorController tabs;
    readonly Stack screen;

    public TabPanelTests()
    {
        tabs = new() { panels = [new("Gold", new Tab("gold"), gold), new("Army", new Tab("army"), army)], subPanels = [new("Rename", rename)] };
        screen = new() { Children = [tabs.Layout()] };
        // The group name becomes part of the event that opens its tabs: "OpenTabInTest".
        tabs.Node.Add(new EventPanelController { panelsGroupName = "Test" });
        test.scene.Add(new Canvas { Children = [screen] });
        test.Step();
    }

    public void Dispose() => test.Dispose();

    /// <summary>
    /// Reads the panels' own Active flags, so a panel counts as seen even while the screen around
    /// it is hidden.
    /// </summary>
    string Seen => string.Join(' ', new[] { (gold, "gold"), (army, "army"), (rename, "rename") }.Where(p => p.Item1.Active).Select(p => p.Item2));

    [Fact]
    public void Shows_one_tab_at_a_time_and_knows_the_one_before()
    {
        Assert.Equal("gold", Seen);
        tabs.panels[1].button.Click();
        Assert.Equal(("army", "Army", "Gold"), (Seen, tabs.currentPanel, tabs.lastPanel));
        Assert.True(tabs.panels[1].button.Chosen && !tabs.panels[0].button.Chosen);
    }

    [Fact]
    public void A_page_without_a_tab_takes_the_place_of_the_bar()
    {
        // A sub-panel hides the bar but leaves currentPanel at Gold, the last real tab.
        tabs.SelectPanel("Rename");
        Assert.Equal(("rename", "Gold", false), (Seen, tabs.currentPanel, tabs.buttonsBar!.Active));
        tabs.SelectPanel("Army");
        Assert.Equal(("army", true), (Seen, tabs.buttonsBar.Active));
    }

    [Fact]
    public void Closing_the_screen_leads_back()
    {
        tabs.SelectPanel("Rename");
        // Hiding the screen resets it to the default panel at once. A changed default therefore
        // takes effect at the next hiding.
        screen.Active = false;
        Assert.Equal("gold", Seen);
        tabs.defaultPanel = "Army";
        screen.Active = true;
        screen.Active = false;
        Assert.Equal("army", Seen);
    }

    [Fact]
    public void A_hidden_screen_opens_on_the_tab_that_was_asked_for()
    {
        screen.Active = false;
        // The request is only remembered while the screen is hidden, and is carried out in the
        // steps after it opens.
        tabs.ForceSelectPanel("Army");
        Assert.Equal("gold", Seen);
        screen.Active = true;
        test.Step(2);
        Assert.Equal("army", Seen);
    }

    [Fact]
    public void Events_open_tabs()
    {
        tabs.InitListener();
        UIEventManager.TriggerEvent("OpenTabInTest", "Army");
        Assert.Equal("army", Seen);
        // An unknown name is ignored by SelectPanel, but the group's own event hides every panel
        // for it.
        UIEventManager.TriggerEvent(Events.SelectPanel, "unknown");
        Assert.Equal("army", Seen);
        UIEventManager.TriggerEvent("OpenTabInTest", "unknown");
        Assert.Equal("", Seen);
        screen.Destroy();
        // A destroyed screen must no longer listen, or army would appear again.
        UIEventManager.TriggerEvent("OpenTabInTest", "Army");
        Assert.Equal("", Seen);
    }
}
