/*
 * Asks the player to confirm the exchange of a gem for saphirs. Setup builds the whole dialog from
 * the gem on each call and opens it: the old gem on the left, and on the right a tile without a
 * picture that keeps its rarity and level, under a question mark. The click only hands gem and
 * price to the panel's SwapGem.
 */
namespace Vardholm.Client;

/// <summary>A gem for another one of the same league and level. Which skill it holds, nobody knows before.</summary>
public sealed class ChangeGemPanel() : Overlay("VH_INV_EXCHANGE", 1080, 800)
{
    /// <summary>
    /// The price grows with the level: at 20 per level a level 3 gem costs 60. An unknown gem costs
    /// 0. DetailCard shows the same price on its button.
    /// </summary>
    public static int Price(GemData gem) => gem.level * (gem.gemSO?.swapSaphirPrice ?? 0);

    /// <summary>
    /// The gem must be known, as its name is read from gemSO.
    /// </summary>
    public void Setup(InventoryPanelV2 panel, GemData gem)
    {
        // Taken once, so that the text, the check and the click use the same price.
        int price = Price(gem);
        Open(
            new Column
            {
                Gap = 18,
                Children =
                [
                    new ForgeScene(
                        330,
                        InventoryGemPrefab.Build(gem, size: 220),
                        new Icon("refresh", 120),
                        new Stack
                        {
                            Children =
                            [
                                new GemTile("", gem.id % 100, gem.level, 260) { Chosen = true },
                                new Label
                                {
                                    Text = "?",
                                    Style = Theme.Display.At(96),
                                    Align = .5f,
                                },
                            ],
                        }
                    ),
                    new Label
                    {
                        Key = gem.gemSO!.keyName,
                        Style = Theme.Heading.At(38),
                        Align = .5f,
                    },
                    new Prose("VH_INV_EXCHANGE_TEXT") { Style = Theme.Body.At(30) },
                    new PriceButton
                    {
                        Name = "ConfirmExchange",
                        Text = Utils.texts.Format("VH_INV_EXCHANGE_FOR", NumberFormat.Saphirs(price)),
                        Size = ButtonSize.Large,
                        Width = 520,
                        Anchor = Anchor.Top,
                        Blocked = !Utils.CanIBuy(price),
                        Clicked = () => panel.SwapGem(gem, price),
                    },
                ],
            }
        );
    }
}
