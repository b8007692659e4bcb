/*
 * Opens boxes and wears, raises, sets and breaks items and gems through the calls under
 * /player/inventory/. The tests put things straight into the player's stock, send a call and then
 * compare both the answer and the stock, so the order of the calls matters: each builds on what
 * the last one left. The odds of the boxes are tested without a server, by drawing thousands of
 * them.
 */
namespace Vardholm.LocalServer.Tests;

public class InventoryTests
{
    /// <summary>
    /// A call names a gem by level, rarity and skill and not by an id, so two equal gems stand for
    /// each other.
    /// </summary>
    static string Gem(Gem gem) => $$"""{"l":{{gem.Level}},"r":{{gem.Rarity}},"b":{{gem.Skill}}}""";

    [Fact]
    public async Task Items_are_drawn_worn_raised_and_broken()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        async Task<(int Code, System.Text.Json.Nodes.JsonNode? Body)> Ask(string call, string body) =>
            await server.Ask("POST", "/player/inventory/" + call, body, token);

        var opened = (await Ask("openLoot/", """{"p":"c"}""")).Body!;
        Assert.Equal(5, opened["items"]!.AsArray().Count);
        Assert.Equal("Chest", (string?)opened["type"]);
        Assert.All(me.Items, item => Assert.InRange(Items.Type(item.Id), 0, 2));
        Assert.Contains(me.Items, item => Items.Rarity(item.Id) > 0);
        // The first opening used up the only chest, so the second is refused.
        Assert.Equal(409, (await Ask("openLoot/", """{"p":"c"}""")).Code);

        int sword = Items.Id(0, 0, 0),
            other = Items.Id(0, 1, 0);
        me.Items.Clear();
        me.Items.AddRange([new() { Id = sword, Copies = 3 }, new() { Id = other }]);
        // Both ids begin with the same first part, and two such items cannot be worn together.
        Assert.Equal(409, (await Ask("equip/", $$"""{"p":"","k":[{{sword}},{{other}}]}""")).Code);
        Assert.Equal(200, (await Ask("equip/", $$"""{"p":"","k":[{{sword}}]}""")).Code);
        Assert.Equal(2, server.Game.Run(() => server.Game.Bonuses.Own(me, Skills.Striker)));

        // Two copies pay for level 2; one of the four for level 3 is there, three cost 4 skydust each.
        Assert.Null((await Ask("craft/", $$"""{"k":{{sword}}}""")).Body!["sd"]);
        Assert.Equal(12, (int)(await Ask("craft/", $$"""{"k":{{sword}}}""")).Body!["sd"]!);
        // From 3 copies, 2 go for level 2 and the last one for level 3. The 3 that are missing
        // cost 12, which leaves 88 of 100 skydust.
        Assert.Equal((3, 0, 88), (me.Items[0].Level, me.Items[0].Copies, me.Stock.Skydust));
        Assert.Equal(6, (int)(await Ask("uncraft/", $$"""{"k":[{{sword}}],"s":0}""")).Body!["sd"]!);
        Assert.Single(me.Items);
    }

    /// <summary>Each item by the odds that players are shown, and so many are certain in every box.</summary>
    [Theory]
    [InlineData(5, 1, 0)]
    [InlineData(50, 10, 2)]
    public void Boxes_keep_what_their_odds_promise(int items, int rare, int epic)
    {
        const int boxes = 20_000;
        // The fixed seed makes each run the same. Boxes of 5 give 100,000 items and only about 200
        // of the highest rarity, so chance alone could otherwise leave the narrow range.
        var random = new Random(5);
        var sum = new double[Items.Rarities];
        for (int box = 0; box < boxes; box++)
        {
            var drawn = BoxKinds.Draw(items, [5, 25, 100, 500], random.NextDouble);
            Assert.Equal(items, drawn.Sum());
            // The index is the rarity, and a better item counts towards the lower promise as well.
            Assert.True(drawn[1..].Sum() >= rare && drawn[2..].Sum() >= epic);
            for (int rarity = 0; rarity < sum.Length; rarity++)
                sum[rarity] += drawn[rarity];
        }
        Assert.InRange(sum[4] / boxes / items, .0017, .0023);
        Assert.InRange(sum[3] / boxes / items, .009, .011);
        // One in 25 is .04 and one in 5 is .2. The promised items can only raise these shares, so
        // there is no upper bound here, unlike for the two highest rarities.
        Assert.True(sum[2] / boxes / items > .036 && sum[1] / boxes / items > .19);
    }

    [Fact]
    public async Task Gems_are_joined_set_and_never_doubled()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        int ring = Items.Id(3, 2, 0);
        var small = new Gem(1, 0, Skills.Fearless);
        me.Items.Add(new() { Id = ring });
        me.Stock.Gems.AddRange([small, small]);
        async Task<int> Ask(string call, string body) => (await server.Ask("POST", "/player/inventory/" + call, body, token)).Code;

        Assert.Equal(200, await Ask("craftGem", $$"""{"ge":{{Gem(small)}}}"""));
        // Joining takes two equal gems, and the first call has turned both into one of level 2.
        Assert.Equal(409, await Ask("craftGem", $$"""{"ge":{{Gem(small)}}}"""));
        var large = Assert.Single(me.Stock.Gems);
        Assert.Equal(2, large.Level);

        Assert.Equal(200, await Ask("equipGem", $$"""{"k":{{ring}},"ge":{{Gem(large)}}}"""));
        Assert.Equal(724, await Ask("equipGem", $$"""{"k":{{ring}},"ge":{{Gem(large)}}}"""));
        // A gem that is set has left the stock, so it cannot be broken until it is taken out.
        Assert.Equal(409, await Ask("uncraftGem", $$"""{"ge":{{Gem(large)}}}"""));
        Assert.Equal(200, await Ask("unequipGem", $$"""{"k":{{ring}},"ge":{{Gem(large)}}}"""));
        Assert.Equal(200, await Ask("uncraftGem", $$"""{"ge":{{Gem(large)}}}"""));
        // He began with 100 skydust, so breaking the gem brought 40.
        Assert.Equal((0, 140), (me.Stock.Gems.Count, me.Stock.Skydust));
    }
}
