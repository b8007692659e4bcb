/*
 * Checks the named notification counters and the components that follow them: badges, buttons and
 * chests. A write to a counter raises onNotifChange, and the components show, hide or enable their
 * nodes after it. The skill point badge is different, as it follows the player's data instead of a
 * counter.
 */
namespace Vardholm.Client.Tests;

public sealed class BadgeTests : IDisposable
{
    readonly TestScene test = TestScene.WithHub();
    readonly VHNotifUI counters;

    public BadgeTests() => counters = test.hub.notifUI;

    public void Dispose() => test.Dispose();

    [Fact]
    public void Counters_tell_of_every_write()
    {
        var told = new List<(string, int)>();
        counters.onNotifChange += (name, value) => told.Add((name, value));
        counters.AddNotification("a", 2);
        // Adding stops at zero, so 2 and -5 give 0 and not -3, while SetNotification passes -5 on
        // unchanged.
        counters.AddNotification("a", -5);
        counters.SetNotification("a", -5);
        Assert.Equal([("a", 2), ("a", 0), ("a", -5)], told);
        Assert.Equal(0, counters.GetNotification("never written"));
    }

    [Fact]
    public void A_badge_follows_its_counter_also_while_it_is_hidden()
    {
        counters.SetNotification("a", 3);
        var badge = new Badge { Components = [new NotificationUI { notificationName = "a" }] };
        // Without drawText the badge shows "!" in place of the number.
        var sign = new Badge { Components = [new NotificationUI { notificationName = "a", drawText = false }] };
        var button = new YesButton { Components = [new AutoInteractableButton { notificationName = "a" }] };
        var chest = new Stack { Components = [new chestBtnScript { notificationName = "a" }] };
        test.scene.Add(new Canvas { Children = [badge, sign, button, chest] });
        test.Step(2);
        Assert.Equal(("3", "!", true, true), (badge.Text, sign.Text, button.Interactable, chest.Active));
        counters.SetNotification("a", 0);
        test.Wait(1);
        Assert.Equal((false, false, false, false), (badge.Active, sign.Active, button.Interactable, chest.Active));
        counters.SetNotification("b", 1);
        // The badge is inactive by now and must still hear the write. Numbers above 99 are shown
        // as 99, and the write to "b" must not reach nodes that follow "a".
        counters.SetNotification("a", 120);
        test.Wait(1);
        Assert.Equal(("99", 1f, true), (badge.Text, badge.Scale, chest.Active));
    }

    [Fact]
    public void Skill_points_are_called_to_mind()
    {
        var badge = new Badge();
        test.scene.Add(new Canvas { Children = [new Stack { Children = [badge], Components = [new NotificationSkillPoint(badge)] }] });
        test.hub.gameData.player = new() { skillPoint = 4 };
        test.Step(2);
        Assert.Equal("4", badge.Text);
        // The field is changed directly and no event is raised, so the badge has to notice the new
        // value during the steps.
        test.hub.gameData.player.skillPoint = 0;
        test.Step(2);
        Assert.False(badge.Active);
    }
}
