/*
 * Draws a sample of the clan window over the map: tabs on top, below them the card of the clan at
 * the left and the list of members at the right. Build fills the list from the members array
 * through Member, which makes one card per entry, and leaves it empty for Filling.Empty. Heads
 * stands above the list as a separate widget, so its columns match those of the cards only as long
 * as both use the same widths and shares. Colours and buttons of a card follow from comparisons
 * with the sample texts and with Sample.Aldwin.
 */
namespace Vardholm.Client;

/// <summary>The clan's home: who we are, what our temples give, who is in it.</summary>
static class MockClan
{
    /// <summary>
    /// The rows appear in the order written here, which runs from the highest power to the lowest;
    /// nothing sorts them, so a new entry has to be put in its place by hand. Power is a finished
    /// text, not a number. Member compares Role with "Leader" and Seen with "now", letter for
    /// letter, so another spelling loses the special colours.
    /// </summary>
    static readonly (Person Who, string Name, int Level, string Role, string Power, string Seen)[] members =
    [
        (Sample.Isaura, "Isaura", 34, "Leader", "14.9k", "now"),
        (Sample.Rolf, "Rolf Redbeard", 31, "Member", "12.2k", "1d"),
        (Sample.Aldwin, "Aldwin", 27, "Member", "8.42k", ""),
        (Sample.Maren, "Maren", 25, "Member", "7.10k", "2d"),
        (Sample.Toren, "Toren of the Long Ford", 22, "Member", "5.38k", "now"),
        (Sample.Osmund, "Osmund", 19, "Member", "3.96k", "9d"),
        (Sample.Sabeth, "Sabeth", 18, "Member", "3.12k", "3d"),
    ];

    /// <summary>
    /// Filling.Empty gives a list without rows, to show what ListPage makes of that with its
    /// EmptyIcon. Other fillings get the full list here; longer texts are put in later by
    /// Gallery.Open. The card at the left stays the same in each case.
    /// </summary>
    public static Widget Build(Filling filling)
    {
        // Made ahead of the window, because Show is a call and has no place inside an initializer.
        // It grows to fill the height left under the heads.
        var list = new ListPage { Grow = 1, EmptyIcon = "clan" };
        list.Show(filling == Filling.Empty ? [] : members.Select(Member));
        return SampleMap.Under(
            new Window
            {
                Title = "Order of the Ash",
                Close = () => { },
                Page = new Column
                {
                    Gap = 20,
                    Children =
                    [
                        new Tabs(
                            new Tab("clan", "Clan"),
                            new Tab("quest", "Quest") { Badge = { Count = 1 } },
                            new Tab("temple", "Temples"),
                            new Tab("gift", "Gifts") { Badge = { Count = 4 } },
                            new Tab("bell", "Activity")
                        ),
                        new Row
                        {
                            Grow = 1,
                            Gap = 24,
                            Children =
                            [
                                Home(),
                                new Column
                                {
                                    Grow = 1,
                                    Gap = 4,
                                    Children = [Heads(), list],
                                },
                            ],
                        },
                    ],
                },
            }
        );
    }

    /// <summary>
    /// The fixed width of 540 leaves the rest of the window to the list, which grows. The figures
    /// are texts of their own: "18 / 21" is not counted from members, which holds seven.
    /// </summary>
    static Card Home() =>
        new()
        {
            Width = 540,
            Children =
            [
                new Column
                {
                    // The text about the clan is the one child that grows, so it takes the spare
                    // height and keeps the temples and the two buttons at the bottom of the card.
                    Margin = 24,
                    Gap = 12,
                    Children =
                    [
                        new Row
                        {
                            Gap = 24,
                            Children =
                            [
                                new Banner(Sample.Clan, 190),
                                new Column
                                {
                                    Grow = 1,
                                    Align = .5f,
                                    Gap = 10,
                                    Children =
                                    [
                                        Number("valour", "214k"),
                                        Number("soldier", "18 / 21"),
                                        new Row
                                        {
                                            Children =
                                            [
                                                new Label
                                                {
                                                    // Grows so that the languages end up at the right
                                                    // edge of the row.
                                                    Text = "Open to all",
                                                    Style = Theme.Strong.In(Theme.Gain),
                                                    Grow = 1,
                                                },
                                                new Label { Text = "EN · FR", Style = Theme.Strong.In(Theme.InkSoft) },
                                            ],
                                        },
                                    ],
                                },
                            ],
                        },
                        new Label
                        {
                            Text = "We hold the northern passes. Be kind, march together, and never leave a temple unguarded at night.",
                            Style = Theme.Body,
                            Lines = 3,
                            Grow = 1,
                        },
                        new Rule(),
                        new Label
                        {
                            Text = "Temple bonuses",
                            Style = Theme.Heading.At(30),
                            Align = .5f,
                        },
                        new Row
                        {
                            Children =
                            [
                                Temple("attack", "+20%"),
                                Temple("defence", "+30%"),
                                Temple("march", "+10%"),
                                Temple("army", "+30%"),
                                Temple("gold", "+20%"),
                            ],
                        },
                        new GoldButton { Text = "Send gifts to all", Icon = "gift" },
                        new PlainButton { Text = "Clan chat", Icon = "chat" },
                    ],
                },
            ],
        };

