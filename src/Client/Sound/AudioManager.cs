/*
 * Init registers the one instance, starts a looping track per piece and reads the saved volumes.
 * SwitchTheme merely changes the target; OnUpdate moves the levels towards it frame by frame, and
 * Mix multiplies them by the music volume. Effects take another path: PlayFX plays them one by one
 * with the sound volume of that moment. The pieces, levels, tracks and numbers of each theme share
 * one order, so a new piece needs an entry in all themes.
 */
namespace Vardholm.Client;

/// <summary>
/// Plays the music and the effects. All pieces of music run all the time; a theme says how loud each of them is, and the change
/// takes a second.
/// </summary>
public sealed class AudioManager : Component
{
    public const string MusicVolume = "MusicVolume",
        SoundVolume = "SoundVolume",
        MusicOn = "MusicOn",
        SoundOn = "SoundOn";
    const int Usual = 5;

    static readonly string[] pieces = [SoundBook.MainTheme, SoundBook.ChestTheme, SoundBook.LoadingTheme];

    /// <summary>The volume of each piece, by the payload of "AUDIO_THEME".</summary>
    static readonly Dictionary<string, float[]> themes = new()
    {
        ["Loading"] = [0, 0, 1],
        ["Main"] = [1, 0, 0],
        ["Chest"] = [0, 1, 0],
        ["Tutorial"] = [.7f, 0, 0],
    };

    /// <summary>
    /// The present loudness of each piece. All begin at 0, so the first theme fades in.
    /// </summary>
    readonly float[] levels = new float[pieces.Length];
    readonly HashSet<string> known = [.. SoundBook.Effects];
    ITrack[] tracks = [];
    /// <summary>
    /// Points to the array inside themes, not to a copy, so it must not be written to.
    /// </summary>
    float[] wanted = themes["Loading"];
    float musicVolume,
        soundVolume;
    bool musicMuted,
        soundMuted;

    public static AudioManager? instance { get; private set; }

    static Preferences Preferences => hub.preferences;

    public void Init()
    {
        // A second manager destroys its own node and leaves the first one in charge.
        if (instance != null && instance != this)
        {
            Node.Destroy();
            return;
        }
        instance = this;
        tracks = [.. pieces.Select(Scene.Audio.Loop)];
        ChangeVolumeMusic(Preferences.Int(MusicVolume, Usual));
        ChangeVolumeSound(Preferences.Int(SoundVolume, Usual));
    }

    /// <param name="value">From 0, which is off, to 10.</param>
    public void ChangeVolumeMusic(float value)
    {
        // Maps 0 to 10 onto 0 to 1: the usual 5 becomes .5.
        musicVolume = value / 10;
        // A change of volume also lifts a mute, or mutes at 0, and saves MusicOn accordingly.
        MusicDemute();
    }

    public void ChangeVolumeSound(float value)
    {
        soundVolume = value / 10;
        SoundDemute();
    }

    /// <summary>Silence without a change of the volume.</summary>
    public void MusicMute(bool value)
    {
        musicMuted = value;
        Mix();
    }

    /// <summary>
    /// Needs no Mix, as PlayFX reads the flag before each effect.
    /// </summary>
    public void SoundMute(bool value) => soundMuted = value;

    /// <summary>Back to what the volume says.</summary>
    public void MusicDemute()
    {
        Preferences.Set(MusicOn, musicVolume > 0 ? 1 : 0);
        MusicMute(musicVolume <= 0);
    }

    public void SoundDemute()
    {
        Preferences.Set(SoundOn, soundVolume > 0 ? 1 : 0);
        SoundMute(soundVolume <= 0);
    }

    /// <summary>
    /// An unknown name keeps the present target.
    /// </summary>
    public void SwitchTheme(string value) => wanted = themes.GetValueOrDefault(value, wanted);

    public void PlayFX(string value)
    {
        // An entry of the bundle comes first, with its own clip and volume; otherwise the key
        // itself is played. A key found in neither place is logged, even while muted.
        var delivered = hub.audioBundle.fx.GetValueOrDefault(value);
        if (delivered == null && !known.Contains(value))
            Log.Info($"AudioManager : Not sound for key '{value}'");
        else if (!soundMuted)
            Scene.Audio.Play(delivered?.clip ?? value, soundVolume * (delivered?.volume ?? 1));
    }

    protected override void OnEnable()
    {
        UIEventManager.StartListening(Events.AUDIO_THEME, SwitchTheme, WhileShown);
        UIEventManager.StartListening(Events.AUDIO_FX, PlayFX, WhileShown);
    }

    protected override void OnUpdate()
    {
        if (levels.AsSpan().SequenceEqual(wanted))
            return;
        // Each level moves by at most the time passed: from Tutorial to Chest the main piece fades
        // out in .7 of a second while the chest piece takes a full one.
        for (int i = 0; i < levels.Length; i++)
            levels[i] += Math.Clamp(wanted[i] - levels[i], -Scene.Clock.Delta, Scene.Clock.Delta);
        Mix();
    }

    protected override void OnDestroy()
    {
        // A duplicate destroyed by Init must not clear the registered instance.
        if (instance == this)
            instance = null;
    }

    void Mix()
    {
        // Levels keep moving while muted, so the music returns at the right point of a fade.
        // Before Init there are no tracks and nothing happens.
        for (int i = 0; i < tracks.Length; i++)
            tracks[i].Volume = musicMuted ? 0 : levels[i] * musicVolume;
    }
}
