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
        var todo = orders
            .Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(order => order.Split(':'))
            .ToLookup(o => int.Parse(o[0]), o => o[1]);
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
        for (int hour = 12; hour < 12 + 5 * 24; hour++)
        {
            foreach (var order in todo[hour % 24])
                Assert.Equal(200, await Order(order));
            server.Pass(TimeSpan.FromMinutes(1));
            guarded.Add(server.Game.Run(() => server.Game.Watchers.Protects(me)));
            server.Pass(TimeSpan.FromMinutes(59));
        }
        Assert.True(guarded[0]); // the first hours count at once
        int[] days = [.. Enumerable.Range(0, guarded.Count - 23).Select(from => guarded.Skip(from).Take(24).Count(safe => safe))];
        Assert.InRange(days.Max(), 1, 6);
        if (orders == "")
            Assert.Equal(6, days.Min());
    }

    [Fact]
    public async Task Hours_that_were_never_used_may_be_changed_at_once()
    {
        await using var server = await TestServer.Start(); // at noon
        var (me, token) = server.Join("Aelis");
        server.Game.Run(() => server.Game.Granter.Hire(me, Advisor.Watcher, 9));
        foreach (int hour in (int[])[5, 14, 12])
            await server.Ask("POST", "/player/advisor/watcher/set/", $$"""{"hour":{{hour}}}""", token);
        server.Pass(TimeSpan.FromMinutes(1));
        Assert.True(server.Game.Run(() => server.Game.Watchers.Protects(me)));
    }
}
