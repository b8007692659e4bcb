/*
 * Shows one stall's reward, its limits and what the purchase would leave in the purse, with a
 * button that runs the buying given by the caller. Setup builds the whole content anew for each
 * question. Amounts and counts are read at that moment, so a later change shows only after another
 * Setup.
 */
namespace Vardholm.Client;

/// <summary>Asks once more before the coins are gone.</summary>
public sealed class ShopLiveOpsBuyPanel() : Overlay("VH_FAIR_BUY", 820, 710)
{
    public void Setup(string name, ShopLiveOpsItem item, Action buy)
    {
        // Only the first entry of the reward is shown. The reward must hold one and its look must
        // be known; ShopLiveOpsItemScript checks both before it offers the click.
        var (key, amount) = item.reward!.GetRewardDict()[0];
        var look = RewardScriptableDataBase.GetRewardScriptableFromID(key)!;
        // Below zero means too few coins. With 128 held and a price of 280 this is -152, and the
        // text names the missing 152 in the colour of loss, while CanBuy decides about the button.
        int left = ShopLiveOpsPanel.Held - item.price;
        Open(
            new Column
            {
                Gap = 14,
                Children =
                [
                    new Stage
                    {
                        // A look without a rarity of its own is lit by the worth of its image.
                        Light = Theme.Rarity[look.rarity ?? Goods.Worth(look.image)],
                        Grow = 1,
                        Height = 100,
                        Children = [new AutoRewardPrefab(190) { Anchor = Anchor.Centre }.Setup(key, amount)],
                    },
                    new Label
                    {
                        Text = look.name,
                        Style = Theme.Heading.At(40),
                        Align = .5f,
                    },
                    ShopParts.PointsEnd([item.reward], Anchor.Centre),
                    new Label
                    {
                        Text = ShopLiveOpsItemScript.Limits(name, item),
                        Style = Theme.Body.At(30),
                        Align = .5f,
                    },
                    new Label
                    {
                        Text =
                            left >= 0
                                ? Utils.texts.Format("VH_FAIR_LEFT", ShopLiveOpsPanel.Price(left))
                                : Utils.texts.Format("VH_FAIR_POOR", ShopLiveOpsPanel.Price(-left)),
                        Style = Theme.Body.At(30).In(left >= 0 ? Theme.Ink : Theme.Loss),
                        Align = .5f,
                    },
                    new PriceButton
                    {
                        Name = "BuyEventItem",
                        Text = ShopLiveOpsPanel.Price(item.price),
                        Size = ButtonSize.Large,
                        Interactable = ShopLiveOpsPanel.CanBuy(name, item),
                        Clicked = buy,
                    },
                ],
            }
        );
    }
}
