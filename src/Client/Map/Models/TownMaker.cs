using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// The pieces that cities are made of. They are seen from high above and always from the front: so gables and gates look there, roofs are
/// steep, and what a piece is shows in its outline.
/// </summary>
/// <param name="fine">False leaves out what nobody sees from farther away.</param>
sealed partial class TownMaker(ModelMaker kit, bool fine = true)
{
    public const uint Stone = 0xFFF4E0,
        StoneDark = 0xB5AB9B,
        Plaster = 0xFFF8E8,
        Wood = 0x8A6038,
        WoodDark = 0x6A4729,
        Thatch = 0xE2A64E,
        Shingle = 0xA8663C,
        Meadow = 0x9DBB63,
        Gold = 0xF2C24B,
        Dark = 0x4B3A40;

    /// <summary>Instead of the colour of a roof: that of the owner.</summary>
    public const uint Team = uint.MaxValue;

    public ModelMaker Kit => kit;

    /// <summary>What follows is added when the city has grown so many times.</summary>
    public TownMaker Since(int step)
    {
        kit.Since = step;
        return this;
    }

    /// <summary>The trodden ground that a city stands on.</summary>
    public TownMaker Ground(float radius, uint color)
    {
        kit.Part(casts: false).Paint(color).Cone(10, radius, radius * .94f, -.02f, .035f);
        return this;
    }

    /// <summary>A hill within the walls.</summary>
    public void Mound(int corners, float below, float above, float height) => kit.Part().Paint(Meadow).Cone(corners, below, above, 0, height);

    /// <param name="turn">0 shows the gable, with the door; the sun comes from the left.</param>
    /// <param name="tall">Height of its walls.</param>
    public void House(float x, float z, float turn = .1f, float size = 1, uint roof = Team, float tall = .36f)
    {
        kit.Part().At(x, 0, z, Build, turn, size);

        void Build()
        {
            const float width = .5f,
                depth = .58f,
                roofed = .27f,
                bright = 1.25f; // makes up for the shade between the houses
            PaintRoof(roof, .06f);
            kit.Color *= roof == Team ? bright : 1;
            kit.At(0, 0, 0, () => kit.Roof(tall, depth, width, roofed, .06f, Plaster), MathF.PI / 2);
            kit.Paint(Plaster).Color *= bright;
            kit.Box(0, 0, 0, width, tall, depth);
            const float front = -depth / 2 - .005f;
            kit.Triangle(new(-width / 2, tall, front), new(0, tall + roofed, front), new(width / 2, tall, front));
            kit.Paint(WoodDark);
            Pane(0, 0, -depth / 2, .13f, .2f);
            if (!fine)
                return;
            kit.Paint(Wood);
            Pane(0, tall - .02f, -depth / 2, width, .04f);
            kit.Paint(Dark);
            Pane(0, tall + .08f, -depth / 2, .09f, .1f);
            kit.Paint(StoneDark).Box(width * .3f, tall + .1f, .1f, .08f, .28f, .08f);
        }
    }

    /// <summary>A little lighter or darker than the last one, so that roofs part from each other.</summary>
    void PaintRoof(uint roof, float jitter)
    {
        if (roof == Team)
            kit.PaintTeam(1 - kit.Random(0, 2 * jitter));
        else
            kit.Paint(roof, jitter);
    }

    /// <summary>A door, a window or a beam on a wall that looks to the front.</summary>
    void Pane(float x, float y, float z, float width, float height)
    {
        float x0 = x - width / 2,
            x1 = x + width / 2;
        z -= .012f;
        kit.Quad(new(x0, y, z), new(x0, y + height, z), new(x1, y + height, z), new(x1, y, z));
    }

    /// <summary>Slender, so that it hides no house.</summary>
    public void Tree(float x, float z, float size = 1) =>
        kit.Part().Paint(0x8FC24E, .08f).At(x, 0, z, () => kit.Cone(5, .2f, 0, .06f, .66f, false), x * 7, size);

    /// <summary>A house of God: a nave in the direction of view and a slender tower before it.</summary>
    public void Church(float x, float z, float size, uint stone = Plaster) =>
        kit.At(
            x,
            0,
            z,
            () =>
            {
                kit.Part().Paint(stone).Box(0, 0, .3f, .5f, .5f, .7f);
                kit.PaintTeam(.86f).At(0, 0, .3f, () => kit.Roof(.5f, .7f, .5f, .42f, .06f, stone), MathF.PI / 2);
                kit.Part().Paint(stone).Box(0, 0, -.12f, .32f, 1.05f, .32f);
                kit.PaintTeam().At(0, 0, -.12f, () => kit.Cone(4, .31f, 0, 1.02f, 1.95f, false, .5f));
                kit.Paint(Dark);
                Pane(0, .68f, -.28f, .1f, .2f);
                Pane(0, 0, -.28f, .14f, .24f);
            },
            0,
            size
        );

