/*
 * Plays rounds of chance deeds on an open game, and after each round compares what it holds with
 * what it holds after a restart. Books takes both readings, and Deeds does the playing. Before the
 * first reading the game is brought to rest: screens are closed, armies have arrived, and letters
 * and shop have been asked again. Otherwise a mere delay would look like an error.
 */
using Vardholm.Client;
using Vardholm.LocalServer;
using Vardholm.Rules;

namespace Vardholm.Days;

/// <summary>Whoever plays on sees what a game just started would show.</summary>
public sealed class LedgerTests
{
    [Theory]
    [InlineData(1)]
    public void After_whatever_a_player_does_the_open_game_holds_what_one_just_started_does(int seed)
    {
        // An hour before midnight, so the rounds can run into the next day.
        using var game = new LiveGame(date: new(2027, 1, 6, 23, 0, 0, DateTimeKind.Utc));
        game.Load();
        game.Server.Game.Run(() => Settle(game.Server.Game, game.Hub.gameData.player._id));
        var deeds = new Deeds(game, seed);
        // The cities and goods were given on the server only, and the restart makes the client
        // read them.
        Restart();
        for (int round = 0; round < 8; round++)
        {
            // ToList makes the deeds happen here. A bare Select would put them off until the names
            // are read.
            var done = Enumerable.Range(0, 25).Select(_ => deeds.Next()).ToList();
            deeds.GoHome();
            deeds.WaitForArmies();
            deeds.GoHome();
            deeds.Ponder();
            done.Add(deeds.BeAway());
            if (Utils.dateNow.AddMinutes(3).Date != Utils.dateNow.Date)
                game.Sleep(TimeSpan.FromMinutes(3)); // midnight would come between the readings
            deeds.WaitForArmies();
            deeds.GoHome();
            game.Do(game.Hub.messagerineInterneService.GetInternalMessage); // letters have a period of their own
            game.Pass(game.After(16)); // so often the shop looks for its new gem
            var open = Books.Of(game.Hub);
            Restart();
            // Sums may differ by 5 and a 360th of the gold production: with a production of 3600
            // that is 15.
            var differences = Books.Compare(open, Books.Of(game.Hub), 5 + GameController.totalGoldProd / 360);
            Assert.True(!differences.Any(), $"Round {round}: {string.Join(", ", done)}\n{string.Join('\n', differences)}");
        }

        void Restart()
        {
            game.Do(game.Hub.RestartGame);
            game.UntilRestart();
            game.Load();
            game.Pass(game.After(2));
            deeds.GoHome();
        }
    }

    /// <summary>A lord with some cities, and enough of everything.</summary>
    static void Settle(LocalServer.Game server, string id)
    {
        var player = server.World.Players[id];
        var home = server.World.HomeOf(player);
        (player.League, player.Level) = (2, 12);
        (player.Stock.Gold, player.Stock.Sapphires, player.Stock.Skydust, player.Stock.Supplies) = (500_000, 90_000, 50_000, 5_000);
        player.Attention.NextRaid = int.MaxValue; // no lord sets out between two readings
        server.Garrisons.Set(home, 50_000);
        // The four free cities nearest to the home are picked before the loop starts to change
        // types and owners.
        foreach (var city in server.World.Cities.Values.Where(Settlement.IsFree).OrderBy(city => city.Loc.StepsTo(home.Loc)).Take(4).ToList())
        {
            (city.Type, city.Level) = (TileTypes.OwnedCity, 10);
            server.Settlement.Give(city, player, 10_000);
        }
    }
}
