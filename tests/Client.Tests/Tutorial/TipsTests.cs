/*
 * Checks when the level tip cards open after the game starts, in which order they come and what
 * holds them back. A test goes through Start, which sets the player's level and the last level
 * kept in the preferences, runs the game start and waits half a second. It then reads the panel's
 * open state, the title shown and the kept level. Closing a card moves the kept level on and
 * brings the next card.
 */
namespace Vardholm.Client.Tests;

public sealed class TipsTests : IDisposable
{
    readonly TestStore world = new();

    public void Dispose() => world.Dispose();

    HeroTipsPanelScript Cards => world.hub.uiManager.notifTipsPanel!;
    int Seen => world.hub.preferences.Int(HeroTipsPanelScript.playerLastLevelPrefKey);

    void Start(int level, int seen)
    {
        world.me.level = level;
        world.hub.preferences.Set(HeroTipsPanelScript.playerLastLevelPrefKey, seen);
        world.hub.uiManager.OnGameStart();
        world.hub.HideSplashScreen();
        world.test.Wait(.5);
    }

    /// <summary>
    /// The panel is asked through its labels: the first tip whose title key is among them counts,
    /// and null means no known title shows.
    /// </summary>
    string? Title() =>
        world.hub.uiManager.tipsDB.infoPanelScriptableList.Find(t => Gallery.Labels(Cards.Node).Any(l => l.Key == t.infoTitleKey))?.infoTitleKey;

    void Close()
    {
        ((Button)world.test.scene.Find("CloseTip")!).Click();
        world.test.Wait(1);
    }

    [Fact]
    public void Each_new_level_brings_its_card_the_lowest_first_and_a_card_left_open_comes_again()
    {
        // Levels 8 and 9 are due. The kept level stays at 7 while card 8 is open and rises only on
        // Close, so a card left open is due again.
        Start(level: 9, seen: 7);
        Assert.Equal((true, "VH_LEVELTIP_8", 7), (Cards.IsOpen, Title(), Seen));
        Close();
        Assert.Equal((true, "VH_LEVELTIP_9", 8), (Cards.IsOpen, Title(), Seen));
        Close();
        Assert.Equal((false, 9), (Cards.IsOpen, Seen));
    }

    [Fact]
    public void A_card_waits_until_the_map_lies_open()
    {
        Start(level: 7, seen: 7);
        // The level rises while another state covers the map, so the card must wait for ExitClick.
        world.hub.fsmController.SetTrigger(Triggers.Level);
        world.me.level = 8;
        world.test.Step(2);
        Assert.False(Cards.IsOpen);
        world.hub.fsmController.SetTrigger(Triggers.ExitClick);
        world.test.Wait(.5);
        Assert.True(Cards.IsOpen);
    }

    [Fact]
    public void The_results_of_a_season_come_before_the_cards()
    {
        world.hub.fsmController.SetTrigger(Triggers.OpenEndSeasonPanel);
        Start(level: 9, seen: 7);
        Assert.Equal(("EndSeasonReward", false), (world.hub.fsmController.State, Cards.IsOpen));
    }

    [Fact]
    public void Players_of_higher_leagues_need_no_tips()
    {
        world.hub.NetworkSettings.InfoServer = new() { league_index = 1 };
        world.hub.seasonController.Init();
        // With nothing seen at level 9 cards would be due, so it is the league that keeps the
        // panel shut.
        Start(level: 9, seen: 0);
        Assert.False(Cards.IsOpen);
    }
}
