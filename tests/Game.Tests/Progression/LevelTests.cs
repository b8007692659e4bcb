/*
 * Gives the client and the server the same experience separately, lets the client work out its own
 * level-up, and then compares level, gifts, gold and army on both sides.
 */
using Vardholm.Client;

namespace Vardholm.Game;

public class LevelTests
{
    /// <summary>Three levels at once: the player has at once what the server has booked.</summary>
    [Fact]
    public void Client_and_server_agree_on_a_new_level_and_its_gifts()
    {
        using var game = new LiveGame();
        game.Load();
        game.Until(() => game.Hub.fsmController.IsInState("NeutralState"));
        var (hub, server) = (game.Hub, game.Server.Game);
        var (me, booked) = (hub.gameData.player, server.World.Players[hub.gameData.player._id]);
        // The 200 is booked on the server here and on the client just below, so the client's level
        // comes from its own CheckXP. Counts must match exactly, gold and army to within 2.
        server.Run(() => booked.Experience = 200);
        game.Do(() =>
        {
            me.xp = 200;
            hub.xpController.CheckXP();
        });
        game.Until(() => me.level > 1, 10);
        Assert.Equal((booked.Level, booked.Experience), (me.level, me.xp));
        Assert.Equal((booked.SkillPoints, booked.Stock.Sapphires), (me.skillPoint, me.sapphire));
        Assert.Equal((booked.Stock.SpeedUps, booked.Stock.Boxes.Chests), (me.freeSpeedUp, me.weaponChest));
        Assert.Equal(server.Run(() => server.Purse.Gold(booked)), me.gold, 2.0);
        Assert.Equal(server.World.HomeOf(booked).Army, hub.gameData.GetCity(me.mainCityLoc)!.armyAmount, 2.0);
    }
}
