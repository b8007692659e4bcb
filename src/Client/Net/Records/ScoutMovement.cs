namespace Vardholm.Client;

/// <summary>One city sends scouts to several targets.</summary>
public sealed class ScoutMovement
{
    public string fC = "";
    public FcMvt[] mvt = [];

    public bool AllPropertiesAreVerified() => fC is { Length: > 0 } && mvt.All(leg => leg.AllPropertiesAreVerified());
}
