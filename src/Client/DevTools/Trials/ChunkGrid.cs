/*
 * Draws a field of coloured hex chunks with spheres over part of it, to check how chunks tile the
 * map. The constructor computes every matrix once, sorting the tiles into three lists by colour;
 * OnDraw then needs one call for the spheres and one for each colour.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Vardholm.Client;

/// <summary>Marks the tiles in chunks of twelve, which cover the map without a gap, and lays a sphere on each of ten by ten tiles.</summary>
public sealed class ChunkGrid : Component
{
    /// <summary>
    /// The counts reach to both sides of the centre: 2 * 2 + 1 = 5 each way, so 25 chunks or 300
    /// tiles. The distances must fit the template, which has four rows of three adjoining tiles;
    /// other steps would leave gaps or overlaps.
    /// </summary>
    const int chunkCountX = 2,
        chunkCountY = 2,
        chunkDistX = 3,
        chunkDistY = 4,
        columns = 10,
        rows = 10;
    const float height = .2f,
        radius = .6f;

    // csharpier-ignore
    static readonly Loc[] chunkTemplate =
    [
        new(0, 0), new(1, 0), new(2, 0), new(-1, 1), new(0, 1), new(1, 1),
        new(-1, 2), new(0, 2), new(1, 2), new(-2, 3), new(-1, 3), new(0, 3),
    ];

    static readonly Mesh sphere = MakeSphere();

    /// <summary>Neighbours differ in it.</summary>
    readonly (Material Paint, List<Matrix4x4> Places)[] colours =
    [
        .. new uint[] { 0xFFD34A, 0x4FB0FF, 0xFF6A5C }.Select(colour => (FlatShapes.Paint(new(ModelMaker.Rgb(colour), .8f)), new List<Matrix4x4>())),
    ];

    readonly Material white = Model.Paint(Vector3.One);
    readonly Matrix4x4[] spheres;

    public ChunkGrid(Loc centre)
    {
        // Raised by its own radius, a sphere rests on the ground.
        spheres =
        [
            .. FakeDatas(centre).Select(tile => Matrix4x4.CreateScale(radius) * Matrix4x4.CreateTranslation(Hex.World(tile) with { Y = radius })),
        ];
        // The remainder of a negative number is negative in C#, hence the second step: chunk (-2,
        // -2) gives -4 % 3 = -1, then 2. One step in column or row changes the colour.
        foreach (var (chunk, tiles) in CreateGridOfChunks(centre))
            colours[((chunk.X + chunk.Y) % 3 + 3) % 3].Places.AddRange(tiles.Select(Place));
    }

    /// <summary>The tiles of each chunk around a tile, with the chunk's own column and row.</summary>
    public static IEnumerable<(Loc Chunk, Loc[] Tiles)> CreateGridOfChunks(Loc centre) =>
        from i in Enumerable.Range(-chunkCountX, 2 * chunkCountX + 1)
        from j in Enumerable.Range(-chunkCountY, 2 * chunkCountY + 1)
        let origin = centre + new Loc(chunkDistX * i, chunkDistY * j)
        select (new Loc(i, j), chunkTemplate.Select(tile => origin + tile).ToArray());

    /// <summary>
    /// Offsets run from -5 to 4, so the centre is not quite in the middle.
    /// </summary>
    static IEnumerable<Loc> FakeDatas(Loc centre) =>
        from x in Enumerable.Range(0, columns)
        from y in Enumerable.Range(0, rows)
        select centre + new Loc(x - columns / 2, y - rows / 2);

    protected override void OnDraw()
    {
        Scene.Renderer.Draw(sphere, white, spheres);
        foreach (var (paint, places) in colours)
            Scene.Renderer.Draw(FlatShapes.Tile, paint, CollectionsMarshal.AsSpan(places));
    }

    static Matrix4x4 Place(Loc tile) => Matrix4x4.CreateScale(Hex.Size) * Matrix4x4.CreateTranslation(Hex.World(tile) with { Y = height });

    static Mesh MakeSphere()
    {
        const int steps = 8,
            sides = 12;
        var kit = new ModelMaker().PaintTeam();
        for (int i = 0; i < steps; i++)
        {
            // Sine is the radius of a ring and negated cosine its height: the bands climb from a
            // point at -1 over radius 1 at height 0 to a point at 1. They close one another, so
            // none needs a lid.
            var (below, from) = MathF.SinCos(MathF.PI * i / steps);
            var (above, to) = MathF.SinCos(MathF.PI * (i + 1) / steps);
            kit.Cone(sides, below, above, -from, -to, lid: false);
        }
        return kit.Finish("sphere", .1f, false).Mesh;
    }
}
