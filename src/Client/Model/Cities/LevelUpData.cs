namespace Vardholm.Client;

/// <summary>The order to raise a city to a level.</summary>
public sealed class LevelUpData
{
    public string? idCity;
    public string? l;

    public bool AllPropertiesAreVerified => !string.IsNullOrEmpty(idCity) && !string.IsNullOrEmpty(l);
}
