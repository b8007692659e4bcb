/*
 * Draws a sample of the window that confirms an attack, over the map and the parts of MockHud.
 * Build stacks five blocks in one column: the two sides with the city between them, the soldiers
 * to send, four facts, a remark and the decision. Each block comes from a method of its own, with
 * Side and Fact as the repeated pieces. The figures are fixed texts and nothing is computed, so
 * numbers that belong together have to be changed together.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Last look before an army marches: who against whom, how many, how long, what it brings.</summary>
static class MockAttack
{
    /// <summary>
    /// The parts of the HUD are passed as what lies beneath the window, so the picture shows the
    /// window as it would stand over the running game. Close does nothing.
    /// </summary>
    public static Widget Build() =>
        SampleMap.Under(
            new Window
            {
                Width = 1540,
                Height = 926,
                Title = "Attack",
                Close = () => { },
                Page = new Column { Gap = 18, Children = [Sides(), Soldiers(), Facts(), Remark(), Decision()] },
            },
            MockHud.Parts()
        );

    /// <summary>
    /// Attacker, city, defender. The city column has a fixed width of 440 and the two sides grow,
    /// so they share the rest equally and the city stays in the middle. The negative gap of that
    /// column pulls the name plate 30 units up over the picture.
    /// </summary>
    static Row Sides() =>
        new()
        {
            Height = 256,
            Children =
            [
                Side(Sample.Aldwin, "Aldwin", 27, "8.42k", Sample.Ours, false),
                new Column
                {
                    Width = 440,
                    Gap = -30,
                    Children =
                    [
                        new Place("place-city-red")
                        {
                            // Takes the height that the name plate leaves over, as it is the one
                            // growing child of its column.
                            Dusk = true,
                            Grow = 1,
                            Children =
                            [
                                new LevelShield(38, 78)
                                {
                                    // Red like the picture of the enemy city. Move shifts the
                                    // shield 30 and 24 units away from the corner it is anchored
                                    // to.
                                    Face = Theme.Red,
                                    Anchor = Anchor.TopLeft,
                                    Move = new(-30, -24),
                                },
                            ],
                        },
                        new Plate
                        {
                            Width = 380,
                            Height = 60,
                            Children =
                            [
                                new Label
                                {
                                    Text = "Ravenmoor",
                                    Style = Theme.HeadingLight.At(30),
                                    Align = .5f,
                                },
                            ],
                        },
                    ],
                },
                Side(Sample.Gruk, "Gruk Ironjaw", 31, "13.1k", Sample.Theirs, true),
            ],
        };

    /// <summary>
    /// One side of the fight. With right set, the same pieces are mirrored: reversed order,
    /// alignment at the far end and another frame for the avatar, so both sides face the city.
    /// </summary>
    static Column Side(Person who, string name, int level, string valour, Standard standard, bool right)
    {
        // Written in the order of the left side, from the outer edge inwards: banner, avatar,
        // valour. The right side shows valour, avatar, banner, so that the banner is at the outer
        // edge there too.
        Widget[] row =
        [
            new Banner(standard, 168),
            new Avatar(who, 168) { Level = level, Frame = right ? Theme.Rarity[3] : Theme.Gold },
            new Column
            {
                Align = .5f,
                Children =
                [
                    new Icon("valour", 76) { Anchor = Anchor.Centre },
                    new Label
                    {
                        Text = valour,
                        Style = Theme.Strong.At(34),
                        Align = .5f,
                    },
                ],
            },
        ];
        // Grow makes both sides equally wide whatever the length of their names; without it the
        // city would move off the middle.
        return new()
        {
            Grow = 1,
            Gap = 14,
            Children =
            [
                new Row
                {
                    // Align 1 packs the row against the right edge, 0 against the left. Reverse
                    // leaves the array as it is, and the spread collects the turned order into a
                    // new list of children.
                    Gap = 24,
                    Align = right ? 1 : 0,
                    Children = right ? [.. row.Reverse()] : row,
                },
                new Label
                {
                    Text = name,
                    Style = Theme.Heading.At(30),
                    Align = right ? 1 : 0,
                },
            ],
        };
    }

    /// <summary>
    /// The amount to send, as a figure and as a slider. The two are not connected: 12.4k of 18.6k
    /// is .667, which is the value given to the slider, so a new amount needs both changed.
    /// </summary>
    static Card Soldiers() =>
        new()
        {
            Height = 190,
            Children =
            [
                new Column
                {
                    Margin = 20,
                    Children =
                    [
                        new Row
                        {
                            // The first label grows and thereby pushes the chosen amount and the
                            // total to the right edge.
                            Gap = 14,
                            Children =
                            [
                                new Label
                                {
                                    Text = "Soldiers to send",
                                    Style = Theme.Body,
                                    Grow = 1,
                                },
                                new Label { Text = "<sprite=army> 12.4k", Style = Theme.Figure.At(50) },
                                new Label { Text = "/ 18.6k", Style = Theme.Body.In(Theme.InkSoft) },
                            ],
                        },
                        new Row
                        {
                            Grow = 1,
                            Gap = 48,
                            Children =
                            [
                                new Medallion("minus", 76) { Face = Theme.Walnut },
                                new AmountSlider { Value = .667f, Grow = 1 },
                                new Medallion("plus", 76) { Face = Theme.Walnut },
                            ],
                        },
                    ],
                },
            ],
        };

    /// <summary>
    /// Four cards that each grow by the same share, so they are equally wide. The height is set
    /// here for the whole row, not in Fact.
    /// </summary>
    static Row Facts() =>
        new()
        {
            Gap = 16,
            Height = 124,
            Children =
            [
                Fact("clock", "Travel time", "4m 12s", Theme.Ink),
                Fact("attack", "Your attack", "16.6k", Theme.Gain),
                Fact("defend", "Their defence", "8.72k", Theme.Ink),
                Fact("xp", "Expected XP", "+11.8k", Theme.Ink),
            ],
        };

    /// <summary>
    /// A card with an icon, a name and a value below it. The colour applies to the value alone; the
    /// attack gets Theme.Gain to stand out from the others in ink.
    /// </summary>
    static Card Fact(string icon, string name, string value, SKColor colour) =>
        new()
        {
            Grow = 1,
            Children =
            [
                new Row
                {
                    // Of the 124 units of height that Facts gives, the margin of 20 on both sides
                    // leaves 84, enough for the icon of 76. A lower row needs a smaller icon or
                    // margin.
                    Margin = 20,
                    Gap = 14,
                    Children =
                    [
                        new Icon(icon, 76),
                        new Column
                        {
                            Grow = 1,
                            Align = .5f,
                            Children = [new Label { Text = name, Style = Theme.Small }, new Label { Text = value, Style = Theme.Figure.In(colour) }],
                        },
                    ],
                },
            ],
        };

    /// <summary>
    /// The label takes all the width beside the icon, so a longer remark has the whole row before
    /// it runs out of room.
    /// </summary>
    static Row Remark() =>
        new()
        {
            Gap = 12,
            Children =
            [
                new Icon("star", 44),
                new Label
                {
                    Text = "Strong opponent: <b>150% XP</b>. The wall counts again in <b>1h 20m</b>.",
                    Style = Theme.Body,
                    Strong = Theme.Gain,
                    Grow = 1,
                },
            ],
        };

    /// <summary>
    /// Switch and label stand at the left, the button at the right edge, because the label between
    /// them takes the free width.
    /// </summary>
    static Row Decision() =>
        new()
        {
            Gap = 20,
            Children =
            [
                new Switch { On = true },
                new Label
                {
                    Text = "Tell me when they arrive",
                    Style = Theme.Body,
                    Grow = 1,
                },
                new GoldButton
                {
                    Text = "Attack",
                    Icon = "attack",
                    Size = ButtonSize.Large,
                    Width = 440,
                },
            ],
        };
}
