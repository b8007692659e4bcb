/*
 * World time must neither stop nor run backwards when the clock below it is set back, and must
 * meet that clock again once it is set right.
 */
namespace Vardholm.LocalServer.Tests;

public class WorldTimeTests
{
    [Fact]
    public void A_clock_set_back_stops_neither_the_running_world_nor_the_one_opened_again()
    {
        var clock = new TestClock();
        var start = clock.GetUtcNow().UtcDateTime;
        var time = new WorldTime(clock, start);
        clock.Advance(TimeSpan.FromHours(-3));
        Assert.Equal(start, time.Read());
        clock.Advance(TimeSpan.FromMinutes(5));
        Assert.Equal(start.AddMinutes(5), time.Read());

        time = new(clock, start.AddMinutes(5));
        clock.Advance(TimeSpan.FromMinutes(5));
        Assert.Equal(start.AddMinutes(10), time.Read());

        clock.Advance(TimeSpan.FromHours(3)); // set right again
        clock.Advance(TimeSpan.FromHours(1));
        clock.Advance(TimeSpan.FromMinutes(-10));
        // The clock's own moves add up to -3 h +5 min +5 min +3 h +1 h -10 min = start + 1 h, so
        // the three hours of correction must not count as elapsed time.
        Assert.Equal(start.AddHours(1), time.Read(), TimeSpan.FromMinutes(1));
    }
}
