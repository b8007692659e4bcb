using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// Builds a model out of simple solids. They are added where <see cref="At"/> has moved to, in the colour chosen last. Fronts face -z;
/// lengths are world units, a tile being 2.2 wide.
/// </summary>
public sealed class ModelMaker(int seed = 1)
{
    readonly List<ModelCorner> corners = [];
    readonly List<ModelPart> parts = [new(0, true, 0)];
    readonly Dice dice = new((uint)seed);
    Matrix4x4 place = Matrix4x4.Identity;

    public Vector3 Color { get; set; } = Vector3.One;

    /// <summary>The color is a shade of the owner's.</summary>
    public bool IsTeam { get; private set; }

    /// <summary>How far the wind moves what follows.</summary>
    public float Sway { get; set; }

    /// <summary>The step of growth with which the parts that follow are added.</summary>
    public int Since { get; set; }

    public static Vector3 Rgb(uint color) => new Vector3(color >> 16 & 255, color >> 8 & 255, color & 255) / 255;

    public float Random(float from, float to) => from + (to - from) * dice.Real();

    /// <param name="jitter">Lighter or darker by up to this share.</param>
    public ModelMaker Paint(uint rgb, float jitter = 0)
    {
        Color = Rgb(rgb) * (1 + Random(-jitter, jitter));
        IsTeam = false;
        return this;
    }

    /// <summary>In the owner's colour.</summary>
    public ModelMaker PaintTeam(float shade = 1)
    {
        Color = new(shade);
        IsTeam = true;
        return this;
    }

    /// <summary>What <paramref name="build"/> adds is leant, turned about the vertical axis, scaled and moved.</summary>
    public ModelMaker At(float x, float y, float z, Action build, float turn = 0, float scale = 1, float lean = 0)
    {
        var before = place;
        place =
            Matrix4x4.CreateScale(scale)
            * Matrix4x4.CreateRotationX(lean)
            * Matrix4x4.CreateRotationY(turn)
            * Matrix4x4.CreateTranslation(x, y, z)
            * place;
        build();
        place = before;
        return this;
    }

    /// <summary>What follows casts a shadow of its own, or none.</summary>
    public ModelMaker Part(bool casts = true)
    {
        if (parts[^1].From == corners.Count)
            parts.RemoveAt(parts.Count - 1);
        parts.Add(new(corners.Count, casts, Since));
        return this;
    }

    public ModelMaker Triangle(Vector3 a, Vector3 b, Vector3 c)
    {
        foreach (var point in (ReadOnlySpan<Vector3>)[a, b, c])
            corners.Add(new(Vector3.Transform(point, place), Color, IsTeam, Sway));
        return this;
    }

