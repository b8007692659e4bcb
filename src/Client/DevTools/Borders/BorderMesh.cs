using System.Globalization;
using System.Numerics;

namespace Vardholm.Client;

/// <summary>A thin strip along one side of a region, from its outermost tiles to those beyond.</summary>
public sealed class BorderMesh
{
    /// <summary>Each place of the strip with its number, in the order of the mesh's corners.</summary>
    readonly OrderedDictionary<Loc, int> table = [];

    BorderMesh() { }

    /// <summary>Every three numbers are a triangle.</summary>
    public ushort[] Triangles { get; private init; } = [];

    public IReadOnlyList<Vector3> Vertices => [.. table.Keys.Select(Hex.World)];

    /// <summary>None for an empty side, or one that bends so that the strip would cross itself.</summary>
    /// <param name="j">The direction outwards, one of <see cref="Hex.Dirs"/>.</param>
    public static BorderMesh? CreateMesh(IReadOnlyList<BorderDataSO.PosNIndex> side, int j)
    {
        if (side.Count == 0)
            return null;
        var strip = new BorderMesh { Triangles = [.. Enumerable.Range(0, side.Count).SelectMany(Pair)] };
        bool isWhole = strip.Add(side[0].pos + Hex.Dirs[(j + 5) % 6]);
        foreach (var tile in side)
            isWhole &= strip.Add(tile.pos) && strip.Add(tile.pos + Hex.Dirs[j]);
        return isWhole ? strip : null;
    }

    /// <summary>The direction outwards of a side whose tiles follow each other.</summary>
    public static int Outward(IReadOnlyList<BorderDataSO.PosNIndex> side) =>
        side.Count > 1 && Array.IndexOf(Hex.Dirs, side[1].pos - side[0].pos) is >= 0 and var along ? (along + 5) % 6 : 0;

    /// <summary>The number of the corner that lies nearest; of two the first.</summary>
    public int GetClosestPointInActiveMesh(Vector3 point) => Vertices.Index().MinBy(corner => Vector3.DistanceSquared(corner.Item, point)).Index;

    /// <summary>A line for each corner: x;y;number.</summary>
    public string CreateFile() =>
        string.Concat(table.Select(corner => string.Create(CultureInfo.InvariantCulture, $"{corner.Key.X};{corner.Key.Y};{corner.Value}\n")));

    /// <summary>A little above the ground and the waves.</summary>
    public Mesh Lit(Rgba color) => Mesh.Of<LitVertex>([.. Vertices.Select(at => new LitVertex(at with { Y = .3f }, color))], Triangles);

    bool Add(Loc tile) => table.TryAdd(tile, table.Count);

    static ushort[] Pair(int k)
    {
        int c = 2 * k;
        int[] corners = k == 0 ? [0, 1, 2] : [c + 1, c, c - 1, c + 1, c + 2, c];
        return [.. corners.Select(corner => (ushort)corner)];
    }
}
