namespace Vardholm.Client;

/// <summary>A head by which a list can be sorted, and the id of its order.</summary>
public sealed record OrderButton(string orderId, SortButton button)
{
    public static OrderButton Of(string orderId, string key, float width) =>
        new(orderId, new SortButton(key) { Name = $"SortBy{orderId}", Width = width });
}
