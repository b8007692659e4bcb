namespace Vardholm.Client;

/// <summary>What the server keeps of the device that a player plays on.</summary>
public sealed class InfoLoading
{
    public string country = "";
    public string campaign = "";
    public string device = "";
    public string platform = "";
    public string version = "";
    public string adid = "";

    public string ToJson() => Json.Write(this);
}
