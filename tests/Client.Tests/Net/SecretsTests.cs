/*
 * Sends requests full of planted credentials with verbose logging on, adds a chat report and a
 * socket message, and then joins log, chat calls and files into one text to search. Each planted
 * credential contains the word "secret" and each mail address an "@", so two checks cover them.
 * Whoever adds a case must keep to that pattern.
 */
using Vardholm.Client;

namespace Vardholm.Client.Tests.Net;

public sealed class SecretsTests
{
    const string Receipt = """{"Store":"test","Payload":"receipt-secret"}""";

    /// <summary>Everything that is ever written about a call, with every switch on and every way to fail.</summary>
    [Theory]
    [InlineData(200)]
    [InlineData(418)]
    [InlineData(500)]
    public void Credentials_and_mail_addresses_reach_no_log_no_file_and_no_report(int code)
    {
        using var test = TestScene.WithHub();
        var hub = test.hub;
        hub.verbose = true;
        (hub.gameInfo.SessionTicket, hub.gameInfo.Token) = ("ticket-secret", "token-secret");
        var network = hub.NetworkSettings;
        (network.baseUrl, network.mainChat, network.loadingIssueChat) = ("http://server", "http://chat/main", "http://chat/loading");
        // The last request is invalid because its list is empty, so its body takes the path of a
        // rejected request instead of being sent.
        VHRequestInfo[] requests =
        [
            VHApi.GetToken("ticket-secret"),
            VHApi.CreatePlayer("Ann", "older-secret", new()),
            VHApi.Buy(Receipt, "payload-secret", "p", "transaction-secret"),
            VHApi.BuySeasonBundle(Receipt),
            VHApi.GetCheatToken("p1"),
            VHApi.SetClanDesc("c1", "write to ann.smith+x@mail.example.org"),
            VHApi.GetMissingCities([]) with
            {
                body = "token-secret",
            },
        ];
        foreach (var request in requests)
        {
            // The answer carries a token and an address as well, so what is logged of answers is
            // tested too.
            test.server.Answer(request.endPoint, """{"token":"token-secret","mail":"ann.smith@example.org"}""", code);
            hub.httpService.SendRequest(request, _ => { }, VHService.Base);
        }
        // Long enough for a call that fails with 500 to be repeated until it is given up, which
        // writes reports of its own.
        test.Wait(100);
        hub.httpService.SendSlackLoadingIssueReport("PA_1_01_S", "token-secret of ann@example.org");
        hub.socket.LogSocket("clan:chat:message:emit", "mine is ann@example.org");
        test.Wait(1);

        var reports = test.server.Asked.Where(call => call.Contains("/main") || call.Contains("/loading"));
        var files = test.files.List("files").Select(name => Read(Path.Combine(test.files.Path, name)));
        string written = string.Join('\n', [.. test.log, .. reports, .. files]);
        // Without these two checks the test would also pass if nothing had been written at all.
        Assert.Contains("SendRequest", written);
        Assert.Contains("***", written);
        Assert.DoesNotContain("secret", written);
        Assert.DoesNotContain("@", written);

        static string Read(string path)
        {
            // The hub may still have the file open for writing, and sharing must allow for that or
            // opening fails.
            using var file = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            return file.ReadToEnd();
        }
    }
}
