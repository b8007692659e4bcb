/*
 * Lays out an inventory window in three columns from fixed data, with no game state behind it.
 * Build calls Worn, Owned and Detail once each and hands the finished window to SampleMap.Under.
 * Worn and Owned both read the shared items table, so an edit there can change both columns.
 * Detail and Progress use literals of their own, which agree with the first row of that table and
 * have to be changed along with it. Free, Skill, Slot and Bonus each turn a few values into one
 * widget, and none of them depends on an earlier call.
 */
namespace Vardholm.Client;

/// <summary>Worn items and what they give, all owned items, and the chosen one in detail.</summary>
static class MockInventory
{
    /// <summary>
    /// Row order matters: Owned shows the rows as they stand, and Slot takes the first one as
    /// chosen. Gems must not be negative, since Slot passes it to Enumerable.Range, which throws on
    /// a negative count; here it also stays within the number of sockets Slot derives from Rarity.
    /// Xp is a fraction from 0 to 1, so .62 is the "62 / 100" in Progress.
    /// </summary>
    static readonly (string Icon, int Rarity, int Level, string Family, int Gems, float Xp, bool Worn)[] items =
    [
        ("gauntlet", 2, 7, "attack", 1, .62f, false),
        ("amulet", 4, 11, "gold", 2, .2f, true),
        ("axe", 4, 2, "attack", 0, .8f, false),
        ("weapon", 3, 8, "attack", 2, 1, true),
        ("ring", 3, 1, "army", 0, .35f, false),
        ("helmet", 2, 5, "defend", 1, .5f, true),
        ("shield", 2, 3, "defend", 0, .1f, true),
        ("staff", 2, 1, "gold", 0, .9f, false),
        ("gauntlet", 1, 6, "attack", 0, .4f, true),
        ("bow", 1, 4, "attack", 0, .7f, false),
        ("bracelet", 1, 4, "army", 0, .3f, true),
        ("ring", 1, 2, "gold", 0, 0, true),
        ("belt", 0, 3, "army", 0, .55f, true),
        ("boots", 0, 2, "defend", 0, .25f, false),
        ("helmet", 0, 1, "gold", 0, .6f, false),
        ("shield", 0, 1, "defend", 0, 0, false),
    ];

    public static Widget Build() =>
        SampleMap.Under(
            new Window
            {
                Title = "Inventory",
                Close = () => { },
                Page = new Row { Gap = 24, Children = [Worn(), Owned(), Detail()] },
            }
        );

