namespace Vardholm.LocalServer;

/// <summary>Tells a client where the game is served and in what state.</summary>
sealed class ServerRecord(Game game)
{
    const int Open = 0,
        SeasonEnded = 2;

    /// <summary>Client versions that may play, to the letter.</summary>
    static readonly string[] Versions = [typeof(ServerRecord).Assembly.GetName().Version!.ToString(3)];

    /// <param name="host">What the client calls this machine. It finds the other services there, too.</param>
    public object For(Player? player, string host)
    {
        var accepted = new { versions = Versions, suggestUpdate = false };
        string[] address = [.. game.Addresses.Select(address => Listeners.At(host, address))];
        return new
        {
            urlApi = address[(int)Service.Base],
            urlTile = address[(int)Service.Tile],
            urlGlobal = address[(int)Service.Global],
            urlSocketIO = address[(int)Service.Base],
            urlWS = "",
            id = Listeners.ServerId,
            etat = game.Seasons.IsOver ? SeasonEnded : Open,
            league_index = player?.League ?? game.Options.League,
            versions = new
            {
                android = accepted,
                ios = accepted,
                editor = accepted,
            },
        };
    }
}
