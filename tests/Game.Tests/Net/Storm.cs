/*
 * Stands between the client and the real server and, while Blows is set, draws a fate for each
 * call. Fates 0 and 1 stop the request before it is sent, 2 to 6 spoil the answer after the server
 * has replied, and the others let it pass. Faults counts what happened by name, and IsBusy covers
 * just the time in which a real call is under way, so a test loop can hold its clock meanwhile.
 */
using System.Net;

namespace Vardholm.Game.Net;

/// <summary>A line to the real server on which anything may happen to a call, before it arrives or after it was carried out.</summary>
sealed class Storm(uint seed) : DelegatingHandler(new SocketsHttpHandler { MaxConnectionsPerServer = 1 })
{
    static readonly int[] passing = [500, 502, 503, 504];
    readonly Dice dice = new(seed);
    int busy;

    public bool Blows { get; set; }
    public Dictionary<string, int> Faults { get; } = [];

    /// <summary>The server is at work, so the stepped clock has to stand still.</summary>
    public bool IsBusy => Volatile.Read(ref busy) > 0;

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        // 20 matches no case below, so a calm line draws no dice and goes straight to the default.
        int fate = Blows ? dice.Next(20) : 20;
        if (fate == 0)
            throw Note("cut on the way", new HttpRequestException("The line was cut"));
        if (fate == 1)
            return await Silence("lost on the way", stop);
        var answer = await Ask(request, stop);
        switch (fate)
        {
            case 2:
                throw Note("cut on the way back", new HttpRequestException("The line was cut"));
            case 3:
                return await Silence("lost on the way back", stop);
            case 4:
                throw Note("garbage", new HttpRequestException("The server returned an invalid or unrecognized response."));
            case 5:
                Note("half an answer");
                answer.Content = new StreamContent(new TornStream());
                return answer;
            case 6:
                Note("a passing code");
                return new((HttpStatusCode)passing[dice.Next(passing.Length)]) { Content = new StringContent("<html>") };
            default:
                return answer;
        }
    }

    async Task<HttpResponseMessage> Ask(HttpRequestMessage request, CancellationToken stop)
    {
        Interlocked.Increment(ref busy);
        try
        {
            var answer = await base.SendAsync(request, stop);
            // The whole body is read while the call still counts as busy; otherwise the clock
            // could run on during the transfer.
            await answer.Content.LoadIntoBufferAsync(stop);
            return answer;
        }
        finally
        {
            // In finally, since a failed call that left the count raised would stop the clock for
            // good.
            Interlocked.Decrement(ref busy);
        }
    }

    async Task<HttpResponseMessage> Silence(string what, CancellationToken stop)
    {
        Note(what);
        // Ends only by the token, and then by throwing, so the return below is never reached.
        await Task.Delay(Timeout.Infinite, stop);
        return null!;
    }

    Exception Note(string what, Exception fault)
    {
        Note(what);
        return fault;
    }

    void Note(string what) => Faults[what] = Faults.GetValueOrDefault(what) + 1;

    /// <summary>Ends in the middle of the answer.</summary>
    sealed class TornStream : MemoryStream
    {
        /// <summary>
        /// The stream is empty, so without this override the body would read as empty instead of
        /// failing.
        /// </summary>
        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken stop = default) => throw new IOException("The line is dead");
    }
}
