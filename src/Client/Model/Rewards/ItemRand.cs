namespace Vardholm.Client;

/// <summary>A draw of random items: how many, and of which rarities, slots and specialities.</summary>
public sealed class ItemRand
{
    public int n;
    public int[]? r;
    public int[]? s;
    public int[]? t;
}
