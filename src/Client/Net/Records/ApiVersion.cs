namespace Vardholm.Client;

/// <summary>The version that the server speaks, "2.3.0".</summary>
public sealed class ApiVersion
{
    public string apiVersion = "";
}
