/*
 * Stands for a group of items of one rarity: the card of the first, two tilted slots behind it and
 * the count below. The slots are painted by Below, which is added first so that the card covers
 * them. The caller must group the items, since the rarity is taken from the top one alone.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Several items of one rarity, the first on top.</summary>
sealed class ItemPile : Stack
{
    readonly int rarity;

    public ItemPile(InventoryItemData top, int count)
    {
        (Width, Height, rarity) = (220, 290, (int)top.rarity);
        Anchor = Anchor.Centre;
        Add(new Drawing(Below) { Height = 220, Anchor = Anchor.Top });
        Add(
            new Column
            {
                Align = .5f,
                Gap = 8,
                Children =
                [
                    new Stack { Height = 220, Children = [Centred(new InventoryItemPrefab(160).Build(top, bar: false))] },
                    new Label
                    {
                        Text = $"x{NumberFormat.FormatLong(count)}",
                        Style = Theme.Figure.At(44),
                        Align = .5f,
                    },
                ],
            }
        );
    }

    static ItemSlot Centred(ItemSlot card)
    {
        card.Anchor = Anchor.Centre;
        return card;
    }

    void Below(SKCanvas c, System.Numerics.Vector2 size)
    {
        foreach (int side in (int[])[-1, 1])
        {
            c.Save();
            // Moving before turning lets each slot turn about its own centre; at a width of 220
            // these lie at 84 and 136.
            c.Translate(size.X / 2 + side * 26, 116);
            c.RotateDegrees(side * 12);
            Frames.Slot(c, SKRect.Create(-72, -72, 144, 144), rarity);
            // Undoes the move and the turn, or the second slot would be placed relative to the
            // first.
            c.Restore();
        }
    }
}
