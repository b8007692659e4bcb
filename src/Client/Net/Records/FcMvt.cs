namespace Vardholm.Client;

/// <summary>The way to one target.</summary>
public sealed class FcMvt : PowerLeg
{
    public string tC = "";

    public bool AllPropertiesAreVerified() => tC is { Length: > 0 } && HasPath;
}
