namespace Vardholm.Client;

/// <summary>The army last seen in a foreign city.</summary>
public sealed class LastKnownArmy
{
    public long armyAmountInfo;
    public string? dateInfo;
}
