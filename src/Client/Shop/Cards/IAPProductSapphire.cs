/*
 * Builds one column of the sapphire shop: the pack's drawing, its amount, the bonus of a first
 * purchase, the price button and what one unit of money brings. The constructor joins the pack at
 * the given place of the settings with the store's product, and nothing is refreshed afterwards.
 * Stones and IsOnPromo decide what a pack yields at this moment; the lines for bonus and value
 * reckon with that sum. A click is tracked first and then handed to the shop controller under the
 * key of the store's offer.
 */
namespace Vardholm.Client;

/// <summary>A pack of sapphires on its step of the treasury. Amounts and prices share their lines, so that they compare at a glance.</summary>
public sealed class IAPProductSapphire : Stack
{
    /// <summary>
    /// The step of a pack lies at 400 - 22 * place, so place 0 stands at 400 and place 5 at 290,
    /// which is higher up.
    /// </summary>
    public const float FirstStep = 400,
        Rise = 22;
    /// <summary>
    /// Drawings grow with the place: 176 for the first pack, 176 + 5 * 16 = 256 for the sixth.
    /// </summary>
    const float Smallest = 176,
        Larger = 16;

    /// <summary>
    /// Indexed by place like GameSettings.sapphireSetting, so a further pack needs an entry in
    /// both. The name is looked up only when the pack is drawn.
    /// </summary>
    static readonly string[] icons = ["handful", "bag", "sack", "chest", "barrels", "cart"];

    /// <param name="place">From the smallest pack, 0.</param>
    public IAPProductSapphire(int place, Product product)
    {
        (Grow, Width) = (1, 10);
        var pack = GameSettings.sapphireSetting[place];
        bool isOnPromo = IsOnPromo(pack);
        int stones = Stones(pack);
        float size = Smallest + place * Larger,
            top = FirstStep - place * Rise;
        Add(new Drawing((c, room) => Icons.Draw(c, "pack-" + icons[place], room.X / 2, top - size * .44f, size)));
        Add(
            new Column
            {
                Anchor = Anchor.Bottom,
                Width = 264,
                Margin = 10,
                Gap = 6,
                Children =
                [
                    ShopParts.Line(SpriteFormat.Price(pack.saphirs), Theme.OnMap.At(44)),
                    ShopParts.Line(Bonus(stones), Theme.OnMap.At(26).In(Theme.GainLight)),
                    new PriceButton
                    {
                        Name = product.Offer.Key,
                        Text = product.PriceText,
                        Clicked = OnClickBuy,
                    },
                    ShopParts.Line(Each(stones, product), Theme.Light.At(26)),
                ],
            }
        );
        // A running promotion goes before the pack's own label, so the corner holds one ribbon at
        // most.
        if (isOnPromo)
            Add(new Ribbon($"+{SpriteFormat.Price(pack.promo)}") { Anchor = Anchor.TopRight, Move = new(-6, 84) });
        else if (pack.key != "")
            Add(new Ribbon(Utils.Text(pack.key)) { Anchor = Anchor.TopRight, Move = new(-6, 84) });

        void OnClickBuy()
        {
            hub.vhTracking.Track(Tracker.All, "CLICK_BUY");
            hub.shopController.BuyProductID(product.Offer.Key);
        }
    }

    /// <summary>The first purchase brings everything twice.</summary>
    static string Bonus(int stones) => me.iapSa ? "" : Utils.texts.Format("VH_SHOP_FIRST_BONUS", NumberFormat.Saphirs(stones));

    /// <summary>
    /// The cast drops the fraction: 1200 stones at a price of 5.5 give 218, not 218.18. A price of
    /// zero or less leaves the line empty and keeps the division from being reached.
    /// </summary>
    static string Each(int stones, Product product) =>
        product.Price > 0 ? Utils.texts.Format("VH_SHOP_EACH", (int)(stones / product.Price), ShopUtils.SetDevise(product.PriceText, "1")) : "";

    /// <summary>With those that a promotion adds.</summary>
    public static int Stones(GameSettings.SapphireProduct pack) => pack.saphirs + (IsOnPromo(pack) ? pack.promo : 0);

    /// <summary>The end is no longer part of it.</summary>
    public static bool IsOnPromo(GameSettings.SapphireProduct pack) =>
        pack.promo > 0
        && WireDate.TryRead(pack.start, out var start)
        && WireDate.TryRead(pack.end, out var end)
        && start <= Utils.dateNow
        && Utils.dateNow < end;
}
