using System.Numerics;
using static Vardholm.Client.TownMaker;

namespace Vardholm.Client;

/// <summary>
/// The seven looks of a growing city, one for each 25 levels, from a few huts to a citadel.
/// They face -z; the map turns them so that the gate looks at the player.
/// </summary>
static class CityModels
{
    /// <summary>Everything is built for this size and then enlarged to fill its tile and the ones around, a little more with each look.</summary>
    const float Size = 1.36f,
        Growth = .02f;

    /// <summary>What tells the looks apart from above, besides their height: earth, wood, sandstone, grey rock, dark rock, marble.</summary>
    const uint Earth = 0xA98A5C,
        Palisade = 0x8A5A30,
        Sandstone = 0xE6C48C,
        Rock = 0xC9CBD0,
        Basalt = 0x85828F,
        Marble = 0xFBF7EE;

    /// <summary>What is seen from afar must be larger to be seen at all.</summary>
    public const float FarSize = 1.5f;

    static readonly Func<TownMaker, string, Model>[] looks = [Hamlet, Village, Town, WalledTown, Castle, Fortress, Citadel];

    public static int Count => looks.Length;

    /// <param name="fine">For near views; the other one stands in from the middle distance on.</param>
    public static Model Make(int look, bool fine)
    {
        var town = new TownMaker(new(look + 1), fine);
        Model? model = null;
        town.Kit.At(0, 0, 0, () => model = looks[look](town, $"city{look}"), 0, Size + look * Growth);
        return model!;
    }

    static Model Hamlet(TownMaker town, string name)
    {
        var kit = town.Ground(1.35f, Earth).Kit;
        town.House(-.6f, .4f, .5f, 1.5f, Thatch);
        town.House(.55f, .55f, -.6f, 1.6f, Thatch);
        town.House(.7f, -.45f, 1.2f, 1.35f, Thatch);
        town.House(-.55f, -.5f, -.2f, 1.4f, Thatch);
        kit.Part().Paint(StoneDark).Cone(6, .11f, .11f, 0, .12f);
        kit.Paint(Wood).At(0, .3f, 0, () => kit.Roof(0, .2f, .16f, .09f, .03f, Wood));
        kit.Box(-.09f, .1f, 0, .025f, .22f, .025f).Box(.09f, .1f, 0, .025f, .22f, .025f);
        Fence(kit, 11, .36f, .2f, 1.2f, .05f, .16f);
        town.Flag(.05f, 0, -.3f, 3);
        return town.Finish(name);
    }

    static Model Village(TownMaker town, string name)
    {
        var kit = town.Ground(1.6f, Earth).Kit;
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
            town.House(x, z, turn, 1.2f, kit.Random(0, 1) < .3f ? Thatch : Brick);
        // The chapel with its tower.
        kit.Part()
            .At(
                .05f,
                0,
                .1f,
                () =>
                {
                    kit.Paint(Plaster).Box(0, 0, 0, .6f, .45f, .8f);
                    kit.PaintTeam().At(0, 0, 0, () => kit.Roof(.45f, .8f, .6f, .4f, .06f, Plaster), MathF.PI / 2);
                }
            );
        kit.Part()
            .At(
                .05f,
                0,
                -.36f,
                () =>
                {
                    kit.Paint(Stone).Box(0, 0, 0, .34f, 1.15f, .34f);
                    kit.PaintTeam(.95f).Cone(4, .36f, 0, 1.15f, 2.05f, false, .5f);
                }
            );
        Fence(kit, 26, MathF.Tau / 29, -1.15f, 1.5f, .07f, .22f);
        town.Flag(.3f, 0, -1.25f, 1.5f);
        return town.Finish(name);
    }

