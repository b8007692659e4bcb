using System.Numerics;
using static Vardholm.Client.TownMaker;

namespace Vardholm.Client;

/// <summary>
/// The seven looks of a growing city, one for each 25 levels, from a few huts to a citadel.
/// They face -z; the map turns them so that the gate looks at the player.
/// </summary>
static class CityModels
{
    /// <summary>Everything above is built for this size and then enlarged to fill its tile and the ones around.</summary>
    const float Size = 1.28f;

    /// <summary>What is seen from afar must be larger to be seen at all.</summary>
    public const float FarSize = 1.5f;

    static readonly Func<TownMaker, string, Model>[] looks = [Hamlet, Village, Town, WalledTown, Castle, Fortress, Citadel];

    public static int Count => looks.Length;

    /// <param name="fine">For near views; the other one stands in from the middle distance on.</param>
    public static Model Make(int look, bool fine)
    {
        var town = new TownMaker(new(look + 1), fine);
        Model? model = null;
        town.Kit.At(0, 0, 0, () => model = looks[look](town, $"city{look}"), 0, Size);
        return model!;
    }

    static Model Hamlet(TownMaker town, string name)
    {
        var kit = town.Ground(1.35f, 0xDBC98A).Kit;
        town.House(-.55f, .35f, .5f, 1.25f, Thatch);
        town.House(.5f, .55f, -.6f, 1.35f, Thatch);
        town.House(.65f, -.4f, 1.2f, 1.1f, Thatch);
        town.House(-.5f, -.45f, -.2f, 1.15f, Thatch);
        kit.Part().Paint(StoneDark).Cone(6, .11f, .11f, 0, .12f);
        kit.Paint(Wood).At(0, .3f, 0, () => kit.Roof(0, .2f, .16f, .09f, .03f, Wood));
        kit.Box(-.09f, .1f, 0, .025f, .22f, .025f).Box(.09f, .1f, 0, .025f, .22f, .025f);
        Fence(kit, 11, .36f, .2f, 1.2f, .05f, .16f);
        town.Flag(.1f, 0, -.75f, 1.5f);
        return town.Finish(name);
    }

