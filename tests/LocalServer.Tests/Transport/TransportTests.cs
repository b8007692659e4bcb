/*
 * Checks the HTTP layer beneath the game's rules: how paths and tokens are matched, how a repeated
 * call is recognised, which web origins may connect and how much mail is stored on disk. Each test
 * starts its own server and judges it by status codes, together with the player's stock and kept
 * answers or the size of files where a code alone would not show the effect.
 */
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
        // A single character too many makes the token invalid.
        Assert.Equal(503, (await server.Ask("GET", "/setting", token: token + "0")).Code);

        // The token was issued before the restart and must still be good after it.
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
        // The key alone tells a repetition from a new order. One purchase costs 60, as the step
        // from 440 to 380 shows, so a second charge for "k1" would already give 380 here.
        Assert.Equal(440, me.Stock.Sapphires);
        Assert.Equal(200, await Buy("k2"));
        Assert.Equal(380, me.Stock.Sapphires);

        // What only reads is not kept: it would fill the save and push the orders out.
        int kept = me.Answers.Count;
        Assert.Equal(200, (await server.Send("GET", "/player/refresh", null, token, Service.Base, "k3")).Code);
        Assert.Equal(200, (await server.Send("POST", "/clan/myClan", "{}", token, Service.Base, "k4")).Code);
        Assert.Equal(200, (await server.Send("POST", "/getSeason", "[]", null, Service.Global, "k5")).Code);
        Assert.Equal(kept, me.Answers.Count);
    }

    [Theory]
    [InlineData("/json")]
    [InlineData("/socket.io?EIO=4&transport=websocket")]
    public async Task A_page_from_elsewhere_is_refused(string path)
    {
        await using var server = await TestServer.Start();
        using var browser = new HttpClient();
        async Task<int> Open(string origin)
        {
            var service = path == "/json" ? Service.Accounts : Service.Base;
            using var request = new HttpRequestMessage(HttpMethod.Get, server.Game.Addresses[(int)service] + path);
            request.Headers.Add("Origin", origin);
            using var answer = await browser.SendAsync(request);
            return (int)answer.StatusCode;
        }

        Assert.Equal(403, await Open("https://example.org"));
        // Browsers send the text "null" as origin for pages without one of their own, such as
        // sandboxed frames.
        Assert.Equal(403, await Open("null"));
        // The server's own address must only not be refused as foreign; a plain GET may still get
        // another code.
        Assert.NotEqual(403, await Open(server.Game.Addresses[0]));
    }

    [Fact]
    public async Task Letters_to_the_operators_never_fill_the_disk()
    {
        await using var server = await TestServer.Start();
        var letter = new string('x', 20_000);
        for (int i = 0; i < 200; i++)
            Assert.Equal(200, (await server.Send("POST", "/v3/mail/messages", letter, null, Service.Accounts)).Code);
        var files = new DirectoryInfo(server.Folder).GetFiles("messages*");
        // The letters come to 4,000,000 characters and each was answered with 200, yet at most
        // 2,500,000 bytes may remain. The lower bound shows that letters are really kept.
        Assert.InRange(files.Sum(file => file.Length), 1_000_000, 2_500_000);
    }
}
