/*
 * Builds the camp models from simple cones, boxes and triangles. Make hands one ModelMaker to a
 * helper for each piece, and each helper adds its part at a place on the camp's ground. The kit
 * carries paint and sway from one call to the next, so a helper sets its paint before it adds a
 * shape. The way in lies towards -z, and fire, totem and doorway are laid out to suit it.
 */
using System.Numerics;
using static Vardholm.Client.TownMaker;

namespace Vardholm.Client;

/// <summary>The three looks of a marauder camp: tents around a fire, behind stakes. Their colour is that of their labels.</summary>
static class CampModels
{
    const uint Cloth = 0x8E4FC0,
        ClothDark = 0x6A2F8F,
        Linen = 0xF4E6CC,
        Hide = 0x5B4454,
        Bone = 0xFFF6E2,
        Mud = 0xB08C62;

    /// <param name="tier">0 a few tents, 1 with a watch tower, 2 around the tent of a chief.</param>
    /// <param name="fine">False leaves out what nobody sees from farther away.</param>
    public static Model Make(int tier, bool fine)
    {
        var kit = new ModelMaker(30 + tier);
        // The map turns the smallest camps by a quarter more than the others.
        kit.At(0, 0, 0, Build, tier == 0 ? -MathF.PI / 2 : 0);
        return kit.Finish("camp" + tier);

        void Build()
        {
            // Radius of the camp: 1.3, 1.45 or 1.6 by tier. The mud and the ring of stakes share
            // it, so the stakes stand at the edge of the mud.
            float wide = 1.3f + tier * .15f;
            // Begins a little below the ground, so that no gap shows under its rim.
            kit.Part(casts: false).Paint(Mud).Cone(7, wide, wide * .9f, -.02f, .03f);
            Fire(kit, .05f, -.42f, 1.15f + tier * .15f);
            // Tent uses its x as its turn in radians too, so moving a tent sideways also turns it:
            // -.72 is about 41 degrees.
            Tent(kit, -.72f, .12f, .56f, .95f, Cloth);
            Tent(kit, .78f, .1f, .54f, .9f, ClothDark);
            if (tier < 2)
                Tent(kit, .05f, .66f, .66f, 1.2f, Cloth);
            else
                ChiefsTent(kit, .05f, .55f);
            if (tier > 0)
            {
                Tent(kit, -.72f, -.72f, .42f, .7f, ClothDark);
                WatchTower(kit, .92f, -.72f);
            }
            if (tier == 2)
                WatchTower(kit, -1.05f, .85f);
            // What is left out comes last, so the coarse model is built by the same calls up to
            // here as the fine one.
            if (!fine)
                return;
            Totem(kit, tier == 0 ? .62f : .45f, -.85f, 1 + tier * .12f);
            // 11, 12 or 13 places for stakes, with a basic height of .6, .68 or .76.
            Stakes(kit, 11 + tier, wide, .6f + tier * .08f);
        }
    }

    /// <summary>Cloth in two colours over poles that cross at the top.</summary>
    static void Tent(ModelMaker kit, float x, float z, float radius, float height, uint cloth) =>
        kit.Part()
            .At(
                x,
                0,
                z,
                () =>
                {
                    // Even, so that the two colours still alternate where the last side meets the
                    // first.
                    const int sides = 8;
                    for (int i = 0; i < sides; i++)
                        kit.Paint(i % 2 == 0 ? cloth : Linen, .03f)
                            .Triangle(ModelMaker.OnRing(i, sides, radius), new(0, height, 0), ModelMaker.OnRing(i + 1, sides, radius));
                    // Widens upwards from just below the tip of the cloth, like the ends of poles
                    // that have crossed.
                    kit.Paint(WoodDark).Cone(3, .01f, .06f, height - .06f, height + .16f, false);
                },
                x
            );

    /// <summary>It lights the ground around.</summary>
    static void Fire(ModelMaker kit, float x, float z, float size)
    {
        kit.Part(casts: false)
            .At(
                x,
                .01f,
                z,
                () =>
                {
                    kit.Paint(0xF5B565).Cone(7, .44f, .42f, 0, .035f);
                    kit.Paint(0x5A4038).Cone(5, .24f, .18f, .03f, .1f);
                    // Only the flames move. The kit keeps this value, so it goes back to 0 before
                    // anything else is built.
                    kit.Sway = .4f;
                    Flame(0xFF7A1C, 0, 0, .2f, .66f);
                    Flame(0xFFC23A, .1f, -.14f, .12f, .42f);
                    Flame(0xFFE878, -.08f, -.17f, .09f, .32f);
                    kit.Sway = 0;
                },
                0,
                size
            );

        void Flame(uint color, float aside, float ahead, float wide, float high)
        {
            // Paint comes first, as it sets the colour that is then brightened; each flame starts
            // from its own colour, and the factor does not pile up.
            kit.Paint(color).Color *= 1.5f; // nothing shades it
            kit.At(aside, 0, ahead, () => kit.Cone(4, wide, 0, .05f, high, false));
        }
    }

