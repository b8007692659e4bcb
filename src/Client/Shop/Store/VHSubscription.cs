namespace Vardholm.Client;

/// <summary>The store's description of a subscription.</summary>
public sealed class VHSubscription
{
    public string price = "";

    /// <summary>Of the first period; empty or "0" when that is free.</summary>
    public string introductoryPrice = "";
}
