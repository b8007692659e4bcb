/*
 * Tests how the server treats achievement counters that a client may have inflated or that
 * disagree with its own count. Both tests write a counter straight into the account inside
 * Game.Run and then go through the HTTP calls, one to claim the reward and one to read the
 * player's record.
 */
namespace Vardholm.LocalServer.Tests;

public class FeatTests
{
    /// <summary>The client counts; what the server sees itself it does not take on trust, and nothing is paid twice.</summary>
    [Theory]
    [InlineData("CON_3", 1, 0)]
    [InlineData("CON_3", 3, 10)]
    [InlineData("TUT_LEAD", 1, 5)]
    public async Task Forged_counters_are_not_paid(string feat, int cities, int sapphires)
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        server.Game.Run(() =>
        {
            var account = server.Game.World.Accounts[me.AccountId!];
            account.Achievements[feat] = new(1_000_000, false);
            // One city is his from the start, hence the minus one: for 3 cities he is given two
            // ownerless ones.
            foreach (var city in server.Game.World.Cities.Values.Where(city => city.Owner == null).Take(cities - 1))
                city.Owner = me.Id;
            me.Stock.Sapphires = 0;
            return 0;
        });
        // The second claim is answered with 200 as well, yet the sapphires must add up to a single
        // reward.
        for (int i = 0; i < 2; i++)
            Assert.Equal(200, (await server.Ask("POST", "/player/achievement/claimAchievement", $"""["{feat}"]""", token)).Code);
        Assert.Equal(sapphires, me.Stock.Sapphires);
    }

    /// <summary>What the player reads of his feats is what the server has counted, where it has.</summary>
    [Theory]
    [InlineData("WIN_DEF_10", 3, false, 1)]
    [InlineData("WIN_DEF_10", 0, false, 1)]
    [InlineData("WIN_DEF_2", 2, true, 2)]
    [InlineData("TUT_LEAD", 1, false, 1)]
    [InlineData("WIN_DEF_10", 3, false, 4, true)]
    [InlineData("CIT_50", 50, false, 50, true)]
    public async Task Counters_are_set_right_when_they_are_read(string feat, int told, bool claimed, int right, bool isOlderThanTheBook = false)
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        server.Game.Run(() =>
        {
            server.Game.World.Accounts[me.AccountId!].Achievements[feat] = new(told, claimed);
            // Without a record of feats the stored counter is the base: 3 told and 1 counted make
            // 4. With a record the count alone holds, and 3 becomes 1.
            if (isOlderThanTheBook)
                me.Deeds.Feats = null;
        });
        await server.Restart();
        server.Game.Run(() => server.Game.World.Players[me.Id].Deeds.Count("WIN_DEF", 1));
        var (_, record) = await server.Ask("GET", "/player/", token: token);
        var counter = record!["aT"]!.AsArray().Single(counter => (string?)counter!["k"] == feat)!;
        Assert.Equal((right, claimed), ((int)counter["v"]!, (bool)counter["rW"]!));
    }
}