    static void Stakes(ModelMaker kit, int count, float radius, float height)
    {
        kit.Part(casts: false);
        for (int i = 0; i < count; i++)
        {
            // Half a step on, so the places lie between the whole steps of the ring.
            var at = ModelMaker.OnRing(i + .5f, count, radius);
            // Neighbouring stakes stand about .73 to .77 apart, more than the .6 tested here, so
            // at most one is left out.
            if (MathF.Abs(at.X) < .3f && at.Z < 0)
                continue; // the way in
            kit.Paint(Wood, .12f)
                .At(at.X, 0, at.Z, () => kit.Cone(3, .13f, 0, 0, height * kit.Random(.8f, 1.25f), false), -i * MathF.Tau / count, 1, .15f);
        }
    }

    static void WatchTower(ModelMaker kit, float x, float z) =>
        kit.Part()
            .At(
                x,
                0,
                z,
                () =>
                {
                    // The pieces overlap in height: the posts begin at 1.1 inside the platform,
                    // which ends at 1.15, and reach 1.34, past the foot of the roof at 1.3. Change
                    // one height and the others must follow.
                    kit.Paint(Wood).Cone(4, .3f, .2f, 0, .95f, false, .5f).Paint(WoodDark).Box(0, .95f, 0, .52f, .2f, .52f);
                    kit.Paint(Cloth).Cone(4, .46f, 0, 1.3f, 1.75f, false, .5f);
                    kit.Paint(WoodDark).Box(-.2f, 1.1f, -.2f, .05f, .24f, .05f).Box(.2f, 1.1f, -.2f, .05f, .24f, .05f);
                }
            );

    static void ChiefsTent(ModelMaker kit, float x, float z) =>
        kit.Part()
            .At(
                x,
                0,
                z,
                () =>
                {
                    // The roof starts at .52, just under the top of the wall at .55, and its
                    // radius of .8 stands out over the wall's .58.
                    kit.Paint(Hide).Cone(8, .66f, .58f, 0, .55f, false).Paint(ClothDark).Cone(8, .8f, 0, .52f, 1.5f, false);
                    // Set at the -z side, towards the fire and the way in.
                    kit.Paint(Dark).Box(0, 0, -.6f, .3f, .42f, .06f);
                    foreach (float side in (ReadOnlySpan<float>)[-1, 1])
                        kit.Paint(Bone).Triangle(new(.1f * side, 1.35f, 0), new(.5f * side, 1.95f, 0), new(.2f * side, 1.2f, 0));
                }
            );

    /// <summary>A horned skull on a pole.</summary>
    static void Totem(ModelMaker kit, float x, float z, float size) =>
        kit.Part()
            .At(
                x,
                0,
                z,
                () =>
                {
                    kit.Paint(WoodDark).Cone(3, .05f, .04f, 0, .95f, false);
                    kit.Paint(Bone).Box(0, .85f, 0, .24f, .26f, .2f).Box(0, .76f, -.02f, .14f, .1f, .14f);
                    // The eyes are centred on the front face of the skull at z -.1, so they stand
                    // out by .01 instead of lying in the same plane.
                    kit.Paint(Dark).Box(-.06f, .94f, -.1f, .06f, .08f, .02f).Box(.06f, .94f, -.1f, .06f, .08f, .02f);
                    kit.Paint(Linen);
                    foreach (float side in (ReadOnlySpan<float>)[-1, 1])
                    {
                        Vector3 root = new(.1f * side, 1.08f, -.05f),
                            tip = new(.34f * side, 1.32f, -.05f),
                            low = new(.12f * side, .95f, -.05f);
                        // Both windings, because a horn is a flat sheet without a back, and
                        // mirroring by side turns the winding round.
                        kit.Triangle(root, tip, low).Triangle(low, tip, root);
                    }
                },
                0,
                size
            );
}
