/*
 * Lays a shop window over the sample map, with fixed goods and prices. Build asks Top for the tabs
 * and the chip of sapphires, and Offers for three columns: the bundle, two shelves and the
 * advisors. Bundle, Offer and Advisor each make a card from a stage with a picture, a name and a
 * price button, and Shelf lines such cards up. No price or discount is computed here, so price,
 * old price and percentage have to be kept in step by hand.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Offers in sections; the tabs jump along them.</summary>
static class MockShop
{
    /// <summary>
    /// Close is an empty action, so using it changes nothing in the scene. Offers has Grow = 1 and
    /// takes the height of the page that Top leaves.
    /// </summary>
    public static Widget Build() =>
        SampleMap.Under(
            new Window
            {
                Title = "Shop",
                Dark = true,
                Close = () => { },
                Page = new Column { Gap = 20, Children = [Top(), Offers()] },
            }
        );

    /// <summary>
    /// Badge = { Count = 2 } sets a value on the badge that the tab already has and creates none,
    /// so a Tab must come out of its constructor with a badge. The chip is fixed at 266 and the
    /// tabs grow into the rest of the row.
    /// </summary>
    static Row Top() =>
        new()
        {
            Gap = 24,
            Children =
            [
                new Tabs(
                    new Tab("star", "Best offers"),
                    new Tab("chest", "Chests") { Badge = { Count = 2 } },
                    new Tab("commander", "Advisors"),
                    new Tab("city", "City skins"),
                    new Tab("sapphire", "Sapphires")
                )
                {
                    Grow = 1,
                },
                new Chip("sapphire", "2 450") { Width = 266, Plus = () => { } },
            ],
        };

    /// <summary>
    /// The outer columns are fixed and the middle one grows: 540 for the bundle, 370 for the
    /// advisors and two gaps of 24 make 958, and the shelves get what is left of the width.
    /// </summary>
    static Row Offers() =>
        new()
        {
            Grow = 1,
            Gap = 24,
            Children =
            [
                Bundle(),
                new Column
                {
                    Grow = 1,
                    Gap = 20,
                    Children =
                    [
                        Shelf(
                            Offer("chest", "X1", "Chest", 60, 0, 0),
                            Offer("chest", "X5", "Chests", 225, 25, 1),
                            Offer("chest-big", "X1", "Great chest", 500, 0, 3)
                        ),
                        Shelf(
                            Offer("box", "X5", "Boxes", 225, 25, 1),
                            Offer("case", "X5", "Loot cases", 225, 25, 2),
                            Offer("case-big", "X1", "Great case", 500, 0, 4)
                        ),
                    ],
                },
                new Column
                {
                    Width = 370,
                    Gap = 20,
                    Children = [Advisor("weapon-master", "Weapon master"), Advisor("commander", "Commander")],
                },
            ],
        };

    /// <summary>
    /// The cards stand in the order of the arguments. They divide the shelf evenly because Offer
    /// gives each of them Grow = 1; a card without it would not take its share.
    /// </summary>
    static Row Shelf(params Card[] offers) =>
        new()
        {
            Grow = 1,
            Gap = 16,
            Children = offers,
        };

    /// <summary>
    /// The price is the one to pay, with the sale already taken off; the sale only labels the
    /// ribbon. Five chests at 60 would be 300, and 25% less gives the 225 that is passed in. The
    /// rarity is an index into Theme.Rarity and must lie within it; the calls here use 0 to 4.
    /// </summary>
    static Card Offer(string icon, string count, string name, int price, int sale, int rarity)
    {
        var card = new Card
        {
            Grow = 1,
            Children =
            [
                new Column
                {
                    Margin = 12,
                    Gap = 8,
                    Children =
                    [
                        new Stage(icon)
                        {
                            // The rarity shows in this light alone; name and button look the same
                            // for all offers.
                            Light = Theme.Rarity[rarity],
                            Grow = 1,
                            Height = 40,
                            Children =
                            [
                                new Label
                                {
                                    Text = count,
                                    Style = Theme.OnMap.At(42),
                                    Anchor = Anchor.TopLeft,
                                    Margin = 8,
                                },
                            ],
                        },
                        new Label
                        {
                            Text = name,
                            Style = Theme.Strong,
                            Align = .5f,
                        },
                        new PriceButton { Text = $"{price} <sprite=sapphire>" },
                    ],
                },
            ],
        };
        // A sale of 0 means no ribbon. It is added after the column so that it lies on top, and
        // Move takes it 8 to the right and 22 down from the corner, a little over the card's edge.
        if (sale > 0)
            card.Add(new Ribbon($"-{sale}%") { Anchor = Anchor.TopRight, Move = new(8, 22) });
        return card;
    }

    /// <summary>
    /// Term and price are the same for both advisors, so only picture and name are passed in.
    /// </summary>
    static Card Advisor(string icon, string name) =>
        new()
        {
            Grow = 1,
            Children =
            [
                new Column
                {
                    Margin = 12,
                    Gap = 4,
                    Children =
                    [
                        new Stage(icon) { Grow = 1, Height = 40 },
                        new Label
                        {
                            Text = name,
                            Style = Theme.Strong,
                            Align = .5f,
                        },
                        new Label
                        {
                            Text = "7 days in your service",
                            Style = Theme.Small,
                            Align = .5f,
                        },
                        new PriceButton { Text = "375 <sprite=sapphire>" },
                    ],
                },
            ],
        };

    /// <summary>
    /// The name plate is 68 high and moves up by half of that, 34. After the column's gap of 6 it
    /// therefore covers the lowest 28 of the stage. The ribbon agrees with the prices in the last
    /// row: 40% of 24.99 is about 9.99, hence -60%.
    /// </summary>
    static Card Bundle() =>
        new()
        {
            Width = 540,
            Chosen = true,
            Children =
            [
                new Column
                {
                    Margin = 14,
                    Gap = 6,
                    Children =
                    [
                        new Stage("bundle", 224)
                        {
                            Light = Theme.Rarity[2],
                            Grow = 1,
                            Height = 40,
                            Children =
                            [
                                new Plate
                                {
                                    Radius = 25,
                                    Anchor = Anchor.TopLeft,
                                    Margin = 16,
                                    Children =
                                    [
                                        new Label
                                        {
                                            // The time left is plain text and does not run down.
                                            Text = "<sprite=clock> 23h 10m",
                                            Style = Theme.LightStrong.At(28),
                                            Margin = 9,
                                        },
                                    ],
                                },
                            ],
                        },
                        new Plate
                        {
                            Width = 460,
                            Height = 68,
                            Move = new(0, -34),
                            Children =
                            [
                                new Label
                                {
                                    Text = "Veteran bundle",
                                    Style = Theme.HeadingLight,
                                    Align = .5f,
                                },
                            ],
                        },
                        Good("sapphire", "5 500 sapphires"),
                        Good("chest-big", "2 great chests"),
                        Good("gauntlet", "1 epic item"),
                        Good("weapon-master", "Weapon master, 7 days"),
                        new Row
                        {
                            Margin = 8,
                            Gap = 20,
                            Children =
                            [
                                Before("€24.99"),
                                new PriceButton
                                {
                                    Text = "€9.99",
                                    Size = ButtonSize.Large,
                                    Grow = 1,
                                },
                            ],
                        },
                    ],
                },
                new Ribbon("-60%") { Anchor = Anchor.TopRight, Move = new(14, 30) },
            ],
        };

    /// <summary>
    /// The row moves up by 20 to follow the name plate, which has moved up by 34 and would
    /// otherwise leave a hole above the goods. The empty stack of 2 and the gap of 16 set the icon
    /// 18 in from the left.
    /// </summary>
    static Row Good(string icon, string text) =>
        new()
        {
            Gap = 16,
            Move = new(0, -20),
            Children =
            [
                new Stack { Width = 2 },
                new Icon(icon, 54),
                new Label
                {
                    Text = text,
                    Style = Theme.Strong,
                    Grow = 1,
                },
            ],
        };

    /// <summary>
    /// An old price, struck through. The line comes second and so lies over the label, and it is
    /// measured from the size it is given, so it fits a price of any length. It overshoots the text
    /// by 6 at both ends and rises to the right: at 100 by 40 it runs from (-6, 26) to (106, 16).
    /// </summary>
    static Stack Before(string price) =>
        new()
        {
            Children =
            [
                new Label { Text = price, Style = Theme.Body.At(32).In(Theme.InkSoft) },
                new Drawing((c, size) => Brush.Line(c, -6, size.Y / 2 + 6, size.X + 6, size.Y / 2 - 4, 4, Theme.Loss)),
            ],
        };
}
