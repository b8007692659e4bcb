namespace Vardholm.LocalServer.Tests;

public class TransportTests
{
    [Fact]
    public async Task Paths_match_without_regard_to_case_and_final_slash_on_their_own_service_only()
    {
        await using var server = await TestServer.Start();
        var token = new Tokens(server.Game).Issue("player", "p1");
        server.Game.World.Players["p1"] = new()
        {
            Id = "p1",
            Name = "Aelis",
            Created = DateTime.UtcNow,
        };

        var (code, now) = await server.Ask("GET", "/DATENOW/", token: token);
        Assert.Equal(200, code);
        Assert.InRange(DateTimeOffset.UtcNow.ToUnixTimeMilliseconds() - (long)now!, 0, 60_000);
        Assert.Equal(404, (await server.Ask("GET", "/dateNow", token: token, service: Service.Global)).Code);
        Assert.Equal(503, (await server.Ask("GET", "/dateNow", token: token + "0")).Code);

        await server.Restart();
        Assert.Equal(200, (await server.Ask("GET", "/dateNow", token: token)).Code);
    }
}
