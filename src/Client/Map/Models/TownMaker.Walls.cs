using System.Numerics;

namespace Vardholm.Client;

partial class TownMaker
{
    /// <summary>A wall around a polygon; its first side faces the front and holds the gate. Every corner gets a tower or a post.</summary>
    public void Walls(int sides, float radius, float height, float thickness, uint stone, Action<float, float> corner, bool battlements = true)
    {
        for (int i = 0; i < sides; i++)
        {
            Vector3 a = Corner(i, sides, radius),
                b = Corner(i + 1, sides, radius),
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

    /// <summary>The gate is between the corners 0 and 1.</summary>
    static Vector3 Corner(int number, int sides, float radius) => ModelMaker.OnRing(number - .25f * sides - .5f, sides, radius);

    /// <summary>Adorns the towers of a wall two by two, those at the gate first and the others as the city grows.</summary>
    /// <param name="first">The step of growth in which it begins.</param>
    public void Adorn(int sides, float radius, int first, Action<float, float> tower)
    {
        for (int i = 0; i < sides; i++)
        {
            int pair = i == 0 ? 0 : Math.Min(i - 1, sides - i);
            var at = Corner(i, sides, radius);
            Since(Math.Min(first + pair, CityModels.Steps - 1));
            tower(at.X, at.Z);
        }
        Since(0);
    }

    /// <summary>A steep roof for a tower with a flat top.</summary>
    public void Roof(float x, float y, float z, float radius, float height) =>
        kit.Part().PaintTeam().At(x, y, z, () => kit.Cone(fine ? 6 : 5, radius, 0, 0, height, false));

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

    /// <summary>Pointed stakes along some sides of a polygon, counted like those of <see cref="Walls"/>.</summary>
    public void Palisade(int sides, float radius, float height, params ReadOnlySpan<int> where)
    {
        foreach (int side in where)
        {
            Vector3 a = Corner(side, sides, radius),
                b = Corner(side + 1, sides, radius);
            kit.Part(casts: false);
            int stakes = fine ? 6 : 4;
            for (int i = 0; i < stakes; i++)
                Stake(Vector3.Lerp(a, b, (float)i / stakes), Vector3.Lerp(a, b, (i + 1f) / stakes), height);
        }
    }

    /// <summary>Seen from without where it stands in front, and from within behind.</summary>
    void Stake(Vector3 from, Vector3 to, float height)
    {
        Vector3 up = new(0, height, 0),
            tip = (from + to) / 2 + up * 1.35f;
        kit.Paint(0xC08A52, .1f);
        if (from.X > to.X)
            (from, to) = (to, from);
        kit.Quad(from, from + up, to + up, to).Triangle(from + up, tip, to + up);
    }

    /// <summary>Two posts under a small roof.</summary>
    public void WoodenGate(float z)
    {
        const float wide = .74f,
            high = .56f;
        kit.Part().Paint(Shingle).Box(-wide / 2, 0, z, .12f, high, .12f).Box(wide / 2, 0, z, .12f, high, .12f);
        kit.PaintTeam().At(0, 0, z, () => kit.Roof(high, .26f, wide, .3f, .07f, Shingle), MathF.PI / 2);
    }
}
