namespace Vardholm.Engine;

/// <summary>A language by the name under which it is stored, as it calls itself, and with the culture of its dates.</summary>
public sealed record LanguageInfo(string Name, string OwnName, string Culture)
{
    /// <summary>As the language calls itself, in English while its letters are missing.</summary>
    public string Shown => Fonts.CanWrite(OwnName) ? OwnName : Name.Replace('_', ' ');

    /// <summary>All that can be offered, in the order of the list that the player sees.</summary>
    public static readonly IReadOnlyList<LanguageInfo> All =
    [
        new("English", "English", "en-GB"),
        new("French", "Français", "fr-FR"),
        new("Spanish", "Español", "es-ES"),
        new("German", "Deutsch", "de-DE"),
        new("Italian", "Italiano", "it-IT"),
        new("Portuguese_Brazil", "Português (Brasil)", "pt-BR"),
        new("Portuguese", "Português", "pt-PT"),
        new("Russian", "Русский", "ru-RU"),
        new("Greek", "Ελληνικά", "el-GR"),
        new("Turkish", "Türkçe", "tr-TR"),
        new("Danish", "Dansk", "da-DK"),
        new("Norwegian", "Norsk", "nb-NO"),
        new("Swedish", "Svenska", "sv-SE"),
        new("Dutch", "Nederlands", "nl-NL"),
        new("Polish", "Polski", "pl-PL"),
        new("Finnish", "Suomi", "fi-FI"),
        new("Japanese", "日本語", "ja-JP"),
        new("Simplified_Chinese", "简体中文", "zh-CN"),
        new("Traditional_Chinese", "繁體中文", "zh-TW"),
        new("Korean", "한국어", "ko-KR"),
        new("Czech", "Čeština", "cs-CZ"),
        new("Hungarian", "Magyar", "hu-HU"),
        new("Romanian", "Română", "ro-RO"),
        new("Thai", "ไทย", "th-TH"),
        new("Bulgarian", "Български", "bg-BG"),
        new("Hebrew", "עברית", "he-IL"),
        new("Arabic", "العربية", "ar-SA"),
        new("Bosnian", "Bosanski", "bs-BA"),
    ];
}
