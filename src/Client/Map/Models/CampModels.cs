using System.Numerics;
using static Vardholm.Client.TownMaker;

namespace Vardholm.Client;

/// <summary>The three looks of a marauder camp.</summary>
static class CampModels
{
    const uint Red = 0xB4412F,
        RedDark = 0x6E2436,
        Char = 0x4A3A3A;

    /// <param name="tier">0 a few tents, 1 with a watch tower, 2 around the tent of a chief.</param>
    public static Model Make(int tier)
    {
        var kit = new ModelMaker(30 + tier);
        uint cloth = tier == 2 ? RedDark : Red;
        int tents = 3 + tier;
        float wide = 1.25f + tier * .2f;
        kit.At(
            0,
            0,
            0,
            () =>
            {
                kit.Part(casts: false).Paint(0xC2A470).Cone(10, wide + .1f, wide + .02f, -.02f, .035f);
                Fire(kit, 1.1f + tier * .2f);
                for (int i = 0; i < tents; i++)
                {
                    var at = ModelMaker.OnRing(i + .08f * tents, tents, .8f + .14f * tier);
                    Tent(kit, at, cloth, i);
                }
                Stakes(kit, 18 + tier * 6, wide, .3f + tier * .12f, tier == 2 ? Char : Wood);
                if (tier > 0)
                    WatchTower(kit, cloth);
                if (tier == 2)
                    ChiefsTent(kit);
                Standard(kit, cloth);
            },
            0,
            .84f
        );
        return kit.Finish("camp" + tier);
    }

    static void Tent(ModelMaker kit, Vector3 at, uint cloth, float turn) =>
        kit.Part()
            .At(
                at.X,
                0,
                at.Z,
                () =>
                {
                    const float height = .72f;
                    for (int i = 0; i < 6; i++)
                        kit.Paint(i % 2 == 0 ? cloth : 0xE9D9BC, .03f)
                            .Triangle(ModelMaker.OnRing(i, 6, .5f), new(0, height, 0), ModelMaker.OnRing(i + 1, 6, .5f));
                    kit.Paint(WoodDark).Cone(3, .02f, .02f, height - .03f, height + .12f, false);
                },
                turn
            );

    static void Fire(ModelMaker kit, float size) =>
        kit.Part()
            .At(
                0,
                0,
                0,
                () =>
                {
                    kit.Paint(StoneDark).Cone(6, .2f, .17f, 0, .07f);
                    kit.Sway = .4f;
                    kit.Paint(0xF08A2C).Cone(4, .13f, 0, .06f, .36f, false);
                    kit.Paint(0xFFD763).Cone(4, .07f, 0, .1f, .46f, false, .5f);
                    kit.Sway = 0;
                },
                0,
                size
            );

    static void Stakes(ModelMaker kit, int count, float radius, float height, uint color)
    {
        kit.Part(casts: false);
        for (int i = 0; i < count; i++)
        {
            if (i % (count / 2) == 0)
                continue; // the two ways in
            var at = ModelMaker.OnRing(i, count, radius);
            float own = height * kit.Random(.85f, 1.2f);
            kit.Paint(color, .1f).At(at.X, 0, at.Z, () => kit.Cone(4, .07f, 0, 0, own, false), -i * MathF.Tau / count, 1, .12f);
        }
    }

    static void WatchTower(ModelMaker kit, uint cloth) =>
        kit.Part()
            .At(
                .15f,
                0,
                .95f,
                () =>
                {
                    kit.Paint(Wood).Cone(4, .26f, .18f, 0, .9f, false, .5f);
                    kit.Paint(WoodDark).Box(0, .9f, 0, .46f, .1f, .46f);
                    kit.Paint(cloth).Cone(4, .38f, 0, 1.15f, 1.5f, false, .5f);
                    kit.Paint(WoodDark);
                    for (int i = 0; i < 4; i++)
                        kit.Box(i < 2 ? -.19f : .19f, 1, i % 2 == 0 ? -.19f : .19f, .04f, .18f, .04f);
                }
            );

    static void ChiefsTent(ModelMaker kit) =>
        kit.Part()
            .At(
                0,
                0,
                -.1f,
                () =>
                {
                    kit.Paint(Char).Cone(6, .5f, .42f, 0, .7f, false).Cone(6, .62f, 0, .66f, 1.55f, false);
                    foreach (float side in (ReadOnlySpan<float>)[-.38f, .38f])
                        kit.Paint(0xEDE4CF).At(side, .9f, -.35f, () => kit.Cone(4, .07f, 0, 0, .5f, false), 0, 1, -.5f);
                }
            );

    static void Standard(ModelMaker kit, uint cloth) =>
        kit.Part()
            .At(
                -.9f,
                0,
                -.5f,
                () =>
                {
                    kit.Paint(WoodDark).Cone(3, .025f, .02f, 0, 1.1f, false);
                    kit.Sway = .4f;
                    Vector3 a = new(0, 1.08f, 0),
                        b = new(0, .62f, 0),
                        c = new(.34f, .7f, .02f),
                        d = new(.34f, 1.02f, .02f);
                    kit.Paint(cloth).Quad(a, b, c, d).Quad(d, c, b, a);
                    kit.Sway = 0;
                }
            );
}
