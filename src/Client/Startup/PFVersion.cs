namespace Vardholm.Client;

/// <summary>The client versions that a game server accepts from one platform.</summary>
public sealed class PFVersion
{
    public List<Version> versions = [];
    public bool suggestUpdate;

    public List<Version> GetOrderedVersion() => [.. versions.Order()];
}
