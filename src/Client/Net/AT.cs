namespace Vardholm.Client;

/// <summary>How far an achievement is: its key, its value, and whether the reward has been taken.</summary>
public sealed class AT
{
    public string? k;
    public long v;
    public bool rW;
}
