using System.Text.Json;
using SocketIOClient;
using SocketIOClient.Transport;

namespace Vardholm.Client;

/// <summary>
/// One connection to a namespace of the realtime server, from its opening to its end; then another one is made. What it hears arrives
/// in the frame of the scene that made it.
/// </summary>
sealed class RealtimeLine : IDisposable
{
    /// <summary>Events that may wait for the next frame. A server that sends more would hold it up for good.</summary>
    const int Most = 1000;

    readonly SocketIO socket;
    readonly SynchronizationContext frame = SynchronizationContext.Current!;
    readonly TaskCompletionSource closed = new(TaskCreationOptions.RunContinuationsAsynchronously);
    bool unwanted,
        stopped;
    int waiting;

    /// <param name="heard">Name and payload of each event; an event without payload gives none.</param>
    public RealtimeLine(string address, string? space, string? token, Action<string, string?> heard)
    {
        socket = new(
            $"{address}/{space}",
            new()
            {
                EIO = 4,
                Transport = TransportProtocol.WebSocket,
                AutoUpgrade = false,
                Reconnection = false,
                ConnectionTimeout = TimeSpan.FromSeconds(GameSettings.socketTimeOut),
                ExtraHeaders = new() { ["Authorization"] = "Bearer " + token },
            }
        );
        socket.OnAny(
            (name, answer) =>
            {
                if (Interlocked.Increment(ref waiting) <= Most)
                    frame.Post(_ => Hear(name, answer), null);
                else
                    closed.TrySetResult();
            }
        );
        socket.OnConnected += (_, _) => frame.Post(_ => Stop(), null);
        socket.OnError += (_, message) => frame.Post(_ => Refuse(message), null);
        socket.OnDisconnected += (_, _) => closed.TrySetResult();

        // One that was given up still connects, and would tell for a moment what the next one tells too.
        void Hear(string name, SocketIOResponse answer)
        {
            Interlocked.Decrement(ref waiting);
            if (!unwanted)
                heard(name, Payload(answer));
        }
    }

    /// <summary>What the server objects to; none while it does not.</summary>
    public string? Refusal { get; private set; }

    public bool IsOpen => socket.Connected;
    public string Id => socket.Id;

    /// <summary>Ends with the connection.</summary>
    public Task Closed => closed.Task;

    /// <summary>Begins to connect: <see cref="IsOpen"/> or <see cref="Closed"/> tells how it went.</summary>
    public async void Connect()
    {
        try
        {
            await socket.ConnectAsync();
        }
        catch (Exception e)
        {
            Log.Error("Socket Time out " + e.Message);
            closed.TrySetResult();
        }
    }

    /// <summary>Without a connection the event is lost, as it would be on the way.</summary>
    public async void Emit(string name, string text)
    {
        try
        {
            if (IsOpen)
                await socket.EmitAsync(name, text);
        }
        catch (Exception e)
        {
            Log.Error($"{name} was not sent: {e.Message}");
        }
    }

    public void Dispose()
    {
        closed.TrySetResult();
        unwanted = true;
        Stop();
    }

    /// <summary>The package cannot be stopped while it connects, only afterwards, and only once.</summary>
    void Stop()
    {
        if (!unwanted || stopped || !IsOpen)
            return;
        stopped = true;
        socket.Dispose();
    }

    void Refuse(string message)
    {
        Refusal = message;
        closed.TrySetResult();
    }

    static string? Payload(SocketIOResponse answer)
    {
        if (answer.Count == 0)
            return null;
        var first = answer.GetValue(0);
        return first.ValueKind == JsonValueKind.String ? first.GetString() : first.GetRawText();
    }
}
