namespace Vardholm.Client;

/// <summary>The attacker's gold.</summary>
public sealed class FromGold
{
    public long sc;
    public long w;
}
