namespace Vardholm.Client;

public sealed record OrderButton(string orderId, SortButton button);
