using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Threading.Channels;

namespace Vardholm.LocalServer;

/// <summary>
/// One realtime connection: Socket.IO events inside Engine.IO 4 frames inside a WebSocket. Each event carries one text at most;
/// records are JSON inside it.
/// </summary>
sealed class Connection(WebSocket socket, string id, string token)
{
    const int MaxMessage = 16 * 1024,
        MostWaiting = 1 << 20;
    static readonly TimeSpan PingInterval = TimeSpan.FromSeconds(10),
        PingTimeout = TimeSpan.FromSeconds(20);

    const string Ping = "2",
        Join = "40",
        Leave = "41",
        Event = "42",
        Refuse = "44";

    /// <summary>The only namespace: the id of this server.</summary>
    public const string Space = "/" + Listeners.ServerId + ",";

    readonly Channel<string> outgoing = Channel.CreateUnbounded<string>();
    readonly byte[] buffer = new byte[MaxMessage];

    /// <summary>Letters that the client has not taken yet.</summary>
    int waiting;

    public string Token => token;

    /// <summary>Queues an event; never waits for the client.</summary>
    public void Send(string name, string? payload = null) =>
        Queue(Event + Space + JsonSerializer.Serialize<string[]>(payload == null ? [name] : [name, payload], Json.Options));

    /// <summary>Whoever asks and never reads would fill the memory, so his line ends.</summary>
    void Queue(string frame)
    {
        if (Interlocked.Add(ref waiting, frame.Length) <= MostWaiting)
            outgoing.Writer.TryWrite(frame);
        else
            socket.Abort();
    }

    /// <summary>Serves the connection until either side ends it or the client stays silent.</summary>
    public async Task Run(Func<bool> joined, Action<string, string> received, CancellationToken stop)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(stop);
        var opening = new
        {
            sid = id,
            upgrades = Array.Empty<string>(),
            pingInterval = (int)PingInterval.TotalMilliseconds,
            pingTimeout = (int)PingTimeout.TotalMilliseconds,
            maxPayload = MaxMessage,
        };
        Queue("0" + Json.Text(opening));
        var tasks = new[] { Write(end.Token), Heartbeat(end.Token), Read(joined, received, end) };
        await Task.WhenAny(tasks);
        await end.CancelAsync();
        await Task.WhenAll(tasks).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
    }

    async Task Write(CancellationToken stop)
    {
        await foreach (var frame in outgoing.Reader.ReadAllAsync(stop))
        {
            await socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, stop);
            Interlocked.Add(ref waiting, -frame.Length);
        }
    }

    async Task Heartbeat(CancellationToken stop)
    {
        while (true)
        {
            await Task.Delay(PingInterval, stop);
            Queue(Ping);
        }
    }

    async Task Read(Func<bool> joined, Action<string, string> received, CancellationTokenSource end)
    {
        while (await ReadFrame(end) is { } frame)
        {
            if (frame.StartsWith(Join))
            {
                bool accepted = frame.StartsWith(Join + Space) && joined();
                Queue(accepted ? Join + Space + Json.Text(new { sid = id }) : Refuse + Space + Json.Text(new { message = "Sign in again." }));
            }
            else if (frame.StartsWith(Leave))
                return;
            else if (frame.StartsWith(Event + Space) && ReadEvent(frame[(Event + Space).Length..]) is [var name, .. var payload])
                received(name, payload is [var text, ..] ? text : "");
        }
    }

    /// <summary>The next text, or null when the client has gone, or sends what no client sends.</summary>
    async Task<string?> ReadFrame(CancellationTokenSource end)
    {
        int length = 0;
        end.CancelAfter(PingInterval + PingTimeout);
        while (length < buffer.Length)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(length), end.Token);
            length += part.Count;
            if (part.MessageType != WebSocketMessageType.Text)
                return null;
            if (part.EndOfMessage)
                return Encoding.UTF8.GetString(buffer, 0, length);
        }
        return null;
    }

    static string[] ReadEvent(string json)
    {
        try
        {
            return JsonSerializer.Deserialize<string[]>(json) ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }
}
