namespace Vardholm.LocalServer;

/// <summary>
/// The realtime connections of the players who are here, each of his latest session. For a moment a session can have two, and the later one
/// need not be the one that stays: an attempt that the client has given up may arrive after the next.
/// </summary>
sealed class Connections
{
    readonly HashSet<(string Player, Connection Connection)> open = [];

    public IEnumerable<string> Players => open.Select(entry => entry.Player).Distinct();

    public IEnumerable<Connection> Of(string playerId) => open.Where(entry => entry.Player == playerId).Select(entry => entry.Connection);

    /// <summary>A second session sends the first one away. The same token is only a reconnection.</summary>
    public void Open(string playerId, Connection connection)
    {
        foreach (var older in Of(playerId).Where(older => older.Token != connection.Token).ToList())
        {
            older.Send("kicked");
            Close(playerId, older);
        }
        open.Add((playerId, connection));
    }

    public void Close(string playerId, Connection connection) => open.Remove((playerId, connection));
}
