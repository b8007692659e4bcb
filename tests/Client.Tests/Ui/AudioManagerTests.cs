/*
 * Checks how the audio manager answers volume changes and the audio events, with a silent device
 * that records instead of playing. Short sounds are read from the device's Played list and themes
 * from the volume of their tracks. The on and off switches are read back from the preferences.
 */
namespace Vardholm.Client.Tests;

public sealed class AudioManagerTests : IDisposable
{
    readonly TestScene test = TestScene.WithHub();
    readonly AudioManager audio;
    readonly SilentAudio device;

    public AudioManagerTests()
    {
        audio = test.hub.audioManager;
        device = (SilentAudio)test.scene.Audio;
        // The first step lets the start run, and clearing afterwards keeps its sounds out of the
        // lists the tests compare.
        test.Step();
        device.Played.Clear();
    }

    public void Dispose() => test.Dispose();

    (int Music, int Sound) Switches => (test.preferences.Int(AudioManager.MusicOn), test.preferences.Int(AudioManager.SoundOn));

    [Fact]
    public void The_volume_decides_what_is_heard()
    {
        Assert.Equal((1, 1), Switches);
        audio.ChangeVolumeSound(0);
        audio.ChangeVolumeMusic(0);
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.Popup);
        Assert.Equal((0, 0), Switches);
        Assert.Empty(device.Played);
        // The switch holds only on or off: volume 3 is stored as 1. The popup triggered at volume
        // 0 is dropped, not played late.
        audio.ChangeVolumeSound(3);
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.Popup);
        Assert.Equal([Sounds.Popup], device.Played);
        Assert.Equal((0, 1), Switches);
    }

    [Fact]
    public void An_unknown_sound_is_noted()
    {
        UIEventManager.TriggerEvent(Events.AUDIO_FX, "");
        Assert.Contains("AudioManager : Not sound for key ''", test.log);
    }

    [Fact]
    public void A_theme_fades_into_the_next_within_a_second()
    {
        float Heard(string piece) => device.Tracks[piece].Volume;
        test.Wait(1.1);
        Assert.Equal((.5f, 0), (Heard(SoundBook.LoadingTheme), Heard(SoundBook.MainTheme)));
        UIEventManager.TriggerEvent(Events.AUDIO_THEME, "Main");
        // Both spellings mean the same theme. Halfway through the fade it has about .25 of its
        // full .5.
        UIEventManager.TriggerEvent(Events.AUDIO_THEME, "main");
        test.Wait(.5);
        Assert.InRange(Heard(SoundBook.MainTheme), .2f, .3f);
        test.Wait(.6);
        Assert.Equal((0, .5f), (Heard(SoundBook.LoadingTheme), Heard(SoundBook.MainTheme)));
    }
}
