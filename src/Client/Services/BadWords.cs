using System.Globalization;
using System.Text;

namespace Vardholm.Client;

/// <summary>Finds and masks insults in chat texts, whatever their case and accents. The list ships with the client, one line a language.</summary>
public static class BadWords
{
    static readonly HashSet<string> words =
    [
        .. Encoding.UTF8.GetString(Assets.Bytes("BadWords")).Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries).Select(Plain),
    ];

    public static int Count(string text) => Split(text).Count(IsBad);

    public static string Mask(string text) => string.Concat(Split(text).Select(part => IsBad(part) ? new string('*', part.Length) : part));

    /// <summary>What lies between the words may hold signs that have no plain form.</summary>
    static bool IsBad(string part) => char.IsLetter(part[0]) && words.Contains(Plain(part));

    /// <summary>Words and what lies between them, in turn.</summary>
    static IEnumerable<string> Split(string text)
    {
        for (int start = 0, end; start < text.Length; start = end)
        {
            bool word = char.IsLetter(text[start]);
            for (end = start + 1; end < text.Length && char.IsLetter(text[end]) == word; )
                end++;
            yield return text[start..end];
        }
    }

    static string Plain(string word) =>
        string.Concat(word.Normalize(NormalizationForm.FormD).Where(c => CharUnicodeInfo.GetUnicodeCategory(c) != UnicodeCategory.NonSpacingMark))
            .ToLowerInvariant();
}
