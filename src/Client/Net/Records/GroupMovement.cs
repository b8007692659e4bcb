namespace Vardholm.Client;

/// <summary>Several cities send their armies to one.</summary>
public sealed class GroupMovement
{
    public string tC = "";
    public TcMvt[] mvt = [];

    public bool AllPropertiesAreVerified() => tC is { Length: > 0 } && mvt.All(leg => leg.AllPropertiesAreVerified());
}

/// <summary>The way from one source: corners only, target first.</summary>
public sealed class TcMvt
{
    public string fC = "";

    /// <summary>Tiles of the full path.</summary>
    public int length;
    public Loc[] path = [];

    public bool AllPropertiesAreVerified() => fC is { Length: > 0 } && path is { Length: >= 2 } && path[0] != path[^1];
}
