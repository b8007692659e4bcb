namespace Vardholm.Client;

public sealed class PreMovementPve : PreMovement
{
    /// <summary>The camp's tile, [x, y].</summary>
    public int[]? tL;

    /// <summary>The camp's level.</summary>
    public int mrd;

    public bool AllPropertiesAreVerified() => HasArmyAndPath && tL is { Length: >= 2 } && mrd > 0;
}
