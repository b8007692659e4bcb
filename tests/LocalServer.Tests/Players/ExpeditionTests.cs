/*
 * Sends a hero on a trip through the calls under /player/ex/ and moves the server's clock by hand,
 * a minute for each step. A trip runs start, resume or resurrection, end, claim, and a call out of
 * turn is answered with 409. Apart from the answers, the tests read and change the trip in
 * me.Expedition directly. The last test needs no server and asks TripMaker for offers.
 */
namespace Vardholm.LocalServer.Tests;

public class ExpeditionTests
{
    [Fact]
    public async Task A_hero_walks_pauses_walks_on_and_brings_the_loot_home()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        async Task<(int Code, System.Text.Json.Nodes.JsonNode? Body)> Ask(string call, string? body = null) =>
            await server.Ask("POST", "/player/ex/" + call, body, token);

        int type = me.Expedition.Offer[0];
        Assert.Equal(409, (await Ask("start", """{"t":9}""")).Code);
        var trip = (await Ask("start", $$"""{"t":{{type}}}""")).Body!;
        Assert.InRange((int)trip["life"]!, 1, 25);
        int steps = trip["steps"]!.AsArray().Count;
        // No time has passed, so he is still walking the first part; only a hero who pauses can
        // walk on.
        Assert.Equal(409, (await Ask("resume")).Code);

        server.Pass(TimeSpan.FromMinutes(steps));
        var longer = (await Ask("resume")).Body!;
        Assert.True(longer["steps"]!.AsArray().Count > steps);
        // The answer tells the life at the end of the longer way, before he has walked it. He
        // would fall there, so the test calls him back early.
        Assert.True((int)longer["life"]! <= 0);

        // Called back one step into the second part, the hero keeps what was found until then.
        server.Pass(TimeSpan.FromMinutes(1));
        // Steps count from 0. With 5 steps in the first part, one minute into the second is step
        // 5, and the finds of the first 6 steps are his.
        Assert.Equal(steps, (int)(await Ask("end")).Body!["endStep"]!);
        // The loot can be claimed only when he is home again, which takes no longer than the way
        // out.
        Assert.Equal(409, (await Ask("claim")).Code);
        server.Pass(TimeSpan.FromMinutes(steps));
        int finds = me.Expedition.Trip!.Steps.Take(steps + 1).Count(step => step.Gain != null);
        Assert.Equal(finds, (await Ask("claim")).Body!.AsArray().Count);
        Assert.Equal(409, (await Ask("claim")).Code);

        // The second trip of a day costs sapphires, more than are left.
        me.Stock.Sapphires = 149;
        Assert.Equal(409, (await Ask("start", $$"""{"t":{{me.Expedition.Offer[0]}}}""")).Code);
        await server.Restart(away: TimeSpan.FromDays(1));
        Assert.Equal(200, (await Ask("start", $$"""{"t":{{me.Expedition.Offer[0]}}}""")).Code);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_revived_hero_takes_his_next_step_after_a_minute(bool rested)
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        me.Stock.Sapphires = 9999;
        async Task<System.Text.Json.Nodes.JsonNode> Ask(string call, string? body = null) =>
            (await server.Ask("POST", "/player/ex/" + call, body, token)).Body!;

        await Ask("start", $$"""{"t":{{me.Expedition.Offer[0]}}}""");
        // He falls in one of two ways: worn out in the second part after a rest, or, with his life
        // set to 0, in the first.
        if (rested)
        {
            server.Pass(TimeSpan.FromMinutes(me.Expedition.Trip!.Steps.Count));
            await Ask("resume");
        }
        else
            me.Expedition.Trip = me.Expedition.Trip! with { Life = 0 };
        // Five minutes more than the way takes, so that he surely lies there when he is revived.
        server.Pass(TimeSpan.FromMinutes(me.Expedition.Trip!.Steps.Count + 5));
        int fell = (int)(await Ask("resurrection"))["resurrectStep"]!;
        server.Pass(TimeSpan.FromMinutes(1));
        Assert.Equal(fell, (int)(await Ask("end"))["endStep"]!);
    }

    [Fact]
    public async Task A_hero_on_the_way_is_there_after_a_restart()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        await server.Ask("POST", "/player/ex/start", $$"""{"t":{{me.Expedition.Offer[0]}}}""", token);
        // A step without a gain must be in the trip, so that the restart has to save and read that
        // case too.
        Assert.Contains(me.Expedition.Trip!.Steps, step => step.Gain == null);
        await server.Restart(away: TimeSpan.FromMinutes(1));
        Assert.Equal(200, (await server.Ask("POST", "/player/ex/end", null, token)).Code);
    }

    [Fact]
    public void Other_ways_are_never_the_same_two()
    {
        var (random, offer) = (new Random(1), TripMaker.Offer(new(1)));
        for (int i = 0; i < 40; i++)
        {
            var before = offer;
            offer = TripMaker.Offer(random, before);
            // One new way is enough; an offer may repeat a part of the one before.
            Assert.NotEmpty(offer.Except(before));
        }
    }
}
