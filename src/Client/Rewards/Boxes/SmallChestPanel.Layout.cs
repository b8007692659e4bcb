/*
 * Lays out the cards of one plain box, with a button around their row so that a click beside them
 * or Enter calls Next. The title, hint and light follow the number of closed cards, which Tell
 * counts afresh.
 */
namespace Vardholm.Client;

partial class SmallChestPanel
{
    readonly Row itemContent = new() { Gap = 36, Anchor = Anchor.Centre };
    /// <summary>
    /// Holds the copy of a card that comes to the middle; while it has a child, Reveal turns no
    /// other card.
    /// </summary>
    readonly Stack front = new();
    readonly Plaque title = new() { Move = new(0, 60) };
    readonly Label hint = new() { Style = Theme.OnMap.In(Theme.CreamSoft), Align = .5f };
    readonly Beams light = new(620, Theme.Gold.Light.WithAlpha(120), 22) { Opacity = 0 };

    public Widget Layout() =>
        new Stack
        {
            Name = "SmallChest",
            Active = false,
            Components = [this],
            Children =
            [
                light,
                title,
                new Button
                {
                    Name = "NextCard",
                    Components = [new Shortcut(Key.Enter)],
                    Clicked = Next,
                    Children = [itemContent],
                },
                front,
                new Panel
                {
                    Anchor = Anchor.Bottom,
                    Margin = 36,
                    Children = [hint],
                },
            ],
        };

    /// <summary>
    /// Must run after a card opens. For a big card, Reveal calls it while the card is still closed,
    /// so ToMiddle calls it again at the end.
    /// </summary>
    void Tell()
    {
        int left = cards.Count(card => !card.IsOpen);
        (title.Key, hint.Key) = left switch
        {
            0 => ("VH_BOX_YOURS", "VH_REWARD_GOON"),
            1 => ("VH_BOX_ONELEFT", "VH_BOX_TURN"),
            _ => ("VH_BOX_TURNALL", "VH_BOX_TURN"),
        };
        light.Opacity = left == 1 ? 1 : 0;
    }
}
