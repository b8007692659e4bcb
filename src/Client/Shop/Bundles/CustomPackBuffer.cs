namespace Vardholm.Client;

/// <summary>A custom pack as the server's settings write it.</summary>
public sealed class CustomPackBuffer
{
    public string name = "";
    public List<List<RewardData>> content = [];
    public int maxQty = 5;
    public int periodicity;
    public int priority = 10;
    public float promoText;
    public string startDate = "";
    public string endDate = "";

    /// <summary>False for an unknown pack or period and for dates that are none.</summary>
    public bool IsValid(out CustomPack pack)
    {
        pack = new();
        if (
            !Enum.TryParse(name, ignoreCase: true, out pack.Type)
            || !Enum.IsDefined((CustomPack.CPPeriodicity)periodicity)
            || !WireDate.TryRead(startDate, out pack.StartDate)
            || !WireDate.TryRead(endDate, out pack.EndDate)
        )
            return false;
        pack.Content = content;
        pack.MaxQty = maxQty;
        pack.Periodicity = (CustomPack.CPPeriodicity)periodicity;
        pack.Priority = priority;
        pack.Promo = promoText;
        return true;
    }
}