    static Model Village(TownMaker town, string name)
    {
        var kit = town.Ground(1.6f, 0xDFC98C).Kit;
        foreach (
            var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)
                [
                    (-.85f, .5f, .4f),
                    (-.3f, .95f, -.2f),
                    (.45f, .9f, .3f),
                    (1f, .35f, 1.3f),
                    (.85f, -.5f, -.5f),
                    (-.95f, -.3f, 1.4f),
                    (-.45f, -.85f, .1f),
                ]
        )
            town.House(x, z, turn, 1.2f, kit.Random(0, 1) < .5f ? Thatch : Brick);
        // The chapel with its tower.
        kit.Part()
            .At(
                .05f,
                0,
                .1f,
                () =>
                {
                    kit.Paint(Plaster).Box(0, 0, 0, .5f, .34f, .7f);
                    kit.PaintTeam().At(0, 0, 0, () => kit.Roof(.34f, .7f, .5f, .3f, .05f, Plaster), MathF.PI / 2);
                }
            );
        kit.Part()
            .At(
                .05f,
                0,
                -.36f,
                () =>
                {
                    kit.Paint(Stone).Box(0, 0, 0, .26f, .7f, .26f);
                    kit.PaintTeam(.95f).Cone(4, .24f, 0, .7f, 1.2f, false, .5f);
                }
            );
        Fence(kit, 26, MathF.Tau / 29, -1.15f, 1.5f, .07f, .22f);
        town.Flag(.3f, 0, -1.25f, 1.5f);
        return town.Finish(name);
    }

    static Model Town(TownMaker town, string name)
    {
        const uint palisade = 0x94693F;
        var kit = town.Ground(1.75f, 0xE6CB94).Kit;
        town.Walls(8, 1.62f, .3f, .1f, palisade, (x, z) => kit.Paint(WoodDark).At(x, 0, z, () => kit.Cone(4, .09f, .07f, 0, .44f)), false);
        town.Ring(8, 1.1f, 1.15f, i => i % 3 == 0 ? Thatch : Brick);
        town.House(-.45f, -.25f, .3f, 1.05f);
        town.House(.5f, -.35f, -.5f, 1.05f, Thatch);
        kit.Part()
            .At(
                0,
                0,
                .25f,
                () =>
                {
                    kit.Paint(Stone).Box(0, 0, 0, .8f, .5f, .55f);
                    kit.PaintTeam().Roof(.5f, .8f, .55f, .36f, .05f, Stone);
                }
            );
        town.Tower(-.48f, .25f, .18f, .85f, .5f);
        town.Tower(-.32f, -1.55f, .14f, .5f, .3f);
        town.Tower(.32f, -1.55f, .14f, .5f, .3f);
        town.Flag(.35f, .82f, .25f, 1.2f);
        return town.Finish(name);
    }

    static Model WalledTown(TownMaker town, string name)
    {
        var kit = town.Ground(1.85f, 0xEBD7A6).Kit;
        town.Walls(6, 1.75f, .36f, .15f, Stone, (x, z) => town.Tower(x, z, .2f, .55f, .36f));
        town.Ring(9, 1.1f, 1.12f, _ => Brick);
        kit.Part()
            .At(
                0,
                0,
                .15f,
                () =>
                {
                    kit.Paint(Stone).Box(0, 0, 0, .95f, .8f, .95f);
                    kit.Paint(StoneDark).Box(0, .8f, 0, 1.06f, .1f, 1.06f);
                    kit.PaintTeam().Cone(4, .8f, 0, .9f, 1.65f, false, .5f);
                }
            );
        town.Tower(-.52f, -.4f, .17f, .9f, .45f);
        town.Tower(.52f, -.4f, .17f, .9f, .45f);
        town.Flag(0, 1.6f, .15f, 1.2f);
        return town.Finish(name);
    }

    static Model Castle(TownMaker town, string name)
    {
        const uint inner = 0xDAD2C2,
            keep = 0xE2DACA;
        var kit = town.Ground(1.95f, 0xEBD7A6).Kit;
        town.Walls(8, 1.85f, .42f, .16f, Stone, (x, z) => town.Tower(x, z, .2f, .62f, .42f));
        town.Ring(11, 1.35f, 1.02f, _ => Brick, 5, 6);
        town.Mound(8, 1.12f, .9f, .26f);
        kit.At(
            0,
            .24f,
            .05f,
            () =>
            {
                town.Walls(4, .92f, .5f, .13f, inner, (x, z) => town.Tower(x, z, .19f, .85f, .5f, 6, inner));
                kit.Part().Paint(keep).Box(0, 0, .12f, .62f, 1f, .55f);
                kit.PaintTeam().At(0, 0, .12f, () => kit.Roof(1f, .62f, .55f, .38f, .05f, Stone));
                town.Tower(.1f, .32f, .19f, 1.55f, .6f, 6, keep);
                town.Flag(.1f, 2.2f, .32f, 1.2f);
            }
        );
        return town.Finish(name);
    }

    static Model Fortress(TownMaker town, string name)
    {
        const uint outer = 0xD9D2C6,
            inner = 0xE0DACD,
            keep = 0xECE6DA;
        var kit = town.Ground(2.1f, 0xEBD7AA).Kit;
        town.Walls(8, 2.0f, .5f, .2f, outer, (x, z) => town.Tower(x, z, .26f, .78f, .5f, 8, outer));
        town.Ring(13, 1.49f, 1, _ => Brick, 6, 7);
        town.Mound(8, 1.32f, 1.06f, .34f);
        kit.At(
            0,
            .32f,
            0,
            () =>
            {
                town.Walls(6, 1.05f, .55f, .15f, inner, (x, z) => town.Tower(x, z, .2f, .95f, .55f, 6, inner));
                kit.Part().Paint(keep).Cone(8, .56f, .5f, 0, 1.15f);
                town.Tower(0, .05f, .38f, 1.5f, .85f, 8, keep);
                foreach (float angle in (ReadOnlySpan<float>)[.6f, 2.54f, 3.9f, 5.5f])
                    town.Tower(MathF.Cos(angle) * .52f, MathF.Sin(angle) * .52f, .13f, 1.35f, .5f, 6, keep);
                town.Flag(0, 2.55f, .05f, 1.4f);
            }
        );
        return town.Finish(name);
    }

    static Model Citadel(TownMaker town, string name)
    {
        const uint outer = 0xE9E3D8,
            inner = 0xF0EBE0,
            keep = 0xF6F1E6;
        var kit = town.Ground(2.25f, 0xF0E0B8).Kit;
        town.Walls(10, 2.15f, .52f, .2f, outer, (x, z) => town.Tower(x, z, .25f, .85f, .55f, 8, outer));
        town.Ring(15, 1.67f, .95f, _ => 0xB65A3C, 7, 8);
        town.Mound(10, 1.5f, 1.24f, .36f);
        kit.At(
            0,
            .35f,
            0,
            () =>
            {
                town.Walls(8, 1.22f, .5f, .14f, inner, (x, z) => town.Tower(x, z, .17f, .8f, .5f, 6, inner));
                kit.Part().Paint(0xE6DCC4).Cone(8, .9f, .8f, 0, .5f);
                kit.At(0, .5f, 0, Palace);
                town.Flag(.86f, .9f, -.86f, 1.2f);
                town.Flag(-.86f, .9f, -.86f, 1.2f);
            }
        );
        return town.Finish(name);

        void Palace()
        {
            kit.Part().Paint(keep).Cone(8, .55f, .48f, 0, .95f);
            for (int i = 0; i < 6; i++)
            {
                var at = ModelMaker.OnRing(i + .48f, 6, .58f);
                town.Tower(at.X, at.Z, .13f, 1 + .12f * (i % 2), .55f, 6, keep);
            }
            town.Tower(0, 0, .3f, 1.55f, .95f, 8, 0xFAF6EC);
            kit.Paint(Gold).Lump(new(0, 2.72f, 0), new(.1f, .12f, .1f), 0, .1f);
        }
    }

    static void Fence(ModelMaker kit, int posts, float step, float start, float radius, float width, float height)
    {
        kit.Part(casts: false).Paint(Wood);
        for (int i = 0; i < posts; i++)
        {
            var (sin, cos) = MathF.SinCos(i * step + start);
            kit.Box(cos * radius, 0, sin * radius, width, height, width);
        }
    }

    /// <summary>One chunky castle for every city seen from far away: its large roofs tell whose it is.</summary>
    public static Model MakeFar()
    {
        var kit = new ModelMaker(8);
        kit.At(0, 0, 0, Build, 0, FarSize);
        return kit.Finish("cityFar");

        void Build()
        {
            kit.Paint(0xC2A273).Cone(6, 1.95f, 1.85f, -.02f, .04f);
            kit.Paint(Stone).Cone(6, 1.75f, 1.65f, 0, .55f, false);
            kit.Paint(0xD8A27A).Cone(6, 1.6f, 1.5f, 0, .42f);
            for (int i = 0; i < 6; i++)
            {
                var at = ModelMaker.OnRing(i, 6, 1.68f);
                kit.Part()
                    .At(
                        at.X,
                        0,
                        at.Z,
                        () =>
                        {
                            kit.Paint(Stone).Cone(4, .3f, .28f, 0, .95f, false);
                            kit.PaintTeam().Cone(4, .42f, 0, .9f, 1.5f, false);
                        }
                    );
            }
            kit.Part().Paint(0xEEE6D6).Cone(6, .75f, .68f, .3f, 1.6f, false);
            kit.PaintTeam().Cone(6, 1, 0, 1.5f, 2.9f, false);
        }
    }

    /// <summary>The same for villages that nobody rules: nothing to mistake for a castle.</summary>
    public static Model MakeFarVillage()
    {
        var kit = new ModelMaker(9);
        kit.At(0, 0, 0, Build, 0, FarSize);
        return kit.Finish("villageFar");

        void Build()
        {
            kit.Paint(0xDFC98A).Cone(6, 1.5f, 1.4f, -.02f, .04f);
            foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(-.6f, .3f, .3f), (.55f, .45f, -.5f), (.1f, -.55f, .1f)])
                kit.Part().At(x, 0, z, Hut, turn);
        }

        void Hut()
        {
            kit.Paint(Plaster).Box(0, 0, 0, .85f, .35f, .6f);
            kit.Paint(Thatch, .06f).Roof(.35f, .85f, .6f, .45f, .1f, Plaster);
        }
    }
}