    public ModelMaker Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d) => Triangle(a, b, c).Triangle(a, c, d);

    /// <summary>A point of a ring around the vertical axis, the turn counted in corners.</summary>
    public static Vector3 OnRing(float corner, int corners, float radius, float y = 0)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * corner / corners);
        return new(cos * radius, y, sin * radius);
    }

    /// <summary>A round wall with <paramref name="n"/> sides, wide below and above as given; an upper radius of 0 makes a cone. No floor.</summary>
    public ModelMaker Cone(int n, float below, float above, float from, float to, bool lid = true, float turn = 0)
    {
        for (int i = 0; i < n; i++)
        {
            Vector3 a = OnRing(i + turn, n, below, from),
                b = OnRing(i + 1 + turn, n, below, from),
                c = OnRing(i + 1 + turn, n, above, to),
                d = OnRing(i + turn, n, above, to);
            if (above <= 0)
            {
                Triangle(a, d, b);
                continue;
            }
            Quad(a, d, c, b);
            if (lid)
                Triangle(new(0, to, 0), c, d);
        }
        return this;
    }

    /// <summary>Stands on <paramref name="y"/>. No floor.</summary>
    public ModelMaker Box(float x, float y, float z, float width, float height, float depth)
    {
        float x0 = x - width / 2,
            x1 = x + width / 2,
            z0 = z - depth / 2,
            z1 = z + depth / 2,
            top = y + height;
        return Quad(new(x0, y, z0), new(x0, top, z0), new(x1, top, z0), new(x1, y, z0))
            .Quad(new(x1, y, z1), new(x1, top, z1), new(x0, top, z1), new(x0, y, z1))
            .Quad(new(x0, y, z1), new(x0, top, z1), new(x0, top, z0), new(x0, y, z0))
            .Quad(new(x1, y, z0), new(x1, top, z0), new(x1, top, z1), new(x1, y, z1))
            .Quad(new(x0, top, z0), new(x0, top, z1), new(x1, top, z1), new(x1, top, z0));
    }

    /// <summary>A gabled roof along x, wider than its walls by <paramref name="eaves"/>.</summary>
    public ModelMaker Roof(float y, float width, float depth, float height, float eaves, uint gable)
    {
        float x = width / 2,
            z = depth / 2,
            low = y - eaves * height / z,
            ridge = y + height,
            outX = x + eaves,
            outZ = z + eaves;
        Quad(new(-outX, low, -outZ), new(-outX, ridge, 0), new(outX, ridge, 0), new(outX, low, -outZ));
        Quad(new(outX, low, outZ), new(outX, ridge, 0), new(-outX, ridge, 0), new(-outX, low, outZ));
        var (color, team) = (Color, IsTeam);
        Paint(gable);
        Triangle(new(-x, y, z), new(-x, ridge, 0), new(-x, y, -z));
        Triangle(new(x, y, -z), new(x, ridge, 0), new(x, y, z));
        (Color, IsTeam) = (color, team);
        return this;
    }

    /// <summary>A faceted lump with uneven corners, lighter above.</summary>
    public ModelMaker Lump(Vector3 middle, Vector3 size, float rough, float shade = .25f)
    {
        var points = new Vector3[Icosahedron.Points.Length];
        for (int i = 0; i < points.Length; i++)
            points[i] = Icosahedron.Points[i] * (1 + Random(-rough, rough)) * size + middle;
        var color = Color;
        for (int i = 0; i < Icosahedron.Triangles.Length; i += 3)
        {
            Vector3 a = points[Icosahedron.Triangles[i]],
                b = points[Icosahedron.Triangles[i + 1]],
                c = points[Icosahedron.Triangles[i + 2]];
            if (MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) <= 0)
                continue;
            Color = color * (1 + shade * ((a + b + c).Y / 3 - middle.Y) / size.Y);
            Triangle(a, b, c);
        }
        Color = color;
        return this;
    }

    /// <param name="reach">How far away something still shades a corner.</param>
    /// <param name="onGround">The ground shades it too.</param>
    public Model Finish(string name, float reach = .9f, bool onGround = true) => Grow(name, int.MaxValue, Shaded(reach, onGround));

    /// <summary>The same thing while it grows, the smallest first. It is shaded only once, as it stands in the end.</summary>
    public Model[] Finish(string name, int steps)
    {
        var shaded = Shaded(.45f, true);
        return [.. Enumerable.Range(0, steps).Select(step => Grow($"{name}.{step}", step, shaded))];
    }

    Lazy<ModelVertex[]> Shaded(float reach, bool onGround)
    {
        ModelCorner[] all = [.. corners];
        return new(() => ModelShader.Shade(all, reach, onGround));
    }

    Model Grow(string name, int step, Lazy<ModelVertex[]> shaded)
    {
        Part();
        var there = parts.Zip(parts.Skip(1), (part, next) => (Part: part, Range: part.From..next.From)).Where(p => p.Part.Since <= step).ToList();
        var all = corners.ToArray();
        return new(
            name,
            all.Max(c => new Vector2(c.Point.X, c.Point.Z).Length()),
            [.. there.Where(p => p.Part.Casts).Select(p => Outline(all.AsSpan(p.Range)))],
            new(() => [.. there.SelectMany(p => shaded.Value[p.Range])])
        );
    }

    /// <summary>The points farthest out in sixteen slanted directions.</summary>
    static Vector3[] Outline(ReadOnlySpan<ModelCorner> part)
    {
        var outermost = new HashSet<Vector3>();
        foreach (float up in (ReadOnlySpan<float>)[0, 1.2f])
            for (int i = 0; i < 8; i++)
            {
                var direction = OnRing(i, 8, 1, up);
                var best = part[0].Point;
                foreach (var corner in part)
                    if (Vector3.Dot(corner.Point, direction) > Vector3.Dot(best, direction))
                        best = corner.Point;
                outermost.Add(best);
            }
        return [.. outermost];
    }

    static class Icosahedron
    {
        const float A = .5257f,
            B = .8506f;

        public static readonly Vector3[] Points =
        [
            new(-A, B, 0),
            new(A, B, 0),
            new(-A, -B, 0),
            new(A, -B, 0),
            new(0, -A, B),
            new(0, A, B),
            new(0, -A, -B),
            new(0, A, -B),
            new(B, 0, -A),
            new(B, 0, A),
            new(-B, 0, -A),
            new(-B, 0, A),
        ];

        // csharpier-ignore
        public static readonly byte[] Triangles =
        [
            0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
            3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1,
        ];
    }
}

/// <summary>A corner of a triangle while its model is built.</summary>
public readonly record struct ModelCorner(Vector3 Point, Vector3 Color, bool IsTeam, float Sway);

/// <summary>A run of corners.</summary>
/// <param name="Casts">A shadow of its own.</param>
/// <param name="Since">The step of growth that adds it.</param>
readonly record struct ModelPart(int From, bool Casts, int Since);
