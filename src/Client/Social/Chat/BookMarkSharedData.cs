namespace Vardholm.Client;

/// <summary>A city that a member marks for the whole clan.</summary>
public sealed class BookMarkSharedData
{
    /// <summary>Type; -1 for none.</summary>
    public int t = -1;

    /// <summary>Level; -1 for none.</summary>
    public int l = -1;
    public Loc? loc;
    public string? cn;

    public BookMarkSharedData() { }

    public BookMarkSharedData(CityData city) => (t, l, loc, cn) = (city.cityType, city.level, city.cubePosition, city.name);
}
