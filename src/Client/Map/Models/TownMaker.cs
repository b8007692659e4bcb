using System.Numerics;

namespace Vardholm.Client;

/// <summary>The pieces that cities are made of: houses, towers, flags, walls.</summary>
/// <param name="fine">False leaves out what nobody sees from farther away.</param>
sealed class TownMaker(ModelMaker kit, bool fine = true)
{
    public const uint Stone = 0xE0D6C2,
        StoneDark = 0xB5AB9B,
        Plaster = 0xF8ECD0,
        Wood = 0x8A6038,
        WoodDark = 0x6A4729,
        Thatch = 0xD2A954,
        Brick = 0xC4683F,
        Meadow = 0x9DBB63,
        Gold = 0xF2C24B;

    public ModelMaker Kit => kit;

    /// <summary>The trodden ground that a city stands on.</summary>
    public TownMaker Ground(float radius, uint color)
    {
        kit.Part(casts: false).Paint(color).Cone(10, radius, radius * .94f, -.02f, .035f);
        return this;
    }

    /// <summary>A hill within the walls.</summary>
    public void Mound(int corners, float below, float above, float height) => kit.Part().Paint(Meadow).Cone(corners, below, above, 0, height);

    public void House(float x, float z, float turn, float size = 1, uint roof = Brick)
    {
        kit.Part().At(x, 0, z, Build, turn, size * 1.16f);

        void Build()
        {
            const float depth = .32f;
            float width = .46f * kit.Random(.9f, 1.15f),
                height = .2f * kit.Random(.9f, 1.3f);
            kit.Paint(Plaster, .04f).Box(0, 0, 0, width, height, depth);
            kit.Paint(roof, .08f).Roof(height, width, depth, .2f, .045f, 0xE7DBC1);
            if (!fine)
                return;
            kit.Paint(WoodDark).Box(0, 0, -depth / 2 - .005f, .08f, .13f, .02f);
            kit.Paint(StoneDark).Box(width * .3f, height + .02f, .06f, .06f, .22f, .06f);
        }
    }

    /// <summary>Houses around the middle, doors inward; a gap is left at the gate and where <paramref name="free"/> says so.</summary>
    public void Ring(int places, float radius, float size, Func<int, uint> roof, params ReadOnlySpan<int> free)
    {
        for (int i = 1; i < places; i++)
            if (!free.Contains(i))
            {
                var at = ModelMaker.OnRing(i - places / 4f, places, radius);
                House(at.X, at.Z, -i * MathF.Tau / places, size, roof(i));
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

    /// <summary>A pennant in the owner's colour.</summary>
    public void Flag(float x, float y, float z, float size) =>
        kit.Part()
            .At(
                x,
                y,
                z,
                () =>
                {
                    kit.Paint(WoodDark).Cone(3, .014f, .012f, 0, .46f, false);
                    kit.Sway = .5f;
                    kit.PaintTeam(1.05f);
                    Vector3 a = new(0, .45f, 0),
                        b = new(0, .25f, 0),
                        c = new(.17f, .42f, -.02f),
                        d = new(.17f, .23f, -.02f),
                        e = new(.32f, .33f, .01f);
                    kit.Triangle(a, b, c).Triangle(b, d, c).Triangle(c, d, e);
                    kit.Triangle(c, b, a).Triangle(c, d, b).Triangle(e, d, c); // from behind
                    kit.Sway = 0;
                },
                0,
                size
            );

    /// <summary>A wall around a polygon; its first side faces the front and holds the gate. Every corner gets a tower or a post.</summary>
    public void Walls(int sides, float radius, float height, float thickness, uint stone, Action<float, float> corner, bool battlements = true)
    {
        float turn = -.25f * sides - .5f;
        for (int i = 0; i < sides; i++)
        {
            Vector3 a = ModelMaker.OnRing(i + turn, sides, radius),
                b = ModelMaker.OnRing(i + 1 + turn, sides, radius),
                middle = (a + b) / 2;
            float length = Vector3.Distance(a, b);
            bool hasGate = i == 0;
            kit.Part()
                .At(
                    middle.X,
                    0,
                    middle.Z,
                    () =>
                    {
                        kit.Paint(stone, .03f);
                        if (hasGate)
                            Gate(length, height, thickness);
                        else
                            kit.Box(0, 0, 0, length, height, thickness);
                        if (battlements && fine)
                            Battlements(length, height, thickness, stone);
                    },
                    -MathF.Atan2(b.Z - a.Z, b.X - a.X)
                );
            corner(a.X, a.Z);
        }
    }

    void Gate(float length, float height, float thickness)
    {
        float gate = MathF.Min(.34f, length * .4f),
            rest = (length - gate) / 2,
            aside = (gate + rest) / 2;
        kit.Box(-aside, 0, 0, rest, height, thickness).Box(aside, 0, 0, rest, height, thickness);
        kit.Box(0, height * .62f, 0, gate, height * .5f, thickness * 1.3f);
        kit.Paint(WoodDark).Box(0, 0, .02f, gate, height * .62f, thickness * .4f);
    }

    void Battlements(float length, float height, float thickness, uint stone)
    {
        int count = (int)(length / .2f);
        kit.Paint(stone, .03f);
        for (int i = 0; i < count; i++)
            kit.Box(-length / 2 + (i + .5f) * length / count, height, thickness * .25f, .09f, .07f, thickness * .5f);
    }

    public Model Finish(string name) => kit.Finish(name);
}
