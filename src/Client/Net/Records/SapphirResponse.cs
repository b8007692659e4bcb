namespace Vardholm.Client;

/// <summary>What a purchase of sapphires brought.</summary>
public sealed class SapphirResponse
{
    public int saphirs;
}
