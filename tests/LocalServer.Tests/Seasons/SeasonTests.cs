namespace Vardholm.LocalServer.Tests;

public class SeasonTests
{
    const string Chest = """{"p":"s"}""";

    [Fact]
    public async Task A_season_that_ends_while_all_are_away_pays_once_and_moves_everybody_up()
    {
        await using var field = await Field.Start();
        var first = field.Game.World.Season;
        field.Home.Level = 60;
        await field.Server.Restart(TimeSpan.FromDays(Season.Days + 3));
        var (game, me) = (field.Game, field.Game.World.Players[field.Me.Id]);
        Assert.Equal((first.Number + 1, true), (game.World.Season.Number, game.World.Season.End > game.Now));
        var season = Assert.Single(me.Seasons);
        Assert.Equal((first.Number, 0, 1), (season.Number, season.League, me.League));
        Assert.Equal(100.0 * season.Rank / game.World.Players.Count, season.Percent, 6);
        Assert.Equal(season.Prestige, me.Stock.Prestige);

        await field.Server.Restart(TimeSpan.FromHours(1));
        me = field.Game.World.Players[me.Id];
        Assert.Equal(1, me.Stock.Boxes.SeasonChests);
        var (code, reward) = await field.Server.Ask("POST", "/player/inventory/openLoot/", Chest, field.Token);
        Assert.Equal((200, $"bronzeReward{season.Band}"), (code, (string?)reward!["type"]));
        Assert.NotEqual(200, (await field.Server.Ask("POST", "/player/inventory/openLoot/", Chest, field.Token)).Code);
    }

    [Fact]
    public async Task Rivals_are_ranked_as_they_are_at_the_end_also_when_the_machine_slept_over_it()
    {
        await using var field = await Field.Start();
        field.Server.Pass(TimeSpan.FromDays(Season.Days + 1));
        field.Server.Pass(TimeSpan.FromHours(1));
        var (past, now) = field.Game.Run(() => (Best(field.Game.World.PastSeasons[^1].Board!), Best(field.Game.Ranking.Final().Board)));
        Assert.InRange(past, now / 2, now);

        static double Best(Leaderboard board) => board.Entries[0].Score;
    }
}
