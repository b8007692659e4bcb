using System.Numerics;
using System.Runtime.InteropServices;

namespace Vardholm.Client;

/// <summary>Shapes that lie on the ground around (0, 0, 0), white and partly clear: whoever draws them gives the colour.</summary>
static class FlatShapes
{
    static readonly Rgba shade = new(new Vector3(.15f, .15f, .2f), .55f);

    /// <summary>Marks a city: a bright rim that fades inwards, and a point at each corner. The rim has the radius 1.</summary>
    public static readonly Mesh Hexagon = Make(shape =>
    {
        for (int i = 0; i < 6; i++)
        {
            Vector3 corner = On(i + .5f, 6, 1),
                next = On(i + 1.5f, 6, 1),
                last = On(i - .5f, 6, 1);
            shape.Add(corner * 1.05f, next * 1.05f, corner, shade);
            shape.Add(corner, next * 1.05f, next, shade);
            shape.Band(corner, next, corner * .9f, next * .9f, 1, .9f);
            shape.Band(corner * .9f, next * .9f, corner * .35f, next * .35f, .5f, 0);
            shape.Add(corner * 1.13f, corner + (next - corner) * .09f, corner + (last - corner) * .09f, White(1));
        }
    });

    /// <summary>A ring that fades to both sides. Its outer radius is 1.</summary>
    public static readonly Mesh Ring = Make(shape =>
    {
        const int sides = 40;
        const float crest = .88f;
        for (int i = 0; i < sides; i++)
        {
            Vector3 a = On(i, sides, 1),
                b = On(i + 1, sides, 1);
            shape.Band(a, b, a * crest, b * crest, 0, .9f);
            shape.Band(a * crest, b * crest, a * .55f, b * .55f, .9f, 0);
        }
    });

    /// <summary>A thin circle.</summary>
    public static readonly Mesh Circle = Make(shape =>
    {
        const int sides = 60;
        const float inner = .985f;
        for (int i = 0; i < sides; i++)
        {
            Vector3 a = On(i, sides, 1),
                b = On(i + 1, sides, 1);
            shape.Band(a, b, a * inner, b * inner, 1, 1);
        }
    });

    /// <summary>A whole tile, strong at its rim. Its corners have the radius 1.</summary>
    public static readonly Mesh Tile = Make(shape =>
    {
        for (int i = 0; i < 6; i++)
        {
            Vector3 a = On(i + .5f, 6, 1),
                b = On(i + 1.5f, 6, 1);
            shape.Band(a, b, a * .88f, b * .88f, .9f, .6f);
            shape.Band(a * .88f, b * .88f, default, default, .6f, .3f);
        }
    });

    /// <summary>A clear dome that grows denser towards the ground.</summary>
    public static readonly Mesh Dome = Make(shape =>
    {
        const int sides = 24,
            steps = 6;
        for (int up = 0; up < steps; up++)
        for (int i = 0; i < sides; i++)
            shape.Band(At(i, up), At(i + 1, up), At(i, up + 1), At(i + 1, up + 1), Alpha(up), Alpha(up + 1));

        static Vector3 At(int i, int up)
        {
            var (sin, cos) = MathF.SinCos(up * MathF.PI / 2 / steps);
            return On(i, sides, cos) with { Y = sin };
        }

        static float Alpha(int up) => .06f + .5f * MathF.Pow(1 - (float)up / steps, 2.5f);
    });

    /// <summary>A step of an army's way, pointing along +z, on a shadow that keeps it legible on any ground.</summary>
    public static readonly Mesh Arrow = Make(shape =>
    {
        Add(1.5f, 0, shade with { A = 220 });
        Add(1, .02f, White(1));

        void Add(float size, float y, Rgba color)
        {
            Vector3 tip = new(0, y, .45f * size),
                notch = new(0, y, -.08f * size),
                left = new(-.3f * size, y, -.3f * size),
                right = new(.3f * size, y, -.3f * size);
            shape.Add(left, tip, notch, color);
            shape.Add(tip, right, notch, color);
        }
    });

