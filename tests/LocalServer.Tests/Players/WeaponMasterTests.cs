/*
 * Checks that gold earned under a hired weapon master is paid at the better rate, and gold after
 * he leaves at the plain one, whether the server ran or not.
 */
namespace Vardholm.LocalServer.Tests;

public class WeaponMasterTests
{
    /// <summary>Also when the server was off as he left.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Gold_that_came_in_while_he_served_keeps_his_bonus(bool isOff)
    {
        await using var server = await TestServer.Start();
        var (me, _) = server.Join("Aelis");
        var game = server.Game;
        double plain = game.Run(() => game.Purse.GoldPerHour(me));
        me.Items.Add(new() { Id = Items.Id(0, 1, 3), Categories = [0] });
        game.Run(() => game.Granter.Hire(me, Advisor.WeaponMaster, 1));
        var (gold, better) = game.Run(() => (game.Purse.Gold(me), game.Purse.GoldPerHour(me)));
        Assert.True(better > plain);

        if (isOff)
            await server.Restart(TimeSpan.FromDays(2));
        else
            server.Pass(TimeSpan.FromDays(2));
        game = server.Game;
        // He serves one of the two days: 24 hours at the better rate and 24 at the plain one. The
        // player is looked up anew because a restart replaces the game.
        Assert.Equal(gold + 24 * (better + plain), game.Run(() => game.Purse.Gold(game.World.Players[me.Id])), 0);
    }
}
