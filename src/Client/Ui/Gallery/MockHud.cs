/*
 * Draws a sample of the whole interface over the map. Build lays the map, three cities and the
 * parts of the interface on top of each other; Parts gives the interface alone, which other
 * samples put beneath their windows. Parts joins Top, Sides and Bottom, whose panels are anchored
 * to the corners and edges of the screen, so they do not depend on each other's size. Medallions
 * with news go through With, which sets their badge. Texts and bar values are fixed and are not
 * derived from one another.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The interface over the map. The map keeps the middle; everything sits on the edges.</summary>
static class MockHud
{
    /// <summary>
    /// The order counts: the map comes first as the ground, the cities lie on it, and the interface
    /// comes last so that a city cannot cover it.
    /// </summary>
    public static Widget Build() => new Stack { Children = [new SampleMap(), .. Cities(), .. Parts()] };

    /// <summary>
    /// One city for each kind of owner: the player's, an enemy's and a neutral one. Each has its
    /// own colour, and the pictures shrink from 290 to 200. The army is a finished text, which is
    /// why an enemy's can be a range.
    /// </summary>
    static IEnumerable<Widget> Cities() =>
        [
            City("place-city", 290, "Highwatch", 42, "18.6k", Theme.Mine, .36f, .46f),
            City("place-city-red", 240, "Ravenmoor", 38, "1k-10k", Theme.Enemy, .68f, .28f),
            City("place-town", 200, "Neutral", 9, "214", Theme.Neutral, .62f, .78f),
        ];

    /// <summary>
    /// A city with its label. x and y are shares of the screen, not units: .36 on a width of 1920
    /// points to about 691, so the cities keep their places when the size of the picture changes.
    /// </summary>
    static Panel City(string picture, float size, string name, int level, string army, SKColor whose, float x, float y) =>
        new()
        {
            Anchor = new(x, y),
            Children =
            [
                new Column
                {
                    // The negative gap draws the label 12 units up over the foot of the picture.
                    Gap = -12,
                    Children =
                    [
                        new Icon(picture, size) { Anchor = Anchor.Centre },
                        new CityLabel
                        {
                            City = name,
                            Crest = { Level = level },
                            Army = army + " <sprite=army>",
                            Whose = whose,
                            Anchor = Anchor.Centre,
                        },
                    ],
                },
            ],
        };

    /// <summary>
    /// The spread runs all three methods at once and makes new widgets at each call, so a caller
    /// gets its own set to hang into its tree.
    /// </summary>
    public static IEnumerable<Widget> Parts() => [.. Top(), .. Sides(), .. Bottom()];

    /// <summary>Who the player is, what he has, and what to do next.</summary>
    public static IEnumerable<Widget> Top() =>
        [
            new Panel
            {
                Anchor = Anchor.TopLeft,
                Margin = 28,
                Children =
                [
                    new Row
                    {
                        // As high as the avatar of 156 in Profile. The banner is smaller and is
                        // therefore anchored to the top, in line with the upper edge.
                        Height = 156,
                        Gap = 16,
                        Children = [Profile(), new Banner(Sample.Ours, 132) { Anchor = Anchor.Top }],
                    },
                ],
            },
            new Panel
            {
                Anchor = Anchor.TopRight,
                Margin = 28,
                Children =
                [
                    new Column
                    {
                        // The stock of goods above, the mission below. The column is as wide as
                        // its widest row, and Mission centres itself in it through its own anchor.
                        Gap = 20,
                        Children =
                        [
                            new Row
                            {
                                // Three chips and a medallion with three gaps make 240 + 240 + 250
                                // + 76 + 72 = 878 units. The sapphires get 10 more than the
                                // others, as theirs is the chip with a Plus action.
                                Gap = 24,
                                Children =
                                [
                                    new Chip("gold", "1.24M") { Width = 240 },
                                    new Chip("army", "48.6k") { Width = 240 },
                                    new Chip("sapphire", "2 450") { Width = 250, Plus = () => { } },
                                    new Medallion("settings", 76),
                                ],
                            },
                            Mission(),
                        ],
                    },
                ],
            },
        ];

    /// <summary>
    /// The avatar overlaps the left end of the plate, so it has to come after the plate in the
    /// stack. The plate is 480 wide at the right of 560 and thus starts at 80, while the avatar
    /// reaches to 156.
    /// </summary>
    static Stack Profile() =>
        new()
        {
            Width = 560,
            Children =
            [
                new Plate
                {
                    Anchor = Anchor.Right,
                    Width = 480,
                    Height = 122,
                    Children =
                    [
                        new Column
                        {
                            // Both rows begin with an empty stack of 76 to keep clear of the
                            // avatar: 80 for the start of the plate, 18 for the margin and 76 make
                            // 174, which is 18 past the avatar. A larger avatar needs a wider
                            // spacer in both rows.
                            Margin = 18,
                            Gap = 4,
                            Children =
                            [
                                new Row
                                {
                                    // The name grows and pushes the valour to the right end. The
                                    // bar in the next row is set apart from its text: 12 480 of 19
                                    // 500 is .64, so both have to be changed together.
                                    Children =
                                    [
                                        new Stack { Width = 76 },
                                        new Label
                                        {
                                            Text = "Aldwin",
                                            Style = Theme.HeadingLight.At(30),
                                            Grow = 1,
                                        },
                                        new Label { Text = "<sprite=valour> 8.42k", Style = Theme.LightStrong },
                                    ],
                                },
                                new Row
                                {
                                    Children =
                                    [
                                        new Stack { Width = 76 },
                                        new ProgressBar
                                        {
                                            Value = .64f,
                                            Text = "12 480 / 19 500 XP",
                                            Grow = 1,
                                        },
                                    ],
                                },
                            ],
                        },
                    ],
                },
                new Avatar(Sample.Aldwin, 156) { Level = 27, Anchor = Anchor.Left },
            ],
        };

    /// <summary>Left what grows over days, right what came in and the offers.</summary>
    static IEnumerable<Widget> Sides() =>
        [
            Edge(
                new(0, .37f),
                new Medallion("league-gold", 88) { Caption = "#128" },
                With(2, new Medallion("achievements", 88) { Caption = "Feats" }),
                With(1, new Medallion("calendar", 88) { Caption = "Daily" }),
                new Medallion("expedition", 88) { Caption = "1h 12m" }
            ),
            Edge(
                new(1, .46f),
                With(3, new Medallion("mail", 88) { Caption = "Mail" }),
                With(2, new Medallion("box-big", 88) { Caption = "Chests" }),
                new Medallion("gift", 88) { Caption = "Free" },
                new Medallion("event", 88) { Caption = "2d 04h" },
                new Medallion("bundle", 88) { Caption = "23h 10m", Face = Theme.Lacquer }
            ),
        ];

    /// <summary>
    /// A column of medallions at one side of the screen. In the anchor, x is 0 for the left edge
    /// and 1 for the right, and y is the height at which the column sits. The margin of 28 is the
    /// same as that of the corner panels, so the outer edges line up.
    /// </summary>
    static Panel Edge(Anchor anchor, params Medallion[] medallions) =>
        new()
        {
            Anchor = anchor,
            Margin = 28,
            Children = [new Column { Gap = 10, Children = medallions }],
        };

    /// <summary>
    /// Sets the badge and hands back the same medallion, not a copy, so that a count can be given
    /// in the middle of a list of children.
    /// </summary>
    static Medallion With(int count, Medallion medallion)
    {
        // A count of 0 is passed on as it is, which happens for some screens in Bar; how a zero
        // looks is left to the badge.
        medallion.Badge.Count = count;
        return medallion;
    }

    /// <summary>
    /// The anchor centres the plate under the chips: it is 392 wide in a column of 878, which
    /// leaves 243 on each side.
    /// </summary>
    static Plate Mission() =>
        new()
        {
            Anchor = new(.5f, 0),
            Width = 392,
            Height = 96,
            Children =
            [
                new Row
                {
                    // The margin of 12 above and below leaves 72 of the 96 units of height,
                    // exactly the size of the icon.
                    Margin = 12,
                    Gap = 12,
                    Children =
                    [
                        new Icon("quest", 72),
                        new Column
                        {
                            Grow = 1,
                            Children =
                            [
                                new Row
                                {
                                    // The task at the left and its reward at the right, above a
                                    // bar whose value of .667 stands for the 2 of 3 in its text.
                                    Children =
                                    [
                                        new Label
                                        {
                                            Text = "Win 3 battles",
                                            Style = Theme.LightStrong,
                                            Grow = 1,
                                        },
                                        new Label { Text = "10 <sprite=sapphire>", Style = Theme.LightStrong },
                                    ],
                                },
                                new ProgressBar
                                {
                                    Value = .667f,
                                    Text = "2 / 3",
                                    Face = Theme.Yellow,
                                    Height = 30,
                                },
                            ],
                        },
                    ],
                },
            ],
        };

    /// <summary>Lower left the city in focus and the chat, lower right the main screens.</summary>
    static IEnumerable<Widget> Bottom() =>
        [
            new Panel
            {
                // The city stands above the chat. As the panel is anchored at the bottom, a higher
                // child makes it grow upwards.
                Anchor = Anchor.BottomLeft,
                Margin = 28,
                Children = [new Column { Gap = 24, Children = [QuickCity(), Chat()] }],
            },
            new Panel
            {
                Anchor = Anchor.BottomRight,
                Margin = 28,
                Children = [Bar()],
            },
        ];

    /// <summary>
    /// Narrower than the chat below it, so it is anchored to the left; that way both plates begin
    /// at the same edge.
    /// </summary>
    static Plate QuickCity() =>
        new()
        {
            Width = 540,
            Height = 140,
            Radius = 24,
            Anchor = Anchor.Left,
            Children =
            [
                new Row
                {
                    // The margin of 16 takes 32 of the 140 units of height, and the medallion
                    // fills the remaining 108 exactly. The names in the middle grow, which keeps
                    // the button at the right end. The button has an icon and no text, hence its
                    // fixed width.
                    Margin = 16,
                    Gap = 16,
                    Children =
                    [
                        new Medallion("compass-needle", 108) { Face = Theme.Lacquer },
                        new Column
                        {
                            Grow = 1,
                            Align = .5f,
                            Children =
                            [
                                new Label { Text = "Highwatch", Style = Theme.HeadingLight.At(31) },
                                new Label { Text = "18.6k <sprite=army>", Style = Theme.LightStrong.At(34) },
                            ],
                        },
                        new GoldButton
                        {
                            Icon = "attack",
                            Size = ButtonSize.Large,
                            Width = 136,
                        },
                    ],
                },
            ],
        };

    /// <summary>
    /// The last two messages beside the icon. The margin leaves 84 units of height, 42 for each
    /// line at size 27; a third line would need a higher plate.
    /// </summary>
    static Plate Chat() =>
        new()
        {
            Width = 620,
            Height = 116,
            Children =
            [
                new Row
                {
                    Margin = 16,
                    Gap = 16,
                    Children =
                    [
                        new Icon("chat", 66),
                        new Column
                        {
                            Grow = 1,
                            Align = .5f,
                            Children = [Said("Isaura", "Regroup at the ford tonight!"), Said("Toren", "On my way, 9k spears.")],
                        },
                    ],
                },
            ],
        };

    /// <summary>
    /// The name keeps its own width and the message takes the rest, so messages start right after
    /// names of different length instead of in a common column. The colour is written as ARGB,
    /// where the leading ff makes it opaque.
    /// </summary>
    static Row Said(string who, string what) =>
        new()
        {
            Gap = 12,
            Children =
            [
                new Label { Text = who, Style = Theme.LightStrong.At(27).In(new(0xffeac99a)) },
                new Label
                {
                    Text = what,
                    Style = Theme.Light.At(27),
                    Grow = 1,
                },
            ],
        };

    /// <summary>
    /// The list drives the row: each entry becomes a medallion with its icon, caption and count of
    /// news, in this order from left to right. The shop is told apart by its icon name and gets a
    /// red face of its own through Theme.Lacquer.
    /// </summary>
    static Stack Bar()
    {
        (string Icon, string Word, int News)[] screens =
        [
            ("cities", "Cities", 0),
            ("armies", "Armies", 3),
            ("reports", "Reports", 5),
            ("inventory", "Items", 1),
            ("clan", "Clan", 0),
            ("shop", "Shop", 0),
        ];
        return new()
        {
            Children =
            [
                new Plate
                {
                    // The plate comes first so that the medallions lie on it. At 78 it is lower
                    // than they are at 112, so with its anchor at the bottom they rise above it.
                    // Six medallions and five gaps take 6 * 112 + 5 * 38 = 862 of the 908 units; a
                    // seventh would need 1012 and so a wider plate.
                    Anchor = Anchor.Bottom,
                    Width = 908,
                    Height = 78,
                    Radius = 24,
                },
                new Row
                {
                    Margin = 4,
                    Gap = 38,
                    Anchor = Anchor.Centre,
                    Children =
                    [
                        .. screens.Select(s =>
                            With(s.News, new Medallion(s.Icon, 112) { Caption = s.Word, Face = s.Icon == "shop" ? Theme.Lacquer : Theme.Walnut })
                        ),
                    ],
                },
            ],
        };
    }
}
