namespace Vardholm.Client;

/// <summary>The defender's gold: gained, and kept from the attacker.</summary>
public sealed class ToGold
{
    public long sa;
    public long c;
}
