/*
 * Builds a still scene of an own city in focus, from fixed texts and numbers. Build stacks the
 * sample map, a piece of the HUD, the ring and the card. Ring holds the circle, the city and its
 * name, and spreads the actions round them by anchor, each made by Act. Card shows the gains of
 * the next level in a window, one Fact to a row. Name, level and cost are written out in more than
 * one place, so a change to one must be repeated in the others for the picture to agree.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The ring round an own city, and the card of the city in focus beside it.</summary>
static class MockRing
{
    /// <summary>
    /// The children run from back to front: the map comes first so that ring and card lie over it.
    /// Take(1) leaves out whatever else MockHud.Top yields.
    /// </summary>
    public static Widget Build() => new Stack { Children = [new SampleMap(), .. MockHud.Top().Take(1), Ring(), Card()] };

    /// <summary>
    /// Anchors are fractions of the panel: 0 is the left or top edge, .5 the middle, 1 the right or
    /// bottom edge. Thus "Level up" stands at the left edge, 42% of the way down. The circle's
    /// rectangle is in the panel's own units, so it has to change along with Width and Height: its
    /// middle is 110 + 540 / 2 = 380 across, half of 760, and 140 + 520 / 2 = 400 down, 10 below
    /// half of 780.
    /// </summary>
    static Panel Ring() =>
        new()
        {
            Width = 760,
            Height = 780,
            Anchor = new(.22f, .78f),
            Children =
            [
                new Drawing((c, size) => Circle(c, SKRect.Create(110, 140, 540, 520))),
                new Icon("place-city", 380) { Anchor = new(.5f, .5f) },
                Name(),
                Act("level-up", 148, "Level up", "17.6k <sprite=gold>", Theme.Yellow, new(0, .42f)),
                Act("attack", 148, "Attack", "", Theme.Yellow, new(1, .4f)),
                Act("spyglass", 120, "Scout all", "5 <sprite=sapphire>", Theme.Blue, new(.12f, .93f)),
                Act("regroup", 120, "Regroup", "5 <sprite=sapphire>", Theme.Blue, new(.88f, .93f)),
                Act("info", 104, "Details", "", Theme.Walnut, new(.5f, 1)),
            ],
        };

    /// <summary>
    /// The rectangle bounds the oval, which at 540 by 520 is a little wider than high. The glow is
    /// painted before the outlines so that it stays behind them.
    /// </summary>
    static void Circle(SKCanvas c, SKRect r)
    {
        Brush.Glow(c, new(r.MidX, r.MidY), 420, new(255, 238, 170, 130));
        // The builder only collects the shape; Detach hands it over as a path that this method
        // owns, so both are disposed when it ends.
        using var b = new SKPathBuilder();
        b.AddOval(r);
        using var ring = b.Detach();
        // Both strokes follow the same path. The dark one, partly see-through with an alpha of
        // 0xb8, is 17 wide and the gold one over it 9, which leaves a dark rim of (17 - 9) / 2 = 4
        // on either side. In the other order the dark would lie over the gold.
        Brush.Line(c, ring, 17, new(0xb81f1008));
        Brush.Line(c, ring, 9, Theme.Gold.Light, Theme.Gold.Dark);
    }

    static Stack Name() => new() { Anchor = Anchor.Top, Children = [Title(), new Banner(Sample.Ours, 138) { Anchor = Anchor.Left }] };

    /// <summary>
    /// The gap of -36 makes neighbours overlap. The empty 80 in front puts the plate at 80 - 36 =
    /// 44, which leaves the left end to the banner, and the shield begins at 44 + 472 - 36 = 480,
    /// over the plate's right end.
    /// </summary>
    static Row Title() =>
        new()
        {
            Gap = -36,
            Children =
            [
                new Stack { Width = 80 },
                new Plate
                {
                    Width = 472,
                    Height = 128,
                    Children =
                    [
                        new Column
                        {
                            Margin = 20,
                            Gap = 4,
                            Children =
                            [
                                new Row
                                {
                                    // The empty 54 keeps the text clear of the banner; the row
                                    // below begins with the same width, so both texts start in
                                    // line.
                                    Children =
                                    [
                                        new Stack { Width = 54 },
                                        new Label
                                        {
                                            Text = "Highwatch",
                                            Style = Theme.HeadingLight,
                                            Grow = 1,
                                        },
                                    ],
                                },
                                new Row
                                {
                                    Children =
                                    [
                                        new Stack { Width = 54 },
                                        new Label
                                        {
                                            Text = "Aldwin",
                                            Style = Theme.Light,
                                            Grow = 1,
                                        },
                                        new Label { Text = "18.6k <sprite=army>", Style = Theme.LightStrong.At(32) },
                                        new Stack { Width = 30 },
                                    ],
                                },
                            ],
                        },
                    ],
                },
                new LevelShield(42, 92),
            ],
        };

    /// <summary>A medallion standing on its name, with the price below.</summary>
    static Column Act(string icon, float size, string word, string price, Ramp face, Anchor anchor)
    {
        var lines = new Column
        {
            Margin = 14,
            Children =
            [
                new Label
                {
                    Text = word,
                    Style = Theme.LightStrong,
                    Align = .5f,
                },
            ],
        };
        // An empty price, as for "Attack" and "Details", adds no label, so the plate holds one
        // line and no blank one beneath it.
        if (price != "")
            lines.Add(
                new Label
                {
                    Text = price,
                    Style = Theme.LightStrong.In(Theme.Gold.Light),
                    Align = .5f,
                }
            );
        // The gap of -14 pulls the plate up over the foot of the medallion.
        return new()
        {
            Anchor = anchor,
            Gap = -14,
            Children = [new Medallion(icon, size) { Face = face, Anchor = Anchor.Centre }, new Plate { Anchor = Anchor.Centre, Children = [lines] }],
        };
    }

    static Window Card() =>
        new()
        {
            Anchor = new(.97f, .7f),
            Width = 660,
            Height = 830,
            Title = "Highwatch",
            Close = () => { },
            Page = new Column
            {
                Gap = 10,
                Children =
                [
                    new Place
                    {
                        Height = 220,
                        Grow = 1,
                        Children =
                        [
                            new LevelShield(42, 84) { Anchor = Anchor.TopLeft, Margin = 6 },
                            new PlainButton
                            {
                                Icon = "quill",
                                Size = ButtonSize.Small,
                                Width = 66,
                                Anchor = Anchor.BottomRight,
                                Margin = 14,
                            },
                        ],
                    },
                    Fact("wall", "Wall", "6.16k", "+924"),
                    Fact("defend", "Defence", "126%", "+3%"),
                    Fact("army", "Soldiers", "497/h", "+49/h"),
                    Fact("gold", "Gold", "497/h", "+49/h"),
                    new Label
                    {
                        Text = "Gains at level 43",
                        Style = Theme.Small,
                        Align = .5f,
                    },
                    new GoldButton { Text = "Level up  17.6k <sprite=gold>", Size = ButtonSize.Large },
                ],
            },
        };

    /// <summary>
    /// The three texts have the same Grow and so share the spare width alike, which keeps the
    /// figures of all rows under each other. Value and gain are finished texts: sign and unit come
    /// from the caller, and nothing is added up.
    /// </summary>
    static Card Fact(string icon, string name, string value, string gain) =>
        new()
        {
            Height = 72,
            Children =
            [
                new Row
                {
                    Margin = 10,
                    Gap = 14,
                    Children =
                    [
                        new Icon(icon, 52),
                        new Label
                        {
                            Text = name,
                            Style = Theme.Body,
                            Grow = 2,
                        },
                        new Label
                        {
                            Text = value,
                            Style = Theme.Figure.At(36),
                            Align = 1,
                            Grow = 2,
                        },
                        new Label
                        {
                            Text = gain,
                            Style = Theme.Strong.In(Theme.Gain),
                            Align = 1,
                            Grow = 2,
                        },
                        new Icon("gain", 30),
                    ],
                },
            ],
        };
}
