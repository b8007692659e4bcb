/*
 * Picks the gem that the shop sells today and shows it as a card with the time left, skill, league
 * and price. Today works out the gem from the player's league and the day of the year, or gives
 * none; the constructor needs a gem with its gemSO set, which Today makes sure of. The id carries
 * the rarity in its last two digits, and Rarity reads it back for league, price and picture. A
 * click opens the detail page for the same gem.
 */
namespace Vardholm.Client;

/// <summary>The gem of the day, of the player's league.</summary>
public sealed class ShopGemItem : Card
{
    /// <summary>Seconds around midnight without a gem: the clocks do not quite agree, and an order takes its time.</summary>
    const double Change = 2;

    public ShopGemItem(GemData gem)
    {
        Width = 400;
        // The league is read from the gem, not from the player, so card and price stay true to the
        // gem shown.
        var league = hub.seasonController.GetLeagueSO(Rarity(gem));
        Add(
            new Column
            {
                Margin = 18,
                Gap = 8,
                Children =
                [
                    Picture(gem, ShopParts.Ends(End)),
                    ShopParts.Named("VH_SHOP_GEM_TODAY", Theme.Small),
                    ShopParts.Named(gem.gemSO!.keyName, Theme.Heading),
                    new Row
                    {
                        Gap = 12,
                        Align = .5f,
                        Children =
                        [
                            new Icon(SkillDatabase.skillIcone[gem.gemSO.skill], 50),
                            ShopParts.Line($"{SkillDatabase.Percent(gem.percent)} {SkillDatabase.GetName(gem.gemSO.skill)}", Theme.Strong),
                        ],
                    },
                    new Row
                    {
                        Gap = 10,
                        Align = .5f,
                        Children = [new Icon(league.leagueIconSprite, 40), ShopParts.Named(league.nameTradKey, Theme.Body)],
                    },
                    new PriceButton
                    {
                        Name = "GemOfTheDay",
                        Text = SpriteFormat.Price(GameSettings.gemPricePerRarity[Rarity(gem)]),
                        Clicked = Open,
                    },
                ],
            }
        );

        void Open()
        {
            ShopButtonScript.SeeGem();
            ShopPanel.DetailPanel.Open(new ShopDetail_Gem(gem));
        }
    }

    /// <summary>None where the league sells no gems, and while the next one takes its place.</summary>
    public static GemData? Today()
    {
        if (!hub.seasonController.gemsShopActive || GameSettings.gemShop.Length == 0)
            return null;
        // With a Change of 2 there is no gem from 23:59:58 until 00:00:02.
        if (Utils.dateNow >= End || Utils.dateNow.TimeOfDay.TotalSeconds < Change)
            return null;
        int league = hub.seasonController.myLeagueId;
        // A league beyond the table starts again from its front: with 5 entries, league 7 takes
        // entry 2. A list of days that is null or empty means no gem.
        if (GameSettings.gemShop[league % GameSettings.gemShop.Length].gemPerDay is not { Length: > 0 } days)
            return null;
        // The list is repeated through the year: with 7 entries, day 10 takes the one at index 3.
        // If that holds 5 and the league is 3, the id is 3 + 100 * 5 = 503.
        var gem = GemData.GetBaseGemFromId(league + 100 * days[Utils.dateNow.DayOfYear % days.Length]);
        return gem.gemSO == null ? null : gem;
    }

    /// <summary>Of today's.</summary>
    public static DateTime End => Utils.dateNow.Date.AddDays(1).AddSeconds(-Change);

    /// <summary>
    /// For id 503 this is 3, the league that Today put in. The price table is indexed with it.
    /// </summary>
    public static int Rarity(GemData gem) => gem.id % 100;

    /// <summary>On its cushion.</summary>
    public static Stage Picture(GemData gem, params Widget[] notes) =>
        new()
        {
            Light = GemArt.Colour(gem.gemSO!.image),
            Grow = 1,
            Children =
            [
                new Drawing(
                    (c, size) =>
                    {
                        // The cushion is drawn before the gem, so that the gem lies on top.
                        Furnishing.Cushion(c, size.X / 2, size.Y * .74f, size.X * .8f, Theme.Blue);
                        // The smaller of the two limits counts, so the gem fits narrow and low
                        // stages alike: 300 by 200 gives min(150, 160) = 150.
                        GemArt.Draw(c, size.X / 2, size.Y * .47f, Math.Min(size.X * .5f, size.Y * .8f), gem.gemSO.image, Rarity(gem));
                    }
                ),
                .. notes,
            ],
        };
}
