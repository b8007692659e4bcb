/*
 * Shapes pines, leafy trees, palms and cacti out of cones, lumps, triangles and boxes. Each public
 * method wraps its models in a MeshSO named after the kind and the seed: pines and leafy trees
 * pass three, finest first, palms and cacti one. Each model starts from a fresh ModelMaker, whose
 * colour and sway are set before the shapes they are meant for. Tiers and Crown serve both the
 * near and the middle model, so a change there alters both.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>Trees in three steps: near, at the usual distance with fewer triangles, and from afar.</summary>
static class TreeModels
{
    const uint SnowWhite = 0xF2F7FB;
    static readonly Vector3[] needles = [Vector3.One, new(.9f, .97f, 1.06f), new(1.14f, 1.06f, .92f)],
        foliage = [Vector3.One, new(1.12f, 1.06f, .8f), new(.86f, .94f, .92f), new(1.2f, .98f, .78f)];

    public static MeshSO Pine(int seed, uint dark, uint light, bool snowy = false, float slim = 1)
    {
        return new("pine" + seed, Near(), Middle(), Far()) { colours = snowy ? [Vector3.One] : needles };

        Model Near()
        {
            var kit = new ModelMaker(seed).Paint(0x6B4A2F).Cone(4, .05f, .04f, 0, .22f, false);
            // The lowest tier starts at .16, below the trunk's top at .22, so that no gap shows
            // between them.
            Tiers(kit, 3, 6, .16f, .46f, .05f);
            return kit.Finish("pine", .5f);
        }

        Model Middle()
        {
            var kit = new ModelMaker(seed);
            Tiers(kit, 2, 5, .08f, .62f, .06f);
            return kit.Finish("pineMiddle", .5f);
        }

        Model Far()
        {
            // One tone stands for the whole tree: the mean of dark and light, which Tiers reaches
            // halfway up.
            var kit = new ModelMaker { Color = (ModelMaker.Rgb(dark) + ModelMaker.Rgb(light)) / 2 };
            if (snowy)
                kit.Cone(4, .36f, .2f, .06f, .46f, false).Paint(SnowWhite).Cone(4, .24f, 0, .46f, 1.05f, false);
            else
                kit.Cone(4, .36f, 0, .06f, 1.05f, false);
            return kit.Finish("pineFar", .5f);
        }

        void Tiers(ModelMaker kit, int tiers, int corners, float y, float height, float less)
        {
            float radius = .34f * slim;
            for (int i = 0; i < tiers; i++)
            {
                // Runs from 0 for the lowest tier to 1 for the highest: 0, .5, 1 for three. A
                // single tier would give 0/0, so tiers must be at least two.
                float up = i / (tiers - 1f),
                    high = height - less * i;
                kit.Sway = .25f + .35f * up;
                // Set anew for each tier, because the snow of the tier below leaves the kit
                // painted white.
                kit.Color = Vector3.Lerp(ModelMaker.Rgb(dark), ModelMaker.Rgb(light), up) * kit.Random(.95f, 1.05f);
                if (snowy)
                {
                    float bare = .3f + .1f * i,
                        line = radius * (1 - bare);
                    // The bare part ends at the width the full cone would have there: at .3 of the
                    // height a radius of .34 has shrunk to .238. The snow starts 1.12 times wider,
                    // at about .267, and so hangs over as a rim.
                    kit.Cone(corners, radius, line, y, y + high * bare, false, i * .5f);
                    kit.Paint(SnowWhite).Cone(corners, line * 1.12f, 0, y + high * bare, y + high, false, i * .5f);
                }
                else
                    kit.Cone(corners, radius, 0, y, y + high, false, i * .5f);
                // The next tier starts 55% up this one, so the two overlap. In the near model y
                // goes .16, .413, .6385, and the top lies at .9985.
                y += high * .55f;
                radius *= .74f;
            }
        }
    }

    public static MeshSO Leafy(int seed, uint leaves, float tall = 1)
    {
        return new("leafy" + seed, Near(), Middle(), Far()) { colours = foliage };

        Model Near()
        {
            var kit = new ModelMaker(seed).Paint(0x7A5638).Cone(4, .06f, .045f, 0, .34f * tall, false);
            Crown(kit);
            // Comes after Crown and so keeps its sway; the trunk is made before that sway is set.
            kit.Paint(leaves, .06f).Lump(new(.17f, .44f * tall, .1f), new(.2f), .12f);
            return kit.Finish("leafy", .5f);
        }

        Model Middle()
        {
            var kit = new ModelMaker(seed);
            Crown(kit);
            return kit.Finish("leafyMiddle", .5f);
        }

        Model Far() => new ModelMaker().Paint(leaves).Cone(5, .2f, .36f, .1f, .5f, false).Cone(5, .36f, 0, .5f, .92f, false).Finish("leafyFar", .5f);

        void Crown(ModelMaker kit)
        {
            kit.Sway = .5f;
            kit.Paint(leaves, .06f).Lump(new(0, .58f * tall, 0), new(.33f, .34f * tall, .33f), .12f);
        }
    }

    public static MeshSO Palm(int seed)
    {
        const int pieces = 3,
            leaves = 7;
        return new("palm" + seed, Make());

        Model Make()
        {
            var kit = new ModelMaker(seed) { Sway = .1f };
            float x = 0,
                y = 0;
            for (int i = 0; i < pieces; i++)
            {
                float low = .055f - i * .008f;
                // The lambda captures y itself, not its value, so it has to run before y is raised
                // below. Pieces are .3 high but only .29 apart, which closes the joints.
                kit.Paint(i % 2 == 0 ? 0x9C7A4Du : 0x8A6A42).At(x, 0, 0, () => kit.Cone(4, low, low - .007f, y, y + .3f, false));
                x += .05f + i * .03f;
                y += .29f;
            }
            kit.Sway = .7f;
            AddLeaves(kit, new(x - .04f, y, 0));
            return kit.Finish("palm", .4f);
        }

        void AddLeaves(ModelMaker kit, Vector3 top)
        {
            for (int i = 0; i < leaves; i++)
            {
                // Spreads the leaves evenly round the circle; the seed, taken as radians, turns
                // the whole crown.
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / leaves + seed);
                Vector3 along = new(cos, 0, sin),
                    aside = new Vector3(-sin, 0, cos) * .09f,
                    bend = top + along * .26f + new Vector3(0, .08f, 0),
                    tip = top + along * .5f - new Vector3(0, .12f, 0);
                // The triangles run along their shared edge in opposite directions, so both face
                // the same way. Swapping corners in only one would turn it over.
                kit.Paint(i % 2 == 0 ? 0x5E9A3Au : 0x4C8433).Triangle(top, bend + aside, bend - aside).Triangle(bend - aside, bend + aside, tip);
            }
        }
    }

    public static MeshSO Cactus(int seed)
    {
        return new("cactus" + seed, Make(new ModelMaker(seed).Paint(0x4F8A4B)));

        static Model Make(ModelMaker kit)
        {
            kit.At(0, 0, 0, () => Build(kit), 0, 1.5f);
            return kit.Finish("cactus", .4f);
        }

        static void Build(ModelMaker kit)
        {
            kit.Cone(6, .08f, .07f, 0, .6f);
            // The box lies between stem and arm and joins them. It stands outside the lambda, so
            // its place counts from the stem, not from the arm.
            kit.At(.13f, .22f, 0, () => kit.Cone(5, .045f, .04f, 0, .24f)).Box(.08f, .2f, 0, .12f, .07f, .07f);
            kit.At(-.12f, .3f, 0, () => kit.Cone(5, .04f, .035f, 0, .18f)).Box(-.08f, .28f, 0, .1f, .06f, .06f);
        }
    }
}
