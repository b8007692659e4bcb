/*
 * Checks the toasts that tell of battles, feats, quests and notices: when they appear, in which
 * order, with what words and sounds, and where a click on them leads. Tests raise an event or call
 * a manager, let frames or seconds pass and then read the toast on show. They call Open
 * themselves, because what is told before the splash screen has gone must wait, and several tests
 * depend on things happening in that gap.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class ToastTests : IDisposable
{
    readonly TestStore world = new();
    readonly List<string> sounds;

    public ToastTests()
    {
        world.me.mainCityLoc = TestStore.Home;
        world.me.cities = [TestStore.Home];
        sounds = world.test.Hear(Events.AUDIO_FX);
    }

    public void Dispose() => world.Dispose();

    void Open()
    {
        world.hub.HideSplashScreen();
        world.test.Step(4);
    }

    /// <summary>
    /// The result is given from the attacker's side, whoever the player is: attack true with
    /// attackerWon false is the player's defeat, while attack false with attackerWon false is a
    /// defence that held.
    /// </summary>
    static void Battle(bool attack, bool attackerWon) =>
        UIEventManager.TriggerEvent(
            Events.BattleReportNotification,
            Json.Write(
                new NotificationPanel.VDNotif
                {
                    isVictory = attackerWon,
                    isAttack = attack,
                    cityLoc = new() { x = TestStore.Home.X, y = TestStore.Home.Y },
                }
            )
        );

    /// <summary>
    /// SingleOrDefault throws if two toasts are there together, so reading this also checks that
    /// they come one at a time. It is null when the layer is missing or holds no toast.
    /// </summary>
    Toast? Shown => world.test.scene.Find("Toasts")?.Children.OfType<Toast>().SingleOrDefault();

    [Fact]
    public void They_wait_for_the_map_and_come_one_by_one_in_order()
    {
        Battle(attack: true, attackerWon: true);
        world.test.Step(3);
        Assert.Null(Shown);
        Open();
        Assert.Equal("VH_VICTORY", Shown!.Heading.Key);
        world.hub.fsmController.SetTrigger(Screen.Shop);
        world.test.Step(2);
        UIEventManager.TriggerEvent(Events.AchievementNotification, """{"achName":"Lord","achSprite":"cities","achColor":"zz"}""");
        Battle(attack: true, attackerWon: false);
        // Both messages arrive while the shop is open. Five seconds must neither show them nor use
        // them up, since they are expected in the same order once the shop is closed.
        world.test.Wait(5);
        Assert.Null(Shown);
        world.hub.fsmController.SetTrigger(Triggers.ExitClick);
        world.test.Step(3);
        Assert.Equal("Lord", Shown!.Heading.Text);
        world.test.Wait(8);
        Assert.Equal("VH_DEFEAT", Shown!.Heading.Key);
        world.test.Wait(8);
        Assert.Null(Shown);
        Assert.Equal(["NotifVictory", "NotifAchievement", "NotifDefeat"], sounds.Where(sound => sound.StartsWith("Notif")));
    }

    [Fact]
    public void A_quest_does_not_look_like_a_feat()
    {
        Open();
        world.hub.dailyQuestManager.AddQuest("q1", GameSettings.q1TargetValue);
        world.test.Step(2);
        Assert.Equal(("VH_QUEST_ACHIEVED", Theme.Green, false), (Shown!.Text.Key, Shown.Cloth, Shown.Light.Active));
    }

    [Theory]
    [InlineData("MSC", 0, "OpenAchievement", FeatsAndGifts.Feats)]
    [InlineData("q1", 0, "OpenAchievement", FeatsAndGifts.Quests)]
    [InlineData("", NotificationManager.Gift, "OpenAchievement", FeatsAndGifts.Calendar)]
    [InlineData("", NotificationManager.Explorer, "OpenExpedition")]
    [InlineData("", NotificationManager.Arrival, "OpenReports")]
    public void They_lead_to_what_they_tell(string done, int notice, string screen, string page = "")
    {
        var pages = world.hub.uiManager.achievementPanelSelector;
        // Another page than the expected one is selected first, so the final check cannot pass
        // merely because the right page was already there.
        if (page != "")
            pages.ForceSelectPanel(page == FeatsAndGifts.Calendar ? FeatsAndGifts.Feats : FeatsAndGifts.Calendar); // seen last
        world.hub.notificationService = new();
        Open();
        if (done == "")
            world.hub.notificationManager.Tell(new() { id = notice });
        else
        {
            // Both managers get the same id, and the expected page tells which of them counts:
            // "MSC" leads to the feats, "q1" to the quests.
            world.hub.achievementManager.SetAchievement(done, 3);
            world.hub.dailyQuestManager.AddQuest(done, GameSettings.q1TargetValue);
        }
        world.test.Step(2);
        Shown!.Button.Click();
        world.test.Wait(.5);
        Assert.Equal((screen, page), (world.hub.fsmController.State, pages.currentPanel));
    }

    [Fact]
    public void Nothing_is_told_of_what_was_rewarded_meanwhile()
    {
        world.hub.dailyQuestManager.AddQuest("q1", GameSettings.q1TargetValue);
        world.hub.dailyQuestManager.RefreshDailyQuests(); // the next day's, since midnight paid for this one
        world.hub.achievementManager.SetAchievement("MSC", 3);
        Array.ForEach([.. world.hub.achievementManager.GetUnRewardedAchievement()], feat => feat.rewarded = true);
        // By now the quest has been refreshed away and the feats are marked as rewarded, so what
        // was waiting has to be dropped when the map opens.
        Open();
        Assert.Null(Shown);
    }

    [Fact]
    public void What_waits_is_told_in_the_language_chosen_meanwhile()
    {
        world.hub.notificationManager.Tell(new() { title = "VH_EXPEDITIONS" });
        world.hub.achievementManager.SetAchievement("MSC", 3);
        Utils.texts.Language = "German";
        var (feat, told) = (world.hub.achievementManager.GetUnRewardedAchievement()[0].Title, new List<string?>());
        Open();
        // The texts are collected first and compared only after the language is set back. The
        // language is static state, so a failed comparison must not leave it German for other
        // tests.
        told.Add(Shown?.Heading.Text);
        world.test.Wait(8);
        told.Add(Shown?.Heading.Text);
        Utils.texts.Language = "English";
        Assert.Equal(["Expeditionen", feat], told);
    }

    [Theory]
    [InlineData(false, true, "VH_CITY_LOST")]
    [InlineData(false, false, "VH_VICTORY")]
    public void A_defence_is_judged_from_the_players_side(bool attack, bool attackerWon, string word)
    {
        Open();
        Battle(attack, attackerWon);
        world.test.Step(2);
        Assert.Equal(word, Shown!.Heading.Key);
        Shown.Button.Click();
        world.test.Wait(1);
        Assert.Equal(TestStore.Home, Hex.At(world.hub.camController.focus));
    }
}
