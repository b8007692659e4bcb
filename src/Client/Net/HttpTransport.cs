using System.Net;
using System.Text;

namespace Vardholm.Client;

/// <summary>
/// Carries calls to the servers and brings the answers back to the frame. The frame's clock decides when a call is too late,
/// so that a stepped scene needs no real waiting. It counts from when the call is sent, not from when it began to wait for others.
/// </summary>
public sealed class HttpTransport(Scene scene, HttpMessageHandler? network = null)
{
    static readonly HttpRequestOptionsKey<Connecting> Progress = new("progress");

    /// <summary>Seconds after which the others go on beside a call: its answer is long, or never comes.</summary>
    const double WaitedFor = 3;

    /// <summary>Bytes of an answer: no file of the game is as large, and a server may send without end.</summary>
    public const long Longest = 64 << 20;

    readonly HttpMessageInvoker client = new(network ?? Connections());
    readonly CallQueue queue = new();

    /// <summary>Off for a server that leaves calls unanswered on purpose: they would hold up all others.</summary>
    public bool TakesTurns { get; set; } = true;

    /// <summary>Never throws: whatever happens is an end of the call.</summary>
    public async Task<HttpAnswer> Send(HttpCall call)
    {
        var stop = call.Begin();
        using var watch = new CancellationTokenSource();
        var (clock, connecting, late) = (scene.Clock, new Connecting(), HttpEnd.Aborted);
        queue.Add(call);
        try
        {
            // Without the token: what still waits when its game ends must not go on in the next one.
            if (TakesTurns && !queue.IsDue(call))
                await scene.Until(() => queue.IsDue(call) || stop.IsCancellationRequested);
            stop.Token.ThrowIfCancellationRequested(); // aborted before it was sent
            _ = Watch(clock.Now);
            using var message = Message(call, connecting);
            using var answer = await client.SendAsync(message, stop.Token);
            await answer.Content.LoadIntoBufferAsync(Longest, stop.Token);
            var data = await answer.Content.ReadAsByteArrayAsync(stop.Token);
            return !call.ForPage && IsSignIn(answer, data)
                ? new(HttpEnd.Failed, Error: "A web page came in the place of the answer")
                : new(HttpEnd.Finished, (int)answer.StatusCode, data);
        }
        catch (OperationCanceledException) when (stop.IsCancellationRequested)
        {
            return new(late);
        }
        catch (Exception e) when (e is HttpRequestException or IOException or OperationCanceledException)
        {
            return new(HttpEnd.Failed, Error: e.Message);
        }
        finally
        {
            watch.Cancel();
            queue.Pass(call);
        }

        async Task Watch(double start)
        {
            try
            {
                await scene.Until(() => clock.Now - start >= WaitedFor, watch.Token);
                queue.Pass(call);
                await scene.Until(
                    () => clock.Now - start >= (connecting.Now ? Math.Min(call.ConnectSeconds, call.TotalSeconds) : call.TotalSeconds),
                    watch.Token
                );
            }
            catch (OperationCanceledException)
            {
                return;
            }
            late = connecting.Now ? HttpEnd.ConnectTimedOut : HttpEnd.TimedOut;
            stop.Cancel();
        }
    }

    /// <summary>
    /// The network of a hotel answers in the server's place until its guest has signed in. A server's own page about a fault is an answer, and
    /// a bare text may travel as a page, too.
    /// </summary>
    static bool IsSignIn(HttpResponseMessage answer, ReadOnlySpan<byte> data) =>
        (int)answer.StatusCode is < 300 or 401 or 403 or 407 or 511
        && answer.Content.Headers.ContentType?.MediaType?.Contains("html", StringComparison.OrdinalIgnoreCase) == true
        && data.TrimStart("\uFEFF \t\r\n"u8).StartsWith("<"u8);

    static HttpRequestMessage Message(HttpCall call, Connecting connecting)
    {
        var message = new HttpRequestMessage(new HttpMethod(call.Method.ToString().ToUpperInvariant()), call.Address);
        message.Options.Set(Progress, connecting);
        if (call.Body != null || call.Method == HttpVerb.Post)
            message.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(call.Body ?? ""));
        foreach (var (name, value) in call.Headers)
        {
            if (!message.Headers.TryAddWithoutValidation(name, value))
                message.Content?.Headers.TryAddWithoutValidation(name, value);
        }
        return message;
    }

    static SocketsHttpHandler Connections() =>
        new()
        {
            UseCookies = true,
            ConnectCallback = async (context, stop) =>
            {
                var connecting = context.InitialRequestMessage.Options.TryGetValue(Progress, out var p) ? p : new();
                connecting.Now = true;
                var socket = new System.Net.Sockets.Socket(System.Net.Sockets.SocketType.Stream, System.Net.Sockets.ProtocolType.Tcp)
                {
                    NoDelay = true,
                };
                try
                {
                    await socket.ConnectAsync(context.DnsEndPoint, stop);
                    return new System.Net.Sockets.NetworkStream(socket, ownsSocket: true);
                }
                catch
                {
                    socket.Dispose();
                    throw;
                }
                finally
                {
                    connecting.Now = false;
                }
            },
        };

    /// <summary>Written by the connection, read by the frame.</summary>
    sealed class Connecting
    {
        public volatile bool Now;
    }
}
