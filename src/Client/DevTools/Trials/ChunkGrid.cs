using System.Numerics;
using System.Runtime.InteropServices;

namespace Vardholm.Client;

/// <summary>Marks the tiles in chunks of twelve, which cover the map without a gap.</summary>
public sealed class ChunkGrid : Component
{
    const int chunkCountX = 2,
        chunkCountY = 2,
        chunkDistX = 3,
        chunkDistY = 4;
    const float height = .2f;

    // csharpier-ignore
    static readonly Loc[] chunkTemplate =
    [
        new(0, 0), new(1, 0), new(2, 0), new(-1, 1), new(0, 1), new(1, 1),
        new(-1, 2), new(0, 2), new(1, 2), new(-2, 3), new(-1, 3), new(0, 3),
    ];

    /// <summary>Neighbours differ in it.</summary>
    readonly (Material Paint, List<Matrix4x4> Places)[] colours =
    [
        .. new uint[] { 0xFFD34A, 0x4FB0FF, 0xFF6A5C }.Select(colour => (FlatShapes.Paint(new(ModelMaker.Rgb(colour), .8f)), new List<Matrix4x4>())),
    ];

    public ChunkGrid(Loc centre)
    {
        foreach (var (chunk, tiles) in CreateGridOfChunks(centre))
            colours[((chunk.X + chunk.Y) % 3 + 3) % 3].Places.AddRange(tiles.Select(Place));
    }

    /// <summary>The tiles of each chunk around a tile, with the chunk's own column and row.</summary>
    public static IEnumerable<(Loc Chunk, Loc[] Tiles)> CreateGridOfChunks(Loc centre) =>
        from i in Enumerable.Range(-chunkCountX, 2 * chunkCountX + 1)
        from j in Enumerable.Range(-chunkCountY, 2 * chunkCountY + 1)
        let origin = centre + new Loc(chunkDistX * i, chunkDistY * j)
        select (new Loc(i, j), chunkTemplate.Select(tile => origin + tile).ToArray());

    protected override void OnDraw()
    {
        foreach (var (paint, places) in colours)
            Scene.Renderer.Draw(FlatShapes.Tile, paint, CollectionsMarshal.AsSpan(places));
    }

    static Matrix4x4 Place(Loc tile) => Matrix4x4.CreateScale(Hex.Size) * Matrix4x4.CreateTranslation(Hex.World(tile) with { Y = height });
}
