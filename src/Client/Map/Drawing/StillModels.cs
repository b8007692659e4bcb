using System.Numerics;
using System.Runtime.InteropServices;

namespace Vardholm.Client;

/// <summary>
/// Merges copies of models that stand still into two meshes: the things themselves, already lit, and what lies flat on the ground.
/// One large mesh is drawn in a fraction of the time that its parts take.
/// </summary>
/// <param name="top">Height of the first shadow.</param>
sealed class StillModels(float top = .07f)
{
    const float lowest = .02f,
        between = .00015f;

    readonly List<LitVertex> standing = [],
        flat = [];
    float layer = float.MinValue;

    /// <param name="team">The owner's colour.</param>
    public void Add(Model model, in Matrix4x4 place, Vector3 team, float shade = 1, bool shadow = true, bool wind = true)
    {
        var vertices = model.Vertices;
        for (int i = 0; i < vertices.Length; i += 3)
        {
            var normal = Vector3.Normalize(Vector3.TransformNormal(vertices[i].Normal.Direction, place));
            if (MapView.Hides(normal))
                continue;
            var (light, rim) = MapLight.On(normal);
            for (int k = i; k < i + 3; k++)
            {
                var (point, turned, color) = vertices[k];
                var own = new Vector3(color.R, color.G, color.B) / 255 * (color.A == 0 ? team : new(shade));
                byte sway = wind ? (byte)(turned.Sway * 2) : (byte)0;
                standing.Add(new(Vector3.Transform(point, place), new Rgba(own * light + rim) with { A = sway }));
            }
        }
        if (shadow)
            foreach (var part in model.Outlines)
                Cast(part, place);
    }

    public void AddFlat(Vector3 a, Vector3 b, Vector3 c, Rgba color)
    {
        flat.Add(new(a, color));
        flat.Add(new(b, color));
        flat.Add(new(c, color));
    }

    public StillMeshes Finish() => new(Mesh(standing), Mesh(flat));

    static Mesh? Mesh(List<LitVertex> vertices) => vertices.Count == 0 ? null : Engine.Mesh.Of<LitVertex>(CollectionsMarshal.AsSpan(vertices));

    /// <summary>
    /// The outermost points of a part, pushed along the light to the ground, give the corners of its shadow. Each shadow lies a little lower
    /// than the one before and hides behind it, so that none darkens the ground twice.
    /// </summary>
    void Cast(Vector3[] part, in Matrix4x4 place)
    {
        Span<Vector2> points = stackalloc Vector2[part.Length];
        for (int i = 0; i < part.Length; i++)
        {
            var point = Vector3.Transform(part[i], place);
            float fall = MathF.Max(0, point.Y - place.M42) / -MapLight.Sun.Y;
            points[i] = new(point.X + MapLight.Sun.X * fall, point.Z + MapLight.Sun.Z * fall);
        }
        Span<Vector2> hull = stackalloc Vector2[points.Length * 2];
        hull = hull[..Enclose(points, hull)];
        layer = layer < lowest ? top : layer - between;
        float height = place.M42 + layer;
        for (int i = 1; i + 1 < hull.Length; i++)
            AddFlat(new(hull[0].X, height, hull[0].Y), new(hull[i + 1].X, height, hull[i + 1].Y), new(hull[i].X, height, hull[i].Y), MapLight.Shadow);
    }

    /// <summary>The corners around all points, found from left to right and back. Gives their number.</summary>
    static int Enclose(Span<Vector2> points, Span<Vector2> hull)
    {
        points.Sort((a, b) => a.X != b.X ? a.X.CompareTo(b.X) : a.Y.CompareTo(b.Y));
        int count = 0;
        foreach (var point in points)
            Append(point, hull, ref count, 0);
        int turn = count - 1;
        for (int i = points.Length - 2; i >= 0; i--)
            Append(points[i], hull, ref count, turn);
        return Math.Max(0, count - 1); // the last one is the first again

        static void Append(Vector2 point, Span<Vector2> hull, ref int count, int from)
        {
            while (count - from >= 2 && Bend(hull[count - 2], hull[count - 1], point) <= 0)
                count--;
            hull[count++] = point;
        }

        static float Bend(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - b.Y) - (b.Y - a.Y) * (c.X - b.X);
    }
}

/// <summary>What <see cref="StillModels"/> gives; none where there is nothing.</summary>
sealed record StillMeshes(Mesh? Standing, Mesh? Flat) : IDisposable
{
    public void Dispose()
    {
        Standing?.Dispose();
        Flat?.Dispose();
    }
}
