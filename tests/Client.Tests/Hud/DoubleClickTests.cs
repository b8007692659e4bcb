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

    Loc? Chosen => map.hub.actionController.clickedCity?.cubePosition;

    Widget Find(string name) => (Widget)map.test.scene.Find(name)!;

    Vector2 At(Loc city) => map.test.scene.Renderer.Camera.ToScreen(Hex.World(city), map.test.scene.Renderer.Size);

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
        Assert.False(ok.Active);
    }

    [Fact]
    public void The_city_behind_a_dialog_stays_closed()
    {
        Confirm();
        Click(At(town));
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
        Click(At(town), 200);
        Assert.NotEqual(before, map.hub.camController.focus);
    }

    [Fact]
    public void On_the_map_itself_each_click_counts()
    {
        foreach (var city in (Loc[])[town, village, town])
        {
            Click(At(city));
            Assert.Equal(city, Chosen);
        }
    }
}
