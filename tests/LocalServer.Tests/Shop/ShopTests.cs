namespace Vardholm.LocalServer.Tests;

public class ShopTests
{
    static string Order(string product, string transaction, string data = "", string store = StoreCalls.TestStore) =>
        $$"""{"receipt":{"Store":"{{store}}"},"gowPayload":"","idProduct":"com.corvanti.vardholm.{{product}}","idTransaction":"{{transaction}}"{{data}}}""";

    [Fact]
    public async Task A_store_purchase_is_granted_once_and_only_for_the_test_store()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        async Task<(int Code, System.Text.Json.Nodes.JsonNode? Body)> Buy(string order) => await server.Ask("POST", "/iap/buy/", order, token);

        Assert.Equal(409, (await Buy(Order("firstpack", "t0", store: "GooglePlay"))).Code);
        Assert.Equal(409, (await Buy(Order("freepack", "t0"))).Code);
        var first = await Buy(Order("ggp.firstpack", "t1"));
        Assert.Equal((201, 400), (first.Code, (int)first.Body!["saphirs"]!)); // doubled once
        Assert.Equal(657, (await Buy(Order("ggp.firstpack", "t1"))).Code);
        Assert.Equal(200, (int)(await Buy(Order("firstpack", "t2"))).Body!["saphirs"]!);
        Assert.Equal(500 + 600, me.Stock.Sapphires);

        Assert.Equal(409, (await Buy(Order("cpclassic", "t3", ",\"data\":[0,9,0]"))).Code);
        Assert.Equal(201, (await Buy(Order("cpclassic", "t3", ",\"data\":[2,1,0]"))).Code);
        Assert.Equal(656, (await Buy(Order("cpclassic", "t3", ",\"data\":[2,1,0]"))).Code);
        Assert.Equal((4, 350), (me.Stock.Boxes.JewelBoxes, me.Stock.Skydust));

        var pass = (await Buy(Order("monthlybundle", "t4"))).Body!;
        Assert.Equal(Json.Date(server.Game.Now.AddDays(30)), (string?)pass["wmD"]);
        await server.Restart(away: TimeSpan.FromDays(1));
        server.Pass(TimeSpan.Zero);
        Assert.Contains(server.Game.World.Players[me.Id].Mail, letter => letter.Type == Letter.MonthlyPass);
    }

    [Fact]
    public async Task Prices_are_those_of_the_settings_whatever_the_body_says()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        async Task<int> Ask(string call, string? body) => (await server.Ask("POST", call, body, token)).Code;

        Assert.Equal(200, await Ask("/player/inventory/genLoot/", """{"id":4,"p":0,"price":-500}"""));
        Assert.Equal((440, 1), (me.Stock.Sapphires, me.Stock.Boxes.JewelBoxes));
        Assert.Equal(409, await Ask("/player/inventory/genLoot/", """{"id":3}"""));
        Assert.Equal(200, await Ask("/Player/skin/buyCity", """{"id":1}"""));
        Assert.Equal(409, await Ask("/Player/skin/buyCity", """{"id":1}"""));
        Assert.Equal(200, await Ask("/Player/skin/equipCity", """{"id":1}"""));
        Assert.Equal(409, await Ask("/Player/skin/equipCity", """{"id":2}"""));
        Assert.Equal(409, await Ask("/player/inventory/buyGem", null));
        Assert.Equal(200, await Ask("/player/claimPromoCode", """{"code":"welcome"}"""));
        Assert.Equal(732, await Ask("/player/claimPromoCode", """{"code":"WELCOME"}"""));
        Assert.Equal(140, me.Stock.Sapphires);
    }
}
