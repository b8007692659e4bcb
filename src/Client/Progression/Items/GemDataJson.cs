namespace Vardholm.Client;

/// <summary>A gem as it travels: level, rarity and skill.</summary>
public sealed class GemDataJson
{
    public int l;
    public int r;
    public int b;
}
