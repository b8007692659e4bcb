/*
 * Lays out the controls on one parchment page for comparison by eye. Build sets two columns side
 * by side: Left has buttons, medallions, currencies and item slots, Right has switches, bars,
 * fields, tabs, rows and a tooltip. States and In put a control into a given state without any
 * input from a player, and the other helpers build the parts that recur. Nothing here reads the
 * game; the numbers and texts are fixed, and the people come from Sample.
 */
namespace Vardholm.Client;

/// <summary>Every control in every state.</summary>
static class WidgetSheet
{
    /// <summary>
    /// Makes new widgets on each call, so no state is carried from one page to the next.
    /// </summary>
    public static Widget Build() =>
        new Panel
        {
            Look = Looks.Parchment,
            Children =
            [
                new Row
                {
                    // Left has a fixed width of 930, and Right grows into what the margins and the
                    // gap leave.
                    Margin = 40,
                    Gap = 50,
                    Children = [Left(), Right()],
                },
            ],
        };

    /// <summary>
    /// One place for the style of the headings, so both columns stay alike.
    /// </summary>
    static Label Head(string text) => new() { Text = text, Style = Theme.Heading.At(30) };

    /// <summary>
    /// Goes from the commonest controls to the special ones. In the row of medallions the first
    /// four show states, and only the first state has a badge count, 7; the others get 0. The four
    /// after them show faces and sizes instead.
    /// </summary>
    static Column Left() =>
        new()
        {
            Width = 930,
            Gap = 16,
            Children =
            [
                States(() => new GoldButton { Text = "Attack", Icon = "attack" }),
                States(() => new PriceButton { Text = "250 <sprite=sapphire>" }),
                States(() => new YesButton { Text = "Confirm" }),
                States(() => new DangerButton { Text = "Destroy", Icon = "bin" }),
                States(() => new PlainButton { Text = "Details", Icon = "info" }),
                Head("Medallions"),
                new Row
                {
                    Gap = 18,
                    Children =
                    [
                        .. Enum.GetValues<State>().Take(4).Select(s => In(new Medallion("clan", 100) { Badge = { Count = s == 0 ? 7 : 0 } }, s)),
                        new Medallion("attack", 100) { Face = Theme.Yellow, Grow = 1 },
                        new Medallion("spyglass", 100) { Face = Theme.Blue, Grow = 1 },
                        new Medallion("cross", 76) { Face = Theme.Walnut, Grow = 1 },
                        new Medallion("back", 76) { Face = Theme.Walnut, Grow = 1 },
                    ],
                },
                Head("Currencies"),
                new Row
                {
                    Gap = 18,
                    Children =
                    [
                        new Chip("gold", "1.24M") { Grow = 1 },
                        new Chip("army", "48.6k") { Grow = 1 },
                        new Chip("sapphire", "2 450") { Grow = 1, Plus = () => { } },
                        new Chip("skydust", "1 860") { Grow = 1 },
                    ],
                },
                new Row
                {
                    Gap = 55,
                    Children =
                    [
                        Item("belt", 0, 1, "army"),
                        Item("bow", 1, 4, "attack"),
                        Item("helmet", 2, 7, "defend"),
                        Item("ring", 3, 10, "gold"),
                        Item("weapon", 4, 13, "attack"),
                    ],
                },
            ],
        };

    /// <summary>
    /// Takes a function and not a control, because each state needs a copy of its own: one control
    /// cannot stand in four places with four poses. Take(4) goes by the order of the enum, so
    /// moving its values changes what is shown, and a state after the fourth is left out.
    /// </summary>
    static Row States(Func<Control> make) => new() { Gap = 18, Children = [.. Enum.GetValues<State>().Take(4).Select(s => In(make(), s))] };

    /// <summary>
    /// Changes the control it is given and returns the same one, so that a call can stand directly
    /// in a list of children.
    /// </summary>
    static Control In(Control control, State state)
    {
        // An equal share for each, which lines up the states of one control across the row.
        control.Grow = 1;
        // Fixes the look, as no pointer or focus is there to bring it about.
        control.Posing = state;
        // Set for each state, so that a control posed as disabled is also closed to input, while
        // the others stay usable.
        control.Interactable = state != State.Disabled;
        return control;
    }

