namespace Vardholm.Client;

/// <summary>The way from one source.</summary>
public sealed class TcMvt : PowerLeg
{
    public string fC = "";

    public bool AllPropertiesAreVerified() => fC is { Length: > 0 } && HasPath;
}
