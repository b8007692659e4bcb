/*
 * Follows what makes a player grow: experience and its gifts, skills, gold, recruits and the fresh
 * start. Gold and recruits are worked out from the time that has passed and the rate, so the tests
 * move the clock, change the rate and compare with a sum done by hand. State is changed directly
 * on the player, while rewards, skills, gems and resets go through the server's calls.
 */
namespace Vardholm.LocalServer.Tests;

public class ProgressTests
{
    [Fact]
    public async Task Experience_becomes_levels_with_gifts_and_points_for_open_skills_only()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        me.Experience = 50 + 75 + 7; // levels 1 and 2, and a rest
        server.Pass(TimeSpan.Zero);

        var up = (await server.Ask("GET", "/player/applyRewards/", token: token)).Body!;
        // Level 1 takes 50 and level 2 takes 75, so 132 points make level 3 with 7 left over. Each
        // level gained brings one skill point.
        Assert.Equal((3, 7, 2), ((int)up["l"]!, (int)up["xp"]!, (int)up["g"]!["skillPoint"]!));
        Assert.True((int)up["g"]!["army"]! > 1);
        Assert.Equal(100 + (int)up["g"]!["gold"]!, me.Stock.Gold, 3);
        // The first call has paid the gifts, so a second one has no army to give.
        Assert.Null((await server.Ask("GET", "/player/applyRewards/", token: token)).Body!["g"]!["army"]);

        async Task<int> Learn(string levels) =>
            (await server.Ask("POST", "/player/skillTree/", $$"""{"p":"{{me.Id}}","t":[{{levels}}]}""", token)).Code;
        Assert.Equal(731, await Learn("""{"k":4,"v":1}""")); // needs ten levels of another
        // Three levels cost three points, and he has two.
        Assert.Equal(731, await Learn("""{"k":9,"v":3}"""));
        // The sum of these changes is 0 and would fit any purse, so a negative level must be
        // refused by itself.
        Assert.Equal(731, await Learn("""{"k":9,"v":-5},{"k":10,"v":5}"""));
        double before = server.Game.Run(() => server.Game.Purse.GoldPerHour(me));
        Assert.Equal(201, await Learn("""{"k":9,"v":2}"""));
        // Two levels of this skill add 6 % to the income.
        Assert.Equal(before * 1.06, server.Game.Run(() => server.Game.Purse.GoldPerHour(me)), 3);

        // The first reset is free; the second costs.
        Assert.Equal(2, (int)(await server.Ask("GET", "/player/skillTree/reset", token: token)).Body!["skillPoint"]!);
        me.Stock.Sapphires = 49;
        Assert.Equal(409, (await server.Ask("GET", "/player/skillTree/reset", token: token)).Code);
    }

    [Theory]
    [InlineData(2, 50, "speed-ups 2")]
    [InlineData(5, 76, "")]
    [InlineData(14, 268, "jewel boxes 1")]
    [InlineData(21, 712, "speed-ups 3")]
    [InlineData(22, 818, "chests 1")]
    [InlineData(25, 1245, "")]
    [InlineData(27, 1646, "speed-ups 3")]
    public void Each_level_has_its_gift(int level, int gold, string special)
    {
        var gift = RewardData.Sum(DataFile.Read<LevelGifts>("LevelRewards.json").For(level));
        // Every level listed brings one skill point, 5 sapphires and half an hour of recruits;
        // only the gold and the special gift differ.
        Assert.Equal((gold, 1, 5, .5), ((int)gift.Gold, gift.SkillPoint, gift.Saphirs, gift.ArmyHour));
        (string, int)[] gains = [("speed-ups", gift.SpeedUps), ("chests", gift.Chest), ("jewel boxes", gift.Box)];
        Assert.Equal(special, string.Join(", ", gains.Where(gain => gain.Item2 > 0).Select(gain => $"{gain.Item1} {gain.Item2}")));
    }

    [Fact]
    public async Task Income_counts_the_time_away_at_the_rate_of_each_moment()
    {
        await using var server = await TestServer.Start();
        var (me, _) = server.Join("Aelis");
        server.Pass(TimeSpan.FromHours(2));
        server.Game.Run(() =>
        {
            // Settling books the two hours at the old rate before the level changes. Otherwise
            // they would be counted at the new one.
            server.Game.Purse.Settle(me);
            server.Game.World.HomeOf(me).Level = 2;
        });
        await server.Restart();
        server.Pass(TimeSpan.FromHours(1));
        // He starts with 100, earns 120 an hour for two hours and 132 in the third: 472. At the
        // new rate throughout it would be 496.
        server.Game.Run(() => Assert.Equal(100 + 2 * 120 + 132, server.Game.Purse.Gold(server.Game.World.Players[me.Id]), 3));
    }

    [Fact]
    public async Task A_gem_for_recruits_counts_from_the_moment_it_is_set()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        var game = server.Game;
        int item = Items.Id(0, 2, 2);
        me.Items.Add(new() { Id = item, Worn = true });
        me.Stock.Gems.Add(new(20, 5, Skills.Recruiter));
        server.Pass(TimeSpan.FromHours(5));
        // Worked out while the gem still lies in the stock, so its bonus is not in it. Without any
        // other bonus, five hours at 10 % make half an hour's recruits.
        double gathered = game.Run(() => 5 * game.Purse.ArmyPerHour(me) * (10 + game.Bonuses.Full(me, Skills.Recruiter)) / 100);

        var gem = $$"""{"ge":{"l":20,"r":5,"b":2},"k":{{item}} }""";
        Assert.Equal(200, (await server.Ask("POST", "/player/inventory/equipGem", gem, token)).Code);
        // The hours before the gem was set must not gain from it, although the recruits are
        // collected afterwards. Both sides drop the fraction.
        Assert.Equal((long)gathered, (long)(await server.Ask("GET", "/player/idlearmy/get", token: token)).Body!);
    }

    [Fact]
    public async Task A_fresh_start_keeps_what_was_collected_and_little_else()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        me.Stock.Sapphires = 800;
        me.Level = 12;
        me.Items.Add(new() { Id = 12 });

        Assert.Equal(200, (await server.Ask("POST", "/player/reset", token: token)).Code);
        Assert.Equal((0, 1, "Aelis"), (me.Stock.Sapphires, me.Level, me.Name));
        Assert.Single(me.Items);
        Assert.Single(server.Game.World.CitiesOf(me.Id));
        // A fresh start cannot be repeated at once.
        Assert.Equal(681, (await server.Ask("POST", "/player/reset", token: token)).Code);
    }
}