    /// <summary>
    /// Derives the extras from the rarity, so that five slots show different cases: rarity 0 and 1
    /// have no socket, 2 has one, 3 has two and 4 has three. Max keeps rarity 0 from giving -1.
    /// Rarity 1 is the one shown as worn, and 3 the one shown as chosen.
    /// </summary>
    static ItemSlot Item(string icon, int rarity, int level, string family) =>
        new(icon, rarity)
        {
            Level = level,
            Family = family,
            Sockets = Math.Max(0, rarity - 1),
            Gems = [Theme.Blue],
            Worn = rarity == 1,
            Chosen = rarity == 3,
        };

    /// <summary>
    /// Sets most states by hand instead of through States, since a switch, field or slider has
    /// values to show besides its poses. The badge counts have one, two and three digits, to show
    /// how the shape takes wider numbers.
    /// </summary>
    static Column Right() =>
        new()
        {
            Grow = 1,
            Gap = 14,
            Children =
            [
                Head("Switches, badges, levels"),
                new Row
                {
                    Gap = 18,
                    Children =
                    [
                        new Switch { On = true },
                        new Switch(),
                        new Switch { On = true, Interactable = false },
                        new Badge { Count = 3 },
                        new Badge { Count = 12 },
                        new Badge { Count = 120 },
                        new Badge { Text = "!", Face = Theme.Green },
                        new LevelShield(42, 72),
                        new LevelShield(7, 72) { Face = Theme.Red },
                    ],
                },
                Head("Sliders, bars"),
                new Row
                {
                    Gap = 90,
                    Children =
                    [
                        new AmountSlider
                        {
                            // A share of the whole range, like the values of the bars below.
                            Value = .62f,
                            Grow = 1,
                            Margin = 8,
                        },
                        In(new AmountSlider { Value = .3f, Margin = 8 }, State.Disabled),
                    ],
                },
                new Row
                {
                    Gap = 24,
                    Children =
                    [
                        new ProgressBar
                        {
                            // Value and text are given apart and have to be changed together: 12
                            // 480 of 19 500 is .64.
                            Value = .64f,
                            Text = "12 480 / 19 500",
                            Grow = 1,
                        },
                        new ProgressBar
                        {
                            Value = .3f,
                            Text = "2 / 6",
                            Face = Theme.Yellow,
                            Grow = 1,
                        },
                    ],
                },
                Head("Text fields"),
                new Row
                {
                    Gap = 20,
                    Children =
                    [
                        new Field { Hint = "Search", Grow = 1 },
                        In(new Field { Text = "Highwatch" }, State.Focused),
                        new Field
                        {
                            Text = "Hi",
                            Wrong = true,
                            Grow = 1,
                        },
                    ],
                },
                Head("Tabs"),
                new Tabs(new Tab("clan", "Clan"), new Tab("quest", "Quest") { Badge = { Count = 1 } }, new Tab("temple", "Temples")),
                new Row { Gap = 30, Children = [Rows(), Tip()] },
            ],
        };

    /// <summary>
    /// Shows a plain row above a chosen one, so the mark can be compared. The width of 510 leaves
    /// room for the tooltip of 320 beside it.
    /// </summary>
    static Column Rows() =>
        new()
        {
            Width = 510,
            Gap = 14,
            Children = [Row(Sample.Maren, "List row", "Second line", false), Row(Sample.Aldwin, "Row in focus", "The player's own", true)],
        };

    /// <summary>
    /// Shares its name with the widget Row: a call such as Row(who, ...) means this method, while
    /// new Row inside it means the widget.
    /// </summary>
    static Card Row(Person who, string first, string second, bool chosen) =>
        new()
        {
            Height = 100,
            Chosen = chosen,
            Children =
            [
                new Row
                {
                    // Only the column of texts grows, which pushes the button to the right edge
                    // however short the texts are.
                    Margin = 14,
                    Gap = 20,
                    Children =
                    [
                        new Avatar(who, 76) { Level = 25 },
                        new Column
                        {
                            Grow = 1,
                            Align = .5f,
                            Children = [new Label { Text = first, Style = Theme.Strong }, new Label { Text = second, Style = Theme.Small }],
                        },
                        new PlainButton { Text = "Open", Size = ButtonSize.Small },
                    ],
                },
            ],
        };

    /// <summary>
    /// The bold tag in the text shows that a tooltip can mark a part of its sentence.
    /// </summary>
    static Tooltip Tip() =>
        new()
        {
            Title = "Striker",
            Text = "Each level adds <b>+2%</b> to the strength of your attacks.",
            Width = 320,
            Anchor = Anchor.Top,
        };
}
