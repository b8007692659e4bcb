/*
 * Takes one server through a fair: three days before it opens, a day after the opening and once it
 * has closed. A single player with event coins tries to buy at each point, while the settings, the
 * treasures and the pictures served over HTTP are compared with what the date calls for.
 */
using System.Text.Json.Nodes;

namespace Vardholm.LocalServer.Tests;

public class FairTests
{
    [Fact]
    public async Task The_fair_of_the_month_opens_sells_and_closes()
    {
        await using var server = await TestServer.Start(); // three days before the thaw fair
        var (me, token) = server.Join("Aelis");
        async Task<int> Buy(string item) => (await server.Ask("POST", "/shop/liveops/buy", $$"""{"data":"{{item}}"}""", token)).Code;
        // The value of a setting is itself JSON in a string, so it is parsed a second time.
        async Task<JsonNode> Setting(string name) =>
            JsonNode.Parse(
                (string)
                    (await server.Ask("GET", "/setting/", "", token)).Body!.AsArray().Single(setting => (string)setting!["name"]! == name)!["value"]!
            )!;
        async Task<int> Pictures(string group)
        {
            using var http = new HttpClient();
            var index = JsonNode.Parse(await http.GetStringAsync($"{server.Game.Addresses[0]}/content/{group}/index.json"))!;
            return index["assets"]!.AsArray().Count;
        }

        me.Stock.EventCurrency["moon"] = 60;
        // Coins alone are not enough before the start, though the settings already name the fair.
        Assert.Equal(409, await Buy("thaw-small"));
        var shop = await Setting("shopLiveOps");
        Assert.Equal(("thaw", "moon", "2025-03-08T00:00:00.000Z"), ((string)shop["name"]!, (string)shop["currency"]!, (string)shop["startDate"]!));
        Assert.Equal(25, (int)shop["content"]!["thaw-small"]!["price"]!);
        Assert.DoesNotContain(3, server.Game.Run(() => server.Game.Fairs.Treasures));
        Assert.Equal((1, 2), (await Pictures("MapContent"), await Pictures("SplashScreen")));

        server.Pass(TimeSpan.FromDays(4));
        Assert.Equal(3, server.Game.Run(() => server.Game.Fairs.Treasures)[1]);
        Assert.Equal((201, 201, 409), (await Buy("thaw-small"), await Buy("thaw-small"), await Buy("thaw-small"))); // two a day, and no coins left
        // 60 - 2 * 25 = 10: the refused third try took nothing.
        Assert.Equal((10, 2), (me.Stock.EventCurrency["moon"], me.Stock.Boxes.LootCases));
        // With coins again, the daily limit alone is left to refuse thaw-small; frost-small is not
        // on sale at this fair.
        me.Stock.EventCurrency["moon"] = 60;
        Assert.Equal((409, 409), (await Buy("thaw-small"), await Buy("frost-small")));

        server.Pass(TimeSpan.FromDays(14));
        Assert.Equal(409, await Buy("thaw-small"));
        // The record of items bought at the fair is emptied after it.
        Assert.Empty(me.Purchases.EventItems);
        Assert.Equal("blossom", (string)(await Setting("shopLiveOps"))["name"]!);
        Assert.Equal(2, await Pictures("SplashScreen"));
    }
}
