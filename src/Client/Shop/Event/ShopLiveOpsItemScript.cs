/*
 * Builds the card of one stall from its reward, its limits and what the player has bought so far.
 * All is read once in the constructor, so the panel makes new cards to show a change. Limits is
 * shared with ShopLiveOpsBuyPanel, so that card and question give the same counts.
 */
namespace Vardholm.Client;

/// <summary>One stall of the event's shop. A click leads to the question, also where the price is too high: there it says why.</summary>
public sealed class ShopLiveOpsItemScript : Card
{
    public ShopLiveOpsItemScript(string name, ShopLiveOpsItem item, ShopLiveOpsPanel panel)
    {
        // Set before the early return, so that a card left empty still takes its share of the row.
        Grow = 1;
        // Stops at a missing reward, an empty one or an unknown key; of several entries the first
        // alone is shown.
        if (item.reward?.GetRewardDict() is not [var (key, amount), ..] || RewardScriptableDataBase.GetRewardScriptableFromID(key) is not { } look)
            return; // not known to this version
        bool isGone = me.GetBuyCountShopItem(name).totalEvent >= item.eventLimit;
        Opacity = isGone ? .72f : 1;
        Add(
            new Column
            {
                Margin = 16,
                Gap = 6,
                Children =
                [
                    new AutoRewardPrefab(132) { Grow = 1 }.Setup(key, amount),
                    new Label
                    {
                        Text = look.name,
                        Style = Theme.Strong,
                        Align = .5f,
                    },
                    new Label
                    {
                        Text = isGone ? Utils.Text("VH_FAIR_GONE") : Limits(name, item),
                        Style = Theme.Small,
                        Align = .5f,
                    },
                    new PriceButton
                    {
                        Name = name,
                        Text = ShopLiveOpsPanel.Price(item.price),
                        Blocked = !ShopLiveOpsPanel.CanBuy(name, item),
                        Clicked = () => panel.OpenBuyPanel(name, item),
                    },
                ],
            }
        );
        if (isGone)
            Add(new Seal("check", 84) { Anchor = Anchor.TopRight, Margin = 10 });
    }

    /// <summary>Bought so far; today's count only where it matters.</summary>
    public static string Limits(string name, ShopLiveOpsItem item)
    {
        // With 2 of 2 today and 4 of 10 in all, both pairs are shown. A daily limit of 0, or one
        // not below the event's limit, leaves only the second, such as "0/1".
        var bought = me.GetBuyCountShopItem(name);
        var inAll = $"{bought.totalEvent}/{item.eventLimit}";
        return item.dailyLimit > 0 && item.dailyLimit < item.eventLimit
            ? Utils.texts.Format("VH_FAIR_TODAY", $"{bought.daily}/{item.dailyLimit}", inAll)
            : inAll;
    }
}
