namespace Vardholm.Client;

/// <summary>What an item is good for.</summary>
public enum BType
{
    Attack,
    Defense,
    Army,
    Gold,
}
