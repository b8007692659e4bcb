/*
 * Lays out the fresh start as two pages in one stack: the offer with its price, and the
 * confirmation with the name field. Layout wires the buttons and fills both columns, while
 * Balance, Side and Thing build the two cards of losses and keepings from pairs of icon and text
 * key. Price, question, explanation and city picture stay empty here, because OnEnable sets them
 * at each opening. Layout is meant to run once for each instance: it adds rows to columns held in
 * fields, and a second run would add them again.
 */
namespace Vardholm.Client;

partial class PlayerProgressReset
{
    readonly Label question = new()
    {
        Style = Theme.Strong,
        Align = .5f,
        Lines = 3,
    };
    readonly RTTScript cityPreview = new() { Margin = 8 };
    /// <summary>
    /// Made without a key, since its text is put together in OnEnable and may end with a line about
    /// the season.
    /// </summary>
    readonly Prose explanation = new("");
    readonly OwnNameField playerNameConfirmationIF = new() { Name = "ResetNameField" };
    readonly PriceButton resetBtn = new()
    {
        Name = "ResetButton",
        Size = ButtonSize.Large,
        Width = 560,
        Anchor = Anchor.Top,
    };
    readonly DangerButton confirmationBtn = new()
    {
        Name = "ConfirmResetButton",
        Size = ButtonSize.Large,
        Width = 560,
        Anchor = Anchor.Top,
    };
    /// <summary>
    /// Both pages come from the same maker, so they share width and place and the view does not
    /// shift when one replaces the other.
    /// </summary>
    readonly Column resetInfoPanel = Page(),
        confirmationPanel = Page();

    /// <summary>A page of the player's screen.</summary>
    public Widget Layout()
    {
        resetBtn.Clicked = ClicReset;
        confirmationBtn.Clicked = ClicConfirmReset;
        foreach (
            var row in new Widget[]
            {
                new Place("") { Height = 300, Children = [cityPreview] },
                explanation,
                Balance(),
                resetBtn,
            }
        )
            resetInfoPanel.Add(row);
        foreach (var row in new Widget[] { question, playerNameConfirmationIF, confirmationBtn })
            confirmationPanel.Add(row);
        // Both columns lie in the same stack, so exactly one of them may be active; Turn sees to
        // that before the page is used.
        return new Stack
        {
            Name = "PlayerProgressReset",
            Active = false,
            Components = [this],
            Children = [resetInfoPanel, confirmationPanel],
        };
    }

    /// <summary>What goes beside what stays.</summary>
    static Row Balance() =>
        new()
        {
            Gap = 24,
            Children =
            [
                Side(
                    "VH_RESET_LOST",
                    "loss",
                    ("cities", "VH_HUD_CITIES"),
                    ("star", "VH_CITIES_LEVEL"),
                    ("skills", "VH_SKILLS_TITLE"),
                    ("templar", "VH_CITY_TEMPLARS")
                ),
                Side(
                    "VH_RESET_KEPT",
                    "check",
                    ("profile", "VH_CITIES_NAME"),
                    ("clan", "VH_HUD_CLAN"),
                    ("sapphire", "VH_SAPPHIRES"),
                    ("inventory", "VH_HUD_ITEMS")
                ),
            ],
        };

    /// <summary>
    /// The card grows with the number of its things, so that each thing gets about the same width
    /// on either side. Four against four gives equal halves; a fifth on one side would make it five
    /// to four.
    /// </summary>
    static Card Side(string title, string sign, params (string Icon, string Key)[] things) =>
        new()
        {
            Grow = things.Length,
            Children =
            [
                new Column
                {
                    Margin = 22,
                    Gap = 18,
                    Children =
                    [
                        new Row
                        {
                            Gap = 12,
                            Children =
                            [
                                new Icon(sign, 44),
                                new Label
                                {
                                    Key = title,
                                    Style = Theme.Heading.At(34),
                                    Grow = 1,
                                },
                            ],
                        },
                        new Row { Children = [.. things.Select(thing => Thing(thing.Icon, thing.Key))] },
                    ],
                },
            ],
        };

    /// <summary>
    /// Each thing grows by one, so the things of a card stand in columns of equal width whatever
    /// the length of their texts.
    /// </summary>
    static Column Thing(string icon, string key) =>
        new()
        {
            Grow = 1,
            Gap = 8,
            Children =
            [
                new Icon(icon, 92) { Anchor = Anchor.Top },
                new Label
                {
                    Key = key,
                    Style = Theme.Strong,
                    Align = .5f,
                },
            ],
        };

    /// <summary>
    /// Returns a new column at each call, because each page holds rows of its own.
    /// </summary>
    static Column Page() =>
        new()
        {
            Gap = 24,
            Width = 1300,
            Anchor = Anchor.Centre,
        };
}
