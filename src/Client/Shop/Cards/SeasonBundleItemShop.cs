/*
 * Shows a pass as a card: portraits of its advisors, name, text, the terms for this player and a
 * button to the details. The price comes from the pass's store subscription, and Terms picks the
 * wording by the player's standing. Everything is read once while the card is built, so a change
 * of standing shows only on a new card.
 */
namespace Vardholm.Client;

/// <summary>A pass in the shop.</summary>
public sealed class SeasonBundleItemShop : Card
{
    /// <param name="isAlone">It fills the height of two.</param>
    public SeasonBundleItemShop(Pass pass, bool isAlone)
    {
        (Grow, Height) = (1, 10);
        // The pass has to be for sale before a card is made for it: Subscription is null when the
        // store has no product under its key, and Terms takes the price from here.
        var subscription = pass.Subscription!;
        // Portraits are sized by how many share a row. A card that stands alone sets two to a row
        // at 216, so four advisors fill two rows. Otherwise up to four share one row, at 118 when
        // there are more than two and at 150 for a pair.
        Add(
            new Column
            {
                Margin = 18,
                Gap = 8,
                Children =
                [
                    .. pass
                        .Council.Chunk(isAlone ? 2 : 4)
                        .Select(row => new Row
                        {
                            Gap = 10,
                            Align = .5f,
                            Children =
                            [
                                .. row.Select(who => new AdvisorPortrait(
                                    who,
                                    isAlone ? 216
                                        : row.Length > 2 ? 118
                                        : 150
                                )),
                            ],
                        }),
                    ShopParts.Named(pass.NameKey, Theme.Heading.At(30)),
                    ShopParts.Named(pass.TextKey, Theme.Body),
                    ShopParts.Room(),
                    new Row
                    {
                        Gap = 16,
                        Children =
                        [
                            new Column { Grow = 1, Children = [.. Terms(pass, subscription)] },
                            new PlainButton
                            {
                                Name = pass.Key,
                                Key = "VH_SHOP_DETAILS",
                                Clicked = () => ShopPanel.DetailPanel.Open(pass),
                            },
                        ],
                    },
                ],
            }
        );
    }

    /// <summary>
    /// A subscriber sees no price, only that the pass is running. One whose pass has lapsed sees
    /// the monthly price alone, since the introductory price is for those who never had a pass;
    /// they see it first, and below it the monthly price that follows.
    /// </summary>
    static IEnumerable<Label> Terms(Pass pass, VHSubscription subscription) =>
        pass.Standing switch
        {
            Pass.State.Subscribed => [ShopParts.Named("VH_SHOP_SUBSCRIBED", Theme.Strong.In(Theme.Gain), 0)],
            Pass.State.Lapsed => [ShopParts.Line(Utils.texts.Format("VH_PERMONTH", subscription.price), Theme.Strong, 0)],
            _ =>
            [
                ShopParts.Line(Utils.GetSubIntroducyPrice(subscription.introductoryPrice), Theme.Strong, 0),
                ShopParts.Line(Utils.texts.Format("VH_SHOP_THEN", Utils.texts.Format("VH_PERMONTH", subscription.price)), Theme.Body, 0),
            ],
        };
}
