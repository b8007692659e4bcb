using System.Threading.Channels;

namespace Vardholm.LocalServer;

/// <summary>The open realtime connections by player. Sending only queues, so it never waits for a slow client.</summary>
sealed class Channels
{
    readonly Dictionary<string, ChannelWriter<(string Event, string Payload)>> open = [];

    public void Open(string playerId, ChannelWriter<(string, string)> writer)
    {
        lock (open)
            open[playerId] = writer;
    }

    public void Send(string playerId, string name, string payload)
    {
        lock (open)
            if (open.TryGetValue(playerId, out var writer))
                writer.TryWrite((name, payload));
    }
}
