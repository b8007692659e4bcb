/*
 * Reads a sapphire offer from the server's record and works out its price and discount at each
 * read from the player's count of promo purchases. BundlesPanel raises that count after a
 * successful order, so the next read is dearer without any change to the bundle.
 */
using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>An offer for sapphires whose price rises with each purchase.</summary>
public sealed class PromoBundle(UnifiedBundle look) : FixedContentBundle(look)
{
    /// <summary>
    /// Look for a type that has none of its own. It must be among the promo looks, or From throws.
    /// </summary>
    const string Usual = "VH_VETERANBUNDLE";

    public int mult;
    public int price;

    /// <summary>Each purchase makes the next one dearer, until nothing is off.</summary>
    public override int Discount
    {
        // The stated discount gives the full price against which the current one is measured. With
        // price 1000, mult 100 and 40 off, two purchases make 1200: 60 * 1200 / 1000 is 72, so 28
        // is left. A price of 0 would divide by zero and returns the stated discount.
        get => price <= 0 ? base.Discount : Math.Max(0, 100 - (int)Math.Round((100 - base.Discount) * GetPrice() / (double)price));
        set => base.Discount = value;
    }

    public override string Price => SpriteFormat.Price(GetPrice());

    public static PromoBundle From(JsonObject record)
    {
        var type = (string?)record["type"] ?? "";
        var looks = UnifiedBundle.All.Where(look => look.Type == BundleType.PROMO).ToList();
        var reward = record["reward"] as JsonObject ?? [];
        return new(looks.Find(look => look.Name == type) ?? looks.First(look => look.Name == Usual))
        {
            type = type,
            price = (int?)record["price"] ?? 0,
            mult = (int?)record["mult"] ?? 0,
            Discount = (int?)record["reduc"] ?? 0,
            StartDate = WireDate.Read((string?)record["startDate"]),
            EndDate = WireDate.Read((string?)record["endDate"]),
            rewards = Json.Read<RewardData>(reward.ToJsonString()),
            orderedRewards = InOrder(reward),
        };
    }

    /// <summary>
    /// The count belongs to the player, not to this offer, and is 0 until his data is there.
    /// </summary>
    public int GetPrice() => price + mult * (GameManager.Data?.player.promoBundleBought ?? 0);
}
