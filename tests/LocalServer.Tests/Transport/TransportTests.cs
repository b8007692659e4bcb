namespace Vardholm.LocalServer.Tests;

public class TransportTests
{
    [Fact]
    public async Task Paths_match_without_regard_to_case_and_final_slash_on_their_own_service_only()
    {
        await using var server = await TestServer.Start();
        var (_, token) = server.Join("Aelis");

        var (code, _) = await server.Ask("GET", "/SETTING/", token: token);
        Assert.Equal(200, code);
        Assert.Equal(404, (await server.Ask("GET", "/setting", token: token, service: Service.Global)).Code);
        Assert.Equal(503, (await server.Ask("GET", "/setting", token: token + "0")).Code);

        await server.Restart();
        Assert.Equal(200, (await server.Ask("GET", "/setting", token: token)).Code);
    }

    [Fact]
    public async Task A_call_sent_again_after_a_broken_connection_is_carried_out_once()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        async Task<int> Buy(string key) => (await server.Send("POST", "/player/inventory/genLoot/", """{"id":4}""", token, Service.Base, key)).Code;

        Assert.Equal(200, await Buy("k1"));
        Assert.Equal(200, await Buy("k1"));
        Assert.Equal(440, me.Stock.Sapphires);
        Assert.Equal(200, await Buy("k2"));
        Assert.Equal(380, me.Stock.Sapphires);
    }
}
