namespace Vardholm.Client;

/// <summary>A city skin that is on sale for a time.</summary>
public sealed class CitySkinShopData
{
    public int id;
    public int price = 100;
    public bool highlighted;
    public string? startDate;
    public string? endDate;
    DateTime? start;
    DateTime? end;

    public DateTime GetStartDate() => start ??= WireDate.Read(startDate);

    public DateTime GetEndDate() => end ??= WireDate.Read(endDate);
}
