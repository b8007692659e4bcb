using System.Text.RegularExpressions;

namespace Vardholm.Rules;

/// <summary>How the names of players, clans and cities may be written.</summary>
public static partial class Spelling
{
    [GeneratedRegex("^[a-zA-Z0-9 '-]*$")]
    public static partial Regex Allowed();

    /// <summary>The same character three times in a row, where "A" is not "a": a new player may call himself Aaaron.</summary>
    public static bool Repeats(string name) => ThreeInARow().IsMatch(name);

    /// <summary>The rule for all other names.</summary>
    public static bool RepeatsInAnyCase(string name) => Repeats(name.ToLowerInvariant());

    [GeneratedRegex(@"(.)\1\1")]
    private static partial Regex ThreeInARow();
}
