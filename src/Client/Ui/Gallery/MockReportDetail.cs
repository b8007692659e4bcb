/*
 * Lays out one finished battle as a window with two columns, written entirely in literals. Build
 * puts Battle beside Gains, whose Grow values of 5 and 2.5 weigh them two to one. Battle stacks
 * Fighters, four calls of Line and the totals; Gains lists the experience through Sum, then the
 * items won and a tip. Nothing is computed, yet the figures agree across the methods: the lines
 * add up to the totals, and the beaten soldiers and the wall come back in Gains. Whoever changes
 * one figure has to carry it through by hand.
 */
namespace Vardholm.Client;

/// <summary>One battle report in full: how the strength adds up, and what it brought.</summary>
static class MockReportDetail
{
    public static Widget Build() =>
        SampleMap.Under(
            new Window
            {
                Title = "Victory at Ravenmoor",
                Close = () => { },
                Back = () => { },
                Page = new Row
                {
                    Gap = 28,
                    Margin = 8,
                    Children = [Battle(), Gains()],
                },
            }
        );

    /// <summary>
    /// Left figures belong to Aldwin, right ones to Gruk Ironjaw. On the left, 34% of 12.4k is
    /// 4.216k, and together they make 16.6k. On the right, 18% of 5.20k is 936 and 114% of it is
    /// 5.928k; with 3.52k for the wall the sum is about 15.58k, shown as 15.5k. Digits are cut off,
    /// not rounded, so new figures should keep to that. A dash stands where a line adds nothing for
    /// that side. The first argument alternates between 0 and 1, so that neighbouring lines get
    /// different backings.
    /// </summary>
    static Column Battle() =>
        new()
        {
            Grow = 5,
            Gap = 12,
            Children =
            [
                Fighters(),
                Line(0, "12.4k", "army", "Soldiers", "5.20k"),
                Line(1, "+34%   4.21k", "skills", "Skills and temples", "936   +18%"),
                Line(0, "–", "city", "City bonus, level 38", "5.92k   +114%"),
                Line(1, "–", "wall", "Wall", "3.52k"),
                new Plate
                {
                    Height = 108,
                    Children =
                    [
                        new Row
                        {
                            Margin = 32,
                            Children =
                            [
                                new Label
                                {
                                    // The colours are written in, not chosen by comparing the two
                                    // totals, so swapping the figures would leave GainLight on the
                                    // left and LossLight on the right.
                                    Text = "16.6k",
                                    Style = Theme.LightStrong.At(50).In(Theme.GainLight),
                                    Grow = 1,
                                },
                                new Label { Text = "Total strength", Style = Theme.HeadingLight },
                                new Label
                                {
                                    Text = "15.5k",
                                    Style = Theme.LightStrong.At(50).In(Theme.LossLight),
                                    Align = 1,
                                    Grow = 1,
                                },
                            ],
                        },
                    ],
                },
                new Row
                {
                    Gap = 20,
                    Children =
                    [
                        new PlainButton
                        {
                            Text = "Show on map",
                            Icon = "focus",
                            Width = 350,
                        },
                        new PlainButton
                        {
                            Text = "Save picture",
                            Icon = "camera",
                            Width = 350,
                        },
                    ],
                },
            ],
        };

    /// <summary>
    /// The height of 210 less a margin of 24 above and below leaves 162, enough for the 150 icon
    /// and the avatars of 136. The children are in mirrored order around that icon: avatar, text,
    /// icon, text, avatar.
    /// </summary>
    static Card Fighters() =>
        new()
        {
            Height = 210,
            Grow = 1,
            Children =
            [
                new Row
                {
                    Margin = 24,
                    Gap = 20,
                    Children =
                    [
                        new Avatar(Sample.Aldwin, 136) { Level = 27 },
                        Fighter("Aldwin", "Order of the Ash", "12.4k <sprite=arrow-right> 8.55k <sprite=army>", 0),
                        new Icon("victory", 150),
                        Fighter("Gruk Ironjaw", "Iron Tusk", "5.20k <sprite=arrow-right> 0 <sprite=army>", 1),
                        new Avatar(Sample.Gruk, 136) { Level = 31, Frame = Theme.Rarity[3] },
                    ],
                },
            ],
        };

    /// <summary>
    /// The align value goes to all three labels, 0 for the left fighter and 1 for the right, so
    /// each block of text lies towards its own avatar. The column's own Align is a separate setting
    /// and stays .5 for both. The army text comes as finished markup, and its first number has to
    /// match the "Soldiers" line in Battle.
    /// </summary>
    static Column Fighter(string name, string clan, string army, float align) =>
        new()
        {
            Grow = 1,
            Align = .5f,
            Gap = 4,
            Children =
            [
                new Label
                {
                    Text = name,
                    Style = Theme.Heading.At(30),
                    Align = align,
                },
                new Label
                {
                    Text = clan,
                    Style = Theme.Small,
                    Align = align,
                },
                new Label
                {
                    Text = army,
                    Style = Theme.Strong,
                    Align = align,
                },
            ],
        };

