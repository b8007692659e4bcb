/*
 * Starts a server, joins one player and wraps the calls that the tests need, so that they can send
 * orders with the player's token and look into the game directly. Home and Neutrals are looked up
 * at each use and follow the world as it changes. Dispose it after the test, since that ends the
 * server.
 */
using System.Text.Json.Nodes;

namespace Vardholm.LocalServer.Tests;

/// <summary>A player on a server of its own, with orders as a client writes them.</summary>
sealed class Field : IAsyncDisposable
{
    public required TestServer Server { get; init; }
    /// <summary>
    /// Taken once in Start. After a restart of the server the tests get the player again from
    /// Game.World.Players by Id.
    /// </summary>
    public required Player Me { get; init; }
    public required string Token { get; init; }
    public Game Game => Server.Game;
    public City Home => Game.World.HomeOf(Me);

    public static async Task<Field> Start()
    {
        var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        return new()
        {
            Server = server,
            Me = me,
            Token = token,
        };
    }

    /// <summary>The neutral cities kept for this player, nearest first.</summary>
    public City[] Neutrals => [.. Game.World.Cities.Values.Where(c => c.ReservedFor == Home.Loc).OrderBy(c => c.Loc.StepsTo(Home.Loc))];

    /// <summary>
    /// Without a body the call is a GET. An empty object is a body too and makes it a POST.
    /// </summary>
    public Task<(int Code, JsonNode? Body)> Ask(string path, object? body = null) =>
        Server.Ask(body == null ? "GET" : "POST", path, body == null ? null : Json.Text(body), Token);

    public Task<(int Code, JsonNode? Body)> March(City from, City to, long army, bool hasty = false) =>
        Ask(
            "/movement/",
            new
            {
                fC = from.Id,
                tC = to.Id,
                fA = army,
                iA = hasty,
                path = Path(from.Loc, to.Loc),
                length = 1,
            }
        );

    /// <summary>
    /// FindPath gives null when no way exists, so both places must be connected. Callers that pick
    /// a tile themselves check this first.
    /// </summary>
    public Loc[] Path(Loc from, Loc to) => HexPath.Reduce(Game.Atlas.FindPath(from, to)!);

    /// <summary>
    /// Garrisons count in fractions; the cast cuts them off.
    /// </summary>
    public long Army(City city) => (long)Game.Run(() => Game.Garrisons.Army(city));

    /// <summary>
    /// Hands a city over without a march or a battle. The tile type is set here as well as the
    /// owner.
    /// </summary>
    public void Own(City city, double army) =>
        Game.Run(() =>
        {
            city.Type = TileTypes.OwnedCity;
            Game.Settlement.Give(city, Me, army);
        });

    public ValueTask DisposeAsync() => Server.DisposeAsync();
}
