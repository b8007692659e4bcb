using System.Numerics;

namespace Vardholm.Client;

/// <summary>Finds the rim of a region's mesh, whose corners stand for tiles.</summary>
public static class Positionner
{
    /// <summary>Corners within the mesh are shared by six triangles.</summary>
    const int mostOnRim = 3;

    /// <summary>The outermost tiles of every region, one after the other round its centre.</summary>
    public static IReadOnlyList<BorderDataSO.PosNIndex> Rim { get; } =
    [
        .. borderVertices(GroundShape.Triangles.SelectMany(area => area).Chunk(3).Where(IsOfTiles).SelectMany(corners => corners))
            .Select(index => new BorderDataSO.PosNIndex(RegionGrid.Offsets[index], index))
            .OrderBy(tile => MathF.Atan2(Hex.World(tile.pos).Z, Hex.World(tile.pos).X)),
    ];

    /// <summary>Corners on the rim, as they are first met. Every three numbers are a triangle.</summary>
    public static IEnumerable<int> borderVertices(IEnumerable<ushort> triangles) =>
        triangles.GroupBy(corner => corner).Where(met => met.Count() <= mostOnRim).Select(met => (int)met.Key);

    /// <summary>The tiles just outside of the sides, once each.</summary>
    public static List<Vector3> Expand(BorderDataSO borders)
    {
        Loc[] rim = [.. borders.data.SelectMany(side => side).Select(tile => tile.pos)];
        var seen = rim.ToHashSet();
        var outside = new List<Vector3>();
        foreach (var tile in rim)
        foreach (var step in Hex.Dirs)
            if (seen.Add(tile + step) && Hex.World(tile + step).LengthSquared() >= Hex.World(tile).LengthSquared())
                outside.Add(Hex.World(tile + step));
        return outside;
    }

    /// <summary>The ground of a region goes on for a ring of open water that belongs to no tile.</summary>
    static bool IsOfTiles(ushort[] corners) => corners.All(corner => corner < RegionGrid.Tiles);
}
