/*
 * Checks that the client and the server agree about letters: which have been read, and what their
 * gifts bring. Each test sends letters from the server, handles them on the client's letter
 * screen, restarts the client and compares what it then shows with the state before.
 */
using Vardholm.Client;
using Vardholm.LocalServer;

namespace Vardholm.Game.Tests;

public sealed class MailTests : IDisposable
{
    readonly LiveGame game = new();

    public void Dispose() => game.Dispose();

    MyPlayerData Me => game.Hub.gameData.player;

    /// <summary>
    /// Puts what the gifts change into one text, so that a single comparison covers it. The dates
    /// are cut to whole seconds and the skins sorted, so that neither fractions nor the order of
    /// the list make a difference.
    /// </summary>
    string Owned =>
        $"{Me.dateCommander:s} {Me.dateWatcher:s} looks {string.Join(' ', Me.citySkinsOwned.Order())}"
        + $" gems {game.Hub.inventoryData.gemInventory.Sum(gem => gem.Value)}";

    [Fact]
    public void What_was_read_stays_read_when_this_device_forgets_its_letters()
    {
        game.Load();
        var world = game.Server.Game;
        world.Run(() => world.Mail.Send(world.World.Players[Me._id], Letter.System, "VH_MAIL_TEST"));
        // Looks only at the first letter, which must have no g and be used; an empty list gives
        // false.
        bool IsRead() => game.Hub.messagerineInterneService.GetInternalMessagesList() is [{ g: null, isUsed: true }, ..];
        game.Until(() => game.Hub.gameData.internalMessages.Exists(letter => letter.g == null));
        game.Do(() => Ways.Open(Screen.InternalMessage));
        // The requests must be through as well, or the restart could come before the server knows
        // that the letter was read.
        game.Until(() => IsRead() && !game.Hub.httpService.IsWaiting);
        game.Hub.preferences.Delete(CacheController.ID_GENERATION); // as a new season does
        game.Do(game.Hub.RestartGame);
        game.UntilRestart();
        game.Load();
        Assert.True(IsRead());
    }

    [Fact]
    public void All_that_several_letters_bring_is_there_without_a_restart()
    {
        game.Load();
        var world = game.Server.Game;
        world.Run(() =>
        {
            var player = world.World.Players[Me._id];
            // The gifts overlap on purpose of the check: CoDay, gems and skins each come in two of
            // the three letters, so a client that applied only one letter would differ after the
            // restart.
            LocalServer.RewardData[] gifts =
            [
                new() { CoDay = 7, Gems = [new(1, 0, Rules.Skills.Striker)] },
                new() { CoDay = 3, Skin = new([2]) },
                new()
                {
                    WaDay = 2,
                    Gems = [new(1, 0, Rules.Skills.Guardian)],
                    Skin = new([3]),
                },
            ];
            foreach (var gift in gifts)
                world.Mail.Send(player, Letter.System, "VH_MAIL_TEST", gift);
        });
        game.Do(() => Ways.Open(Screen.InternalMessage));
        game.Do(game.Hub.messagerineInterneService.RefreshInternalMessage);
        game.Until(() => game.Hub.messagerineInterneService.GetInternalMessagesList().Count >= 3);
        game.Do(() => ((Button)game.Scene.Find("TakeAllGifts")!).Click());
        game.Until(() => Me.dateCommander > Utils.dateNow);
        var taken = Owned;
        game.Do(() => game.Hub.RestartGame());
        game.Load();
        // Owned is worked out anew here from the restarted client, while the other text dates from
        // before the restart.
        Assert.Equal(Owned, taken);
    }
}
