using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// How every region is divided for drawing and searching: 37 areas, each with seven leaves. All places are relative to the region's centre,
/// all tiles are numbers of <see cref="RegionGrid.Offsets"/>.
/// </summary>
public static class AreaGrid
{
    public const int Areas = 37,
        LeavesEach = 7;

    /// <summary>Spheres that hold all tiles of an area and of a leaf, with what stands on them.</summary>
    public const float AreaRadius = 33,
        LeafRadius = 16;

    const float AreaStep = 47,
        LeafStep = 17.8f;

    public static readonly Vector3[] AreaCentres = [.. Hex.Area(default, 3).Select(l => Hex.World(l) / Hex.Step * AreaStep)];

    /// <summary>Those of an area follow each other.</summary>
    public static readonly Vector3[] LeafCentres = [.. AreaCentres.SelectMany(Leaves)];

    /// <summary>The tiles of each area and of each leaf.</summary>
    public static readonly int[][] AreaTiles,
        LeafTiles;

    static AreaGrid()
    {
        var areas = new List<int>[Areas];
        var leaves = new List<int>[Areas * LeavesEach];
        for (int tile = 0; tile < RegionGrid.Tiles; tile++)
        {
            var at = Hex.World(RegionGrid.Offsets[tile]);
            int area = Nearest(AreaCentres, at);
            (areas[area] ??= []).Add(tile);
            int leaf = area * LeavesEach + Nearest(LeafCentres.AsSpan(area * LeavesEach, LeavesEach), at);
            (leaves[leaf] ??= []).Add(tile);
        }
        AreaTiles = [.. areas.Select(a => a?.ToArray() ?? [])];
        LeafTiles = [.. leaves.Select(l => l?.ToArray() ?? [])];
    }

    static IEnumerable<Vector3> Leaves(Vector3 area) =>
        Enumerable.Range(0, LeavesEach).Select(i => i == 0 ? area : area + ModelMaker.OnRing(i + .33f, 6, LeafStep));

    static int Nearest(ReadOnlySpan<Vector3> centres, Vector3 at)
    {
        int best = 0;
        for (int i = 1; i < centres.Length; i++)
            if (Vector3.DistanceSquared(centres[i], at) < Vector3.DistanceSquared(centres[best], at))
                best = i;
        return best;
    }
}
