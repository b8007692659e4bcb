/*
 * Shows an offer of boxes as a niche with the number of boxes, a ribbon for the saving and a price
 * button below. Niche and button both call the same local method, which opens the detail page for
 * the offer, so nothing is bought from here directly.
 */
namespace Vardholm.Client;

/// <summary>Boxes of one kind in their niche, with the price below.</summary>
public sealed class ShopChestItem : Stack
{
    /// <summary>
    /// Places in Theme.Rarity: they choose only the niche's colour, the first for great offers and
    /// the second for the others.
    /// </summary>
    const int Gold = 4,
        Blue = 1;

    public ShopChestItem(BundleShopItem offer)
    {
        (Grow, Width) = (1, 10);
        var niche = new Niche(offer.Icon, Theme.Rarity[offer.IsGreat ? Gold : Blue])
        {
            Grow = 1,
            Count = offer.numberOfChest,
            Clicked = Open,
            Children =
            [
                new Label
                {
                    // The saving's ribbon is added in any case but is active only when the sale is
                    // above zero.
                    Text = $"x{offer.numberOfChest}",
                    Style = Theme.OnMap.At(40),
                    Anchor = Anchor.TopLeft,
                    Margin = 8,
                },
                new Ribbon(Utils.texts.Format("VH_SHOP_SAVE", offer.sale))
                {
                    Active = offer.sale > 0,
                    Anchor = Anchor.TopRight,
                    Move = new(8, 14),
                },
            ],
        };
        // The offer's id in the name tells this button from those of the other boxes.
        var price = new PriceButton
        {
            Name = $"Chest{offer.id}",
            Text = SpriteFormat.Price(offer.p),
            Size = ButtonSize.Small,
            Clicked = Open,
        };
        Add(new Column { Gap = 10, Children = [niche, price] });

        void Open() => ShopPanel.DetailPanel.Open(new ShopDetail_Chest(offer));
    }
}
