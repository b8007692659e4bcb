/*
 * Plays purchases in the templar panel and the way to it from the clan screen, against the answers
 * of a test server. Both tests set the static GameSettings.leagueSettings first and step the test
 * scene before they look at the result. The base class CityScreen brings the store and the helpers
 * Click, Find and State.
 */
namespace Vardholm.Client.Tests;

public sealed class TemplarTests : CityScreen
{
    public TemplarTests() => store.hub.uiManager.templierPanel.Init();

    /// <summary>
    /// With three templars held the fourth costs 220: 219 is one short, and a refusal with 404
    /// leaves both numbers as they were.
    /// </summary>
    [Theory]
    [InlineData(220, 201, 0, 4)]
    [InlineData(219, 201, 219, 3)]
    [InlineData(220, 404, 220, 3)]
    public void Each_templar_costs_more_skydust(int skydust, int code, int left, int templars)
    {
        GameSettings.leagueSettings = [new() { templar = true }];
        store.me.skyDust = skydust;
        store.me.templar[(int)TemplierType.Rusher] = 3;
        store.server.Answer("/player/buyTemplarSd", "", code);
        UIEventManager.TriggerEvent(Events.SelectTemplierOnglet, "Rusher");
        store.hub.fsmController.SetTrigger(Screen.Templier);
        store.test.Step(3);
        Click("BuyTemplar");
        store.Settle();
        Assert.Equal((left, templars), (store.me.skyDust, store.me.templar[(int)TemplierType.Rusher]));
    }

    [Fact]
    public void A_kind_of_temple_leads_to_its_templars()
    {
        GameSettings.leagueSettings = [new() { templar = true }];
        Ways.Open(Screen.Clan);
        store.test.Step(3);
        TemplierPanelScript.Open(Skills.Guardian);
        store.test.Step(3);
        var screen = Find<Window>("TemplierPanel");
        Assert.True(screen.Shown && screen.Below(true).OfType<Tab>().Single(tab => tab.Name == "Guardian").Chosen);
        screen.Back!();
        store.test.Step(3);
        Assert.Equal("OpenClan", State);
    }
}
