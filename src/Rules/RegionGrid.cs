namespace Vardholm.Rules;

/// <summary>The map is cut into hexagonal regions of radius 75. A region is named by its centre.</summary>
public static class RegionGrid
{
    public const int Radius = 75,
        Tiles = 1 + 3 * Radius * (Radius + 1);

    /// <summary>From a region's centre to those of its six neighbours; all centres are sums of these.</summary>
    public static readonly Loc[] Dirs = [new(151, -76), new(76, 75), new(-75, 151), new(-151, 76), new(-76, -75), new(75, -151)];

    static readonly int[] RowStart = MakeRowStarts();

    /// <summary>All tiles of a region relative to its centre: rows by x, then by y.</summary>
    public static readonly Loc[] Offsets = [.. Hex.Area(default, Radius)];

    /// <summary>Position of a tile in `Offsets`; -1 outside the region.</summary>
    public static int Index(Loc offset) => offset.Ring > Radius ? -1 : RowStart[offset.X + Radius] + offset.Y + Radius + Math.Min(offset.X, 0);

    /// <summary>Centres within `rings` rings of the first region, nearest ring first.</summary>
    public static List<Loc> Centres(int rings)
    {
        var all = new List<Loc> { default };
        for (int ring = 0, from = 0; ring < rings; ring++)
        for (int to = all.Count; from < to; from++)
            foreach (var d in Dirs)
                if (!all.Contains(all[from] + d))
                    all.Add(all[from] + d);
        return all;
    }

    /// <summary>Centre of the region that holds a tile.</summary>
    public static Loc CentreOf(Loc tile)
    {
        // Solve tile = a (151, -76) + b (75, -151), round, and look around: the hexagons are skewed against the grid.
        int a = (int)MathF.Round((151f * tile.X + 75f * tile.Y) / Tiles),
            b = (int)MathF.Round((-76f * tile.X - 151f * tile.Y) / Tiles);
        var near = Dirs[0] * a + Dirs[5] * b;
        return near.StepsTo(tile) <= Radius ? near : near + Dirs.First(d => (near + d).StepsTo(tile) <= Radius);
    }

    /// <summary>Place of a region on the small grid that region paths use.</summary>
    public static Loc Reduce(Loc centre) => new((int)MathF.Round(centre.X / (float)Radius), (int)MathF.Round(centre.Y / (float)Radius));

    static int[] MakeRowStarts()
    {
        var rows = new int[2 * Radius + 1];
        for (int i = 1; i < rows.Length; i++)
            rows[i] = rows[i - 1] + 2 * Radius + 1 - Math.Abs(i - 1 - Radius);
        return rows;
    }
}
