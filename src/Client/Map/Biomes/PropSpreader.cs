/*
 * Builds one asset for each prop id, and only as the caller enumerates. Spread scatters copies by
 * dice seeded with the id, Single turns one copy in the middle. Both hand their placements,
 * grouped by thing, to Asset.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>Spreads copies of things over a tile, differently for each prop id of a kind.</summary>
static class PropSpreader
{
    const float Radius = .95f,
        GoldenAngle = 2.4f;

    /// <summary><paramref name="count"/> things in a loose spiral.</summary>
    public static IEnumerable<BiomeAsset> Spread(int firstId, MeshSO[] things, int count, float size = 1, int variants = PropIds.Variants)
    {
        for (int variant = 0; variant < variants; variant++)
        {
            var dice = new Dice((uint)(firstId + variant));
            var placed = new List<(MeshSO Thing, ObjData Place)>();
            for (int i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos(i * GoldenAngle + variant);
                // The root spaces copies evenly by area, not crowded at the middle: of 4, the
                // first lies .28 out, the last .87.
                float out_ = Radius * MathF.Sqrt((i + .35f) / count);
                var at = new Vector3(cos * out_ + Uneven(), 0, sin * out_ + Uneven());
                // Dice are drawn in the order x, z, size, turn; another order changes every
                // layout. Sizes run from .8 to 1.25 times the given one.
                placed.Add((things[(i + variant) % things.Length], new(at, size * (.8f + .45f * dice.Real()), dice.Real() * MathF.Tau)));
            }
            yield return Asset(firstId + variant, placed.GroupBy(p => p.Thing, p => p.Place));

            float Uneven() => (dice.Real() - .5f) * .24f;
        }
    }

    /// <summary>One thing in the middle of the tile.</summary>
    public static IEnumerable<BiomeAsset> Single(int firstId, int variants, params MeshSO[] things)
    {
        // The grouping reads i late, but Asset enumerates it before i moves on.
        for (int i = 0; i < variants; i++)
            yield return Asset(firstId + i, new[] { new ObjData(Vector3.Zero, 1, i * 1.1f - 1) }.GroupBy(_ => things[i % things.Length]));
    }

    static BiomeAsset Asset(int id, IEnumerable<IGrouping<MeshSO, ObjData>> placed) =>
        new(id, id, false, new([.. placed.Select(g => new PropsMatrix4x4(g.Key, [.. g]))]));
}
