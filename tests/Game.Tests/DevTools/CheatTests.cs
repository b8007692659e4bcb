/*
 * Raises the main city to 100, 120 and 160 in turn, each time from the level before, and reads the
 * result from the server's world rather than from the client.
 */
using Vardholm.Client;

namespace Vardholm.Game.DevTools;

public sealed class CheatTests : IDisposable
{
    readonly LiveGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_gold_for_a_raise_is_enough_at_any_height()
    {
        game.Load();
        var home = game.Hub.gameData.GetCity(game.Hub.gameData.player.mainCityLoc)!;
        foreach (int level in (int[])[100, 120, 160])
        {
            var raise = Task.CompletedTask;
            game.Do(() => raise = Cheats.RaiseCity(home, level));
            // A failed task is completed too, so it is the level below that decides.
            game.Until(() => raise.IsCompleted);
            Assert.Equal(level, game.Server.Game.World.Cities[home._id].Level);
        }
    }
}
