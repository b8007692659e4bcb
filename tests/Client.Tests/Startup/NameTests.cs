/*
 * Pins two separate rules for names in Utils, and its language codes. IsValidName returns a
 * verdict, while CheckPseudoString returns the trimmed name or an error word between stars.
 */
namespace Vardholm.Client.Tests;

public class NameTests
{
    /// <summary>
    /// Twelve characters are the most allowed, so the thirteenth fails. "aAabc" counts as three
    /// equal letters because case is ignored here.
    /// </summary>
    [Theory]
    [InlineData("ab", Utils.NameValidation.TOOSHORT)]
    [InlineData("abcdefghijkl", Utils.NameValidation.OK)]
    [InlineData("abcdefghijklm", Utils.NameValidation.TOOLONG)]
    [InlineData("Jean d'Arc-2", Utils.NameValidation.OK)]
    [InlineData("with_line", Utils.NameValidation.BADCHARAC)]
    [InlineData("Élise", Utils.NameValidation.BADCHARAC)]
    [InlineData("aAabc", Utils.NameValidation.THREECARAC)]
    public void Judges_a_new_name(string name, Utils.NameValidation expected) => Assert.Equal(expected, Utils.IsValidName(name));

    /// <summary>
    /// Unlike the check above, case matters: "Booob" is refused and "BoOob" passes.
    /// </summary>
    [Theory]
    [InlineData("  Bob  ", "Bob")]
    [InlineData("abcdefghijklm", "*SizeError*")]
    [InlineData("Bob!", "*SpecialSymbol*")]
    [InlineData("Booob", "*ThreeCaracters*")]
    [InlineData("BoOob", "BoOob")]
    public void Cleans_the_name_of_a_new_player(string typed, string expected) => Assert.Equal(expected, Utils.CheckPseudoString(typed));

    /// <summary>
    /// The lookup is case-sensitive, so "german" is unknown and falls back to English.
    /// </summary>
    [Theory]
    [InlineData("Traditional_Chinese", "zh-Hant", "zh-CN", "ZHT")]
    [InlineData("German", "de", "de", "DE")]
    [InlineData("german", "en", "en", "EN")]
    public void Knows_the_codes_of_languages(string language, string account, string translation, string server) =>
        Assert.Equal(
            (account, translation, server),
            (Utils.LanguageToIsoPlayfab(language), Utils.LanguageToTradCode(language), Utils.LanguageToUser_Lang(language))
        );
}