    /// <summary>
    /// Both side texts are shown as passed, with nothing parsed or added up. Callers write the
    /// percentage on the outer side, "+34%   4.21k" on the left and "936   +18%" on the right, so
    /// that the amounts face the middle. The two side labels have the same Grow, which gives both
    /// sides equal weight around the name.
    /// </summary>
    static Stack Line(int tone, string mine, string icon, string name, string theirs)
    {
        // The row sets no Gap, so the empty stack of 12 is what keeps the icon and the name apart.
        var row = new Row
        {
            Margin = 20,
            Children =
            [
                new Label
                {
                    Text = mine,
                    Style = Theme.Strong,
                    Grow = 1,
                },
                new Icon(icon, 44),
                new Stack { Width = 12 },
                new Label { Text = name, Style = Theme.Body },
                new Label
                {
                    Text = theirs,
                    Style = Theme.Strong,
                    Align = 1,
                    Grow = 1,
                },
            ],
        };
        // Only 0 gives a Card; any other tone gives a Well. The height is written in both branches
        // and has to stay equal, or the lines would differ in height by tone.
        return tone == 0 ? new Card { Height = 88, Children = [row] } : new Well { Height = 88, Children = [row] };
    }

    /// <summary>
    /// The experience at the top is the sum of the four rows below the rule: 5 200 + 220 + 3 522 +
    /// 4 471 = 13 413, shown as 13.4k. The last of them is the extra half that 150% brings: the
    /// first three make 8 942, and half of that is 4 471. The 5 200 and 3 522 are the 5.20k and
    /// 3.52k of Battle written out, so they change together.
    /// </summary>
    static Column Gains() =>
        new()
        {
            Grow = 2.5f,
            Gap = 16,
            Children =
            [
                new Card
                {
                    // Of the three blocks in this column only this card has Grow, so it is the one
                    // that takes up spare height.
                    Grow = 1,
                    Children =
                    [
                        new Column
                        {
                            Margin = 24,
                            Gap = 18,
                            Children =
                            [
                                Sum("Experience", Theme.Heading.At(31), "<sprite=xp> 13.4k", Theme.Figure),
                                new Rule(),
                                Sum("Soldiers beaten", Theme.Body, "5 200", Theme.Strong),
                                Sum("Soldiers lost", Theme.Body, "220", Theme.Strong),
                                Sum("Wall", Theme.Body, "3 522", Theme.Strong),
                                Sum("Strong opponent 150%", Theme.Body, "+4 471", Theme.Strong.In(Theme.Gain)),
                            ],
                        },
                    ],
                },
                new Card
                {
                    Children =
                    [
                        new Column
                        {
                            // These slots pass no size, and the boots no rarity either, so those
                            // values come from ItemSlot's defaults.
                            Margin = 24,
                            Gap = 14,
                            Children =
                            [
                                new Label { Text = "Items won", Style = Theme.Heading.At(31) },
                                new Row
                                {
                                    Gap = 22,
                                    Children =
                                    [
                                        new ItemSlot("gauntlet", 2) { Family = "attack" },
                                        new ItemSlot("ring", 1) { Family = "gold" },
                                        new ItemSlot("boots") { Family = "army" },
                                    ],
                                },
                            ],
                        },
                    ],
                },
                new Plate
                {
                    Children =
                    [
                        new Row
                        {
                            Margin = 22,
                            Gap = 22,
                            Children =
                            [
                                new Icon("temple-attack", 92),
                                new Label
                                {
                                    Text = "<b>Tip:</b> hold an attack temple with your clan. Every member then strikes harder.",
                                    Style = Theme.Light,
                                    Strong = Theme.Gold.Light,
                                    Lines = 0,
                                    Grow = 1,
                                },
                            ],
                        },
                    ],
                },
            ],
        };

    /// <summary>
    /// Takes two styles because the halves of a row can differ: "Strong opponent 150%" is in Body
    /// while its figure is in the gain colour. The name has Grow and so pushes the value to the far
    /// end of the row. Sprites and the spaces between digits must already be in the value.
    /// </summary>
    static Row Sum(string name, TextStyle style, string value, TextStyle figure) =>
        new()
        {
            Children =
            [
                new Label
                {
                    Text = name,
                    Style = style,
                    Grow = 1,
                },
                new Label { Text = value, Style = figure },
            ],
        };
}
