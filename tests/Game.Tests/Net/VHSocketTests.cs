/*
 * Runs one live client against its own server through three trials of the realtime channel: an
 * echoed chat message, a server that goes away and returns, and a flood of pushes. They share one
 * connection, so each wait on isOpen has to finish before the next trial begins.
 */
using Vardholm.Client;

namespace Vardholm.Game.Net;

public sealed class VHSocketTests
{
    [Fact]
    public void The_channel_carries_chat_and_comes_back_after_the_server_was_away()
    {
        using var game = new LiveGame();
        var heard = new List<string>();
        game.Hub.socket.OnReceiveGlobalMessage = messages => heard.AddRange(messages.Select(m => m.m));
        game.Load();
        game.Until(() => game.Hub.socket.isOpen);
        game.Do(() => game.Hub.socket.PostChatMessage("Hail \"all\"", ChatType.Global));
        game.Until(() => heard.Contains("Hail \"all\""));

        game.StopServer();
        game.Until(() => !game.Hub.socket.isOpen);
        game.Do(() => game.Hub.socket.PostChatMessage("Said into the silence", ChatType.Global));
        game.StartServer();
        game.Until(() => game.Hub.socket.isOpen);
        game.Do(() => game.Hub.socket.PostChatMessage("Back again", ChatType.Global));
        game.Until(() => heard.Contains("Back again"));
        // The message posted while the socket was closed must arrive exactly once, neither lost
        // nor doubled. "Back again" was posted after it.
        Assert.Single(heard, "Said into the silence");

        // A server that talks without pause would hold up the frame for good.
        var me = game.Hub.gameData.player._id;
        game.Server.Game.Run(() =>
        {
            for (int i = 0; i < 3000; i++)
                game.Server.Game.Push(me, "data:update:player", new { mP = 1 });
        });
        Thread.Sleep(1000);
        game.Until(() => !game.Hub.socket.isOpen, 5);
        game.Until(() => game.Hub.socket.isOpen);
    }
}
