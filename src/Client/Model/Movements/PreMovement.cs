namespace Vardholm.Client;

/// <summary>The order that sends an army on its way.</summary>
public abstract class PreMovement
{
    public string? fC;

    /// <summary>Soldiers; exactly 1 is a scout.</summary>
    public long fA;

    /// <summary>The corners of the way, from the target back to the start.</summary>
    public Loc[]? path;

    /// <summary>Tiles of the whole way.</summary>
    public int length;

    /// <summary>Sped up from the start.</summary>
    public bool iA;

    protected bool HasArmyAndPath => !string.IsNullOrEmpty(fC) && fA > 0 && path is { Length: >= 2 };
}
