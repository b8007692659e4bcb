namespace Vardholm.Client;

/// <summary>The session token of later requests.</summary>
public sealed class VHTocken
{
    public string token = "";
}
