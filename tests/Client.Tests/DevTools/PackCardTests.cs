/*
 * Checks which picture a pack card shows for an amount, and how the pack designer copies and
 * pastes through the device's clipboard. The second test presses the tool's real buttons, found by
 * name in the scene.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class PackCardTests
{
    [Theory]
    [InlineData("sapphires", 300, "pack-handful", 1)]
    [InlineData("sapphires", 301, "pack-bag", 1)]
    [InlineData("sapphires", 6001, "pack-cart", 1)]
    [InlineData("chests", 2, "chest", 5)]
    [InlineData("chestsDivin", 1, "chest-big", 1)]
    [InlineData("chestsDivin", 9, "chest-big", 5)]
    [InlineData("boxDivin", 10, "box-big", 10)]
    public void The_picture_tells_how_much_there_is(string key, int number, string icon, int pieces)
    {
        // Limits include their number: 300 sapphires are still a handful, 301 a bag. Pieces need
        // not equal the number: 2 chests show 5.
        var picture = PackReferences.All.First(frame => frame.Key == key).Draw(number);
        Assert.Equal((icon, pieces), (picture.Icon, picture.Pieces));
    }

    /// <summary>A description goes from one designer to another by the clipboard; what is none changes nothing.</summary>
    [Fact]
    public void A_pack_is_copied_and_pasted()
    {
        using var game = TestScene.WithHub();
        game.scene.Find("DevTools", true)!.Add(new PackCreationScript().Layout());
        var device = game.scene.Device;
        void Press(string name) => game.Do(((Button)game.scene.Find(name, true)!).Click);

        device.Clipboard = """{"packName":"Winter","packSprite":"box","content":{"box":5,"skydust":40}}""";
        Press("PastePack");
        device.Clipboard = "no pack";
        Press("PastePack");
        // Copying replaces "no pack" on the clipboard, so what is read next comes from the tool
        // and proves that the first paste survived the second.
        Press("CopyPack");
        var copied = Json.Read<PackScriptableCreation>(device.Clipboard);
        Assert.Equal(("Winter", 5, 40, 2), (copied.packName, copied.content["box"], copied.content["skydust"], copied.content.Count));
    }
}
