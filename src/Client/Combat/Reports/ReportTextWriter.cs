using System.Globalization;
using System.Text;

namespace Vardholm.Client;

/// <summary>
/// The one-line form in which reports are kept on disk: fields closed by ";", records in braces, lists in brackets.
/// Names may hold any character: those with a meaning here are written as %XX.
/// </summary>
public sealed class ReportTextWriter
{
    const string Special = "%;{}[]\r\n";
    readonly StringBuilder text = new();

    public ReportTextWriter Add(string value)
    {
        foreach (char c in value)
        {
            if (Special.Contains(c))
                text.Append($"%{(int)c:X2}");
            else
                text.Append(c);
        }
        return End();
    }

    public ReportTextWriter Add(long value)
    {
        text.Append(value);
        return End();
    }

    public ReportTextWriter Add(double value)
    {
        text.Append(value.ToString("R", CultureInfo.InvariantCulture));
        return End();
    }

    /// <summary>As days since 30 December 1899.</summary>
    public ReportTextWriter Add(DateTime value) => Add(value.ToOADate());

    /// <summary>The count, then the numbers.</summary>
    public ReportTextWriter Add(int[] values)
    {
        Add(values.Length);
        foreach (int value in values)
            Add(value);
        return this;
    }

    public ReportTextWriter Add(SkillBonus[] values) => List(values.SelectMany(bonus => new[] { $"{bonus.Skill}", $"{bonus.Value}" }));

    public ReportTextWriter List(IEnumerable<string> values)
    {
        text.Append('[').AppendJoin(';', values).Append(']');
        return End();
    }

    public ReportTextWriter Record(string? record)
    {
        text.Append(record ?? "{}");
        return End();
    }

    /// <summary>The last field of a report is closed by its brace alone.</summary>
    public string Close(bool afterLastField = true)
    {
        if (afterLastField)
            text.Length--;
        return $"{{{text}}}";
    }

    ReportTextWriter End()
    {
        text.Append(';');
        return this;
    }
}
