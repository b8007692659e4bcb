/*
 * Builds a window with a list of battle reports, filled or empty depending on the Filling passed
 * to Build. The fixed reports array feeds the list: Row turns each Report into a card coloured by
 * the record's Tone and Ink, and Wounded supplies a card that goes ahead of them. Two makes the
 * pairs of stacked lines inside these cards. Filters and Pages only frame the list; they neither
 * read the reports nor change which ones are shown.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The list of battle reports.</summary>
static class MockReports
{
    /// <summary>
    /// Holds mostly finished display text. Who is null when the opponent is not a person, and Row
    /// then ignores Rank. Change and Clan may be empty, which makes Two leave out its second line.
    /// </summary>
    sealed record Report(
        string Kind,
        string Word,
        string Ago,
        string Place,
        int Level,
        string Army,
        string Change,
        Person? Who,
        string Name,
        string Clan,
        int Rank
    )
    {
        /// <summary>
        /// Matches Word exactly, so "Victory" and "Rescue" both fall through to green, and a
        /// translated "Defeat" would too. Ink tests the same words, so a new case belongs in both.
        /// </summary>
        public Ramp Tone =>
            Word switch
            {
                "Defeat" => Theme.Red,
                "Scouted" => Theme.Lacquer,
                _ => Theme.Green,
            };
        public SKColor Ink =>
            Word switch
            {
                "Defeat" => Theme.Loss,
                "Scouted" => Theme.Ink,
                _ => Theme.Gain,
            };
    }

    static readonly Report[] reports =
    [
        new("attack", "Victory", "12m", "Ravenmoor", 38, "12.4k", "-31%", Sample.Gruk, "Gruk Ironjaw", "Iron Tusk", 31),
        new("defend", "Defeat", "2h", "Stonebridge", 29, "6.10k", "-100%", Sample.Sabeth, "Sabeth", "Sand Vipers", 44),
        new("spyglass", "Scouted", "3h", "Thornwick", 35, "5.20k", "", Sample.Osmund, "Osmund the Patient", "Lone wolf", 26),
        new("marauder", "Rescue", "1d", "Marauder camp", 12, "3.00k", "+640", null, "Marauders", "", 0),
    ];

    public static Widget Build(Filling filling)
    {
        var list = new ListPage { Grow = 1, EmptyIcon = "reports" };
        // Any filling but Empty gives five entries, the wounded card and then four reports in
        // array order. Show is called for Empty as well, with no entries.
        list.Show(filling == Filling.Empty ? [] : [Wounded(), .. reports.Select(Row)]);
        return SampleMap.Under(
            new Window
            {
                Title = "Battle Reports",
                Close = () => { },
                Page = new Column { Gap = 8, Children = [Filters(), list, Pages()] },
            }
        );
    }

    static Row Filters() =>
        new()
        {
            Height = 66,
            Gap = 16,
            Margin = 8,
            Children =
            [
                Filter("attack", "Attacks", true),
                Filter("defend", "Defences", true),
                Filter("spyglass", "My scouts", true),
                Filter("eye", "Their scouts", false),
                Filter("marauder", "Marauders", true),
            ],
        };

    /// <summary>
    /// The on flag drives four things together: the icon's grey, the text style, the check mark and
    /// the backing, a Card when on and a Well when off.
    /// </summary>
    static Stack Filter(string icon, string name, bool on)
    {
        var row = new Row
        {
            Margin = 10,
            Gap = 10,
            Children =
            [
                new Icon(icon, 46) { Grey = !on },
                new Label
                {
                    Text = name,
                    Style = on ? Theme.Strong : Theme.Body.In(Theme.InkSoft),
                    Grow = 1,
                },
            ],
        };
        // The mark is added after the row is built because an inactive filter has no such child at
        // all, rather than a hidden one.
        if (on)
            row.Add(new Icon("check", 32));
        return on ? new Card { Grow = 1, Children = [row] } : new Well { Grow = 1, Children = [row] };
    }

    /// <summary>
    /// Has the same height of 126 as the cards from Row, which it shares the list with, so change
    /// both together.
    /// </summary>
    static Card Wounded() =>
        new()
        {
            Height = 126,
            Chosen = true,
            Children =
            [
                new Row
                {
                    Margin = 22,
                    Gap = 22,
                    Children =
                    [
                        new Icon("heal", 84),
                        Two("4.20k wounded soldiers", Theme.Strong.At(34), "Heal them now, or they stay behind.", Theme.Small, 1),
                        new PriceButton { Text = "Heal  84 <sprite=sapphire>", Width = 306 },
                    ],
                },
            ],
        };

    /// <summary>
    /// Shares its name with the Row widget: "new Row" still means the type, since C# skips methods
    /// where a type is expected, while Select(Row) in Build means this method. A null Who changes
    /// two places, the shield's face and the avatar, which becomes a marauder seal. A Change that
    /// begins with a plus, such as "+640", is coloured as a gain and "-31%" as a loss.
    /// </summary>
    static Card Row(Report r) =>
        new()
        {
            Height = 126,
            Children =
            [
                new Row
                {
                    Margin = 16,
                    Gap = 18,
                    Children =
                    [
                        new Seal(r.Kind) { Face = r.Tone },
                        Two(r.Word, Theme.Heading.At(31).In(r.Ink), r.Ago + " ago", Theme.Small, 3),
                        new LevelShield(r.Level) { Face = r.Who == null ? Theme.Rarity[2] : Theme.Red },
                        new Label
                        {
                            Text = r.Place,
                            Style = Theme.Strong,
                            Grow = 4,
                        },
                        Two(
                            r.Army + " <sprite=army>",
                            Theme.Figure.At(36),
                            r.Change,
                            Theme.Strong.In(r.Change is ['+', ..] ? Theme.Gain : Theme.Loss),
                            3,
                            1
                        ),
                        new Stack { Width = 30 },
                        r.Who is { } who ? new Avatar(who) { Level = r.Rank } : new Seal("marauder") { Face = Theme.Rarity[2] },
                        Two(r.Name, Theme.Strong, r.Clan, Theme.Small, 5),
                        new Medallion("focus", 76) { Face = Theme.Walnut },
                        new PlainButton { Text = "Details", Width = 208 },
                    ],
                },
            ],
        };

    /// <summary>
    /// An empty second text adds no label, so no blank line is left under the first, and the style
    /// in below goes unused. The align value applies to both texts.
    /// </summary>
    static Column Two(string first, TextStyle style, string second, TextStyle below, float grow, float align = 0)
    {
        var lines = new Column
        {
            Grow = grow,
            Align = .5f,
            Gap = 2,
            Children =
            [
                new Label
                {
                    Text = first,
                    Style = style,
                    Align = align,
                },
            ],
        };
        if (second != "")
            lines.Add(
                new Label
                {
                    Text = second,
                    Style = below,
                    Align = align,
                }
            );
        return lines;
    }

    /// <summary>
    /// The page text is fixed, so it reads the same for each filling.
    /// </summary>
    static Row Pages() =>
        new()
        {
            Align = .5f,
            Gap = 40,
            Children =
            [
                new Medallion("back", 68) { Face = Theme.Walnut },
                new Label { Text = "1 / 3", Style = Theme.Strong },
                new Medallion("next", 68) { Face = Theme.Walnut },
            ],
        };
}
