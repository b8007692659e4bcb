/*
 * Shows the new items of one rarity as up to three fanned cards with their total, the rarity's
 * name and a hint listing them. The constructor does the work once: it looks up the items, adds up
 * the total and builds the children. Paint comes later and draws from the icon, rarity and total
 * left there.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>All new items of one rarity, on a heap. Resting on it lists them.</summary>
public sealed class SummaryHeap : Panel
{
    const int Listed = 12;
    readonly int rarity;
    readonly string icon;
    readonly Label number = new() { Style = Theme.Display.At(64).In(Theme.Cream), Align = .5f };

    public SummaryHeap(int rarity, List<(int Item, int Number)> items)
    {
        this.rarity = rarity;
        // At least one item must be given: the first one lends its sprite to all the cards of the
        // heap.
        var kinds = items.Select(item => (Kind: InventoryItemDabaBase.GetItem(item.Item)!, item.Number)).ToList();
        icon = kinds[0].Kind._sprite;
        Total = items.Sum(item => item.Number);
        (Width, Height) = (270, 350);
        number.Text = "x" + NumberFormat.FormatLong(Total);
        Add(
            new Drawing(Paint)
            {
                Height = 300,
                Anchor = Anchor.Top,
                Width = 270,
            }
        );
        Add(
            new Stack
            {
                Anchor = Anchor.Top,
                Move = new(0, 200),
                Width = 230,
                Height = 80,
                Children = [number],
            }
        );
        Add(
            new Label
            {
                Key = InventoryItemScriptableObject.IRarityID[rarity],
                Style = Theme.OnMap.At(32).In(Theme.Rarity[rarity].Light),
                Align = .5f,
                Anchor = Anchor.Bottom,
            }
        );
        Add(
            new Hint
            {
                Title = Utils.Text(InventoryItemScriptableObject.IRarityID[rarity]),
                Text = string.Join('\n', kinds.Take(Listed).Select(item => $"<sprite={item.Kind._sprite}> {item.Kind.Name}  x{item.Number}")),
            }
        );
    }

    public int Total { get; }

    void Paint(SKCanvas c, Vector2 size)
    {
        // Counts down so that card 0 is painted last and lies on top. A total of 0 starts at -1
        // and paints nothing.
        for (int i = Math.Min(Total, 3) - 1; i >= 0; i--)
        {
            c.Save();
            // Turns about the middle of the lower edge, like cards held in a hand. Three cards lie
            // at 9, 2 and -5 degrees, two at 2 and -5; a single card stands upright.
            c.RotateDegrees(i * 7 - (Total > 1 ? 5 : 0), size.X / 2, size.Y);
            CardArt.Front(c, SKRect.Create(size.X / 2 - 102, 12, 204, 281), icon, rarity, "");
            c.Restore();
        }
    }
}