    /// <summary>Houses along the wall, gables to the front. A gap is left at the gate, which is place 0.</summary>
    public void Ring(int places, float radius, float size, Func<int, uint> roof, Func<int, bool> isBuilt)
    {
        for (int i = 1; i < places; i++)
            if (isBuilt(i))
            {
                var at = ModelMaker.OnRing(i - places / 4f, places, radius);
                House(at.X, at.Z, .1f - .15f * at.X / radius, size, roof(i));
            }
    }

    /// <summary>A square tower of stone with a steep roof, the heart of a young city.</summary>
    public void Keep(float x, float z, float width, float height, float roof, uint stone = Stone)
    {
        kit.Part().At(x, 0, z, Build, .3f); // two of its sides are seen

        void Build()
        {
            float head = width * 1.2f,
                half = width / 2;
            kit.Paint(stone).Box(0, 0, 0, width, height, width).Box(0, height, 0, head, width * .22f, head);
            kit.PaintTeam().Cone(4, head * .78f, 0, height + width * .2f, height + width * .2f + roof, false, .5f);
            kit.Paint(Dark);
            Pane(-width * .2f, height * .62f, -half, width * .16f, width * .32f);
            Pane(width * .2f, height * .62f, -half, width * .16f, width * .32f);
            kit.Paint(WoodDark);
            Pane(0, 0, -half, width * .32f, width * .5f);
        }
    }

    /// <summary>A mill whose sails are seen from the front.</summary>
    public void Mill(float x, float z, float size) =>
        kit.Part()
            .At(
                x,
                0,
                z,
                () =>
                {
                    kit.Paint(Plaster).Cone(6, .3f, .2f, 0, .8f, false).PaintTeam(.9f).Cone(6, .28f, 0, .78f, 1.15f, false);
                    Sails();
                },
                0,
                size
            );

    void Sails()
    {
        const float length = .52f,
            wide = .13f;
        for (int i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2 + .5f);
            Vector3 hub = new(0, .8f, -.32f),
                along = new(cos * length, sin * length, 0),
                aside = new(-sin * wide, cos * wide, 0);
            kit.Paint(0xFFF8E8).Quad(hub, hub + aside, hub + aside + along, hub + along);
        }
    }

    /// <param name="roof">Its height; 0 gives a flat top with battlements.</param>
    public void Tower(float x, float z, float radius, float height, float roof, int corners = 6, uint stone = Stone)
    {
        kit.Part().At(x, 0, z, fine ? Build : BuildSimply);

        void Build()
        {
            float head = height + radius * .35f,
                top = height + radius * .65f;
            kit.Paint(stone, .03f).Cone(corners, radius * 1.08f, radius, 0, height, false);
            kit.Paint(stone, .03f).Cone(corners, radius, radius * 1.22f, height, head, false);
            kit.Cone(corners, radius * 1.22f, radius * 1.22f, head, top, roof <= 0);
            if (roof > 0)
                kit.PaintTeam(.96f).Cone(corners, radius * 1.4f, 0, top - radius * .05f, top - radius * .05f + roof, false);
            else
                for (int i = 0; i < corners; i += 2)
                {
                    var at = ModelMaker.OnRing(i + .5f, corners, radius);
                    kit.Box(at.X, top - radius * .05f, at.Z, radius * .42f, radius * .34f, radius * .42f);
                }
        }

        void BuildSimply()
        {
            int few = Math.Min(corners, 5);
            float top = height + radius * .65f;
            kit.Paint(stone, .03f).Cone(few, radius * 1.05f, radius * 1.1f, 0, top, roof <= 0);
            if (roof > 0)
                kit.PaintTeam(.96f).Cone(few, radius * 1.45f, 0, top - radius * .05f, top - radius * .05f + roof, false);
        }
    }

    /// <summary>A swallowtail in the owner's colour, with a light band that parts it from the roofs behind. It leans into the light.</summary>
    public void Flag(float x, float y, float z, float size) =>
        kit.Part(casts: false)
            .At(
                x,
                y,
                z,
                () =>
                {
                    kit.Paint(WoodDark).Cone(3, .02f, .016f, 0, .62f, false);
                    kit.Paint(Gold).Cone(4, .035f, 0, .6f, .7f, false);
                    kit.Sway = .5f;
                    Vector3 high = new(.1f, .6f, -.03f),
                        low = new(.1f, .29f, -.13f),
                        notch = new(.42f, .42f, -.2f);
                    kit.Paint(0xFFF6E0).Quad(new(0, .3f, -.1f), new(0, .6f, 0), high, low);
                    kit.PaintTeam().Triangle(low, high, notch).Triangle(notch, high, new(.6f, .58f, -.2f)).Triangle(low, notch, new(.6f, .24f, -.3f));
                    kit.Sway = 0;
                },
                0,
                size
            );

    public Model[] Finish(string name) => kit.Finish(name, CityModels.Steps);
}
