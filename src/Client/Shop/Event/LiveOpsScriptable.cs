namespace Vardholm.Client;

/// <summary>An event that opens a shop: what it is called and what it takes.</summary>
public sealed class LiveOpsScriptable
{
    public string id = "";
    public string nameKey = "";
    public string descKey = "";
    public string currencyName = "";
}
