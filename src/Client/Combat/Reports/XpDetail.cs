namespace Vardholm.Client;

/// <summary>Where the experience of a battle comes from.</summary>
public sealed class XpDetail
{
    /// <summary>Enemies killed, own soldiers lost, and the wall.</summary>
    public long k;
    public long l;
    public long w;
    public float m = 1;

    public double Total => m * (k + l + w);
}
