namespace Vardholm.Client;

/// <summary>Several cities send their armies to one.</summary>
public sealed class GroupMovement
{
    public string tC = "";
    public TcMvt[] mvt = [];

    public bool AllPropertiesAreVerified() => tC is { Length: > 0 } && mvt.All(leg => leg.AllPropertiesAreVerified());
}
