/*
 * Shows controls side by side in several states on a parchment. Build sets two columns; Left fills
 * most of its rows through States, which calls a factory once for each state and lets In pose the
 * result. The currency chips stand as they are, outside this path.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Every control in every state.</summary>
static class MockWidgets
{
    public static Widget Build() =>
        new Panel
        {
            Look = (c, size, _) => Grain.Parchment(c, SKRect.Create(size.X, size.Y), 0),
            Children =
            [
                new Row
                {
                    Margin = 40,
                    Gap = 50,
                    Children = [Left(), Right()],
                },
            ],
        };

    static Label Head(string text) => new() { Text = text, Style = Theme.Heading.At(30) };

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
                States(() => new Medallion("clan", 100)),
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
            ],
        };

    /// <summary>
    /// Takes a factory because each state needs a control of its own: a single instance could hold
    /// only the last pose. Enum.GetValues sorts by value, so Take(4) means the four lowest values
    /// of State, and new or renumbered members change what is shown.
    /// </summary>
    static Row States(Func<Control> make) => new() { Gap = 18, Children = [.. Enum.GetValues<State>().Take(4).Select(s => In(make(), s))] };

    /// <summary>
    /// Keeps Interactable in agreement with the pose: false for Disabled, true for the other
    /// states.
    /// </summary>
    static Control In(Control control, State state)
    {
        control.Grow = 1;
        control.Posing = state;
        control.Interactable = state != State.Disabled;
        return control;
    }

    /// <summary>
    /// Grows into the width that Left, fixed at 930, leaves.
    /// </summary>
    static Column Right() =>
        new()
        {
            Grow = 1,
            Gap = 16,
            Children = [Head("Switch")],
        };
}
