namespace Vardholm.LocalServer;

/// <summary>
/// The realtime connections of the players who are here, each of his latest session. For a moment a session can have two, and the later one
/// need not be the one that stays: an attempt that the client has given up may arrive after the next.
/// </summary>
sealed class Connections
{
    /// <summary>Of one player. All that he is told goes out on each of them, so hundreds would hold up the world.</summary>
    const int Most = 5;

    /// <summary>The newest last.</summary>
    readonly List<(string Player, Connection Connection)> open = [];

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
        Close(playerId, connection); // it may have joined before
        open.Add((playerId, connection));
        if (Of(playerId).Count() > Most)
            Close(playerId, Of(playerId).First());
        return true;
    }

    public void Close(string playerId, Connection connection) => open.Remove((playerId, connection));
}
