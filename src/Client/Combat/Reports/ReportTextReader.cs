/*
 * Takes apart the one-line text that ReportTextWriter builds, with a single cursor that only moves
 * forward. Each read cuts the piece up to its end mark and leaves the cursor behind that mark, so
 * the calls must follow the order of the writes. A whole report starts with Open and ends with
 * Last, because its final field is closed by the brace and has no semicolon.
 */
using System.Globalization;

namespace Vardholm.Client;

/// <summary>Reads the fields in the order in which they were written. Whatever is not as expected is a <see cref="FormatException"/>.</summary>
public sealed class ReportTextReader(string text)
{
    int at;

    public string Text()
    {
        // The field is cut first and decoded after, so an escaped semicolon does not end it:
        // "a%3Bb;" reads as "a;b".
        var field = Until(";");
        return field.Contains('%') ? Uri.UnescapeDataString(field) : field;
    }

    public int Int() => int.Parse(Until(";"), CultureInfo.InvariantCulture);

    public long Long() => long.Parse(Until(";"), CultureInfo.InvariantCulture);

    public double Double() => double.Parse(Until(";"), CultureInfo.InvariantCulture);

    public DateTime Date()
    {
        double days = Double();
        // These are the limits of FromOADate, which would throw an ArgumentException beyond them.
        if (days is <= -657435 or >= 2958466)
            throw new FormatException("no date");
        return DateTime.SpecifyKind(DateTime.FromOADate(days), DateTimeKind.Utc);
    }

    public int[] Ints()
    {
        // The clamp keeps a damaged count from reserving more entries than the text has
        // characters. A count that is too high then runs out of fields in the loop and throws; one
        // below zero gives an empty array.
        var values = new int[Math.Clamp(Int(), 0, text.Length)];
        for (int i = 0; i < values.Length; i++)
            values[i] = Int();
        return values;
    }

    public SkillBonus[] Bonuses()
    {
        var numbers = List();
        if (numbers.Length % 2 != 0)
            throw new FormatException("half a pair");
        var bonuses = new SkillBonus[numbers.Length / 2];
        for (int i = 0; i < bonuses.Length; i++)
            bonuses[i] = new(int.Parse(numbers[i * 2], CultureInfo.InvariantCulture), int.Parse(numbers[i * 2 + 1], CultureInfo.InvariantCulture));
        return bonuses;
    }

    public string[] List()
    {
        Expect('[');
        var list = Until("];");
        // Splitting an empty string would give one empty entry instead of none.
        return list.Length == 0 ? [] : list.Split(';');
    }

    /// <summary>The inside of a record's braces.</summary>
    public string Record()
    {
        Expect('{');
        return Until("};");
    }

    /// <summary>Steps into the braces of the whole report.</summary>
    public void Open() => Expect('{');

    /// <summary>The last field.</summary>
    public string Last() => Until("}");

    void Expect(char c)
    {
        if (at >= text.Length || text[at++] != c)
            throw new FormatException($"no {c} at {at - 1}");
    }

    string Until(string end)
    {
        int found = text.IndexOf(end, at, StringComparison.Ordinal);
        if (found < 0)
            throw new FormatException($"no {end} after {at}");
        var field = text[at..found];
        at = found + end.Length;
        return field;
    }
}