    /// <summary>
    /// An icon with its figure. Without Grow on the label the two stay close together at the left.
    /// </summary>
    static Row Number(string icon, string value) =>
        new() { Gap = 8, Children = [new Icon(icon, 56), new Label { Text = value, Style = Theme.Figure }] };

    /// <summary>
    /// The icon name is put together from "temple-" and the kind, so "attack" needs an icon named
    /// "temple-attack". Five temples share the 492 units inside the margins of the card, about 98
    /// each for an icon of 78; a sixth would leave 82 and hardly any space between them.
    /// </summary>
    static Column Temple(string kind, string value) =>
        new()
        {
            Grow = 1,
            Children =
            [
                new Icon("temple-" + kind, 78) { Anchor = Anchor.Centre },
                new Label
                {
                    Text = value,
                    Style = Theme.Strong,
                    Align = .5f,
                },
            ],
        };

    /// <summary>
    /// The heading of the list. It is not part of ListPage, so it stays in place when the list is
    /// empty.
    /// </summary>
    static Plate Heads() =>
        new()
        {
            Height = 58,
            Radius = 14,
            Children =
            [
                new Row
                {
                    // The empty stacks stand in for the avatar at the left and the button at the
                    // right. On the left, margin 8 and width 112 make 120, as do margin 10 and
                    // width 110 in Member, so the names start under their heading. The labels
                    // share the free width as 5, 3, 2.5 and 1.5, and a changed share has to be
                    // changed in Member as well. Power is written out instead of using Head, since
                    // it is gold, aligned right and carries the arrow for the order of the rows.
                    Margin = 8,
                    Gap = 16,
                    Children =
                    [
                        new Stack { Width = 112 },
                        Head("Member", 5),
                        Head("Role", 3),
                        new Label
                        {
                            Text = "Power <sprite=arrow-down>",
                            Style = Theme.LightStrong.In(Theme.Gold.Light),
                            Grow = 2.5f,
                            Align = 1,
                        },
                        Head("Seen", 1.5f),
                        new Stack { Width = 160 },
                    ],
                },
            ],
        };

    /// <summary>
    /// A left-aligned heading; grow must be the share that the matching label in Member has.
    /// </summary>
    static Label Head(string text, float grow) =>
        new()
        {
            Text = text,
            Style = Theme.LightStrong.In(Theme.CreamSoft),
            Grow = grow,
        };

    /// <summary>
    /// One row of the list. Two tests decide how it differs from the rest: whether it is the
    /// player's own row and whether the member leads the clan.
    /// </summary>
    static Card Member((Person Who, string Name, int Level, string Role, string Power, string Seen) m)
    {
        // The player is Aldwin here, as in the HUD. His row is marked as chosen and offers to
        // leave the clan, while other rows have a medallion to focus the member.
        bool me = m.Who == Sample.Aldwin,
            leads = m.Role == "Leader";
        return new()
        {
            Height = 108,
            Chosen = me,
            Children =
            [
                new Row
                {
                    // Margin, gap and the Grow shares below have their counterparts in Heads.
                    Margin = 10,
                    Gap = 16,
                    Children =
                    [
                        new Avatar(m.Who, 88)
                        {
                            // Wider than the avatar's size of 88, so that the column has a fixed
                            // width and the names begin at the same place in each row.
                            Width = 110,
                            Level = m.Level,
                            Frame = leads ? Theme.Rarity[2] : Theme.Gold,
                        },
                        new Label
                        {
                            Text = m.Name,
                            Style = Theme.Strong.At(32),
                            Grow = 5,
                        },
                        new Label
                        {
                            Text = leads ? "<sprite=prestige> Leader" : m.Role,
                            Style = Theme.Body.In(leads ? Theme.Rarity[2].Mid : Theme.InkSoft),
                            Grow = 3,
                        },
                        new Label
                        {
                            Text = m.Power + " <sprite=valour>",
                            Style = Theme.Strong,
                            Grow = 2.5f,
                            Align = 1,
                        },
                        new Label
                        {
                            Text = m.Seen,
                            Style = Theme.Body.In(m.Seen == "now" ? Theme.Gain : Theme.InkSoft),
                            Grow = 1.5f,
                        },
                        new Stack
                        {
                            Width = 150,
                            Children =
                            [
                                me
                                    ? new DangerButton
                                    {
                                        Text = "Leave",
                                        Size = ButtonSize.Small,
                                        Anchor = Anchor.Right,
                                    }
                                    : new Medallion("focus", 72) { Face = Theme.Walnut, Anchor = Anchor.Right },
                            ],
                        },
                    ],
                },
            ],
        };
    }
}
