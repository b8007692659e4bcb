namespace Vardholm.Client;

/// <summary>The gems that an exchange gives.</summary>
public sealed class GemsDataJson
{
    public GemDataJson[] gems = [];
}
