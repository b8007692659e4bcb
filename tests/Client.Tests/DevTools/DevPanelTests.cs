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
        Assert.Equal(22, Cheats.GoldFor(1, 2));
        Assert.Equal(115, Cheats.ExperienceFor(1, 3));
    }

    [Fact]
    public void A_reward_travels_as_what_it_gives()
    {
        Assert.Equal("", Cheats.Text(new() { itemKind = new int[5], items = [] }));
        var sent = JsonNode.Parse(Cheats.Text(new() { saphirs = 5, gems = [new() { l = 1, b = 3 }] }))!.AsObject();
        Assert.Equal(["saphirs", "gems"], sent.Select(member => member.Key));
    }
}
