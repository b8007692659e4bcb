/*
 * Checks the local notices: the player's choice to get them, the question that asks for it, and
 * the schedule that survives a new start. The constructor brings the hub to a loaded state without
 * a login, and the tests then act through Choice or the notification manager. Results are read
 * from the LocalNotice events in told and from what the test device has notified.
 */
namespace Vardholm.Client.Tests;

public sealed class NoticeTests : IDisposable
{
    readonly TestStore test = new();
    readonly List<string> told;

    public NoticeTests()
    {
        test.server.Silent.Add("/Client/LoginWithCustomID"); // loading would fail, and say so
        test.hub.accounts = Task.FromResult("http://accounts.test");
        test.test.Wait(4); // the other calls no longer wait for that one
        test.hub.NotificationInit();
        test.hub.gameInfo.SetGameIsLoad();
        // Heard last, so that told starts empty and holds nothing from the setup.
        told = test.test.Hear(Events.LocalNotice);
    }

    public void Dispose() => test.Dispose();

    TestDevice Device => (TestDevice)test.test.scene.Device;
    VHNotifications Choice => test.hub.notificationService!;

    /// <summary>
    /// Reports an army that reaches the player's own city in five minutes.
    /// </summary>
    void Attack()
    {
        var attack = new PvpMovementData { toLoc = TestStore.Home, toDate = Utils.DateToString(Utils.dateNow.AddMinutes(5)) };
        test.test.Do(() => Choice.TellAttack(attack));
    }

    [Fact]
    public void Attacks_are_told_to_those_who_want_it_and_battles_do_not_change_that()
    {
        // No choice has been made yet, and that counts as no: the attack is not told.
        Attack();
        Assert.Empty(told);
        test.test.Do(() => Choice.OnNotifToogleChange(false, _ => { }));
        test.test.Do(Choice.Propose); // after each battle
        // A refusal is a choice too, so Propose does not ask again.
        Assert.False(test.hub.popup.PopupIsActive || Choice.IsSubscribe);
        Assert.Equal("False", test.test.Saved(PFUserData.PUSH_NOTIF_KEY));

        test.test.Do(() => Choice.OnNotifToogleChange(true, _ => { }));
        Attack();
        // Just the second attack is told; the one from before the consent is not made up for.
        Assert.Single(told);
    }

    [Fact]
    public void Who_has_not_chosen_is_asked_once_he_has_finished_writing()
    {
        var (canvas, field) = ((Canvas)test.test.scene.First<Sharpness>()!.Node, new Field());
        canvas.Add(field);
        field.Focus();
        test.test.Do(Choice.Propose);
        test.test.Wait(1);
        Assert.Equal((true, false), (field.Focused, test.hub.popup.PopupIsActive));
        // Taking the caret away ends the writing, and one step later the question that was held
        // back appears.
        canvas.Caret = null;
        test.test.Step();
        Assert.True(test.hub.popup.PopupIsActive);
        test.test.Do(test.hub.popup.guiPopup.yesBtn.Click);
        Assert.True(Choice.IsSubscribe);
    }

    [Fact]
    public void A_notice_comes_at_its_time_also_after_a_restart_unless_it_was_taken_back()
    {
        test.hub.notificationManager.Schedule(7, "Gone", "", TimeSpan.FromSeconds(2));
        test.hub.notificationManager.Schedule("Army", "", TimeSpan.FromSeconds(5));
        test.hub.notificationManager.Cancel(7);
        test.hub.notificationManager.Initialize(); // as the next run does
        // Four seconds are past the 2 of the cancelled notice but short of the 5 of the other, so
        // an empty list proves the cancelling.
        test.test.Wait(4);
        Assert.Empty(told);
        Assert.Empty(Device.Notified);
        test.test.scene.Focus(false);
        // Now six seconds have gone by, and the notice scheduled before Initialize is due.
        test.test.Wait(2);
        Assert.Contains("Army", Assert.Single(told));
        Assert.Equal(["Army"], Device.Notified);
    }
}
