namespace Vardholm.Client;

/// <summary>A product's price as its store names it.</summary>
public sealed class IAPInfo
{
    public decimal localizePrice;
    public string devise = "";
}
