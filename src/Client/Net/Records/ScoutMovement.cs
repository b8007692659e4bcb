namespace Vardholm.Client;

/// <summary>One city sends scouts to several targets.</summary>
public sealed class ScoutMovement
{
    public string fC = "";
    public FcMvt[] mvt = [];

    public bool AllPropertiesAreVerified() => fC is { Length: > 0 } && mvt.All(leg => leg.AllPropertiesAreVerified());
}

/// <summary>The way to one target: corners only, target first.</summary>
public sealed class FcMvt
{
    public string tC = "";

    /// <summary>Tiles of the full path.</summary>
    public int length;
    public Loc[] path = [];

    public bool AllPropertiesAreVerified() => tC is { Length: > 0 } && path is { Length: >= 2 } && path[0] != path[^1];
}
