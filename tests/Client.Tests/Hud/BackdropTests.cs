/*
 * Drives the dark panel behind open screens through its events and checks when it takes clicks and
 * when it lets go of the map. Opening and closing run over time, so the tests look both right
 * after an event and once the fade is over. The last test does the same for the side panel, which
 * slides instead of fading.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class BackdropTests : IDisposable
{
    readonly TestScene test = TestScene.WithHub();
    readonly ExitClickPanelScript panel;

    public BackdropTests()
    {
        test.Step(2);
        panel = test.hub.ExitClickPanel;
    }

    public void Dispose() => test.Dispose();

    static void Raise(string name, string payload = "") => UIEventManager.TriggerEvent(name, payload);

    [Fact]
    public void It_darkens_the_map_and_gives_it_back()
    {
        // A click to leave must not bring up a panel that was never opened.
        Raise(Events.ExitClick);
        Assert.False(panel.backGroundPanel.Active);
        Raise("OpenExitPanel");
        Assert.True(panel.button.Interactable && panel.backGroundPanel.Active);
        test.Wait(.5);
        Assert.Equal(.75f, panel.bgPanel!.Opacity);
        Raise("CloseBlackPanel");
        // The button goes dead at once, while the panel itself stays until the fade has ended.
        Assert.False(panel.button.Interactable);
        Assert.True(panel.backGroundPanel.Active, "taps stay away from the map until the end");
        test.Wait(.5);
        Assert.False(panel.backGroundPanel.Active);
    }

    [Fact]
    public void One_that_opens_again_while_it_closes_stays_open()
    {
        Raise("OpenExitPanel");
        test.Wait(.5);
        Raise("CloseBlackPanel");
        test.Wait(.1);
        // Comes in the middle of the closing fade, whose end must then no longer switch the panel
        // off.
        Raise("OpenExitPanel");
        test.Wait(.5);
        Assert.True(panel.backGroundPanel.Active);
        Assert.Equal(.75f, panel.bgPanel!.Opacity);
    }

    /// <summary>
    /// Only the word "false" leaves the button clickable; an empty payload blocks as "true" does,
    /// in capitals or not.
    /// </summary>
    [Theory]
    [InlineData("true", false)]
    [InlineData("TRUE", false)]
    [InlineData("", false)]
    [InlineData("false", true)]
    public void What_must_not_be_interrupted_blocks_it(string payload, bool clickable)
    {
        Raise("OpenExitPanel");
        Raise(Events.BlockExitPanel, payload);
        Assert.Equal(clickable, panel.button.Interactable);
    }

    [Fact]
    public void The_side_panel_slides_in_and_out()
    {
        var side = new FocusPanel();
        var node = new Stack { Components = [side] };
        test.scene.Add(node);
        side.TogglePanel();
        test.Wait(1);
        Assert.Equal(-500, node.Move.X);
        side.TogglePanel();
        test.Wait(1);
        Assert.Equal(0, node.Move.X);
    }
}
