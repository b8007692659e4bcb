namespace Vardholm.Client;

/// <summary>Chooses the language at the start: the player's own choice, else that of the device. From then on it stays.</summary>
public sealed class VHLanguage : Component
{
    public const string PREF_LANGUAGE = "Language";
    const string Fallback = "English";

    /// <summary>Those that the game speaks or will speak; the texts of one that is still missing are English.</summary>
    static readonly HashSet<string> spoken =
    [
        "French",
        "German",
        "Italian",
        "Japanese",
        "Korean",
        "Polish",
        "Portuguese",
        "Russian",
        "Spanish",
        "Turkish",
        "Simplified_Chinese",
        "Traditional_Chinese",
    ];

    /// <summary>The letters of the language come as a download.</summary>
    public bool hasCustomFonts { get; private set; }

    string? Chosen => hub.preferences.Text(PREF_LANGUAGE) is { Length: > 0 } name ? name : null;

    public void Setup()
    {
        var known = Chosen is { } name && LanguageInfo.All.Any(language => language.Name == name);
        if (!known)
            hub.preferences.Set(PREF_LANGUAGE, spoken.Contains(Scene.Device.Language) ? Scene.Device.Language : Fallback);
        if (Scene.Texts.Language != Chosen)
            Scene.Texts.Language = Chosen!;
        DoesLanguageNeedCustomFont();
    }

    public void DoesLanguageNeedCustomFont() => hasCustomFonts = Chosen is "Japanese" or "Simplified_Chinese" or "Traditional_Chinese" or "Korean";
}
