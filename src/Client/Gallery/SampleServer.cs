/*
 * Takes the place of the network for the game's HTTP client and picks an answer by the end of the
 * path. Two paths have fixed answers, which come first and hold for every filling; then the given
 * table is searched, and what is left over waits until it is cancelled.
 */
using System.Net;

namespace Vardholm.Client;

/// <summary>Answers what a screen of the gallery asks, and nothing else.</summary>
/// <param name="answers">By path: full, and when there is nothing yet.</param>
sealed class SampleServer(Dictionary<string, (string Full, string Empty)> answers, Filling filling) : HttpMessageHandler
{
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage call, CancellationToken stop)
    {
        var path = call.RequestUri!.AbsolutePath;
        // Answers with the owner of the city under attack, or the JSON null if there is no attack
        // or no owner.
        if (path.EndsWith("/city/owner", StringComparison.Ordinal))
            return Say(GameManager.instance!.actionController.attack?.Target.GetPlayer is { } owner ? Json.Write(Record(owner)) : "null");
        if (path.EndsWith("/by-multibox/", StringComparison.Ordinal))
            return Say("[]"); // the cities are as the sample has made them
        // Case and a slash at the end do not count, so "/news" also answers "/api/News/". The
        // first entry that fits wins.
        foreach (var (known, (full, empty)) in answers)
            if (path.TrimEnd('/').EndsWith(known.TrimEnd('/'), StringComparison.OrdinalIgnoreCase))
                return filling == Filling.Failed ? new(HttpStatusCode.Conflict) : Say(filling == Filling.Empty ? empty : full);
        // Leaves the screen waiting as for a slow server; only a cancel ends the delay, by an
        // exception.
        await Task.Delay(Timeout.Infinite, stop);
        return new();
    }

    static Player Record(PlayerData lord) =>
        new()
        {
            _id = lord._id,
            u = lord.username,
            l = lord.level,
            lB = lord.valorPoint,
            cL = lord.clan_id,
            cLn = lord.clanName,
            pD = Utils.DateToString(lord.lastPlayedDate),
            a = [.. lord.GetAvatar().Select(part => part._id)],
        };

    static HttpResponseMessage Say(string text) => new() { Content = new StringContent(text) };
}
