using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>An offer of the store: one of a numbered series, or the one of the first day.</summary>
public sealed class ProgressiveBundle(UnifiedBundle look) : FixedContentBundle(look)
{
    string price = "";

    /// <summary>Its place in the series, from 1.</summary>
    public int index;

    public string IAPName => Look.IAPName;
    public string TrackingKey => Look.TrackingKey;
    public override string Price => price;

    /// <summary>None for a bundle that this build has no look for.</summary>
    public static ProgressiveBundle? From(JsonObject record)
    {
        var type = (string?)record["type"] ?? "";
        if (UnifiedBundle.All.FirstOrDefault(look => look.Type == BundleType.PROGRESSIVE && look.IAPName == type) is not { } look)
        {
            Log.Warning($"There is no look for the bundle {type}.");
            return null;
        }
        var gain = record["gain"] as JsonObject ?? [];
        return new(look)
        {
            type = type,
            index = (int?)record["index"] ?? 0,
            Discount = (int?)record["sale"] ?? 0,
            rewards = Json.Read<RewardData>(gain.ToJsonString()),
            orderedRewards = InOrder(gain),
        };
    }

    /// <summary>The bundle of the first day.</summary>
    public static ProgressiveBundle OneTime(JsonObject gain)
    {
        const int off = 90;
        var look = UnifiedBundle.All.First(look => look.Type == BundleType.ONETIME);
        return new(look)
        {
            type = look.IAPName,
            Discount = off,
            rewards = GameSettings.oneTimeBundleReward,
            orderedRewards = InOrder(gain),
        };
    }

    /// <summary>As the store sells it today.</summary>
    public void SetPrice(Product product)
    {
        price = product.PriceText;
        if (Discount > 0 && NumberFormat.TryParse(ShopUtils.RoundPrice(product.Price, (100 - Discount) / 100f), out double before))
            BundleValue = ShopUtils.SetDevise(price, before.ToString("0.00", Utils.texts.Culture));
    }
}