    /// <summary>
    /// Eight rows are marked as worn, and the free place for boots makes nine, so Chunk gives three
    /// full rows of three. One more worn item would begin a fourth row with a single slot. Three
    /// slots of 118 and two gaps of 14 take 382, which fits the 430 card less a margin of 22 on
    /// either side, 386.
    /// </summary>
    static Card Worn()
    {
        // The query is lazy: the slots are made when the spread below runs through it, and a
        // second pass would make a second set of widgets.
        var worn = items.Where(i => i.Worn).Select(i => new ItemSlot(i.Icon, i.Rarity, 118) { Family = i.Family, Level = i.Level });
        return new()
        {
            Width = 430,
            Children =
            [
                new Column
                {
                    Margin = 22,
                    Gap = 12,
                    Children =
                    [
                        new Label
                        {
                            Text = "Worn",
                            Style = Theme.Heading.At(31),
                            Align = .5f,
                        },
                        .. worn.Append<Widget>(Free("boots")).Chunk(3).Select(three => new Row { Gap = 14, Children = three }),
                        new Rule(),
                        Skill("striker", "Striker", "+24%"),
                        Skill("guardian", "Guardian", "+18%"),
                        Skill("recruiter", "Recruiter", "+12%"),
                        Skill("prosperous", "Prosperous", "+9.5%"),
                        new Stack { Grow = 1 },
                        new PlainButton { Text = "Wear the best", Icon = "defend" },
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// The side of 118 has to equal the size Worn passes to ItemSlot, or the free place no longer
    /// matches its neighbours.
    /// </summary>
    static Well Free(string icon) =>
        new()
        {
            Width = 118,
            Height = 118,
            Children =
            [
                new Icon(icon, 78)
                {
                    Grey = true,
                    Opacity = .35f,
                    Anchor = Anchor.Centre,
                },
            ],
        };

    /// <summary>
    /// Puts "skill-" before the icon name, so "striker" becomes "skill-striker"; Bonus does the
    /// same. The value is shown in the gain colour whatever its sign.
    /// </summary>
    static Row Skill(string icon, string name, string value) =>
        new()
        {
            Gap = 16,
            Children =
            [
                new Icon("skill-" + icon, 48),
                new Label
                {
                    Text = name,
                    Style = Theme.Body,
                    Grow = 1,
                },
                new Label { Text = value, Style = Theme.Strong.In(Theme.Gain) },
            ],
        };

    /// <summary>
    /// Chunk cuts the table into lines of four, so sixteen items fill four lines, and a count that
    /// four does not divide leaves a shorter last line. A full line takes 4 × 168 + 3 × 16 = 720.
    /// </summary>
    static Column Owned() =>
        new()
        {
            Grow = 1,
            Gap = 16,
            Children =
            [
                new Row
                {
                    Children =
                    [
                        new Label
                        {
                            // Fixed text: neither this count nor the other figures in this
                            // column's top and bottom rows are worked out from items, so editing
                            // the table leaves them as they are.
                            Text = "38 items",
                            Style = Theme.Heading.At(31),
                            Grow = 1,
                        },
                        new Chip("skydust", "1 860") { Width = 236 },
                    ],
                },
                new Well
                {
                    Grow = 1,
                    Children =
                    [
                        new Scroll
                        {
                            Margin = 3,
                            Bar = Looks.ScrollBar,
                            Children =
                            [
                                new Column
                                {
                                    Margin = 12,
                                    Gap = 16,
                                    Children = [.. items.Chunk(4).Select(four => new Row { Gap = 16, Children = [.. four.Select(Slot)] })],
                                },
                            ],
                        },
                    ],
                },
                new Row
                {
                    Children =
                    [
                        new Label
                        {
                            Text = "12 common to spare",
                            Style = Theme.Body,
                            Grow = 1,
                        },
                        new PlainButton { Text = "Disenchant  +240 <sprite=skydust>", Width = 420 },
                    ],
                },
            ],
        };

    /// <summary>
    /// Sockets are one fewer than the rarity but never below zero: rarity 4 gives 3, while 1 and 0
    /// both give 0. Gems becomes a run of numbers, so 2 gives 1, 2 and 0 gives an empty list.
    /// Chosen compares the tuples member by member, not by position, so an exact copy of the first
    /// row would be marked as well.
    /// </summary>
    static ItemSlot Slot((string Icon, int Rarity, int Level, string Family, int Gems, float Xp, bool Worn) i) =>
        new(i.Icon, i.Rarity, 168)
        {
            Family = i.Family,
            Level = i.Level,
            Experience = i.Xp,
            Sockets = Math.Max(0, i.Rarity - 1),
            Gems = [.. Enumerable.Range(1, i.Gems)],
            Worn = i.Worn,
            Chosen = i == items[0],
        };

    /// <summary>
    /// The rarity of the chosen item stands here in three forms, the word "Epic", the colour
    /// Theme.Rarity[2] and the slot's 2, which must change together. Inside its margins of 24 the
    /// card has 428; the slot of 214 and the gap of 24 leave 190 for Progress.
    /// </summary>
    static Card Detail() =>
        new()
        {
            Width = 476,
            Children =
            [
                new Column
                {
                    Margin = 24,
                    Gap = 10,
                    Children =
                    [
                        new Label
                        {
                            Text = "Storm Gauntlet",
                            Style = Theme.Heading,
                            Align = .5f,
                        },
                        new Label
                        {
                            Text = "Epic gauntlet",
                            Style = Theme.Strong.In(Theme.Rarity[2].Mid),
                            Align = .5f,
                        },
                        new Row { Gap = 24, Children = [new ItemSlot("gauntlet", 2, 214) { Family = "attack" }, Progress()] },
                        Bonus("striker", "Striker", "+18%", "+6"),
                        Bonus("rusher", "Rusher", "+8%", ""),
                        Bonus("scavenger", "Scavenger", "+7%", "-2"),
                        new Stack { Grow = 1 },
                        new GoldButton { Text = "Wear", Size = ButtonSize.Large },
                        new Row
                        {
                            Gap = 14,
                            Children =
                            [
                                new YesButton { Text = "Upgrade  120 <sprite=skydust>", Grow = 1 },
                                new DangerButton { Icon = "bin", Width = 76 },
                            ],
                        },
                    ],
                },
            ],
        };

    /// <summary>
    /// The level is written in both Stars and the label, and the bar's fill and its text are
    /// separate values too, so neither of a pair follows when the other is edited.
    /// </summary>
    static Column Progress() =>
        new()
        {
            Grow = 1,
            Gap = 6,
            Children =
            [
                new Stars(7, 42),
                new Label
                {
                    Text = "Level 7",
                    Style = Theme.Strong,
                    Align = .5f,
                },
                new ProgressBar { Value = .62f, Text = "62 / 100" },
                new Row
                {
                    Children =
                    [
                        new Label
                        {
                            Text = "Gem",
                            Style = Theme.Small,
                            Grow = 1,
                        },
                        new ItemSlot("gem", 1, 74),
                    ],
                },
            ],
        };

    /// <summary>
    /// The sign in change decides both colour and icon: "+6" gives Gain and "gain", "-2" gives Loss
    /// and "loss", and an empty string means there is no difference to show. A bare "6" would count
    /// as a loss, so callers must write the plus.
    /// </summary>
    static Well Bonus(string icon, string name, string value, string change)
    {
        var row = new Row
        {
            Margin = 12,
            Gap = 12,
            Children =
            [
                new Icon("skill-" + icon, 48),
                new Label
                {
                    Text = name,
                    Style = Theme.Body,
                    Grow = 1,
                },
                new Label { Text = value, Style = Theme.Strong.At(32) },
            ],
        };
        // The list pattern looks at the first character only and is simply false for an empty
        // string, where change[0] would throw.
        bool up = change is ['+', ..];
        // Added even when change is empty, so its width of 44 is part of each bonus line.
        row.Add(
            new Label
            {
                Text = change,
                Style = Theme.Strong.In(up ? Theme.Gain : Theme.Loss),
                Width = 44,
                Align = 1,
            }
        );
        // The empty case has to be tested first: up is false for it too, so it would otherwise end
        // up as "loss".
        row.Add(
            new Icon(
                change == "" ? ""
                    : up ? "gain"
                    : "loss",
                28
            )
        );
        return new() { Height = 78, Children = [row] };
    }
}
