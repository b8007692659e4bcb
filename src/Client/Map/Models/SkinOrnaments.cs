/*
 * Sets six copies of one ornament in an arc before a city. Make picks the drawing method by number
 * and calls it once for each place, with one kit for them all. Each method draws around its own
 * foot at y 0, paints before its first shape and must leave Sway at 0 for the next copy.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>What stands before the walls of a city that wears a bought look, so that it is more than another colour.</summary>
static class SkinOrnaments
{
    /// <summary>By the number of the look, from 1.</summary>
    static readonly Action<ModelMaker>[] all = [SnowyPine, Obelisk, OldTree, Sail, Roses, Brazier, Moonstone, Beehive, Column];

    /// <summary>Two on each side of the gate and one at each end, at the foot of the wall. None for a look that has none.</summary>
    public static Model? Make(int skin, float radius)
    {
        // Numbers count from 1, so 1 is SnowyPine and 9 is Column. The order of the list is
        // therefore fixed by the numbers in use.
        if (skin < 1 || skin > all.Length)
            return null;
        var kit = new ModelMaker(skin);
        foreach (float turn in (ReadOnlySpan<float>)[-1.45f, -.95f, -.45f, .45f, .95f, 1.45f])
        {
            // Angle 0 is the front, at -z: a turn of .45 with radius 2 gives x .87 and z -1.80.
            var (sin, cos) = MathF.SinCos(turn);
            kit.Part().At(sin * radius, 0, -cos * radius, () => all[skin - 1](kit), 0, 1.45f);
        }
        return kit.Finish("ornament", .3f);
    }

    /// <summary>
    /// The snow starts at .38, below the green top at .5, and is wider there, so it overhangs
    /// without a gap.
    /// </summary>
    static void SnowyPine(ModelMaker kit) =>
        kit.Paint(0x4F8A78).Cone(5, .3f, .1f, .05f, .5f, false).Paint(0xF4FAFF).Cone(5, .24f, 0, .38f, .95f, false);

    static void Obelisk(ModelMaker kit) =>
        kit.Paint(0xF0CF90).Cone(4, .15f, .09f, 0, .8f, false, .5f).Paint(TownMaker.Gold).Cone(4, .11f, 0, .78f, 1, false, .5f);

    static void OldTree(ModelMaker kit) =>
        kit.Paint(0x7A5232).Cone(4, .1f, .06f, 0, .4f, false).Paint(0x5FA83C).Lump(new(0, .62f, 0), new(.34f, .36f, .34f), .12f);

    static void Sail(ModelMaker kit)
    {
        kit.Paint(0x8A5B36).Cone(4, .05f, .24f, 0, .16f).Box(0, .1f, 0, .04f, .85f, .04f);
        Vector3 top = new(.03f, .92f, -.03f),
            low = new(.03f, .26f, -.03f),
            end = new(.42f, .3f, -.12f);
        // Drawn in both orders, so that the sail has a front and a back.
        kit.Paint(0xFFFFFF).Triangle(low, top, end).Triangle(end, top, low);
    }

    static void Roses(ModelMaker kit)
    {
        kit.Paint(0x5C9A48).Lump(new(0, .16f, 0), new(.28f, .24f, .26f), .1f);
        kit.Paint(0xFF5E8E);
        foreach (var (x, y, z) in (ReadOnlySpan<(float, float, float)>)[(-.14f, .28f, -.14f), (.12f, .32f, -.1f), (0, .14f, -.26f)])
            kit.At(x, y, z, () => kit.Cone(4, .09f, 0, 0, .12f, false));
    }

    static void Brazier(ModelMaker kit)
    {
        kit.Paint(0x4A3F45).Cone(5, .08f, .17f, 0, .42f);
        // Only the flame sways; the bowl is already drawn.
        kit.Sway = .4f;
        // Brightened after Paint, which sets the colour anew and so also ends the brightening at
        // the next ornament.
        kit.Paint(0xFF8A2A).Color *= 1.4f;
        kit.Cone(4, .15f, 0, .4f, .9f, false);
        kit.Sway = 0;
    }

    static void Moonstone(ModelMaker kit)
    {
        kit.Paint(0x9FB4FF).Color *= 1.3f;
        kit.Cone(5, .1f, .16f, 0, .3f, false).Cone(5, .16f, 0, .3f, .85f, false);
    }

    static void Beehive(ModelMaker kit) =>
        kit.Paint(0xF2B83C)
            .Cone(6, .2f, .23f, 0, .2f, false)
            .Paint(0xFFD264)
            .Cone(6, .23f, .13f, .2f, .42f, false)
            .Cone(6, .13f, 0, .42f, .54f, false);

    /// <summary>
    /// The ball reaches down to .66 and so sits in the shaft, which ends at .7.
    /// </summary>
    static void Column(ModelMaker kit) =>
        kit.Paint(0xFFFFFF).Cone(6, .13f, .1f, 0, .7f, false).Paint(TownMaker.Gold).Lump(new(0, .8f, 0), new(.14f, .14f, .14f), 0);
}
