/*
 * Ties each WebSocket to a player and to the handlers in Routes. Accept finds the player by his
 * token, then stays in Connection.Run until the connection ends, and closes it in the game
 * afterwards. In between, Run calls Join when the client asks for the namespace and Receive for
 * each event. Players and connections are reached only inside game.Run.
 */
namespace Vardholm.LocalServer;

/// <summary>Accepts realtime connections and hands their events to the subjects that declared them.</summary>
sealed class RealtimeEndpoint(Game game, Tokens tokens, Routes routes, IHostApplicationLifetime lifetime)
{
    public void Declare(IEndpointRouteBuilder app) => app.MapGet("/socket.io", Accept).WithMetadata(new Listener(Service.Base));

    async Task Accept(HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest || context.Request.Query["EIO"] != "4")
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        var token = context.Request.Headers.Authorization.ToString();
        // An unknown token does not stop the upgrade: the player stays null, the join fails, and
        // the client reads the refusal as a realtime frame.
        var playerId = game.Run(() => tokens.Find(token)?.Id);
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        var connection = new Connection(socket, context.TraceIdentifier, token);
        await connection.Run(
            () => playerId != null && Join(playerId, connection),
            (name, text) => Receive(playerId, connection, name, text),
            lifetime.ApplicationStopping
        );
        if (playerId != null)
            game.Run(() => game.Connections.Close(playerId, connection));
    }

    bool Join(string playerId, Connection connection) =>
        game.Run(() =>
        {
            if (game.Connections.Open(playerId, connection))
                foreach (var greet in routes.Greetings)
                    greet(game.World.Players[playerId]);
            // True even when Open sent the session away: it has been told "kicked", and false
            // would add a refusal that asks it to sign in again. It is greeted by nobody.
            return true;
        });

    /// <summary>Only a connection that has joined speaks for its player.</summary>
    void Receive(string? playerId, Connection connection, string name, string text)
    {
        if (playerId == null || !routes.Events.TryGetValue(name, out var handle))
            return;
        game.Run(() =>
        {
            // Asked again for each event, because a later session may have pushed this connection
            // out while its socket is still open.
            if (!game.Connections.Of(playerId).Contains(connection))
                return;
            game.Touched = true;
            handle(game.World.Players[playerId], text);
        });
    }
}
