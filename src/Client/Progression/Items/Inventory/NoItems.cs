/*
 * Shows a chest, two texts and a button that opens the LootBox screen. The inventory panel makes
 * it once in its layout and activates it in place of the item column whenever the item list is
 * empty.
 */
namespace Vardholm.Client;

/// <summary>In place of the items of somebody who has none: where they come from.</summary>
public sealed class NoItems : Card
{
    public NoItems()
    {
        // Grows as the item column does, so it fills the same room between the equipment and
        // detail cards.
        Grow = 1;
        Add(
            new Column
            {
                Align = .5f,
                Gap = 22,
                Margin = 40,
                Children =
                [
                    new Stage("chest-big", 330) { Light = Theme.Rarity[4], Height = 380 },
                    new Prose("VH_INV_FIRST") { Style = Theme.Heading.At(40) },
                    new Prose("VH_INV_FIRST_TEXT") { Style = Theme.Body.At(30) },
                    new GoldButton
                    {
                        Name = "OpenChests",
                        Key = "VH_INV_TO_CHESTS",
                        Icon = "chest",
                        Size = ButtonSize.Large,
                        Width = 430,
                        Anchor = Anchor.Top,
                        Clicked = () => Ways.Open(Screen.LootBox),
                    },
                ],
            }
        );
    }
}
