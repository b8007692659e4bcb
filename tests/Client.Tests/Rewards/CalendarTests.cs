/*
 * Tests the daily gift through the button of the calendar panel. The constructor switches the
 * panel on, then a test sets the player's indices and the date of the last gift, prepares an
 * answer and taps. A success moves the day on and blocks further claims until midnight, and a
 * refusal leaves the button usable.
 */
namespace Vardholm.Client.Tests;

public sealed class CalendarTests : IDisposable
{
    const string Claim = "/player/claimDailyReward";
    readonly TestStore store = new();
    MyPlayerData me => store.me;

    public CalendarTests()
    {
        store.test.Do(() => store.hub.uiManager.achievementPanelSelector.Node.Parent!.Active = true);
        store.test.Do(() => store.hub.uiManager.achievementPanelSelector.SelectPanel("Calendar"));
    }

    public void Dispose() => store.Dispose();

    /// <summary>Day by day to the end of a calendar, and on in the next one. The next gift waits for midnight.</summary>
    [Theory]
    [InlineData(-1, 0, 0, 0)]
    [InlineData(5, 0, 6, 0)]
    [InlineData(26, 0, -1, 1)]
    [InlineData(26, 2, -1, 2)]
    public void Each_day_gives_the_next_gift(int day, int calendar, int nextDay, int nextCalendar)
    {
        (me.dailyRewardIndex, me.calendarRewardIndex, me.lastDailyRewardDate) = (day, calendar, Utils.dateNow.Date.AddDays(-1));
        store.server.Answer(Claim, """{"saphirs":50,"items":[],"gems":[]}""");
        Tap();
        // Day -1 means that nothing was taken yet. After day 26 comes the last gift of a calendar,
        // so the day returns to -1 and the calendar goes from 0 to 1; calendar 2 has no successor
        // and repeats.
        Assert.Equal((nextDay, nextCalendar, 50), (me.dailyRewardIndex, me.calendarRewardIndex, me.sapphire));
        Assert.False(CalendarReward.canClaim);
        Assert.Equal(Utils.dateNow.Date.AddDays(1), Utils.dateNow + CalendarReward.TimeToNextClaim);
    }

    [Theory]
    [InlineData(686)]
    [InlineData(409)]
    public void A_refused_gift_can_be_asked_for_again(int code)
    {
        me.lastDailyRewardDate = Utils.dateNow.AddDays(-2);
        store.server.Answer(Claim, "", code);
        Tap();
        Assert.Equal(0, me.sapphire);
        Assert.Contains(Gallery.Labels(store.hub.popup.guiPopup.Node), label => label.Shows == Utils.Text("VH_REFUSED"));
        Assert.True(Button.Answers);
    }

    Button Button => (Button)store.hub.Scene.Find("ClaimDay")!;

    void Tap()
    {
        // Two steps first let the panel take in the data that the test has just written.
        store.test.Step(2);
        store.test.Do(() => Button.Click());
        store.test.Wait(1);
    }
}
