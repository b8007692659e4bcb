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
}
