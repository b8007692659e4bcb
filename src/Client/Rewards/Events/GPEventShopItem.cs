/*
 * Shows one pack as a card with its rewards, a price button and, where they apply, a countdown and
 * a ribbon. The constructor does all the work; pack.type is the key under which the shop
 * controller is asked for the price and told to buy.
 */
namespace Vardholm.Client;

/// <summary>A pack that is sold while its event runs.</summary>
public sealed class GPEventShopItem : Stack
{
    public GPEventShopItem(RewardData pack)
    {
        // Set before the early return, so that a pack without a price still takes its share of the
        // row as an empty place.
        Grow = 1;
        var shop = hub.shopController;
        var price = shop.PriceOf(pack.type);
        if (price == "")
            return; // the store does not know it
        Add(new Card());
        Add(
            new Column
            {
                Margin = 14,
                Gap = 10,
                Children =
                [
                    new AutoRewardGenerator
                    {
                        TileSize = 76,
                        Grow = 1,
                        Align = .5f,
                    }.Setup(pack),
                    new Label
                    {
                        Style = Theme.Small,
                        Align = .5f,
                        Active = pack.itemPerDay is { Length: > 1 }, // tomorrow it holds something else
                        Components = [new Ticker(() => Utils.texts.Format("VH_ENDSIN", Utils.FormatDate2Infos(Utils.TodayRemainingTime())))],
                    },
                    new PriceButton { Text = price, Clicked = () => shop.BuyProductID(pack.type) },
                ],
            }
        );
        // A reduc of 30 is shown as a discount of 30 percent, a negative one as the special text,
        // and 0 gives no ribbon.
        if (pack.reduc != 0)
            Add(
                new Ribbon(pack.reduc > 0 ? NumberFormat.Percent($"-{pack.reduc}") : Utils.Text("VH_SPECIAL"))
                {
                    Anchor = Anchor.TopRight,
                    Move = new(8, -10),
                }
            );
    }
}
