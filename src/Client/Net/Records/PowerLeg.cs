namespace Vardholm.Client;

/// <summary>One way of an order to many cities.</summary>
public abstract class PowerLeg
{
    /// <summary>Tiles of the full path.</summary>
    public int length;

    /// <summary>Corners only, target first.</summary>
    public Loc[] path = [];

    protected bool HasPath => path is { Length: >= 2 } && path[0] != path[^1];
}
