/*
 * Makes small things and heights of the landscape, each as a MeshSO with its models ordered from
 * near to far. The seed feeds the dice of a ModelMaker, which give the jitter and the uneven
 * shapes; an added or moved Paint, Lump or Random call therefore changes the draws after it, even
 * a Paint without jitter. Hill and Crag share Mound, which fills the kit they hand it and leaves
 * Finish to them. Emptying Outlines takes away a model's shadow.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>What lies on the ground or the water: rocks, bushes, hills, fields, boats, and the crags of the mountains.</summary>
static class GroundModels
{
    /// <summary>The last level of detail for what is too small to be seen from afar, and for what would only hide the colour of the land.</summary>
    const int Near = 1,
        Middle = 2;

    public static MeshSO Rock(int seed, uint color, float tall = .7f)
    {
        return new("rock" + seed, Make()) { lastLod = Near };

        Model Make()
        {
            var kit = new ModelMaker(seed);
            // The lump is sunk into the ground: at the default tall its lowest points lie near .08
            // - .21 * .85 = -.1. Lump drops triangles without a corner above 0, so nothing is
            // spent on the buried side.
            kit.Paint(color, .05f).Lump(new(0, .08f, 0), new(.3f, .3f * tall, .24f), .22f);
            kit.Paint(color, .08f).Lump(new(.26f, .03f, .12f), new(.14f, .12f, .13f), .2f);
            return kit.Finish("rock", .4f);
        }
    }

    public static MeshSO Bush(int seed, uint leaves, uint flowers)
    {
        return new("bush" + seed, Make()) { lastLod = Near };

        Model Make()
        {
            var kit = new ModelMaker(seed) { Sway = .2f };
            kit.Paint(leaves, .05f).Lump(new(0, .08f, 0), new(.2f, .18f, .2f), .15f).Part();
            for (int i = 0; i < 5; i++)
            {
                // The flowers stand 1.3 radians apart, 5.2 from the first to the last of a full
                // turn of 6.28, so none falls on another.
                var (sin, cos) = MathF.SinCos(i * 1.3f + seed);
                kit.Paint(flowers, .1f).At(cos * .28f, 0, sin * .24f, () => kit.Cone(3, .035f, 0, .02f, .1f, false));
            }
            var model = kit.Finish("bush", .3f);
            // Part was called after the leaves, so the flowers are the second part; keeping only
            // the first outline leaves them without a shadow.
            return model with { Outlines = model.Outlines[..1] };
        }
    }

    public static MeshSO Boat(int seed, uint sail)
    {
        return new("boat" + seed, Make());

        Model Make()
        {
            var kit = new ModelMaker(seed);
            Vector3 bow = new(0, .14f, .36f),
                stern = new(0, .12f, -.3f),
                left = new(-.13f, .11f, 0),
                right = new(.13f, .11f, 0),
                keel = new(0, -.04f, 0);
            // The order of its corners decides which side of a triangle is the front, so the right
            // half of the hull runs opposite to the left.
            kit.Paint(0x8A5B36).Triangle(bow, left, keel).Triangle(left, stern, keel).Triangle(keel, right, bow).Triangle(keel, stern, right);
            kit.Paint(0x6A4729).Triangle(bow, right, left).Triangle(left, right, stern);
            kit.Paint(0xE9DFC8).Box(0, .1f, 0, .02f, .62f, .02f);
            // Each corner keeps the sway it was added with: set only now, it moves the sails and
            // leaves hull and mast stiff.
            kit.Sway = .3f;
            Sail(kit, sail, new(.1f, .22f, -.32f));
            Sail(kit, 0xFFF8E8, new(-.06f, .24f, .3f));
            return kit.Finish("boat", .3f);
        }

        static void Sail(ModelMaker kit, uint color, Vector3 corner)
        {
            Vector3 top = new(.02f, .7f, 0),
                low = new(.02f, .2f, .03f);
            kit.Paint(color).Triangle(top, low, corner).Triangle(corner, low, top);
        }
    }

    /// <summary>Rows of crop that fill a tile, partly cut and bound into sheaves.</summary>
    public static MeshSO Field(int seed, uint crop, uint other)
    {
        return new("field" + seed, Fine(6, 3), Fine(5, 0), Coarse());

        Model Fine(int rows, int sheaves)
        {
            const float height = .055f;
            var kit = new ModelMaker(seed) { Sway = .05f };
            for (int i = 0; i < rows; i++)
            {
                // Each row leans on the next: no ground is seen between them.
                var (a, b, c, d) = Row(i, rows, .02f);
                Vector3 e = (a + d) / 2 + new Vector3(0, height, 0),
                    f = (b + c) / 2 + new Vector3(0, height, 0);
                kit.Paint(i < rows * 2 / 3 ? crop : other, .02f).Quad(a, e, f, b).Quad(c, f, e, d);
            }
            for (int i = 0; i < sheaves; i++)
                kit.Paint(0xF3D27A, .05f).At(i * .5f - .5f, 0, .62f - i % 2 * .12f, () => kit.Cone(3, .2f, 0, 0, .4f, false));
            return kit.Finish("field", .1f) with { Outlines = [] };
        }

        Model Coarse()
        {
            const int rows = 3;
            var kit = new ModelMaker();
            for (int i = 0; i < rows; i++)
            {
                var (a, b, c, d) = Row(i, rows, .08f);
                kit.Paint(i == 1 ? other : crop).Quad(a, d, c, b);
            }
            return kit.Finish("fieldFar", .02f) with { Outlines = [] };
        }

        static (Vector3, Vector3, Vector3, Vector3) Row(int number, int rows, float height)
        {
            const float reach = .98f;
            // The rows share the depth from -.98 to .98 without gaps. Of 6 rows, row 0 has its
            // middle at z = -.82 and half a length of .77, row 2 has -.16 and 1.02, so the field
            // bulges in the middle. The root needs z * z below 1.5, which reach ensures.
            float half = reach / rows,
                z = (2 * number + 1) * half - reach,
                length = MathF.Sqrt(1.5f - z * z) * .84f;
            return (new(-length, height, z - half), new(length, height, z - half), new(length, height, z + half), new(-length, height, z + half));
        }
    }

    public const string HillName = "hill";

    public static MeshSO Hill(int seed, uint grass)
    {
        var fine = Fine();
        // The same model serves the first two levels, so it is shaded only once.
        return new(HillName + seed, fine, fine, Coarse()) { lastLod = Middle };

        // The foot has to stay below the ground: it lies at -.03, and At shifts it by at most .16
        // * 1.4 * .12 = .027. A rougher hill needs a deeper foot.
        Model Fine() => Finish(Mound(new(seed), 9, [1.4f, .9f, .42f], [-.03f, .13f, .23f], .26f, .12f, _ => grass, .03f));

        Model Coarse() => Finish(new ModelMaker().Paint(grass).Cone(7, 1.2f, .4f, -.03f, .27f));

        static Model Finish(ModelMaker kit) => kit.Finish(HillName, .02f, onGround: false) with { Outlines = [] };
    }

    /// <param name="snowLine">Share of the height above which it is white.</param>
    public static MeshSO Crag(int seed, uint rock, uint snow, float snowLine)
    {
        var fine = Make(7);
        return new("crag" + seed, fine, fine, Make(5));

        Model Make(int corners)
        {
            var kit = new ModelMaker(seed);
            return Mound(kit, corners, [1.35f, .72f, .3f], [-.7f, .5f, 1.1f], 1.7f, .22f, Shade, .05f).Finish("crag", .8f, onGround: false);

            // Mound asks for .1, .25, .55, .7 and .95. With a snowLine of .6 the first two are
            // always rock and the last is snow, while the two between vary from triangle to
            // triangle.
            uint Shade(float height) => height + kit.Random(-.14f, .14f) > snowLine ? snow : rock;
        }
    }

    /// <summary>Three uneven rings and a top.</summary>
    /// <param name="color">Told the share of the height.</param>
    static ModelMaker Mound(
        ModelMaker kit,
        int corners,
        float[] radius,
        float[] height,
        float top,
        float rough,
        Func<float, uint> color,
        float jitter
    )
    {
        // Drawn once and kept, because neighbouring triangles ask At for the same corner and would
        // come apart if it drew anew.
        float[] uneven = [.. Enumerable.Range(0, corners * 3).Select(_ => kit.Random(1 - rough, 1 + rough))];
        for (int ring = 0; ring < 2; ring++)
        for (int i = 0; i < corners; i++)
        {
            kit.Paint(color(ring * .45f + .1f), jitter).Triangle(At(ring, i), At(ring + 1, i), At(ring, i + 1));
            kit.Paint(color(ring * .45f + .25f), jitter).Triangle(At(ring, i + 1), At(ring + 1, i), At(ring + 1, i + 1));
        }
        var peak = new Vector3(kit.Random(-.1f, .1f), top, kit.Random(-.1f, .1f));
        for (int i = 0; i < corners; i++)
            kit.Paint(color(.95f), jitter).Triangle(At(2, i), peak, At(2, i + 1));
        return kit;

        Vector3 At(int ring, int i)
        {
            // The corner after the last is the first again: this closes the ring and keeps the
            // index within the ring's own share of uneven.
            i %= corners;
            var at = ModelMaker.OnRing(i + ring * .5f, corners, radius[ring] * uneven[ring * corners + i]);
            return at with { Y = height[ring] + .16f * radius[0] * (uneven[(ring * corners + i * 3) % uneven.Length] - 1) };
        }
    }
}
