/*
 * Checks the manager of the interface around the map: what the end of loading selects, how the
 * camera's distance swaps the buttons for the kingdom overview, how a camera move is noticed and
 * where the lost connection is told. The constructor gives the player two cities but does not end
 * loading; tests that need the loaded game call Load.
 */
using System.Numerics;
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class UIManagerTests : IDisposable
{
    readonly TestStore world = new();
    readonly GameManager hub;
    readonly UIManager manager;

    public UIManagerTests()
    {
        (hub, manager) = (world.hub, world.hub.uiManager);
        world.me.mainCityLoc = TestStore.Home;
        world.me.cities = [TestStore.Home, new(12, 20)];
        world.store.UpdateCity(TestStore.City(new(12, 20), "me", id: "second"), true);
    }

    public void Dispose() => world.Dispose();

    void Load()
    {
        hub.HideSplashScreen();
        world.test.Step(3);
    }

    [Fact]
    public void The_end_of_loading_selects_the_main_city()
    {
        var chosen = world.test.Hear(Events.CityName);
        Load();
        Assert.Equal(TestStore.Home, hub.actionController.lastSelectedCity!.cubePosition);
        Assert.NotEmpty(chosen);
        hub.camController.GoToPosition(new(0, 0));
        manager.FocusOnCity();
        Assert.Equal(TestStore.Home, Hex.At(hub.camController.focus));
        Assert.Equal(1, hub.preferences.Int("FirstLaunch"));
    }

    [Fact]
    public void Without_a_main_city_one_dialog_offers_to_restart()
    {
        // The player still names this tile as main city, but its data is gone. FirstLaunch then
        // stays 0, where a normal end of loading leaves 1.
        world.store.citiesData.Remove(TestStore.Home);
        Load();
        Assert.True(hub.popup.PopupIsActive);
        Assert.Equal(0, hub.preferences.Int("FirstLaunch"));
    }

    /// <summary>
    /// At exactly 100 neither is shown: the buttons need less, the overview more.
    /// </summary>
    [Theory]
    [InlineData(99.9f, true, false)]
    [InlineData(100, false, false)]
    [InlineData(100.1f, false, true)]
    public void From_far_away_the_overview_takes_the_place_of_the_buttons(float distance, bool buttons, bool overview)
    {
        manager.SetUIVisibility(distance);
        Assert.Equal((buttons, overview), (manager.mainCG!.Here, manager.kingdomOverviewCG!.Here));
        world.test.Wait(.5);
        Assert.Equal(buttons ? 1 : 0, manager.topButtonsCG!.Opacity);
    }

    [Fact]
    public void The_totals_of_the_overview_follow_the_kingdom()
    {
        manager.SetUIVisibility(150);
        world.me.cities.Add(new(14, 20));
        // Two cities came from the constructor, so this one makes three. No event announces it;
        // the overview has to catch up within the wait.
        world.test.Wait(1.2);
        Assert.Equal("3", manager.kgOverview.totalCitiesTMP!.Text);
    }

    [Fact]
    public void Whether_the_camera_moved_has_one_answer_a_frame()
    {
        Load();
        world.test.Step();
        var camera = world.test.scene.Renderer.Camera;
        Assert.False(manager.HasCamChanged);
        world.test.scene.Renderer.Camera = camera with { Place = camera.Place + Vector3.One };
        Assert.False(manager.HasCamChanged);
        world.test.Step();
        // The step has already seen the moved camera, so putting it back before the question is
        // asked must not change the answer.
        world.test.scene.Renderer.Camera = camera;
        Assert.True(manager.HasCamChanged);
    }

    [Fact]
    public void The_lost_connection_is_told_above_what_waits_for_an_answer_and_taken_back()
    {
        manager.DisplayCoLostPopup();
        var layers = world.test.scene.First<Sharpness>()!.Node.Children.ToList();
        int told = layers.FindIndex(layer => layer is ConnectionLost { Shown: true });
        // FindIndex gives -1 for a notice that is missing or hidden, and that can never be the
        // greater number.
        Assert.True(told > layers.FindIndex(layer => layer.Name == "LoadingBlocker"));
        manager.DestroyDecoPopup();
        Assert.Null(world.test.scene.Find("ConnectionLost"));
    }
}
