namespace Vardholm.Client;

/// <summary>One of a numbered series of store-priced offers.</summary>
public sealed class ProgressiveBundle : FixedContentBundle
{
    public int index;
    public string IAPName = "";
    public string TrackingKey = "";
}
