using System.Text.RegularExpressions;

namespace Vardholm.Client;

/// <summary>Names that players may choose, and the codes of their languages.</summary>
public static partial class Utils
{
    public enum NameValidation
    {
        OK,
        TOOSHORT,
        TOOLONG,
        BADCHARAC,
        THREECARAC,
    }

    public static Regex SpecialCharRegex() => Spelling.Allowed();

    public static bool IsNullOrEmpty(string? param) => string.IsNullOrEmpty(param);

    public static bool IsNullOrEmpty(string?[] paramArray) => paramArray.Any(string.IsNullOrEmpty);

    public static bool CheckSpecialCharOnString(string value) => !SpecialCharRegex().IsMatch(value);

    /// <summary>The same letter three times in a row, in whatever case.</summary>
    public static bool CheckThreeCarac(string value) => Spelling.RepeatsInAnyCase(value);

    /// <summary>For renaming: the text is judged as it stands.</summary>
    public static NameValidation IsValidName(string name) =>
        name.Length < 3 ? NameValidation.TOOSHORT
        : name.Length > 12 ? NameValidation.TOOLONG
        : CheckSpecialCharOnString(name) ? NameValidation.BADCHARAC
        : CheckThreeCarac(name) ? NameValidation.THREECARAC
        : NameValidation.OK;

    /// <summary>The key of the text that tells what is wrong with a new name; empty when nothing is.</summary>
    public static string NameFault(string name) =>
        IsValidName(name) switch
        {
            NameValidation.OK => "",
            NameValidation.THREECARAC => "VH_NAMECREATION_SAMECHAR",
            NameValidation.BADCHARAC => "VH_NAMECREATION_SPECIALCHAR",
            _ => "VH_NAMECREATION_TOOLONG",
        };

    /// <summary>For new players and clans: the trimmed name, or what is wrong with it, such as <see cref="UserNameInputField.ERROR_SIZE"/>.</summary>
    public static string CheckPseudoString(string pseudoStr)
    {
        var name = pseudoStr.Trim();
        if (name.Length is < 3 or > 12)
            return Refuse(UserNameInputField.ERROR_SIZE, "Le pseudo doit être compris entre 3 et 12 caracteres");
        if (CheckSpecialCharOnString(name))
            return Refuse(UserNameInputField.ERROR_SPECIAL_SYMBOL, "Le pseudo ne peut pas contenir de champs spéciaux");
        if (Spelling.Repeats(name))
            return Refuse(UserNameInputField.ERROR_REPETITIVE_CHAR, "Le pseudo ne peut pas contenir 3 fois la meme lettre");
        return name;

        static string Refuse(string marker, string why)
        {
            Log.Info(why);
            return marker;
        }
    }

    /// <summary>For the account backend's profile.</summary>
    public static string LanguageToIsoPlayfab(string language) => Codes(language).Account;

    /// <summary>For the translation service, which has one code for both Chinese scripts.</summary>
    public static string LanguageToTradCode(string language) => Codes(language).Translation;

    /// <summary>For the game server.</summary>
    public static string LanguageToUser_Lang(string language) => Codes(language).Server;

    static (string Account, string Translation, string Server) Codes(string language) =>
        language switch
        {
            "German" => ("de", "de", "DE"),
            "French" => ("fr", "fr", "FR"),
            "Spanish" => ("es", "es", "ES"),
            "Italian" => ("it", "it", "IT"),
            "Portuguese" => ("pt", "pt", "PT"),
            "Russian" => ("ru", "ru", "RU"),
            "Polish" => ("pl", "pl", "PL"),
            "Turkish" => ("tr", "tr", "TR"),
            "Japanese" => ("ja", "ja", "JA"),
            "Korean" => ("ko", "ko", "KO"),
            "Simplified_Chinese" => ("zh-Hans", "zh-CN", "ZH"),
            "Traditional_Chinese" => ("zh-Hant", "zh-CN", "ZHT"),
            _ => ("en", "en", "EN"),
        };
}
