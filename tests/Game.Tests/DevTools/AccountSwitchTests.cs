/*
 * Lets the developer's tool switch the game to a second player and checks that the next plain
 * restart brings the first one back. The world and its server stay the same throughout; only the
 * account changes.
 */
using Vardholm.Client;
using Vardholm.LocalServer;

namespace Vardholm.Game.DevTools;

public sealed class AccountSwitchTests : IDisposable
{
    readonly LiveGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_developer_plays_as_another_player_until_the_next_restart()
    {
        game.Load();
        var own = game.Hub.gameData.player.username;
        var world = game.Server.Game;
        // The player must exist on the server before the switch, as the tool is given nothing but
        // the name.
        world.Run(() => world.Newcomers.Create(new AccountDesk(world, new(world)).Create(Identity.CustomId, "other device"), "Aelis"));
        var tool = game.Scene.First<AccountController>(true)!;
        tool.Node.Below().OfType<Field>().Single().Text = "Aelis";
        game.Do(() => _ = tool.ChangeAccount());
        game.UntilRestart();
        game.Load();
        Assert.Equal("Aelis", game.Hub.gameData.player.username);
        game.Do(game.Hub.RestartGame);
        game.Load();
        Assert.Equal(own, game.Hub.gameData.player.username);
    }
}
