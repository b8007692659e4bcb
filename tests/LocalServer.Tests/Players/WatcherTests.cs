/*
 * Hires a watcher, gives him orders at chosen hours and notes hour by hour whether he protects the
 * player. The rule under test is that no 24 hours hold more than six guarded ones, however the
 * hours are moved, stopped or hired anew. The clock starts at noon, and the tests rely on it when
 * they turn a count of hours into an hour of the day. Hires are made in the game itself, other
 * orders through calls.
 */
namespace Vardholm.LocalServer.Tests;

public class WatcherTests
{
    /// <summary>Each step is an hour of the day and what is ordered then: a new first hour, or rest.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("13:20 14:21 15:22 18:18 23:23")]
    [InlineData("18:18 0:0 6:6")]
    [InlineData("13:rest 14:14 20:20")]
    [InlineData("17:rest 8:8 9:9")]
    [InlineData("14:hire 18:18 0:hire 0:0")]
    public async Task He_guards_six_hours_a_day_whatever_is_changed(string orders)
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        // "13:20 14:21" becomes 13 to "20" and 14 to "21". An hour without an order gives an empty
        // list, so the loop below needs no check.
        var todo = orders
            .Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(order => order.Split(':'))
            .ToLookup(o => int.Parse(o[0]), o => o[1]);
        // Nine days outlast the five that are watched, so the end of the hire plays no part.
        server.Game.Run(() => server.Game.Granter.Hire(me, Advisor.Watcher, 9));
        async Task<int> Order(string what) =>
            what == "rest" ? (await server.Ask("POST", "/player/advisor/watcher/disable/", "", token)).Code
            : what == "hire"
                ? server.Game.Run(() => server.Game.Granter.Hire(me, Advisor.Watcher, 1)) == null ? 0
                    : 200
            : (await server.Ask("POST", "/player/advisor/watcher/set/", $$"""{"hour":{{what}}}""", token)).Code;

        Assert.Equal(200, await Order("12"));
        server.Pass(TimeSpan.FromMinutes(1));
        var guarded = new List<bool>();
        // Each round starts a minute past the hour, gives its orders and looks a minute later. The
        // orders are repeated on all five days.
        for (int hour = 12; hour < 12 + 5 * 24; hour++)
        {
            foreach (var order in todo[hour % 24])
                Assert.Equal(200, await Order(order));
            server.Pass(TimeSpan.FromMinutes(1));
            guarded.Add(server.Game.Run(() => server.Game.Watchers.Protects(me)));
            server.Pass(TimeSpan.FromMinutes(59));
        }
        Assert.True(guarded[0]); // the first hours count at once
        // The window of 24 hours slides by one hour, which makes 97 windows out of 120 hours.
        // Counting by calendar day would miss a seventh hour gained across midnight.
        int[] days = [.. Enumerable.Range(0, guarded.Count - 23).Select(from => guarded.Skip(from).Take(24).Count(safe => safe))];
        // The lower bound makes sure that he guards at all.
        Assert.InRange(days.Max(), 1, 6);
        if (orders == "")
            Assert.Equal(6, days.Min());
    }

    /// <summary>The hire ends at noon. Each order is the hour of its last day in which it is given, and the new first hour.</summary>
    [Theory]
    [InlineData(7, "", 7, 12)]
    [InlineData(11, "", 11, 16)]
    [InlineData(12, "", null, null)]
    [InlineData(13, "", null, null)]
    [InlineData(20, "3:11", null, null)]
    public async Task He_ends_his_last_watch_and_begins_no_other(int hour, string order, int? first, int? last)
    {
        await using var server = await TestServer.Start(); // at noon
        var (me, token) = server.Join("Aelis");
        Task Set(int hour) => server.Ask("POST", "/player/advisor/watcher/set/", $$"""{"hour":{{hour}}}""", token);
        server.Game.Run(() => server.Game.Granter.Hire(me, Advisor.Watcher, 2));
        await Set(hour);
        // From noon, 36 hours lead to midnight, so now is the hour of the last day, and the two
        // days of hire end at 12.
        server.Pass(TimeSpan.FromMinutes(36 * 60 + 1)); // the last day begins
        var guarded = new List<int>();
        for (int now = 0; now < 48; now++)
        {
            if (order.StartsWith($"{now}:", StringComparison.Ordinal))
                await Set(int.Parse(order.Split(':')[1]));
            // A watch from 20 lasts until 2 and belongs to the evening before, so the first three
            // hours are left out.
            if (now > 2 && server.Game.Run(() => server.Game.Watchers.Protects(me)))
                guarded.Add(now);
            server.Pass(TimeSpan.FromHours(1));
        }
        // A watch begun at 11 goes on to 16 although the hire ends at 12, but one set for 12 never
        // begins. In the last case he has just watched from 20, so moving him to 11 brings no
        // other watch.
        Assert.Equal((first, last), guarded is [] ? (null, null) : (guarded[0], guarded[^1]));
    }

    [Fact]
    public async Task Hours_that_were_never_used_may_be_changed_at_once()
    {
        await using var server = await TestServer.Start(); // at noon
        var (me, token) = server.Join("Aelis");
        server.Game.Run(() => server.Game.Granter.Hire(me, Advisor.Watcher, 9));
        // No time passes between the orders, so 5 and 14 are never served and must not hold back
        // the watch at 12.
        foreach (int hour in (int[])[5, 14, 12])
            await server.Ask("POST", "/player/advisor/watcher/set/", $$"""{"hour":{{hour}}}""", token);
        server.Pass(TimeSpan.FromMinutes(1));
        Assert.True(server.Game.Run(() => server.Game.Watchers.Protects(me)));
    }
}
