/*
 * Takes the server or its channel away from a loaded game and checks that the client finds its way
 * back without help. One test stops the server until the popup shows and then starts it again; the
 * other begins an attack while the channel is closed and waits until the client's store knows of
 * it.
 */
using Vardholm.Client;
using Vardholm.Rules;

namespace Vardholm.Game.Net;

public sealed class OutageTests
{
    [Fact]
    public void The_game_goes_on_by_itself_once_a_server_that_was_long_away_answers()
    {
        using var game = new LiveGame();
        game.Load();
        var popup = game.Hub.popup;
        game.StopServer();
        double since = game.Scene.Clock.Now;
        game.Until(() => popup.PopupIsActive, speed: 10);
        Assert.InRange(game.Scene.Clock.Now - since, 60, 120);
        game.StartServer();
        game.Until(() => !popup.PopupIsActive && game.Hub.socket.isOpen, speed: 4);
        Assert.False(game.Hub.uiManager.connectionLost.Active);
    }

    [Fact]
    public void An_attack_that_began_while_the_channel_was_closed_is_seen_whoever_opens_it_again()
    {
        using var game = new LiveGame();
        game.Load();
        game.Until(() => game.Hub.socket.isOpen);
        var (store, attack) = (game.Hub.gameData, "");
        game.Outage(20, Attack);
        game.Until(() => store.dataMovements.to.ContainsKey(attack), 10);

        game.Sleep(TimeSpan.Zero, Attack);
        game.Do(game.Hub.OnGameReconnect); // the calls are back first
        game.Until(() => store.dataMovements.to.ContainsKey(attack), 10);

        // Starts the march directly in the server's world and leaves its id in attack, which the
        // waits above read. A second call overwrites the id, so the second wait looks for the
        // second march. An hour on the way keeps it from arriving during the test.
        void Attack()
        {
            var server = game.Server.Game;
            var rival = server.World.Rivals.First();
            var (from, to) = (server.World.HomeOf(rival), server.World.HomeOf(server.World.Players[store.player._id]));
            var path = HexPath.Reduce(server.Atlas.FindPath(from.Loc, to.Loc)!);
            attack = server.Marches.Start(rival, LocalServer.MovementKind.March, TimeSpan.FromHours(1), [new(500, path, from.Id, to.Id)]).Id;
        }
    }
}
