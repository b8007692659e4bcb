/*
 * Sets the logo, the loading bar with its tip and two corner labels on a painted background. All
 * of it is fixed: nothing here moves the bar on.
 */
namespace Vardholm.Client;

/// <summary>The first picture with the game's name and the loading bar.</summary>
static class MockSplash
{
    public static Widget Build() => new Panel { Look = SplashPicture.Paint, Children = [Logo(), Loading(), .. Corners()] };

    /// <summary>
    /// The gap of -24 draws crest, name and rule into each other. The shield comes second and is
    /// smaller, 150 against 210, so the crossed picture behind it still shows round its edge.
    /// </summary>
    static Column Logo() =>
        new()
        {
            Anchor = new(.13f, .13f),
            Gap = -24,
            Children =
            [
                new Stack { Anchor = Anchor.Centre, Children = [new Icon("attack", 210), new Icon("shield", 150) { Anchor = Anchor.Centre }] },
                new Label { Text = "Vardholm", Style = Theme.Display.At(132) with { EdgeWidth = 20 } },
                new Rule { Dark = true },
            ],
        };

    /// <summary>
    /// Value and Text do not depend on each other, so .7 and 70% must be changed together. Strong
    /// colours the marked word of the tip.
    /// </summary>
    static Column Loading() =>
        new()
        {
            Anchor = new(.5f, .95f),
            Width = 1260,
            Gap = 16,
            Children =
            [
                new JewelBar { Value = .7f, Text = "Loading the map  70%" },
                new Label
                {
                    Text = "<b>Tip:</b> a city wall beats a small army alone. Scout before you march.",
                    Style = Theme.OnMap.At(32) with { Face = Face.Body },
                    Strong = Theme.Gold.Light,
                    Align = .5f,
                },
            ],
        };

    /// <summary>
    /// Build spreads these into the panel's children, where each finds its corner by its own
    /// anchor.
    /// </summary>
    static IEnumerable<Label> Corners() =>
        [
            new()
            {
                Text = "Version 4.1",
                Style = Theme.Light.At(26).In(Theme.CreamSoft),
                Anchor = Anchor.BottomLeft,
                Margin = 16,
            },
            new()
            {
                Text = "ID 7F3A-90C2",
                Style = Theme.Light.At(26).In(Theme.CreamSoft),
                Anchor = Anchor.BottomRight,
                Margin = 16,
            },
        ];
}
