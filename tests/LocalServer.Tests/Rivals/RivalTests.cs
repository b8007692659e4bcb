namespace Vardholm.LocalServer.Tests;

public class RivalTests
{
    [Fact]
    public async Task Rivals_leave_newcomers_room_and_answer_when_spoken_to()
    {
        await using var field = await Field.Start();
        var game = field.Game;
        var rivals = game.World.Players.Values.Where(p => p.Rival != null).ToList();
        Assert.Equal(30, rivals.Count);
        Assert.All(rivals, r => Assert.InRange(game.World.CitiesOf(r.Id).Count(), 1, 9));
        Assert.All(rivals.SelectMany(r => game.World.CitiesOf(r.Id)), c => Assert.True(c.Loc.StepsTo(field.Home.Loc) >= 26));

        game.Run(() => game.SmallTalk.Hear(field.Me, "Good evening! How do I take a camp?", null));
        field.Server.Pass(TimeSpan.FromSeconds(15));
        Assert.Contains("Aelis", Assert.Single(game.World.Chat).Text);

        game.Run(() => game.World.Accounts[field.Me.AccountId!].Data["USER_LANG"] = "FR");
        game.Run(() => game.SmallTalk.Hear(field.Me, "Merci !", null));
        field.Server.Pass(TimeSpan.FromSeconds(15));
        Assert.Contains(game.World.Chat[^1].Text, Sayings.In("FR").Answers[0].Lines.Select(line => line.Replace("{player}", "Aelis")));
    }

    /// <summary>From near nothing to many times what most have, at every age, so that each city won passes somebody.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(27)]
    public async Task Rivals_are_spread_over_the_whole_board_and_grow_with_the_world(int days)
    {
        await using var field = await Field.Start();
        await field.Server.Restart(TimeSpan.FromDays(days));
        var game = field.Game;
        double common = CommonPower.After(TimeSpan.FromDays(days));
        double[] powers = [.. game.World.Players.Values.Where(p => p.Rival != null).Select(game.Realm.Power).Order()];
        Assert.InRange(powers[^1], 4 * common, 10 * common);
        Assert.InRange(powers[15], common / 20, common);
        Assert.True(powers[0] < common / 20);
        Assert.All(powers.Zip(powers.Skip(1)).Skip(15), pair => Assert.InRange(pair.Second / pair.First, 1, 2.5));
    }

    [Fact]
    public async Task A_raid_is_announced_by_a_scout_and_a_fair_garrison_holds()
    {
        await using var field = await Field.Start();
        var game = field.Game;
        // A border city next to a rival, and somebody at home to see it.
        var near = game.World.Cities.Values.First(c =>
            c is { Type: TileTypes.NeutralCity, ReservedFor: null }
            && game.World.Cities.Values.Any(r =>
                r.Owner != null && r.Owner != field.Me.Id && r.Loc.StepsTo(c.Loc) < 20 && game.Atlas.FindPath(r.Loc, c.Loc) != null
            )
        );
        field.Own(near, 300);
        field.Me.Level = 10;
        for (int minute = 0; minute < 60; minute++)
        {
            field.Me.LastSeen = game.Now;
            field.Server.Pass(TimeSpan.FromMinutes(1));
        }
        Assert.Equal(field.Me.Id, near.Owner);
        var reports = field.Me.Reports.Select(r => r.Content).ToList();
        Assert.Equal([1.0], reports.Take(1).Select(r => r.Sent));
        var battle = Assert.Single(reports.Skip(1));
        Assert.False(battle.AttackerWon);
        Assert.True(battle.DefenderLoss < 300 && battle.Sent > 1);
    }

    [Fact]
    public async Task While_the_server_rests_rivals_rest_too()
    {
        await using var field = await Field.Start();
        var rival = field.Game.World.Players.Values.First(p => p.Rival != null);
        long before = field.Army(field.Game.World.Cities[rival.MainCity]);
        await field.Server.Restart(TimeSpan.FromDays(1));
        Assert.InRange(field.Army(field.Game.World.Cities[rival.MainCity]), before, before + 5);
        Assert.InRange(field.Army(field.Game.World.Cities[field.Me.MainCity]), 200 + 24 * 300, 210 + 24 * 300);
    }
}