    static Model Town(TownMaker town, string name)
    {
        var kit = town.Ground(1.75f, Earth).Kit;
        town.Walls(8, 1.65f, .42f, .14f, Palisade, (x, z) => town.Tower(x, z, .16f, .55f, .4f, 4, Palisade), false);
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
                    kit.Paint(Plaster).Box(0, 0, 0, 1, .75f, .65f);
                    kit.PaintTeam().Roof(.75f, 1, .65f, .55f, .07f, Plaster);
                }
            );
        town.Tower(-.6f, .25f, .2f, 1.4f, .75f);
        town.Flag(.4f, 1.25f, .25f, 1.4f);
        return town.Finish(name);
    }

    static Model WalledTown(TownMaker town, string name)
    {
        var kit = town.Ground(1.85f, 0xEBD7A6).Kit;
        town.Walls(6, 1.75f, .5f, .2f, Sandstone, (x, z) => town.Tower(x, z, .27f, .75f, 0, 6, Sandstone));
        town.Ring(9, 1.1f, 1.12f, _ => Brick);
        kit.Part()
            .At(
                0,
                0,
                .15f,
                () =>
                {
                    kit.Paint(Sandstone).Box(0, 0, 0, .95f, 1.15f, .95f);
                    kit.Paint(StoneDark).Box(0, 1.15f, 0, 1.08f, .1f, 1.08f);
                    kit.PaintTeam().Cone(4, .85f, 0, 1.25f, 2.15f, false, .5f);
                }
            );
        town.Flag(0, 2.1f, .15f, 1.4f);
        return town.Finish(name);
    }

    static Model Castle(TownMaker town, string name)
    {
        var kit = town.Ground(1.95f, 0xEBD7A6).Kit;
        town.Walls(8, 1.85f, .45f, .18f, Rock, (x, z) => town.Tower(x, z, .24f, .7f, .55f, 6, Rock));
        town.Ring(11, 1.35f, 1.02f, _ => Brick, 5, 6);
        town.Mound(8, 1.12f, .9f, .26f);
        kit.At(
            0,
            .24f,
            .05f,
            () =>
            {
                town.Walls(4, .95f, .6f, .15f, Rock, (x, z) => town.Tower(x, z, .22f, 1.1f, .65f, 6, Rock));
                town.Tower(0, .15f, .42f, 1.75f, 1.05f, 6, Rock);
                town.Flag(0, 3, .15f, 1.4f);
            }
        );
        return town.Finish(name);
    }

    static Model Fortress(TownMaker town, string name)
    {
        var kit = town.Ground(2.1f, 0xEBD7AA).Kit;
        town.Walls(8, 2.0f, .7f, .28f, Basalt, (x, z) => town.Tower(x, z, .36f, 1, 0, 8, Basalt));
        town.Ring(13, 1.49f, 1, _ => Brick, 6, 7);
        town.Mound(8, 1.32f, 1.06f, .34f);
        kit.At(
            0,
            .32f,
            0,
            () =>
            {
                town.Walls(6, 1.08f, .7f, .2f, Basalt, (x, z) => town.Tower(x, z, .24f, 1.2f, .7f, 6, Basalt));
                town.Tower(0, .05f, .52f, 1.9f, 1.2f, 8, Basalt);
                town.Flag(0, 3.3f, .05f, 1.6f);
            }
        );
        return town.Finish(name);
    }

    static Model Citadel(TownMaker town, string name)
    {
        var kit = town.Ground(2.25f, 0xF0E0B8).Kit;
        town.Walls(10, 2.15f, .52f, .2f, Marble, (x, z) => town.Tower(x, z, .27f, .95f, .7f, 8, Marble));
        town.Ring(15, 1.67f, .95f, _ => 0xB65A3C, 7, 8);
        town.Mound(10, 1.5f, 1.24f, .36f);
        kit.At(
            0,
            .35f,
            0,
            () =>
            {
                town.Walls(8, 1.22f, .5f, .14f, Marble, (x, z) => town.Tower(x, z, .17f, .9f, .6f, 6, Marble));
                kit.Part().Paint(0xE6DCC4).Cone(8, .9f, .8f, 0, .5f);
                kit.At(0, .5f, 0, Palace);
                town.Flag(.86f, .9f, -.86f, 1.2f);
                town.Flag(-.86f, .9f, -.86f, 1.2f);
            }
        );
        return town.Finish(name);

        void Palace()
        {
            kit.Part().Paint(Marble).Cone(8, .62f, .55f, 0, 1.1f);
            for (int i = 0; i < 6; i++)
            {
                var at = ModelMaker.OnRing(i + .48f, 6, .58f);
                town.Tower(at.X, at.Z, .15f, 1.2f + .15f * (i % 2), .6f, 6, Marble);
            }
            // A golden dome: no other city has one.
            kit.Part().Paint(Marble).Cone(8, .5f, .46f, 0, 1.75f);
            kit.Paint(Gold).Cone(8, .62f, .5f, 1.75f, 2.05f, false).Cone(8, .5f, .24f, 2.05f, 2.4f, false).Cone(8, .24f, 0, 2.4f, 2.95f, false);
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
