namespace Vardholm.Client;

/// <summary>A movement as the server describes it: one or several armies that travel at the same time, one leg each.</summary>
public sealed partial class MultiMovementData
{
    public string _id = "";
    public string? fP;

    /// <summary>The source city of each leg.</summary>
    public string[]? fC;
    public bool iA;
    public string fD = "";

    /// <summary>The target city of each leg.</summary>
    public string[]? tC;
    public string tD = "";

    /// <summary>The army of each leg: of the own player, and of others.</summary>
    public double[]? fA;
    public double[]? fRA;

    /// <summary>The corners of each leg's way, from the target back to the start.</summary>
    public Loc[][]? path;

    /// <summary>A value of <see cref="MovementKind"/>.</summary>
    public int t;

    /// <summary>Level of the marauder camp.</summary>
    public int mrd = -1;
}
