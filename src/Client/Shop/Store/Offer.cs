namespace Vardholm.Client;

/// <summary>A product as the game declares it to the store.</summary>
/// <param name="Key">As the rest of the game calls it: see <see cref="ProductIds"/>.</param>
/// <param name="StoreId">As the store calls it.</param>
public sealed record Offer(string Key, string StoreId, bool Subscription);
