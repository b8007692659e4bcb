using System.Net;

namespace Vardholm.Client;

/// <summary>Answers what a screen of the gallery asks, and nothing else.</summary>
/// <param name="answers">By path: full, and when there is nothing yet.</param>
sealed class SampleServer(Dictionary<string, (string Full, string Empty)> answers, Filling filling) : HttpMessageHandler
{
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage call, CancellationToken stop)
    {
        var path = call.RequestUri!.AbsolutePath;
        if (path.EndsWith("/city/owner", StringComparison.Ordinal))
            return Say(GameManager.instance!.actionController.attack?.Target.player_id is { Length: > 0 } id ? $"{{\"_id\":\"{id}\"}}" : "null");
        foreach (var (known, (full, empty)) in answers)
            if (path.TrimEnd('/').EndsWith(known.TrimEnd('/'), StringComparison.OrdinalIgnoreCase))
                return filling == Filling.Failed ? new(HttpStatusCode.Conflict) : Say(filling == Filling.Empty ? empty : full);
        await Task.Delay(Timeout.Infinite, stop);
        return new();
    }

    static HttpResponseMessage Say(string text) => new() { Content = new StringContent(text) };
}
