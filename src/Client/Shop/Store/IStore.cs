namespace Vardholm.Client;

/// <summary>
/// Where real money would be paid. A purchase stays with the store until it is confirmed, which only happens once the game server has
/// granted it: whatever breaks in between, it is handed over again.
/// </summary>
public interface IStore
{
    /// <summary>The products that can be bought; none when the store did not start.</summary>
    Task<IReadOnlyList<Product>?> Start(IReadOnlyList<Offer> catalogue);

    /// <summary>Shows the store's own dialog.</summary>
    Task<Purchase> Buy(string key);

    /// <summary>What the player has paid for and the game has not confirmed.</summary>
    Task<IReadOnlyList<Purchase>> Pending();

    Task Confirm(Purchase purchase);

    /// <summary>None when the store does not answer.</summary>
    Task<IReadOnlyList<Subscription>?> Subscriptions();

    /// <summary>Ends a pass with the period that is paid for, or lets it go on after all. False when the store refuses; the player knows why.</summary>
    Task<bool> SetRenewal(string key, bool renews);
}
