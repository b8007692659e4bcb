/*
 * Grows a tree of distances three levels deep and draws circles for the places it reports. The
 * constructor does all the work once; OnDraw only repeats the stored matrices.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Vardholm.Client;

/// <summary>A tree of distances as it divides its ground: seven spheres in each, the smallest of them outlined.</summary>
public sealed class DistanceRings : Component
{
    /// <summary>
    /// A child lies 163 * .6 = 97.8 from the centre with range 163 * .4 = 65.2, so it just reaches
    /// its parent's rim.
    /// </summary>
    const float range = 163,
        sizeDivisor = .4f,
        distanceDivisor = .6f,
        height = .6f;
    const int nbOfIteration = 3;
    readonly Material paint = FlatShapes.Paint(Vector4.One);
    readonly List<Matrix4x4> places = [];

    public DistanceRings(Vector3 middle) =>
        Grow(new(middle, range, 0), range, nbOfIteration)
            .DrawGizmos((at, radius) => places.Add(Matrix4x4.CreateScale(radius) * Matrix4x4.CreateTranslation(at with { Y = height })));

    static DistanceTree<int> Grow(DistanceTree<int> tree, float range, int depth)
    {
        // Six children on a ring and a seventh in the middle; depth 0 adds none and ends the
        // recursion.
        for (int i = 0; depth > 0 && i <= 6; i++)
        {
            var place = i == 6 ? tree.position : tree.position + ModelMaker.OnRing(i, 6, range * distanceDivisor);
            tree.AddChild(Grow(new(place, range * sizeDivisor, depth), range * sizeDivisor, depth - 1));
        }
        return tree;
    }

    protected override void OnDraw() => Scene.Renderer.Draw(FlatShapes.Circle, paint, CollectionsMarshal.AsSpan(places));
}
