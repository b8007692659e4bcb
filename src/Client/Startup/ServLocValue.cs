namespace Vardholm.Client;

/// <summary>The player's game server, as the account backend names it.</summary>
public sealed class ServLocValue
{
    public string? urlApi;
    public string? urlTile;
    public string? urlGlobal;

    /// <summary>Accepted client versions by platform: "android", "ios", "editor".</summary>
    public Dictionary<string, PFVersion> versions = [];

    /// <summary>0 open, 2 season ended, anything else maintenance.</summary>
    public int etat;
    public string? urlWS;
    public string? urlSocketIO;
    public string? id;

    /// <summary>The league that this server hosts, 0 the lowest.</summary>
    public int league_index;
}