    /// <summary>A ball of dust with the radius 1, turned to the eye: lit from above, with a soft edge.</summary>
    public static readonly Mesh Puff = Make(shape =>
    {
        const int sides = 8;
        const float body = .72f;
        var up = new Vector3(-MapView.Forward.Y, MapView.Forward.X, 0);
        var heart = Lit(0, .8f);
        for (int i = 0; i < sides; i++)
        {
            var (a, lightA) = Facing(i);
            var (b, lightB) = Facing(i + 1);
            Rgba edgeA = Lit(lightA, .62f),
                edgeB = Lit(lightB, .62f);
            shape.Add(new(a, edgeA with { A = 0 }), new(a * body, edgeA), new(b, edgeB with { A = 0 }));
            shape.Add(new(b, edgeB with { A = 0 }), new(a * body, edgeA), new(b * body, edgeB));
            shape.Add(new(a * body, edgeA), new(default, heart), new(b * body, edgeB));
        }

        (Vector3 Place, float Height) Facing(int corner)
        {
            var on = On(corner, sides, 1);
            return (up * on.X + Vector3.UnitZ * on.Z, on.X);
        }

        static Rgba Lit(float height, float alpha) => new(Vector3.One * (.88f + .12f * height), alpha);
    });

    /// <summary>What the shapes are painted with: light that lies over everything and hides nothing.</summary>
    public static Material Paint(Vector4 color) =>
        new("flat")
        {
            Blended = true,
            TwoSided = true,
            Hides = false,
            Values = new() { ["_MainColor"] = color },
        };

    /// <summary>Copies of a shape that never move, as one mesh. Whoever asks for it disposes of it.</summary>
    public static Mesh Repeat(Mesh shape, IReadOnlyList<Matrix4x4> places)
    {
        var one = MemoryMarshal.Cast<byte, LitVertex>(shape.Vertices);
        var all = new LitVertex[one.Length * places.Count];
        for (int i = 0; i < all.Length; i++)
        {
            var (point, color) = one[i % one.Length];
            all[i] = new(Vector3.Transform(point, places[i / one.Length]), color);
        }
        return Mesh.Of<LitVertex>(all);
    }

    /// <summary>The edge of an area around (0, 0, 0): a bright rim on a shadow, and a glow that fades inwards. Whoever asks for it disposes of it.</summary>
    public static Mesh Edge(IReadOnlyList<Vector3> points)
    {
        const float rim = .5f,
            border = .2f,
            glow = 8;
        return Make(shape =>
        {
            for (int i = 1; i < points.Count; i++)
            {
                var (a, b) = (points[i - 1], points[i]);
                shape.Add(In(a, -border), In(b, -border), In(a, rim + border), shade);
                shape.Add(In(a, rim + border), In(b, -border), In(b, rim + border), shade);
                shape.Band(a, b, In(a, rim), In(b, rim), 1, 1);
                shape.Band(In(a, rim), In(b, rim), In(a, glow), In(b, glow), .5f, 0);
            }
        });

        static Vector3 In(Vector3 point, float by) => point * (1 - by / point.Length());
    }

    /// <summary>A line through points of the ground. Whoever asks for it disposes of it.</summary>
    public static Mesh Line(IReadOnlyList<Vector3> points, float width) =>
        Make(shape =>
        {
            for (int i = 1; i < points.Count; i++)
            {
                var (a, b) = (points[i - 1], points[i]);
                if (a == b)
                    continue;
                var aside = Vector3.Normalize(Vector3.Cross(b - a, Vector3.UnitY)) * width / 2;
                shape.Band(a - aside, b - aside, a + aside, b + aside, 1, 1);
            }
        });

    static Mesh Make(Action<Shape> build)
    {
        var shape = new Shape();
        build(shape);
        return Mesh.Of<LitVertex>(CollectionsMarshal.AsSpan(shape.Vertices));
    }

    static Vector3 On(float corner, int corners, float radius) => ModelMaker.OnRing(corner, corners, radius);

    static Rgba White(float alpha) => new(Vector3.One, alpha);

    sealed class Shape
    {
        public List<LitVertex> Vertices { get; } = [];

        public void Add(Vector3 a, Vector3 b, Vector3 c, Rgba color) => Add(new(a, color), new(b, color), new(c, color));

        public void Add(LitVertex a, LitVertex b, LitVertex c) => Vertices.AddRange([a, b, c]);

        /// <summary>A strip between two edges, each with its own strength.</summary>
        public void Band(Vector3 outA, Vector3 outB, Vector3 inA, Vector3 inB, float outer, float inner)
        {
            Rgba far = White(outer),
                near = White(inner);
            Vertices.AddRange([new(outA, far), new(inA, near), new(outB, far), new(outB, far), new(inA, near), new(inB, near)]);
        }
    }
}
