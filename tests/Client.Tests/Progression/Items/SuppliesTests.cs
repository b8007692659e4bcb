/*
 * Checks the supplies tab: which thing is chosen, and where its GoToLink button leads. Find yields
 * null when no such button exists, and the tests use that to assert that no way is offered.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class SuppliesTests : IDisposable
{
    readonly TestStore store = new();

    public void Dispose() => store.Dispose();

    /// <summary>
    /// Called after the player's stock is set, since the tests expect the tab to reflect it on
    /// opening.
    /// </summary>
    void Open()
    {
        store.hub.HideSplashScreen();
        store.test.Step(4);
        store.hub.fsmController.SetTrigger(Screen.Player);
        store.hub.uiManager.playerPanelSelector.SelectPanel(PlayerPanelScript.Supplies);
        store.test.Wait(.3);
    }

    Button? Find(string name) => store.test.scene.Find(name) as Button;

    [Fact]
    public void Each_thing_tells_what_it_is_for_and_leads_there()
    {
        (store.me.lootBigCase, store.me.skillTreeFreeReset, store.me.playerRenameFree, store.me.skyDust) = (2, 1, 1, 5);
        Open();
        // Chosen on opening, before any click.
        Assert.True(((ConsoItem)Find("bigLootCase")!).Chosen);
        store.test.Do(Find("skydust")!.Click);
        // Skydust leads nowhere, so its details have no link.
        Assert.Null(Find("GoToLink"));
        store.test.Do(Find("sTfr")!.Click);
        store.test.Do(Find("GoToLink")!.Click);
        Assert.Equal(PlayerPanelScript.SkillTree, store.hub.uiManager.playerPanelSelector.currentPanel);

        store.hub.uiManager.playerPanelSelector.SelectPanel(PlayerPanelScript.Supplies);
        store.test.Do(Find("fPR")!.Click);
        store.test.Do(Find("GoToLink")!.Click);
        store.test.Wait(.5);
        Assert.True(((Field)store.test.scene.Find("NewName")!).Focused);

        store.hub.uiManager.playerPanelSelector.SelectPanel(PlayerPanelScript.Supplies);
        store.test.Do(Find("bigLootCase")!.Click);
        // Listening has to start before the click, or the chest's name would be missed.
        var chosen = store.test.Hear(Events.SelectChest);
        store.test.Do(Find("GoToLink")!.Click);
        store.test.Wait(1);
        Assert.True(store.hub.fsmController.IsInState("OpenLootBox"));
        Assert.Equal(["BigLootCase"], chosen);
    }

    /// <summary>
    /// The bound is inclusive: one level below expeditionRewardLevel there is no link, at that
    /// level there is one.
    /// </summary>
    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)]
    public void A_free_expedition_leads_out_once_there_are_expeditions(int levels, bool leads)
    {
        (store.me.freeExpeditionStart, store.me.level) = (1, GameSettings.expeditionRewardLevel + levels);
        Open();
        Assert.Equal(leads, Find("GoToLink") != null);
    }
}
