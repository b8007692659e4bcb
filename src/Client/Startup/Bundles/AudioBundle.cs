/*
 * Registers delivered sounds with the scene's audio and remembers what was delivered.
 * LoadFromAssetBundle walks one bundle: a text describes an effect and names its sound, while a
 * sound titled like one of the three themes becomes that theme. Other sounds are passed over
 * unless an effect names them.
 */
namespace Vardholm.Client;

/// <summary>Delivered music and effects. They are heard in place of the game's own.</summary>
public sealed class AudioBundle : Component
{
    public ContentFile? mainTheme { get; private set; }
    public ContentFile? loadingTheme { get; private set; }
    public ContentFile? sdcTheme { get; private set; }

    /// <summary>The effects by key.</summary>
    public Dictionary<string, AudioFX> fx { get; } = [];

    public void LoadFromAssetBundle(AssetBundle bundle)
    {
        foreach (var file in bundle.Files)
            if (file.IsText)
            {
                var effect = Json.Read<AudioFX>(file.Data);
                // Kept even when the clip is not in the bundle; a later effect with the same key
                // replaces it.
                fx[effect.key] = effect;
                if (bundle.Files.FirstOrDefault(sound => sound.IsSound && sound.Title == effect.clip) is { } clip)
                    Play(clip);
            }
            else if (file.IsSound && file.Title == SoundBook.MainTheme)
                mainTheme = Play(file);
            else if (file.IsSound && file.Title == SoundBook.LoadingTheme)
                loadingTheme = Play(file);
            else if (file.IsSound && file.Title == SoundBook.ChestTheme)
                sdcTheme = Play(file);
    }

    ContentFile Play(ContentFile sound)
    {
        Log.Info($"{sound.Name}, {sound.Data.Length} bytes");
        Scene.Audio.Deliver(sound.Title, sound.Kind, sound.Data);
        return sound;
    }

    public sealed class AudioFX
    {
        public string key = "";

        /// <summary>The title of the sound's file.</summary>
        public string clip = "";
        /// <summary>
        /// Stays 1 when the text gives none.
        /// </summary>
        public float volume = 1;
    }
}
