/*
 * Checks how Utils reads the clock, writes dates and spans, and times its countdowns. The
 * constructor adds a TimeRef to the scene, and the tests move the scene's clock by stepping it, so
 * Utils.dateNow changes with a step and not between two reads. Cases about labels, hours and
 * seasons only pass values in and compare the result.
 */
namespace Vardholm.Client.Tests;

public sealed class UtilsTimeTests : IDisposable
{
    readonly TestScene test = new();

    public UtilsTimeTests() => test.Add(new TimeRef());

    public void Dispose() => test.Dispose();

    /// <summary>
    /// The UTC kind matters, because ShortDate shifts the value to the player's time zone.
    /// </summary>
    static DateTime Utc(int hour, int minute, int second, int day = 5) => new(2024, 3, day, hour, minute, second, DateTimeKind.Utc);

    [Fact]
    public void A_frame_has_one_time_and_a_new_offset_counts_from_the_next()
    {
        test.Step();
        var now = Utils.dateNow;
        Assert.Equal(test.scene.Clock.Utc, now);
        Utils.spanDiff = TimeSpan.FromMinutes(5);
        // The offset is already set, but the time of the current frame must not jump.
        Assert.Equal(now, Utils.dateNow);
        test.Step();
        Assert.Equal(test.scene.Clock.Utc.AddMinutes(5), Utils.dateNow);
    }

    [Fact]
    public void Writes_dates_with_cut_milliseconds() =>
        Assert.Equal("2024-03-05T07:08:09.123Z", Utils.DateToString(Utc(7, 8, 9).AddMilliseconds(123.9)));

    /// <summary>In New York it is still Monday when the server's Tuesday begins.</summary>
    [Fact]
    public void A_date_is_that_of_the_players_day()
    {
        // Two o'clock UTC on 5 March is 21:00 on 4 March in New York, five hours behind.
        using var abroad = new Abroad("America/New_York");
        Assert.Equal(new DateTime(2024, 3, 4).ToString("d", Utils.texts.Culture), Utils.ShortDate(Utc(2, 0, 0)));
    }

    /// <summary>
    /// Parts are cut, not rounded: 59.9 seconds stay 59s. 180000 seconds are 50 hours, so 2d 2h.
    /// </summary>
    [Theory]
    [InlineData(59.9, "59s", "0m 59s")]
    [InlineData(3599.9, "59m", "59m 59s")]
    [InlineData(3600, "1h", "1h 0m")]
    [InlineData(86399, "23h", "23h 59m")]
    [InlineData(180000, "2d", "2d 2h")]
    public void Labels_spans(double seconds, string one, string two) =>
        Assert.Equal((one, two), (Utils.FormatDate1Infos(TimeSpan.FromSeconds(seconds)), Utils.FormatDate2Infos(TimeSpan.FromSeconds(seconds))));

    /// <summary>
    /// The start belongs to the range and the end does not, so equal bounds hold no hour. Hours
    /// past 23 wrap: 25 counts as 1, which lies between 22 and 2.
    /// </summary>
    [Theory]
    [InlineData(23, 22, 2, true)]
    [InlineData(25, 22, 2, true)]
    [InlineData(2, 22, 2, false)]
    [InlineData(5, 5, 5, false)]
    [InlineData(5, 5, 6, true)]
    public void Hours_may_wrap_over_midnight(int hour, int start, int end, bool expected) =>
        Assert.Equal(expected, Utils.HourIsBetween(hour, start, end));

    [Fact]
    public void The_day_ends_with_its_last_second()
    {
        // The day is taken to end at 23:59:59, which is .7 seconds ago here. The result must be
        // zero and not negative.
        test.scene.Step(0, Utc(23, 59, 59).AddSeconds(.7));
        Assert.Equal(TimeSpan.Zero, Utils.TodayRemainingTime());
    }

    /// <summary>
    /// In these rows the month with the larger share of the season gives the name: 25 January to 20
    /// February is February, 10 January to 5 February is January. Dates that cannot be read give
    /// ??? instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("2024-01-25T00:00:00.000Z", "2024-02-20T00:00:00.000Z", "February 2024")]
    [InlineData("2024-01-10T00:00:00.000Z", "2024-02-05T00:00:00.000Z", "January 2024")]
    [InlineData("2024-03-01T00:00:00.000Z", "2024-03-31T00:00:00.000Z", "March 2024")]
    [InlineData("", "2024-03-31T00:00:00.000Z", "???")]
    [InlineData("soon", "later", "???")]
    public void A_season_is_named_by_its_month(string start, string end, string expected) => Assert.Equal(expected, Utils.GetMonth(start, end));

    /// <summary>
    /// With 48 hours left the step is an hour, with 2 hours a minute, and with 1 hour already a
    /// second.
    /// </summary>
    [Theory]
    [InlineData(48, 3600)]
    [InlineData(2, 60)]
    [InlineData(1, 1)]
    public void A_countdown_looks_as_often_as_it_changes(double hoursLeft, int step)
    {
        var (minute, given) = (Utc(12, 0, 0), new List<DateTime>());
        void Look(DateTime date) => given.Add(date);

        test.scene.Step(0, minute);
        Utils.CalculNextShedule(TimeSpan.FromHours(hoursLeft), minute, Look);
        // Just before the step is over nothing may be called; just after it, the first look gets
        // the date unchanged.
        test.scene.Step(0, minute.AddSeconds(step - .1));
        Assert.Empty(given);
        test.scene.Step(0, minute.AddSeconds(step + .1));
        Assert.Equal([minute], given);

        // From the second look on, the date moves with the steps.
        Utils.CalculNextShedule(TimeSpan.FromHours(hoursLeft), minute, Look);
        // Only .1 seconds after the first look, the second one is already due; it does not wait
        // for another full step.
        test.scene.Step(0, minute.AddSeconds(step + .2));
        Assert.Equal([minute, minute.AddSeconds(step)], given);
    }

    [Fact]
    public void Units_follow_the_language()
    {
        test.scene.Texts.Language = "French";
        // 50 hours are 2 days and 2 hours; French writes the day as j and keeps h for the hour.
        Assert.Equal("2j 2h", Utils.FormatDate2Infos(TimeSpan.FromHours(50)));
        test.scene.Texts.Language = "English";
    }
}
