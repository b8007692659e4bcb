using System.Text;

namespace Vardholm.Engine;

/// <summary>Cuts a text where a line may end: at blanks, after a hyphen, and between the signs of Chinese and Japanese.
/// A no-break space holds words together.</summary>
static class WordCutter
{
    const string NotFirst = "、。，．！？：；」』）】〉》〕］｝ーぁぃぅぇぉっゃゅょァィゥェォッャュョ…”’·%)";
    const string NotLast = "「『（【〈《〔［｛“‘(";

    public readonly record struct Piece(string Text, int Spaces, bool MayBreak, bool NewLine);

    public static IEnumerable<Piece> Cut(string s)
    {
        var letters = new StringBuilder();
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
            if (i + 1 < s.Length && s[i + 1] is not (' ' or '\n') && BreaksBetween(s, i))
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

    static bool BreaksBetween(string s, int i)
    {
        var (a, b) = (s[i], s[i + 1]);
        if (a == '-')
            return i > 0 && char.IsLetter(s[i - 1]) && char.IsLetter(b);
        return (IsSign(a) || IsSign(b)) && !char.IsLowSurrogate(b) && !NotFirst.Contains(b) && !NotLast.Contains(a);
    }

    /// <summary>Korean is written with blanks and breaks there.</summary>
    static bool IsSign(char c) =>
        c is >= '\u2E80' and < '\uAC00' or >= '\uF900' and < '\uFB00' or >= '\uFF00' and < '\uFFE0' or >= '\uD840' and < '\uD880';
}
