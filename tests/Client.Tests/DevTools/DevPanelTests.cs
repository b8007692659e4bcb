/*
 * Checks that the developer panel stays shut for players, and tests the calculations and texts
 * behind the developer tools: level prices, experience, rewards as JSON and the description of a
 * region file. Only the first test uses the scene, though each one gets its own.
 */
using System.Text.Json.Nodes;

namespace Vardholm.Client.Tests;

public sealed class DevPanelTests : IDisposable
{
    readonly TestScene game = TestScene.WithHub();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Players_have_neither_panel_nor_console()
    {
        game.Step(2);
        var panel = game.scene.First<DevPanel>(true)!;
        panel.OpenClose();
        Assert.False(panel.Node.Active);
        Assert.Null(DebugTool_Console.instance);
        Assert.Null(game.scene.Find("Open Tile props", true));
    }

    [Fact]
    public void Levels_are_paid_for_as_the_game_asks()
    {
        Assert.Equal(22, LevelUpOrder.Price(1, 2), .001);
        Assert.Equal(115, Cheats.ExperienceFor(1, 3));
    }

    [Fact]
    public void A_reward_travels_as_what_it_gives()
    {
        // Zeros and empty lists count as nothing given and leave an empty text. A list with one 0
        // is sent, because it is not empty.
        Assert.Equal("", Cheats.Text(new() { itemKind = new int[5], items = [] }));
        Assert.Equal("""{"items":[0]}""", Cheats.Text(new() { items = [0] }));
        var sent = JsonNode.Parse(Cheats.Text(new() { saphirs = 5, gems = [new() { l = 1, b = 3 }] }))!.AsObject();
        Assert.Equal(["saphirs", "gems"], sent.Select(member => member.Key));
    }

    /// <summary>Two tiles and an empty group, then one that is cut off.</summary>
    [Fact]
    public void A_damaged_region_is_described_as_far_as_it_goes()
    {
        // Numbers have their high byte first: 255, 251 is the count -5, which yields no tiles. The
        // last group promises two tiles, but after the first only a single byte is left, so the
        // description stops there without failing.
        byte[] file = [0, 0, 0, 75, 255, 255, 255, 105, 2, 7, 0, 1, 20, 3, 0xb5, 4, 3, 255, 251, 0, 0, 2, 0, 9, 1, 1, 0];
        string[] lines =
        [
            "RegionLoc:75,-151",
            "biome:2",
            "type:7 with 1",
            "[type: unUsed, Loc[-75,4], prop: 5123]",
            "type:3 with -5",
            "type:0 with 2",
            "[type: unUsed, Loc[1,1], prop: 9]",
            "",
        ];
        Assert.Equal(string.Join('\n', lines), TilesSerializer.Describe(file));
    }
}
