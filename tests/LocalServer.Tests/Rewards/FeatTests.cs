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
            foreach (var city in server.Game.World.Cities.Values.Where(city => city.Owner == null).Take(cities - 1))
                city.Owner = me.Id;
            me.Stock.Sapphires = 0;
            return 0;
        });
        for (int i = 0; i < 2; i++)
            Assert.Equal(200, (await server.Ask("POST", "/player/achievement/claimAchievement", $"""["{feat}"]""", token)).Code);
        Assert.Equal(sapphires, me.Stock.Sapphires);
    }
}
