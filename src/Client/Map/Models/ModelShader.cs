using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vardholm.Client;

/// <summary>
/// Shades a model: finds how much of the sky each corner sees, by rays against the model itself and the ground.
/// </summary>
static class ModelShader
{
    const int Rays = 16;
    const float SideShade = .46f,
        TopShade = .34f;

    /// <summary>Over a half sphere, evenly.</summary>
    static readonly Vector3[] sky =
    [
        .. Enumerable
            .Range(0, Rays)
            .Select(i =>
            {
                float up = (i + .5f) / Rays,
                    out_ = MathF.Sqrt(1 - up * up);
                var (sin, cos) = MathF.SinCos(i * 2.399963f);
                return new Vector3(cos * out_, up, sin * out_);
            }),
    ];

    public static ModelVertex[] Shade(ModelCorner[] corners, float reach, bool onGround)
    {
        Face[] faces = [.. Enumerable.Range(0, corners.Length / 3).Select(i => new Face(corners.AsSpan(i * 3, 3)))];
        var vertices = new ModelVertex[corners.Length];
        Parallel.For(
            0,
            faces.Length,
            i =>
            {
                var face = faces[i];
                Face[] near = [.. faces.Where(f => f.IsNear(face, reach))];
                for (int k = i * 3; k < i * 3 + 3; k++)
                {
                    // A little inside of its own face, so that the neighbours of the corner do not hide everything.
                    var from = corners[k].Point + (face.Middle - corners[k].Point) * .12f + face.Normal * .012f;
                    float open = OpenSky(from, face.Normal, near, reach, onGround),
                        shade = face.Normal.Y > .9f ? TopShade : SideShade;
                    var color = corners[k].Color * (1 - shade + shade * MathF.Pow(open, .8f));
                    vertices[k] = new(corners[k].Point, new(face.Normal, corners[k].Sway), new(color, corners[k].IsTeam ? 0 : 1));
                }
            }
        );
        return vertices;
    }

    /// <summary>The share of the sky that a point sees. Nearly all the time goes here, and early: it must not wait to become fast.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static float OpenSky(Vector3 from, Vector3 up, Face[] near, float reach, bool onGround)
    {
        var side = Vector3.Normalize(Vector3.Cross(up, MathF.Abs(up.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
        var ahead = Vector3.Cross(up, side);
        float open = 0,
            all = 0;
        foreach (var ray in sky)
        {
            var along = side * ray.X + up * ray.Y + ahead * ray.Z;
            float free = reach;
            if (onGround && along.Y < 0)
                free = Math.Min(free, Math.Max(0, -from.Y / along.Y));
            foreach (var face in near)
                if (face.MayMeet(from, along, free))
                    free = Math.Min(free, face.Distance(from, along));
            open += ray.Y * free / reach;
            all += ray.Y;
        }
        return open / all;
    }

    sealed class Face
    {
        readonly Vector3 a,
            ab,
            ac;
        readonly float radius;

        public Face(ReadOnlySpan<ModelCorner> corners)
        {
            a = corners[0].Point;
            ab = corners[1].Point - a;
            ac = corners[2].Point - a;
            var across = Vector3.Cross(ab, ac);
            Normal = across.LengthSquared() > 0 ? Vector3.Normalize(across) : Vector3.UnitY;
            Middle = a + (ab + ac) / 3;
            foreach (var corner in corners)
                radius = MathF.Max(radius, Vector3.Distance(corner.Point, Middle));
        }

        public Vector3 Normal { get; }
        public Vector3 Middle { get; }

        /// <summary>Whether it may stand before another face.</summary>
        public bool IsNear(Face other, float reach)
        {
            float far = reach + radius + other.radius;
            return Vector3.DistanceSquared(Middle, other.Middle) < far * far && Vector3.Dot(Middle - other.Middle, other.Normal) > -radius;
        }

        /// <summary>A quick look at the sphere around it.</summary>
        public bool MayMeet(Vector3 from, Vector3 along, float length)
        {
            var to = Middle - from;
            float way = Vector3.Dot(to, along);
            return way > -radius && way < length + radius && to.LengthSquared() - way * way <= radius * radius;
        }

        /// <summary>Along a ray to this face; endless when the ray misses it.</summary>
        public float Distance(Vector3 from, Vector3 along)
        {
            var across = Vector3.Cross(along, ac);
            float det = Vector3.Dot(ab, across);
            if (MathF.Abs(det) < 1e-7f)
                return float.PositiveInfinity;
            var to = from - a;
            float u = Vector3.Dot(to, across) / det;
            if (u is < 0 or > 1)
                return float.PositiveInfinity;
            var turned = Vector3.Cross(to, ab);
            float v = Vector3.Dot(along, turned) / det;
            if (v < 0 || u + v > 1)
                return float.PositiveInfinity;
            float distance = Vector3.Dot(ac, turned) / det;
            return distance > 1e-4f ? distance : float.PositiveInfinity;
        }
    }
}
