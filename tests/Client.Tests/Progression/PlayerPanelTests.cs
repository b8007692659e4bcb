/*
 * Checks that Back on the player screen returns to the tab that was left last: after Supplies,
 * SkillTree and Stats, one BackClick shows SkillTree again. The selector can switch tabs once
 * Ways.Open has brought up the screen.
 */
namespace Vardholm.Client.Tests;

public sealed class PlayerPanelTests : IDisposable
{
    readonly TestStore store = new();

    public void Dispose() => store.Dispose();

    [Fact]
    public void Back_leads_to_the_tab_that_was_left()
    {
        store.hub.HideSplashScreen();
        store.test.Step(4);
        store.test.Do(() => Ways.Open(Screen.Player));
        store.test.Wait(.5);
        var tabs = store.hub.uiManager.playerPanelSelector;
        store.test.Do(() => tabs.SelectPanel(PlayerPanelScript.Supplies));
        store.test.Do(() => tabs.SelectPanel(PlayerPanelScript.SkillTree));
        store.test.Do(() => tabs.SelectPanel("Stats"));
        store.test.Wait(.5);
        store.Click("BackClick");
        Assert.True(tabs.panels.Single(tab => tab.panelName == PlayerPanelScript.SkillTree).panel!.Active);
    }
}
