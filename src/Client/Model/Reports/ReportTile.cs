namespace Vardholm.Client;

/// <summary>A city of a battle as the server describes it.</summary>
public sealed class ReportTile
{
    public ReportCity c = new();
    public Loc l;

    /// <summary>A code of <see cref="TileTypes"/>.</summary>
    public int t;

    public ReportTileData ToData() => new(c.ToData(t), l);
}
