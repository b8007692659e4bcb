namespace Vardholm.Client;

/// <summary>A product as the store sells it.</summary>
/// <param name="PriceText">In the player's currency, as it stands on buttons.</param>
/// <param name="Currency">Its ISO code.</param>
/// <param name="Details">JSON, of a subscription only: see <see cref="VHSubscription"/>.</param>
public sealed record Product(Offer Offer, decimal Price, string PriceText, string Currency, string Details = "{}");
