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

    /// <summary>
    /// Who signs in sends his earlier session away, also when that one was asleep and only now comes back. The same token is only a reconnection.
    /// </summary>
    /// <returns>False for a session that is sent away.</returns>
    public bool Open(string playerId, Connection connection)
    {
        var others = Of(playerId).Where(other => other.Token != connection.Token).ToList();
        if (others.Exists(other => Tokens.Issued(other.Token) > Tokens.Issued(connection.Token)))
        {
            connection.Send("kicked");
            return false;
        }
        foreach (var older in others)
        {
            older.Send("kicked");
            Close(playerId, older);
        }
        open.Add((playerId, connection));
        return true;
    }

    public void Close(string playerId, Connection connection) => open.Remove((playerId, connection));
}
