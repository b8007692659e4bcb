/*
 * Covers the goals of the achievement manager: how reports raise them, how the server's record is
 * merged in, how rewards are claimed, and what the page and the mission hint show. Goals with the
 * same tag are raised together by SetAchievement and AddAchievement, while UpdateAchievements
 * addresses single goals by their id. Claims use two server paths, one to save the progress and
 * one to pay the reward, and either can fail by itself. The constructor supplies the accounts task
 * and reports LoadComplete before any test runs.
 */
namespace Vardholm.Client.Tests;

public sealed class AchievementTests : IDisposable
{
    const string Claim = "/player/achievement/claimAchievement",
        Script = "/Client/ExecuteCloudScript";
    readonly TestStore store = new();
    GameManager hub => store.hub;
    AchievementManager feats => hub.achievementManager;

    public AchievementTests()
    {
        // The task is already complete, so whoever awaits it goes on at once.
        hub.accounts = Task.FromResult("http://accounts");
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.LoadComplete));
    }

    public void Dispose() => store.Dispose();

    /// <summary>Three goals of one tag: the first is reached, the others go on counting; nothing ever falls.</summary>
    [Fact]
    public void Reports_raise_every_goal_of_their_tag()
    {
        var toasts = store.test.Hear(Events.AchievementNotification);
        var conquests = feats.All.Where(a => a.tag == "CON").Take(3).ToList();
        feats.SetAchievement("CON", conquests[0].targetValue - 1);
        // A report of 0 after a higher one must not lower anything. That is why the next 2 lead to
        // one above the first target and not merely to 2.
        feats.SetAchievement("CON", 0);
        Assert.Empty(toasts);
        feats.AddAchievement("CON", 2);
        Assert.Equal((true, false), (conquests[0].done, conquests[1].done));
        // A reached goal stops at its target, while the next goal of the tag keeps the full count,
        // here one more.
        Assert.Equal((conquests[0].targetValue, conquests[0].targetValue + 1), (conquests[0].value, conquests[1].value));
        feats.AddAchievement("CON", 0);
        Assert.Single(toasts);
        // The server's 1 is lower than the local count and must not replace it, and a key that no
        // goal has is passed over.
        feats.UpdateAchievements([new() { k = conquests[1].id, v = 1 }, new() { k = "unknown", v = 1 }]);
        Assert.Equal(conquests[0].targetValue + 1, conquests[1].value);
    }

    /// <summary>The record is read anew while the player goes on.</summary>
    [Fact]
    public void The_server_is_right_about_what_it_counts_itself_and_its_news_are_told()
    {
        var toasts = store.test.Hear(Events.AchievementNotification);
        feats.AddAchievement("SCT", 2);
        // The same news comes twice, and the toast for WIN_DEF_2 may be shown only the first time.
        for (int i = 0; i < 2; i++)
            feats.UpdateAchievements([new() { k = "SCT_5", v = 1 }, new() { k = "WIN_DEF_2", v = 2 }], isNews: true);
        // For SCT the local 2 gives way to the server's 1, unlike the CON goals, which keep the
        // higher local value.
        Assert.Equal((1, 2), (feats.All.First(a => a.tag == "SCT").value, feats.GetCurrentAchievementValueFromTag("WIN_DEF")));
        Assert.Single(toasts);
    }

    /// <summary>What the account did not take is sent again, and a refused claim can be repeated.</summary>
    [Fact]
    public async Task Nothing_is_lost_when_the_server_is_away()
    {
        var feat = feats.All[0];
        feats.SetAchievement(feat.tag, feat.targetValue);
        // Only the claim has an answer here, a refusal; the script path that saves the progress
        // has none. The goal must stay unrewarded so that the second try can save and claim it.
        await Try(() => store.server.Answer(Claim, "", 409));
        Assert.False(feat.rewarded);
        store.server.Answer(Script, """{"code":200,"data":{"FunctionResult":null}}""");
        await Try(() => store.server.Answer(Claim, $$"""[{"k":"{{feat.id}}","r":5,"v":1}]"""));
        Assert.Equal((true, 5, true), (feat.rewarded, store.me.sapphire, feats.canClaim));
        // Two saves are expected: the one that was not taken and its repetition.
        Assert.Equal(2, store.server.Asked.Count(call => call.Contains("saveMyAchievement") && call.Contains(feat.id)));

        async Task Try(Action prepare)
        {
            prepare();
            Task claim = Task.CompletedTask;
            // The claim is started inside Do and the clock is moved on before the await, so that
            // its calls can run through. The await then passes on whatever the claim threw.
            store.test.Do(() => claim = feats.ClaimReward([feat.id]));
            store.test.Wait(20);
            await claim;
        }
    }

    [Fact]
    public void News_leave_folds_and_tips_as_the_player_has_them()
    {
        feats.AddAchievement("CON", 5);
        hub.fsmController.SetTrigger(Triggers.LoadComplete);
        store.test.Step(2);
        hub.fsmController.SetTrigger(Screen.Achievement);
        store.test.Wait(.5);
        var page = store.test.scene.First<AchievementPanelScript>(true)!.Node;
        page.Active = true;
        store.test.Do(Rows().Last().Click);
        store.test.Do(page.Below().OfType<PlateButton>().First().Click);
        var before = Rows().ConvertAll(row => (row.Id, row.IsOpen));
        UIEventManager.TriggerEvent(Events.RefreshAchievementPanel);
        Assert.Equal(before, Rows().ConvertAll(row => (row.Id, row.IsOpen)));
        // This makes the comparison above worth something: with no row open, a refresh that closes
        // everything would pass unnoticed.
        Assert.Single(before, row => row.IsOpen);

        // The list is collected at each call, because a refresh may replace the nodes.
        List<AchievementListItem> Rows() => [.. page.Below().OfType<AchievementListItem>()];
    }

    /// <summary>There is always something that can be done soon.</summary>
    [Fact]
    public void A_new_player_is_told_what_to_do_next()
    {
        var missions = store.test.Hear(Events.RefreshQuickShowMission);
        GameSettings.q1TargetValue = 5;
        hub.dailyQuestManager.RefreshDailyQuests();
        store.test.Wait(3);
        // Only the latest message counts, as the hint is sent again whenever it changes.
        Assert.Contains("\"q1\"", missions[^1]);
        hub.dailyQuestManager.AddQuest("q1", 5);
        hub.dailyQuestManager.AddQuest("q2", 5);
        store.test.Wait(3);
        // With both quests fulfilled the hint turns to an achievement, while the badge counts the
        // two rewards that wait.
        Assert.Contains("CON", missions[^1]);
        Assert.Equal(2, hub.notifUI.GetNotification(Badges.DailyQuest));

        // In a new season, from the best of the old one.
        feats.UpdateAchievements([new() { k = "LVL_20", v = 19 }, new() { k = "PRE_5", v = 4 }]);
        store.test.Wait(3);
        Assert.Contains("CON", missions[^1]);
    }
}
