using System.Globalization;
using System.Text.RegularExpressions;

namespace Vardholm.Engine;

/// <summary>Words that follow a number: "{0} {0|city|cities}" gives "1 city" and "2 cities". Polish and Russian write three forms, for one, few
/// and many; a language whose words do not change writes the word alone.</summary>
static partial class Plurals
{
    const int Many = 1000;

    public static string Choose(string text, string language, object[] args) =>
        text.Contains('|') ? Words().Replace(text, words => Form(words.Groups[2].Value.Split('|'), language, args, words.Groups[1].Value)) : text;

    static string Form(string[] forms, string language, object[] args, string slot) =>
        forms[Math.Min(Rule(language, Count(args.ElementAtOrDefault(int.Parse(slot, CultureInfo.InvariantCulture)))), forms.Length - 1)];

    /// <summary>Amounts come as numbers or as the player reads them; those with a fraction or a suffix, such as "1.20k", go with many.</summary>
    static long Count(object? amount) =>
        long.TryParse(
            Markup.Strip(Convert.ToString(amount, CultureInfo.InvariantCulture) ?? "").Replace("\u00a0", ""),
            NumberStyles.None,
            CultureInfo.InvariantCulture,
            out long count
        )
            ? count
            : Many;

    static int Rule(string language, long count) =>
        language switch
        {
            "French" => count < 2 ? 0 : 1,
            "Polish" => count == 1 ? 0
            : IsFew(count) ? 1
            : 2,
            "Russian" => count % 10 == 1 && count % 100 != 11 ? 0
            : IsFew(count) ? 1
            : 2,
            _ => count == 1 ? 0 : 1,
        };

    static bool IsFew(long count) => count % 10 is >= 2 and <= 4 && count % 100 is < 12 or > 14;

    [GeneratedRegex(@"\{(\d)\|([^{}]*)\}")]
    private static partial Regex Words();
}
