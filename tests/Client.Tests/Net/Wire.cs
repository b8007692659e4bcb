/*
 * Takes the place of the network below HttpClient: SendAsync notes the call in Sent, waits for
 * Travel and then asks Answer for the response by path. A null from Answer means silence until the
 * caller cancels, and an exception from it stands for a broken connection. As calls are noted
 * first, Sent also counts those that fail or are cancelled.
 */
using System.Net;
using System.Text;
using Vardholm.Client;

namespace Vardholm.Client.Tests.Net;

/// <summary>A server in place of the network: it answers as the test says, or not at all.</summary>
sealed class Wire : HttpMessageHandler
{
    public List<(string Address, string Body, Dictionary<string, string> Headers)> Sent { get; } = [];
    public Func<string, HttpResponseMessage?> Answer { get; set; } = _ => Say(200);

    /// <summary>How long an answer takes.</summary>
    public Func<CancellationToken, Task> Travel { get; set; } = _ => Task.CompletedTask;

    public static HttpResponseMessage Say(int code, string body = "") => new((HttpStatusCode)code) { Content = new StringContent(body) };

    public static HttpResponseMessage Page(int code, string body) =>
        new((HttpStatusCode)code) { Content = new StringContent(body, null, "text/html") };

    /// <summary>The server promises more than the line carries.</summary>
    public static HttpResponseMessage Half() => new(HttpStatusCode.OK) { Content = new StreamContent(new Torn()) };

    /// <summary>More than any answer of the game is announced.</summary>
    public static HttpResponseMessage Flood()
    {
        var answer = Say(200, "{");
        // The length is set by hand while the body is a single character, so the refusal has to
        // come from the announced length.
        answer.Content.Headers.ContentLength = HttpTransport.Longest + 1;
        return answer;
    }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        // Headers are copied at this moment, so each repeat of a call keeps the values it was sent
        // with.
        var headers = request.Headers.ToDictionary(h => h.Key, h => string.Join(",", h.Value));
        Sent.Add(($"{request.RequestUri}", request.Content == null ? "" : await request.Content.ReadAsStringAsync(stop), headers));
        await Travel(stop);
        if (Answer(request.RequestUri!.AbsolutePath) is { } answer)
            return answer;
        // This delay ends only by cancellation, which throws, so the return below is not reached.
        await Task.Delay(Timeout.Infinite, stop);
        return null!;
    }

    sealed class Torn : MemoryStream
    {
        bool begun;

        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken stop = default)
        {
            // The first read delivers the eight bytes of an unfinished object, and the next one
            // fails as a connection lost in mid-answer would.
            if (begun)
                throw new IOException("The line is dead");
            begun = true;
            return new(Encoding.UTF8.GetBytes("{\"gold\":", buffer.Span));
        }
    }
}
