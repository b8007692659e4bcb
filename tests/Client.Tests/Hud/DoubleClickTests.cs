/*
 * Plays clicks through the scene's input on a real map and checks which of two quick clicks takes
 * effect. The constructor finishes loading, builds a region with two neutral cities and moves the
 * camera to the town, so that a centred button covers it. Click feeds the pointer step by step,
 * Confirm puts a dialog over the town and clicks it away, and Chosen tells which city the map has
 * opened. Where a test does not wait between clicks, that haste is the point.
 */
using System.Numerics;

namespace Vardholm.Client.Tests;

/// <summary>The first half does the work. The second never meets what has come up, or was laid open, under the hand.</summary>
public sealed class DoubleClickTests : IDisposable
{
    static readonly Loc town = new(20, 20),
        village = new(20, 26);
    readonly TestMap map = new();

    public DoubleClickTests()
    {
        map.server.Answer("/tile/city/by-multibox/", "[]");
        map.server.Answer("/player/sheet", """{"_id":"rolf","u":"Rolf"}""");
        map.hub.preferences.Set("ChatRulesRead", 1);
        map.store.player.mainCityLoc = TestStore.Home;
        map.store.player.cities = [TestStore.Home];
        map.hub.HideSplashScreen();
        map.test.Wait(1);
        map.hub.gameInfo.SetGameIsLoad();
        map.hub.fsmController.SetTrigger(Triggers.LoadComplete);
        map.Build(new TestRegion().Put(TileTypes.NeutralCity, town, village));
        map.hub.camController.GoToPosition(town);
        map.test.Wait(1);
    }

    public void Dispose() => map.Dispose();

    string State => map.hub.fsmController.State;

    Loc? Chosen => map.hub.actionController.clickedCity?.cubePosition;

    Widget Find(string name) => (Widget)map.test.scene.Find(name)!;

    /// <summary>
    /// Goes from the hex to the world and through the camera to the screen, so the result holds
    /// only until the camera moves.
    /// </summary>
    Vector2 At(Loc city) => map.test.scene.Renderer.Camera.ToScreen(Hex.World(city), map.test.scene.Renderer.Size);

    /// <summary>
    /// Press, move and release each get a step of their own. With a drag the pointer has moved
    /// before the release, which makes it a pull on the map instead of a click.
    /// </summary>
    void Click(Vector2 at, float drag = 0)
    {
        var input = map.test.scene.Input;
        (input.Pointer, input.Pressed, input.Down) = (at, true, true);
        map.test.Step();
        input.Pointer += new Vector2(drag, 0);
        map.test.Step();
        (input.Released, input.Down) = (true, false);
        map.test.Step();
    }

    /// <summary>Closes a dialog that lies over the town.</summary>
    void Confirm()
    {
        var ok = new Button
        {
            Width = 400,
            Height = 200,
            Anchor = Anchor.Centre,
        };
        ok.Clicked = () => ok.Active = false;
        map.test.scene.Find("CameraCanvas")!.Add(ok);
        map.test.Step();
        Click(At(town));
        // Makes sure that the click has met the button, or the tests that follow would prove
        // nothing.
        Assert.False(ok.Active);
    }

    [Fact]
    public void The_city_behind_a_dialog_stays_closed()
    {
        Confirm();
        Click(At(town));
        // Two clicks right after the dialog are both swallowed; half a second later the same click
        // opens the town.
        Click(At(town));
        Assert.Null(Chosen);
        map.test.Wait(.5);
        Click(At(town));
        Assert.Equal(town, Chosen);
    }

    [Fact]
    public void The_map_behind_a_dialog_moves_at_once()
    {
        Confirm();
        var before = map.hub.camController.focus;
        // Only clicks are held back after a dialog. A pull of 200 pixels works without any wait.
        Click(At(town), 200);
        Assert.NotEqual(before, map.hub.camController.focus);
    }

    [Fact]
    public void On_the_map_itself_each_click_counts()
    {
        // The town comes twice, so that going back to an earlier city is tried as well.
        foreach (var city in (Loc[])[town, village, town])
        {
            Click(At(city));
            Assert.Equal(city, Chosen);
        }
    }

    /// <summary>The screen that is left fades for a moment, still under the hand.</summary>
    [Theory]
    [InlineData("PlayerSheet")]
    [InlineData("OpenCityInfo")]
    public void What_opens_another_screen_leads_back_to_the_first(string button)
    {
        var first = button == "PlayerSheet" ? Screen.Chat : Screen.CityList;
        map.test.Do(() => Ways.Open(first));
        var said = new MessageModel
        {
            t = MessageModel.Chat,
            p = "rolf",
            u = "Rolf",
            m = "To arms!",
            d = Utils.DateToString(Utils.dateNow),
        };
        // Gives the chat a line by Rolf, whose sheet the server can answer.
        map.hub.socket.Hear("global:chat:message:emit", Json.Write(said));
        map.test.Wait(1);
        // Taken before the first click, so that the second falls on the same spot whatever lies
        // there by then.
        var at = Find(button).Centre;
        Click(at);
        Click(at);
        map.test.Wait(1);
        Assert.NotEqual(first.State, State);
        map.test.scene.Input.Back = true;
        map.test.Wait(1);
        // One step back must be enough; a second click that had opened something more would leave
        // another screen here.
        Assert.Equal(first.State, State);
    }

    /// <summary>First a card lies under the hand, then the darkness beside the next one.</summary>
    [Fact]
    public void Between_the_pages_of_a_great_box_each_click_counts()
    {
        int[] common = [.. Enumerable.Range(0, 6).Select(type => Rules.Items.Id(type, 0, 0))];
        // Six items of different types and a seventh. One click on the first page leaves a single
        // card, the next leads to the end.
        map.test.Do(() => map.hub.rewardList.SetupMultiItemReward(new() { items = [.. common, Rules.Items.Id(0, 1, 0)] }));
        map.test.Wait(2);
        var first = Find("NextPage").Below().OfType<ItemRewardFx>().First().Centre;
        // No wait between the two clicks: the pause that guards a newly opened screen must not
        // apply from page to page.
        Click(first);
        Assert.Single(Find("NextPage").Below().OfType<ItemRewardFx>());
        Click(first);
        Assert.NotNull(Find("Done"));
    }
}
