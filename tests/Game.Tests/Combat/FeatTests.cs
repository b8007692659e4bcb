/*
 * Wins one battle and checks that the feat WIN_ATT_3 stands at 1, with one battle report in the
 * store, after each of two restarts. Conquer sends the army and returns only when the feat has
 * counted the win. Every check after that reads the store and the feats afresh through the hub.
 */
using Vardholm.Client;
using Vardholm.Rules;

namespace Vardholm.Game.Tests;

public sealed class FeatTests : IDisposable
{
    readonly LiveGame game = new();

    public void Dispose() => game.Dispose();

    GameData Store => game.Hub.gameData;
    long Wins => game.Hub.achievementManager.All.First(feat => feat.id == "WIN_ATT_3").value;

    /// <summary>Whether this device still has its reports, or a new version of the game has dropped them.</summary>
    [Fact]
    public void A_battle_counts_once_however_often_the_game_starts()
    {
        game.Load();
        game.Until(() => game.Hub.fsmController.IsInState("NeutralState"));
        Conquer();
        foreach (bool forgets in new[] { false, true })
        {
            // Only the second round deletes the stored version, so the first shows a plain restart
            // and the second one that finds no last version.
            if (forgets)
                game.Hub.preferences.Delete(CacheController.LAST_VERSION);
            game.Do(game.Hub.RestartGame);
            game.UntilRestart();
            game.Load();
            Assert.Equal((1, 1), (Wins, Store.pvpBattleReport.Count));
        }
    }

    void Conquer()
    {
        const long soldiers = 3000;
        var (world, home) = (game.Server.Game, Store.GetCity(Store.player.mainCityLoc)!);
        // Server and client are both given 6000 soldiers, so that each side knows of enough for
        // the 3000 sent.
        world.Run(() => world.Garrisons.Set(world.World.Cities[home._id], 2 * soldiers));
        home.armyAmount = 2 * soldiers;
        // MinBy gives null if no city passes the filter, and the path could then not be sought.
        var target = Hex.Area(home.cubePosition, 60)
            .Select(Store.GetCity)
            .Where(city => city is { isNeutral: true, isTemple: false } && city.IsVisible())
            .MinBy(city => city!.cubePosition.StepsTo(home.cubePosition))!;
        var path = game.Hub.pathController.GetPathFinding(home.cubePosition, target.cubePosition, false)!;
        game.Do(() => game.Hub.actionController.CreateMovement(new Attack(home, target, path).Order(soldiers), soldiers));
        game.Pass(() => Wins == 1);
    }
}
