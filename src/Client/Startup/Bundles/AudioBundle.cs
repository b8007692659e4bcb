namespace Vardholm.Client;

/// <summary>Delivered music and effects.</summary>
public sealed class AudioBundle : Component
{
    public ContentFile? mainTheme { get; private set; }
    public ContentFile? loadingTheme { get; private set; }
    public ContentFile? sdcTheme { get; private set; }

    /// <summary>The effects by key.</summary>
    public Dictionary<string, AudioFX> fx { get; } = [];

    public void LoadFromAssetBundle(IEnumerable<ContentFile>? bundle)
    {
        if (bundle == null)
        {
            Log.Error("AudioBundle is null");
            return;
        }
        foreach (var file in bundle)
            if (file.IsText)
            {
                var effect = Json.Read<AudioFX>(file.Data);
                fx[effect.key] = effect;
            }
            else if (file.Title == SoundBook.MainTheme)
                mainTheme = file;
            else if (file.Title == SoundBook.LoadingTheme)
                loadingTheme = file;
            else if (file.Title == SoundBook.ChestTheme)
                sdcTheme = file;
    }

    public sealed class AudioFX
    {
        public string key = "";

        /// <summary>The title of the sound's file.</summary>
        public string clip = "";
        public float volume = 1;
    }
}
