/*
 * Darkens each corner of a triangle mesh by how much is in its way. Shade makes a Face of every
 * three corners, gathers the faces that could stand before each one, and asks OpenSky for the open
 * share at its corners. OpenSky turns the fixed bundles of rays to the face's normal and shortens
 * them against the ground and those faces. Rays and faces are only read once built, so the faces
 * can be shaded in parallel.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vardholm.Client;

/// <summary>
/// Shades a model: finds how much of the sky each corner sees, by rays against the model itself and the ground.
/// </summary>
static class ModelShader
{
    /// <summary>
    /// Must be a multiple of the vector width, since a Vector takes a full set of values: 16 makes
    /// four bundles of 4, two of 8 or one of 16.
    /// </summary>
    const int Rays = 16;
    const float SideShade = .46f,
        TopShade = .34f;

    /// <summary>Over a half sphere, evenly.</summary>
    static readonly RayBundle[] sky = [.. Enumerable.Range(0, Rays).Select(Ray).Chunk(RayBundle.Size).Select(rays => new RayBundle(rays))];

    static Vector3 Ray(int i)
    {
        // Equal steps in height cut a sphere into equal areas. The half keeps rays off the rim and
        // the pole: up goes from .031 to .969.
        float up = (i + .5f) / Rays,
            out_ = MathF.Sqrt(1 - up * up);
        var (sin, cos) = MathF.SinCos(i * 2.399963f);
        return new(cos * out_, up, sin * out_);
    }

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
                // The face itself may be among them, but its rays start above its plane and lead
                // away from it, so it hides nothing.
                Face[] near = [.. faces.Where(f => f.IsNear(face, reach))];
                for (int k = i * 3; k < i * 3 + 3; k++)
                {
                    // A little inside of its own face, so that the neighbours of the corner do not hide everything.
                    var from = corners[k].Point + (face.Middle - corners[k].Point) * .12f + face.Normal * .012f;
                    float open = OpenSky(from, face.Normal, near, reach, onGround),
                        shade = face.Normal.Y > .9f ? TopShade : SideShade;
                    // A full sky leaves the colour as it is; none leaves 1 - shade of it. Half
                    // open, .5 to the power .8 is .574, so a side keeps .54 + .46 * .574 = .80.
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
        // The helper axis must not lie along up, or the cross product would vanish; a steep normal
        // therefore takes X.
        var side = Vector3.Normalize(Vector3.Cross(up, MathF.Abs(up.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
        var ahead = Vector3.Cross(up, side);
        float open = 0,
            all = 0;
        foreach (var rays in sky)
        {
            var along = rays.Turn(side, up, ahead);
            var free = new Vector<float>(reach);
            // Falling rays meet the ground at y 0: from height .2 with slope -.5 after .4. The
            // select drops the meaningless quotients of the others.
            if (onGround)
                free = Vector.ConditionalSelect(
                    Vector.LessThan(along.Y, Vector<float>.Zero),
                    Vector.Min(free, new Vector<float>(MathF.Max(0, from.Y)) / -along.Y),
                    free
                );
            foreach (var face in near)
                if (face.IsWithin(from, reach))
                    free = Vector.Min(free, face.Distance(from, along));
            // Weighted by the cosine to the normal, a ray counts by how far it gets, so a close
            // face darkens more than one near the end of reach.
            open += Vector.Dot(rays.Y, free) / reach;
            all += Vector.Sum(rays.Y);
        }
        return open / all;
    }

    /// <summary>As many rays as the processor handles at once.</summary>
    readonly record struct RayBundle(Vector<float> X, Vector<float> Y, Vector<float> Z)
    {
        public static int Size => Math.Min(Vector<float>.Count, Rays);

        public RayBundle(Vector3[] rays)
            : this(new([.. rays.Select(ray => ray.X)]), new([.. rays.Select(ray => ray.Y)]), new([.. rays.Select(ray => ray.Z)])) { }

        public RayBundle Turn(Vector3 x, Vector3 y, Vector3 z) =>
            new(X * x.X + Y * y.X + Z * z.X, X * x.Y + Y * y.Y + Z * z.Y, X * x.Z + Y * y.Z + Z * z.Z);

        public Vector<float> Dot(Vector3 v) => X * v.X + Y * v.Y + Z * v.Z;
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
            // A triangle without area has no direction; normalizing it would give NaN.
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
            // Bounding spheres first; then faces wholly behind the other's plane are dropped, as
            // no ray goes there.
            return Vector3.DistanceSquared(Middle, other.Middle) < far * far && Vector3.Dot(Middle - other.Middle, other.Normal) > -radius;
        }

        public bool IsWithin(Vector3 from, float reach) => Vector3.DistanceSquared(Middle, from) < (reach + radius) * (reach + radius);

        /// <summary>Along each ray to this face; endless when the ray misses it.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public Vector<float> Distance(Vector3 from, RayBundle along)
        {
            // Solves for the weights u along ab and v along ac. The direction enters only by dot
            // products, so one set of cross products serves the whole bundle. Dividing by the
            // signed determinant makes both sides of a face count.
            var to = from - a;
            var turned = Vector3.Cross(to, ab);
            var scale = Vector<float>.One / along.Dot(Vector3.Cross(ac, ab)); // endless beside the face, which counts as a miss
            var u = along.Dot(Vector3.Cross(ac, to)) * scale;
            var v = along.Dot(turned) * scale;
            var distance = Vector3.Dot(ac, turned) * scale;
            var meets =
                Vector.GreaterThanOrEqual(u, Vector<float>.Zero)
                & Vector.GreaterThanOrEqual(v, Vector<float>.Zero)
                & Vector.LessThanOrEqual(u + v, Vector<float>.One)
                & Vector.GreaterThan(distance, new Vector<float>(1e-4f));
            return Vector.ConditionalSelect(meets, distance, new(float.PositiveInfinity));
        }
    }
}
