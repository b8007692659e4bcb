/*
 * Schedules a notice in one world, moves the game to a second server by a restart, and checks that
 * two hours of sleep there bring no notice.
 */
using Vardholm.Client;
using Vardholm.LocalServer;

namespace Vardholm.Game.Net;

public sealed class TwoWorldsTests
{
    [Fact]
    public async Task Who_goes_to_another_world_is_told_nothing_of_the_last_one_and_of_no_new_season()
    {
        using var game = new LiveGame();
        // Port 0 lets the system pick a free port, so both servers can run side by side, each with
        // its own folder.
        await using var friend = await GameServer.Start(
            game.Options with
            {
                DataFolder = Path.Combine(game.Files.Path, "friend"),
                Port = 0,
                Seed = 2,
            }
        );
        game.Load();
        game.Do(() => game.Hub.notificationManager.Schedule("Home", "again", TimeSpan.FromHours(1)));
        game.Hub.accounts = Task.FromResult(friend.Address);
        game.Do(game.Hub.RestartGame);
        game.UntilRestart();
        game.Load();
        game.Until(game.After(1));
        Assert.Equal("NeutralState", game.Hub.fsmController.State);
        var told = new List<string>();
        UIEventManager.StartListening(Events.LocalNotice, told.Add);
        // Longer than the hour after which the notice was due, so a leftover one would show.
        game.Sleep(TimeSpan.FromHours(2));
        game.Until(game.After(1));
        Assert.Empty(told);
    }
}
