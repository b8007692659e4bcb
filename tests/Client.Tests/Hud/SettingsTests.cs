/*
 * Drives the settings screen inside a whole test game and compares what its switches and sliders
 * show with what the preferences keep. The constructor gives the player a home city, ends loading
 * and opens the screen, so the tests start with the panel up. They call the panel's handlers
 * directly and then read the controls back out of the scene by name.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class SettingsTests : IDisposable
{
    readonly TestStore world = new();
    readonly ParameterPanelScript panel;

    public SettingsTests()
    {
        world.me.mainCityLoc = TestStore.Home;
        world.me.cities = [TestStore.Home];
        world.hub.HideSplashScreen();
        world.test.Step(4);
        panel = world.hub.uiManager.parameterPanel;
        Open();
    }

    public void Dispose() => world.Dispose();

    Preferences Kept => world.hub.preferences;

    T Find<T>(string name)
        where T : Node => (T)world.test.scene.Find(name, true)!;

    void Open()
    {
        world.hub.fsmController.SetTrigger(Screen.Parameter);
        world.test.Wait(.5);
    }

    void Close()
    {
        world.hub.fsmController.SetTrigger(Triggers.ExitClick);
        world.test.Wait(.5);
    }

    (bool On, float Volume) Music => (Find<Switch>("MusicSwitch").On, Find<AmountSlider>("MusicVolume").Value);

    [Fact]
    public void Volume_and_switch_always_say_the_same()
    {
        Assert.Equal((true, 5), Music);
        panel.ChangeMusicVolume(3);
        Close();
        Open();
        Assert.Equal((true, 3), Music);
        panel.ToggleMusicMute(false);
        Assert.Equal((false, 0), Music);
        Assert.Equal((0, 0), (Kept.Int("MusicOn"), Kept.Int("MusicVolume")));
        // Muting overwrote the kept volume with 0, so the earlier 3 is gone and switching on again
        // gives 5.
        panel.ToggleMusicMute(true);
        Assert.Equal((true, 5), Music);
        panel.ChangeSoundVolume(0);
        Assert.False(Find<Switch>("SoundSwitch").On);
    }

    [Fact]
    public void The_choices_hold_at_once_and_are_kept()
    {
        panel.OnToggleFPS(true);
        panel.OnToggleCensure(false);
        // The two keys have opposite senses: 60FPS is kept as 0 after being turned on, Censure as
        // 0 after being turned off.
        Assert.Equal((0, 0), (Kept.Int("60FPS", 1), Kept.Int("Censure", 1)));
        Assert.False(GameSettings.isCensured);
        panel.OnClickCopy();
        Assert.Equal(world.hub.gameInfo.PlayfabId ?? "", world.test.scene.Device.Clipboard);
    }

    [Fact]
    public void The_credits_end_where_the_settings_were()
    {
        world.hub.fsmController.SetTrigger(Screen.Credits);
        world.test.Step(2);
        Assert.Equal("OpenCredits", world.hub.fsmController.State);
        // No input is given here: the credits have to run out and lead back by themselves.
        world.test.Wait(120);
        Assert.Equal("OpenParameter", world.hub.fsmController.State);
        Assert.True(panel.Node.Active);
    }
}
