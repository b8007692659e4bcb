/*
 * Sets out the gifts page as a row: a list that grows with the space, and beside it a card of
 * fixed width with the summed reward and the claim button. The widgets are fields because the rest
 * of the class fills the list, sets the total, hides the card and hooks the button. Layout has to
 * run before Refresh, which uses the card made here.
 */
namespace Vardholm.Client;

partial class DonsDalliesPanel
{
    const int rowLength = 3;

    readonly ListPage list = new()
    {
        Grow = 1,
        EmptyIcon = "gift",
        EmptyKey = "VH_CLAN_NOGIFTS",
    };
    readonly AutoRewardGenerator total = new() { Align = .5f };
    readonly GoldButton claimBtn = new()
    {
        Name = "ClaimGifts",
        Key = "VH_CLAN_TAKEGIFTS",
        Icon = "gift",
        Size = ButtonSize.Large,
    };
    /// <summary>
    /// Null until Layout has run; Refresh sets its Active without a check.
    /// </summary>
    Card totalCard = null!;

    public Widget Layout()
    {
        totalCard = new()
        {
            Width = 480,
            Children =
            [
                new Column
                {
                    Margin = 22,
                    Gap = 14,
                    Children =
                    [
                        new Stage("pack-bag", 300) { Grow = 1, Light = Theme.Rarity[4] },
                        new Label
                        {
                            Key = "VH_CLAN_GIFTSTOTAL",
                            Style = Theme.Heading.At(30),
                            Align = .5f,
                            Lines = 2,
                        },
                        new Rule(),
                        total,
                        claimBtn,
                    ],
                },
            ],
        };
        return new Row
        {
            Gap = 28,
            Components = [this],
            Children = [list, totalCard],
        };
    }
}
