using System.Globalization;

namespace Vardholm.Client;

/// <summary>One skill and what something adds to it; with an arrow when that is more or less than now.</summary>
public sealed class StatRow : Stack
{
    readonly Label percent;

    /// <param name="change">Full percent points; 0 shows none.</param>
    public StatRow(int skill, float value, int change = 0)
    {
        Height = 66;
        var row = new Row
        {
            Margin = 8,
            Gap = 12,
            Children =
            [
                new Icon(SkillDatabase.skillIcone[skill], 48),
                new Label
                {
                    Text = SkillDatabase.GetName(skill),
                    Style = Theme.Body,
                    Grow = 1,
                },
                percent = new() { Text = SkillDatabase.Percent(value), Style = Theme.Strong.At(32) },
            ],
        };
        if (change != 0)
        {
            row.Add(
                new Label
                {
                    Text = change.ToString("+0;-0", CultureInfo.InvariantCulture),
                    Style = Theme.Strong.In(change > 0 ? Theme.Gain : Theme.Loss),
                }
            );
            row.Add(new Icon(change > 0 ? "gain" : "loss", 28));
        }
        Add(new Well { Children = [row] });
    }

    /// <summary>A gem has a part in it.</summary>
    public bool Stronger
    {
        init => percent.Style = percent.Style.In(value ? Theme.Gain : Theme.Ink);
    }
}
