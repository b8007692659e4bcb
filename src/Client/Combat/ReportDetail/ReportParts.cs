/*
 * Supplies the building blocks that the report pages on cities and on camps share, so that both
 * look alike. A page makes its two columns from Fighters, Line, Total, Account and Items and
 * passes them to Page, which sets their widths. The methods keep no state and take finished texts
 * for the most part; empty text or null stands for a figure that a side does not have. The own
 * side is the left one throughout.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The pieces that the full reports on cities and on camps are made of.</summary>
static class ReportParts
{
    /// <summary>
    /// Fixed, so that hollow and raised lines come out equally tall.
    /// </summary>
    const float lineHeight = 64;

    /// <summary>Both columns of a report.</summary>
    public static Row Page(Column battle, Column gains)
    {
        (battle.Grow, battle.Gap) = (5, 12);
        (gains.Grow, gains.Gap) = (2.5f, 16);
        // The columns that were passed in are themselves changed above, whatever growth or gap the
        // caller had set. With 5 against 2.5 the battle gets two thirds of the width that the
        // columns share.
        return new()
        {
            Gap = 28,
            Margin = 8,
            Children = [battle, gains],
        };
    }

    /// <summary>
    /// The card is a mirror image: banner, face and text on the left, text, face and banner on the
    /// right. The outcome between them has a fixed width, and it stays in the middle because the
    /// columns made by Fighter grow equally on both sides.
    /// </summary>
    public static Card Fighters(
        Widget mine,
        (Standard Flag, Widget Face) me,
        string outcome,
        DateTime end,
        (Standard Flag, Widget Face) them,
        Widget theirs
    ) =>
        new()
        {
            Children =
            [
                new Row
                {
                    Margin = 20,
                    Gap = 14,
                    Children =
                    [
                        new Banner(me.Flag, 128),
                        me.Face,
                        mine,
                        new Column
                        {
                            Width = 130,
                            Align = .5f,
                            Children =
                            [
                                new Icon(outcome, 112) { Anchor = Anchor.Centre },
                                new Label
                                {
                                    Text = ReportText.Ago(end),
                                    Style = Theme.Small,
                                    Align = .5f,
                                },
                            ],
                        },
                        theirs,
                        them.Face,
                        new Banner(them.Flag, 128),
                    ],
                },
            ],
        };

    /// <param name="align">0 for the own side, 1 for the other.</param>
    public static Column Fighter(string name, string clan, string army, float align) =>
        new()
        {
            Grow = 1,
            Align = .5f,
            Gap = 2,
            Children =
            [
                .. new[] { (name, Theme.Heading.At(28)), (clan, Theme.Small), (army, Theme.Strong) }
                    .Where(line => line.Item1 != "")
                    .Select(line => new Label
                    {
                        Text = line.Item1,
                        Style = line.Item2,
                        Align = align,
                    }),
            ],
        };

    /// <summary>The same thing for both sides. Every other line lies in a hollow.</summary>
    public static Stack Line(bool isHollow, string mine, string icon, string name, string theirs)
    {
        // Both kinds are stacks, so the rest of the method treats them alike.
        Stack line = isHollow ? new Well() : new Card();
        line.Height = lineHeight;
        line.Add(
            new Row
            {
                Margin = 8,
                Gap = 12,
                Children =
                [
                    new Stack { Width = 4 },
                    Value(mine, 0),
                    new Icon(icon, 40),
                    new Label { Text = name, Style = Theme.Body },
                    Value(theirs, 1),
                    new Stack { Width = 4 },
                ],
            }
        );
        return line;
    }

    /// <summary>
    /// Empty text becomes a dash, so callers can pass "" for what a side does not have. Both values
    /// of a line grow by 1, which keeps icon and name between them.
    /// </summary>
    static Label Value(string text, float align) =>
        new()
        {
            Text = text == "" ? "–" : text,
            Style = Theme.Strong,
            Align = align,
            Grow = 1,
        };

    /// <param name="mine">None for who did not fight.</param>
    public static Plate Total(double? mine, double theirs, bool hasWon)
    {
        // One notation is chosen for both totals so that they can be compared. Without an own
        // strength 0 stands in for the choice, but a dash is written in its place.
        var write = Notation(mine ?? 0, theirs);
        return new()
        {
            Height = 84,
            Children =
            [
                new Row
                {
                    Margin = 12,
                    Children =
                    [
                        Sum(mine is { } strength ? write(strength) : "–", hasWon, 0),
                        new Label { Key = "VH_REPORT_TOTAL", Style = Theme.HeadingLight },
                        Sum(write(theirs), !hasWon, 1),
                    ],
                },
            ],
        };
    }

    /// <summary>As short as can be, but two strengths never look alike when one of them has won.</summary>
    static Func<double, string> Notation(double a, double b)
    {
        // Ordered by preference, with two decimals as the last resort: 100.2 and 100.4 differ
        // there at the latest, as 100.20 and 100.40 where the culture uses a decimal point.
        Func<double, string>[] notations = [NumberFormat.Format, NumberFormat.FormatNoSymbol, number => number.ToString("N2", Utils.texts.Culture)];
        // Takes the first notation that writes the two numbers differently. If all of them write
        // the same, as for equal strengths, it falls back on NumberFormat.Format.
        return notations.FirstOrDefault(write => write(a) != write(b), NumberFormat.Format);
    }

    /// <summary>
    /// In Total exactly one of the two sums is the better one, so one gets the gain colour and the
    /// other the loss colour, even where a dash is shown.
    /// </summary>
    static Label Sum(string text, bool isBetter, float align) =>
        new()
        {
            Text = text,
            Style = Theme.LightStrong.At(46).In(isBetter ? Theme.GainLight : Theme.LossLight),
            Align = align,
            Grow = 1,
        };

    /// <summary>A heading with its sum, and what it is made of.</summary>
    public static Card Account(string key, string total, params (string Name, string Value, SKColor Colour)[] lines)
    {
        var column = new Column
        {
            Margin = 22,
            Gap = 18,
            Children = [Entry(Utils.Text(key), Theme.Heading.At(31), total, Theme.Figure), new Rule()],
        };
        // The colour applies to the value; the name keeps the body style.
        foreach (var (name, value, colour) in lines)
            column.Add(Entry(name, Theme.Body, value, Theme.Strong.In(colour)));
        return new() { Children = [column] };
    }

    /// <summary>
    /// The name grows and so pushes the value to the far edge, which lines up the values of an
    /// account.
    /// </summary>
    static Row Entry(string name, TextStyle style, string value, TextStyle figure) =>
        new()
        {
            Gap = 12,
            Children =
            [
                new Label
                {
                    Text = name,
                    Style = style,
                    Grow = 1,
                },
                new Label { Text = value, Style = figure },
            ],
        };

    /// <summary>
    /// Unknown ids are dropped before the first four are taken, so they use up no slot: of six ids
    /// with two unknown, four are still shown. The array is built once, for both the length test
    /// and the row. Null means that nothing is left, and callers then add no card.
    /// </summary>
    public static Card? Items(IEnumerable<int> won) =>
        won.Where(Rules.Items.Exists).Take(4).Select(id => new InventoryItemPrefab(116).BuildForBattleReport(id)).ToArray() is { Length: > 0 } slots
            ? new Card
            {
                Children =
                [
                    new Column
                    {
                        Margin = 22,
                        Gap = 12,
                        Children = [new Label { Key = "VH_REPORT_ITEMS", Style = Theme.Heading.At(31) }, new Row { Gap = 16, Children = slots }],
                    },
                ],
            }
            : null;
}
