/*
 * Shows an offer for a city skin as a card, with a preview, the time left, the name and the ways
 * to all skins or to the detail page. Recommended picks the offer from the shop data and checks
 * that its skin exists, which the constructor relies on. The price on the button is handed on to
 * the detail page, so both show the same sum.
 */
namespace Vardholm.Client;

/// <summary>The look for cities that the shop recommends just now.</summary>
public sealed class ItemShopCitySkinScript : Card
{
    /// <summary>
    /// The city level whose mesh the preview shows, whatever level the player's own city has.
    /// </summary>
    const int Grown = 100;

    /// <summary>
    /// Texts are set once, here, also whether the skin is owned; only the time left goes on
    /// counting, through Expiry. The button opens the detail page for an owned skin too.
    /// </summary>
    public ItemShopCitySkinScript(CitySkinShopData offer)
    {
        Grow = 1;
        // The id is the index into the skins, and the entry must not be null. Recommended sorts
        // out offers for which that fails.
        var skin = hub.citySkinDataBase.skins[offer.id]!;
        Add(
            new Column
            {
                Margin = 22,
                Gap = 6,
                Children =
                [
                    Picture(skin, Grown, ShopParts.Ends(offer.GetEndDate())),
                    ShopParts.Line(skin.skinName, Theme.Heading.At(36), 0),
                    new Row
                    {
                        Gap = 20,
                        Children =
                        [
                            new Column { Grow = 1, Children = [ShopParts.Named("VH_SHOP_SKIN_TEXT", Theme.Body, 0, 2)] },
                            new PlainButton
                            {
                                Name = "AllSkins",
                                Key = "VH_SHOP_ALL_SKINS",
                                Clicked = () => Ways.Open(Screen.Custo),
                            },
                            new PriceButton
                            {
                                Name = "Skin",
                                Text = me.OwnCitySkin(skin.id) ? Utils.Text("VH_SKINS_OWNED") : SpriteFormat.Price(offer.price),
                                Width = 220,
                                Clicked = () => ShopPanel.DetailPanel.Open(new ShopDetail_City(skin, offer.price)),
                            },
                        ],
                    },
                ],
            }
        );
    }

    /// <summary>Of several the last one.</summary>
    public static CitySkinShopData? Recommended() =>
        hub
            .gameData.shopData?.skinData.Values.Where(offer =>
                offer.highlighted
                && offer.GetStartDate() < Utils.dateNow
                && Utils.dateNow < offer.GetEndDate()
                && hub.citySkinDataBase.skins.ElementAtOrDefault(offer.id) != null
            )
            .MaxBy(offer => offer.id);

    /// <summary>
    /// Puts the notes after the city in the same place, so that a caller can lay something like the
    /// time left over the preview. Without notes the city stands alone.
    /// </summary>
    public static Widget Picture(CitySkinSO skin, int level, params Widget[] notes)
    {
        var city = new RTTScript { Margin = 14 };
        city.SetImage(skin.GetMeshSOFromLevel(level, false));
        return new Place("") { Grow = 1, Children = [city, .. notes] };
    }
}
