namespace Vardholm.Client;

public sealed class ReportCityData
{
    public int level;
    public string name = "";

    /// <summary>A code of <see cref="TileTypes"/>; -1 while unknown.</summary>
    public int type = -1;
}
