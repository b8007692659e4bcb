using Vardholm.Client;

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
}
