using System.Numerics;

namespace Vardholm.Client;

/// <summary>The triangles between the tiles' corners, the same in every region, filed by area.</summary>
static class GroundShape
{
    /// <summary>One more ring of open water behind the tiles closes half of the gap to the next region.</summary>
    public const int RimCorners = 6 * RegionGrid.Radius,
        Corners = RegionGrid.Tiles + RimCorners;

    /// <summary>The outermost tiles in a circle.</summary>
    static readonly int[] rim =
    [
        .. Enumerable
            .Range(0, RegionGrid.Tiles)
            .Where(i => RegionGrid.Offsets[i].Ring == RegionGrid.Radius)
            .OrderBy(i => MathF.Atan2(Hex.World(RegionGrid.Offsets[i]).Z, Hex.World(RegionGrid.Offsets[i]).X)),
    ];

    /// <summary>Three corners for each triangle.</summary>
    public static readonly ushort[][] Triangles = Make();

    /// <summary>Places of the additional corners, relative to the region's centre.</summary>
    public static readonly Vector3[] Rim = [.. rim.Select(tile => Hex.World(RegionGrid.Offsets[tile])).Select(at => at * (1 + 1.2f / at.Length()))];

    static ushort[][] Make()
    {
        var areas = new int[RegionGrid.Tiles];
        for (int area = 0; area < AreaGrid.Areas; area++)
            foreach (int tile in AreaGrid.AreaTiles[area])
                areas[tile] = area;
        var triangles = Enumerable.Range(0, AreaGrid.Areas).Select(_ => new List<ushort>()).ToArray();

        for (int tile = 0; tile < RegionGrid.Tiles; tile++)
        {
            int ahead = Neighbour(tile, 0),
                aside = Neighbour(tile, 1),
                behind = Neighbour(tile, 2);
            if (ahead >= 0 && aside >= 0)
                Add(tile, aside, ahead);
            if (aside >= 0 && behind >= 0)
                Add(tile, behind, aside);
        }
        for (int i = 0; i < rim.Length; i++)
        {
            int next = (i + 1) % rim.Length;
            Add(rim[i], rim[next], RegionGrid.Tiles + i);
            Add(rim[next], RegionGrid.Tiles + next, RegionGrid.Tiles + i);
        }
        return [.. triangles.Select(t => t.ToArray())];

        void Add(int a, int b, int c) => triangles[areas[a]].AddRange([(ushort)a, (ushort)b, (ushort)c]);
    }

    static int Neighbour(int tile, int direction) => RegionGrid.Index(RegionGrid.Offsets[tile] + Hex.Dirs[direction]);
}
