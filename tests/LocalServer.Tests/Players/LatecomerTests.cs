/*
 * Lets a world grow old before its player begins and checks the head start that he gets. TUTO_STEP
 * in the account's data decides whether he gets it on a visit or only when he completes the
 * tutorial.
 */
namespace Vardholm.LocalServer.Tests;

public class LatecomerTests
{
    [Theory]
    [InlineData(2, true, 1)]
    [InlineData(14, true, 85)] // worth 4 % of 2.4 million
    [InlineData(14, false, 1)]
    public async Task Who_begins_late_finds_a_home_that_can_keep_up(int day, bool knowsTheGame, int level)
    {
        await using var field = await Field.Start();
        await field.Server.Restart(TimeSpan.FromDays(day));
        // The restart reads the world anew, so the player must be looked up again.
        var me = field.Game.World.Players[field.Me.Id];
        field.Game.World.Accounts[me.AccountId!].Data["TUTO_STEP"] = knowsTheGame ? "-1" : "10";
        // The second visit shows that the head start is not given twice.
        for (int visit = 0; visit < 2; visit++)
            await field.Ask("/player/");
        Assert.Equal(level, field.Home.Level);
    }

    [Fact]
    public async Task The_onboarding_comes_first_and_only_once()
    {
        await using var field = await Field.Start();
        await field.Server.Restart(TimeSpan.FromDays(14));
        var me = field.Game.World.Players[field.Me.Id];
        field.Game.World.Accounts[me.AccountId!].Data["TUTO_STEP"] = "35";
        var outcome = new { c1 = field.Neutrals[0].Id, c2 = field.Neutrals[1].Id };
        await field.Ask("/player/completeTuto/", outcome);
        Assert.Equal((6, 85), (me.Level, field.Home.Level));
        Assert.True(me.Stock.Gold > 407 && field.Army(field.Home) > 436);

        me.Stock.FreshStarts = 1;
        await field.Ask("/player/reset/", new { });
        await field.Ask("/player/completeTuto/", new { c1 = field.Neutrals[0].Id, c2 = field.Neutrals[1].Id });
        // Two weeks have passed for the world as before, yet after a fresh start the same call
        // leaves him at level 1.
        Assert.Equal(1, me.Level);
    }
}
