using System.Collections.Concurrent;

namespace Vardholm.LocalServer;

/// <summary>The realtime connection of each player who is here: always the latest.</summary>
sealed class Connections
{
    readonly ConcurrentDictionary<string, Connection> open = [];

    public IEnumerable<string> Players => open.Keys;

    public Connection? Find(string playerId) => open.GetValueOrDefault(playerId);

    /// <summary>A second session sends the first one away. The same token is only a reconnection.</summary>
    public void Open(string playerId, Connection connection)
    {
        if (Find(playerId) is { } older && older.Token != connection.Token)
            older.Send("kicked");
        open[playerId] = connection;
    }

    public void Close(string playerId, Connection connection) => open.TryRemove(new(playerId, connection));
}
