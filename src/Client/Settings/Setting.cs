namespace Vardholm.Client;

/// <summary>One entry of the server's list of tuning values.</summary>
public sealed class Setting
{
    public string name = "";
    public string? value;
}
