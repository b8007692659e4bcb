namespace Vardholm.Client;

/// <summary>The shop of a live event: its currency, its window and its items by name.</summary>
public sealed class ShopLiveOpsData
{
    public string? name;
    public Dictionary<string, ShopLiveOpsItem> content = [];
    public string? currency;
    public string? startDate;
    public string? endDate;
}
