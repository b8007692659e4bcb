using System.Text;

namespace Vardholm.Engine;

/// <summary>Cuts a text where a line may end: at blanks, after a hyphen, between the signs of Chinese and between the phrases of Japanese.
/// A no-break space holds words together.</summary>
static class WordCutter
{
    const string NotFirst = "、。，．！？：；」』）】〉》〕］｝ー々・〜～—ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ…”’·%％)";
    const string NotLast = "「『（【〈《〔［｛“‘(";

    /// <summary>Fewer signs than these stand on no line of their own.</summary>
    const int Lonely = 3;

    public readonly record struct Piece(string Text, int Spaces, bool MayBreak, bool NewLine);

    public static IEnumerable<Piece> Cut(string s)
    {
        var letters = new StringBuilder();
        bool isJapanese = s.Any(IsKana);
        for (int i = 0; i < s.Length; i++)
        {
            if (s[i] == '\n')
            {
                yield return End(0, true, true);
                continue;
            }
            if (s[i] == ' ')
            {
                int first = i;
                while (i + 1 < s.Length && s[i + 1] == ' ')
                    i++;
                yield return End(i - first + 1, true);
                continue;
            }
            letters.Append(s[i]);
            if (i + 1 < s.Length && s[i + 1] is not (' ' or '\n') && BreaksBetween(s, i, isJapanese))
                yield return End(0, true);
        }
        if (letters.Length > 0)
            yield return End(0, false);

        Piece End(int spaces, bool mayBreak, bool newLine = false)
        {
            var piece = new Piece(letters.ToString(), spaces, mayBreak, newLine);
            letters.Clear();
            return piece;
        }
    }

    /// <summary>Whether a line may begin at a place, where a word is too long for any line.</summary>
    public static bool MayBegin(string s, int at) => !NotFirst.Contains(s[at]) && !NotLast.Contains(s[at - 1]);

    static bool BreaksBetween(string s, int i, bool isJapanese)
    {
        var (a, b) = (s[i], s[i + 1]);
        if (a == '-')
            return i > 0 && char.IsLetter(s[i - 1]) && char.IsLetter(b);
        return (IsSign(a) || IsSign(b))
            && !char.IsLowSurrogate(b)
            && MayBegin(s, i + 1)
            && !(char.IsAsciiDigit(a) && IsSign(b))
            && !(isJapanese && IsOnePhrase(a, b))
            && !IsNearEnd(s, i + 1);
    }

    /// <summary>A phrase of Japanese is a noun or a verb and the hiragana after it.</summary>
    static bool IsOnePhrase(char a, char b) => char.IsLetter(a) && (IsHiragana(b) || IsKana(a) == IsKana(b) && !IsHiragana(a) || a is 'お' or 'ご');

    static bool IsNearEnd(string s, int at)
    {
        int end = s.IndexOf('\n', at);
        return (end < 0 ? s.Length : end) - at < Lonely;
    }

    static bool IsHiragana(char c) => c is >= '\u3041' and <= '\u309F';

    static bool IsKana(char c) => c is >= '\u3041' and <= '\u30FF' and not '・';

    /// <summary>Korean is written with blanks and breaks there.</summary>
    static bool IsSign(char c) =>
        c is >= '\u2E80' and < '\uAC00' or >= '\uF900' and < '\uFB00' or >= '\uFF00' and < '\uFFE0' or >= '\uD840' and < '\uD880';
}
