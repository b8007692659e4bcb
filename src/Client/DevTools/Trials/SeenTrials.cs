using System.Numerics;

namespace Vardholm.Client;

/// <summary>Techniques of drawing, each by itself where the map is being looked at.</summary>
static class SeenTrials
{
    public static readonly IReadOnlyList<Trial> All =
    [
        new("Tree of distances", () => Trials.OnMap(new DistanceRings(Focus))),
        new("Hexagons in chunks", () => Trials.OnMap(new ChunkGrid(Hex.At(Focus)))),
        new("A thousand copies in one call", () => Trials.OnMap(new ManyCopies(Focus))),
        new("Two copies in one colour", () => Trials.OnMap(new Copies(Focus, [default, new(5, 0, 0)]))),
        new("A grid of copies", () => Trials.OnMap(new Copies(Focus, Grid(10, 10)))),
        new("A baked motion played back", () => Trials.OnMap(new BakedMotion(Focus))),
        new("Linked motions", () => Trials.OnScreen(new LinkedMotions().Layout())),
        new("The plain loading screen", () => Trials.OnScreen(new LoadingTrial().Layout())),
    ];

    /// <summary>What stands for any model: it comes in several colours, and the wind moves it.</summary>
    public static readonly MeshSO Tree = WindBaker.Plants.MaxBy(plant => plant.variants.Count)!;

    static Vector3 Focus => hub.camController.focus;

    static IEnumerable<Vector3> Grid(int x, int y) =>
        from i in Enumerable.Range(0, x)
        from j in Enumerable.Range(0, y)
        select new Vector3(i - x / 2, 0, j - y / 2);
}
