/*
 * Sets the player's stock and daily counters on the server, then restarts the client after each
 * stretch of time to see which adverts it offers.
 */
using Vardholm.Client;

namespace Vardholm.Game.Tests;

public sealed class AdvertTests
{
    [Fact]
    public void No_advert_is_offered_beyond_the_limits_that_the_server_keeps()
    {
        using var game = new LiveGame(date: new(2027, 1, 6, 23, 0, 0, DateTimeKind.Utc));
        game.Load();
        var server = game.Server.Game;
        var me = server.World.Players[game.Hub.gameData.player._id];
        server.Run(() => (me.Stock.SpeedUps, me.Dailies.FreeSpeedUps, me.Dailies.SuppliesDate) = (0, 10, server.Now));

        Assert.Equal((false, false), OfferedAfter(0));
        // From 23:00 the 110 minutes lead to 00:50, past midnight; the next 11 lead to 01:01, when
        // SuppliesDate lies 121 minutes back.
        Assert.Equal((true, false), OfferedAfter(110)); // a new day
        Assert.Equal((true, true), OfferedAfter(11));

        (bool SpeedUp, bool Supplies) OfferedAfter(int minutes)
        {
            game.Sleep(TimeSpan.FromMinutes(minutes));
            game.Do(game.Hub.RestartGame);
            game.UntilRestart();
            game.Load();
            return (SpeedUp.TakesAdvert, PveSuppliesRefill.IsOffered);
        }
    }
}
