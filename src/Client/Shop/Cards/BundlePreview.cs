/*
 * Builds the cards that advertise bundles and the custom pack among the shop's offers. Leading
 * makes the tall card, while Promo and OwnPack fill the common layout of Wide. The class keeps no
 * state: prices, discounts and blocked buttons are read when a card is built, so a card must be
 * built again to show a change. The price buttons buy nothing themselves; they pass the offer to
 * BundlesPanel, where the purchase is made.
 */
namespace Vardholm.Client;

/// <summary>The bundles among the best offers: one leads, the others wait beside it.</summary>
static class BundlePreview
{
    /// <summary>
    /// The most goods a card shows; further ones are cut off here without a hint.
    /// </summary>
    const int Tiles = 4;

    /// <summary>For whatever has the height of the wall to itself.</summary>
    /// <param name="button">The name of the one that opens it.</param>
    public static Card Leading(FixedContentBundle bundle, string button) =>
        new()
        {
            Width = 560,
            Chosen = true,
            Children =
            [
                new Column
                {
                    Margin = 16,
                    Gap = 12,
                    Children =
                    [
                        new Stage(bundle.Look.UIGIcon, 290)
                        {
                            Light = bundle.Look.Light,
                            Grow = 1,
                            Children = [ShopParts.Ends(bundle.EndDate)],
                        },
                        new Plate
                        {
                            Width = 470,
                            Height = 70,
                            Move = new(0, -36),
                            Children = [ShopParts.Line(bundle.Title, Theme.HeadingLight)],
                        },
                        new AutoRewardGenerator
                        {
                            TileSize = 118,
                            Align = .5f,
                            Move = new(0, -20),
                        }.SetupList(bundle.orderedRewards.Take(Tiles)),
                        new Row
                        {
                            Gap = 20,
                            Children =
                            [
                                new OldPrice(bundle.BundleValue) { Width = 120, Active = bundle.BundleValue != "" },
                                new PriceButton
                                {
                                    Name = button,
                                    Text = bundle.Price,
                                    Size = ButtonSize.Large,
                                    Grow = 1,
                                    Clicked = () => ShopPanel.BundlesPanel.Setup(bundle),
                                },
                            ],
                        },
                    ],
                },
                ShopParts.Off(bundle.Discount),
            ],
        };

    /// <summary>
    /// The tiles shrink so that the row keeps about the same width: three of 92 take 276, four of
    /// 70 take 280, gaps aside. The price on the button is the one at the time of building, and it
    /// rises with each promo purchase.
    /// </summary>
    public static Card Promo(PromoBundle bundle) =>
        Wide(
            bundle.Title,
            ShopParts.Named("VH_SHOP_DEARER", Theme.Small, 0),
            new Stage(bundle.Look.UIGIcon, 170) { Light = bundle.Look.Light, Children = [ShopParts.Ends(bundle.EndDate)] },
            bundle.Discount,
            new AutoRewardGenerator { TileSize = bundle.orderedRewards.Count < Tiles ? 92 : 70 }.SetupList(bundle.orderedRewards.Take(Tiles)),
            new PriceButton
            {
                Name = "PromoBundle",
                Text = bundle.Price,
                Clicked = () => ShopPanel.BundlesPanel.Setup(bundle),
            }
        );

    /// <summary>
    /// At the purchase limit the text gives way to the time when the pack can be had again, and the
    /// button is blocked. The price comes from the store under pack.Key, as this pack is paid for
    /// there and not in sapphires.
    /// </summary>
    public static Card OwnPack(CustomPack pack) =>
        Wide(
            Utils.Text("VH_CUSTOMPACK"),
            pack.IsBuyable
                ? ShopParts.Named("VH_SHOP_OWNPACK_TEXT", Theme.Small, 0)
                : new Label { Style = Theme.Strong.At(26), Components = [new Expiry(pack.Again, "VH_CUSTOMPACK_AGAIN")] },
            new Stage("inventory", 170) { Light = Theme.Green, Children = [ShopParts.Ends(pack.EndDate)] },
            pack.Promo,
            new Row { Gap = 10, Children = [.. pack.Content.Select(_ => Free())] },
            new PriceButton
            {
                Name = "CustomPack",
                Text = hub.shopController.PriceOf(pack.Key),
                Blocked = !pack.IsBuyable,
                Clicked = () => ShopPanel.BundlesPanel.Setup(pack),
            }
        );

    /// <summary>
    /// Stands for one place of the pack. Choices are made only in the opened panel, so the card has
    /// none to show.
    /// </summary>
    static Well Free() =>
        new()
        {
            Width = 92,
            Height = 92,
            Children = [new Icon("plus", 46) { Anchor = Anchor.Centre, Opacity = .8f }],
        };

    /// <summary>
    /// Changes the picture it is given, setting its width and adding the ribbon to it. Callers must
    /// therefore pass a new Stage for each card; one used twice would gather a second ribbon.
    /// </summary>
    static Card Wide(string name, Label about, Stage picture, float off, Widget holds, PriceButton price)
    {
        picture.Width = 200;
        var ribbon = ShopParts.Off(off);
        (ribbon.Anchor, ribbon.Move) = (Anchor.BottomRight, new(8, -16));
        // The ribbon becomes a child of the picture, so its anchor refers to the picture's corner
        // and not to the card's.
        picture.Add(ribbon);
        return new()
        {
            Grow = 1,
            Height = 10,
            Children =
            [
                new Row
                {
                    Margin = 16,
                    Gap = 18,
                    Children =
                    [
                        picture,
                        new Column
                        {
                            Grow = 1,
                            Gap = 8,
                            Children = [ShopParts.Line(name, Theme.Heading.At(28), 0, 2), about, holds, ShopParts.Room(), price],
                        },
                    ],
                },
            ],
        };
    }
}
