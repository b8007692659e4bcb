using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Vardholm.Rules;

/// <summary>How the names of players, clans and cities may be written, and what they say to each other.</summary>
public static partial class Spelling
{
    /// <summary>Letters by their kind, but drawn as nothing.</summary>
    const string Fillers = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>Nothing of it would be seen.</summary>
    public static bool IsBlank(string text) =>
        text.EnumerateRunes()
            .All(sign =>
                Rune.IsWhiteSpace(sign)
                || Rune.GetUnicodeCategory(sign) is UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.NonSpacingMark
                || Fillers.Contains(sign.ToString())
            );

    [GeneratedRegex("^[a-zA-Z0-9 '-]*$")]
    public static partial Regex Allowed();

    /// <summary>The same character three times in a row, where "A" is not "a": a new player may call himself Aaaron.</summary>
    public static bool Repeats(string name) => ThreeInARow().IsMatch(name);

    /// <summary>The rule for all other names.</summary>
    public static bool RepeatsInAnyCase(string name) => Repeats(name.ToLowerInvariant());

    [GeneratedRegex(@"(.)\1\1")]
    private static partial Regex ThreeInARow();
}
