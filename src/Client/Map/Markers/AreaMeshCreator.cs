using System.Numerics;

namespace Vardholm.Client;

/// <summary>A soft line around all tiles up to some distance from one: the reach of something.</summary>
public sealed class AreaMeshCreator : Component
{
    const float Near = .01f, // squared distance of corners that are one
        Height = 2;
    const int Smooth = 4;

    /// <summary>Seconds in which the line runs out from the middle.</summary>
    const double Grow = .6;

    readonly Material paint = FlatShapes.Paint(new(1, .86f, .36f, 1));
    Mesh? line;
    Vector3 middle;
    double start;

    /// <summary>Of the smooth line; empty while nothing is shown.</summary>
    public Vector3[] Positions { get; private set; } = [];

    public bool IsShown => line != null;

    protected override void OnSetUp() => UIEventManager.StartListening(nameof(FSMEvents.EventsName.HideAreaOfEffet), HideArea, Life);

    protected override void OnDestroy() => HideArea("");

    /// <summary>Below two steps there is no ring, and what is shown stays.</summary>
    public void Build(Loc tile, int iteration)
    {
        if (iteration < 2)
            return;
        var centre = middle = Hex.World(tile);
        var corners = new List<Vector3>();
        foreach (var ring in Utils.GetHexagonByIterationAndPosition(iteration, tile, iteration))
            AddOuterCorners(corners, Hex.World(ring), centre);
        Draw(InOrder(corners));
    }

    void HideArea(string _)
    {
        line?.Dispose();
        (line, Positions) = (null, []);
    }

    /// <summary>The corners of a tile that lie farther out than its middle.</summary>
    static void AddOuterCorners(List<Vector3> corners, Vector3 tile, Vector3 centre)
    {
        Vector3[] own = [.. Enumerable.Range(0, 6).Select(k => tile + ModelMaker.OnRing(k + .5f, 6, GameSettings.gridSize))];
        float middle = own.Average(corner => Vector3.Distance(corner, centre));
        foreach (var corner in own.Where(corner => Vector3.Distance(corner, centre) >= middle))
            if (!corners.Exists(known => Vector3.DistanceSquared(known, corner) < Near))
                corners.Add(corner);
    }

    /// <summary>From each corner to the nearest one left, and back to the first.</summary>
    static List<Vector3> InOrder(List<Vector3> corners)
    {
        var ordered = new List<Vector3> { corners[0] };
        var left = corners.Skip(1).ToList();
        while (left.Count > 0)
        {
            var next = left.MinBy(corner => Vector3.DistanceSquared(corner, ordered[^1]));
            left.Remove(next);
            ordered.Add(next);
        }
        ordered.Add(ordered[0]);
        return ordered;
    }

    void Draw(List<Vector3> points)
    {
        HideArea("");
        Positions = new Vector3[points.Count * Smooth];
        for (int i = 0; i < Positions.Length; i++)
        {
            int at = i / Smooth;
            Positions[i] = GetCatmullRomPosition((float)(i % Smooth) / Smooth, Point(at - 1), Point(at), Point(at + 1), Point(at + 2));
        }
        // Halfway between neighbouring corners the line does not follow every tooth of the tiles.
        int round = Positions.Length - Smooth;
        var calm = Enumerable.Range(0, round + 1).Select(i => (Positions[i % round] + Positions[(i + Smooth) % round]) / 2 - middle);
        (line, start) = (FlatShapes.Edge([.. calm]), Scene.Clock.Game);

        Vector3 Point(int i) => points[Math.Clamp(i, 0, points.Count - 1)];
    }

    public static Vector3 GetCatmullRomPosition(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) =>
        .5f * (2 * p1 + (p2 - p0) * t + (2 * p0 - 5 * p1 + 4 * p2 - p3) * t * t + (-p0 + 3 * p1 - 3 * p2 + p3) * t * t * t);

    protected override void OnDraw()
    {
        if (line == null)
            return;
        float size = Ease.OutCubic((float)Math.Clamp((Scene.Clock.Game - start) / Grow, .01, 1));
        Scene.Renderer.Draw(line, paint, [Matrix4x4.CreateScale(size, 1, size) * Matrix4x4.CreateTranslation(middle with { Y = Height })]);
    }
}
