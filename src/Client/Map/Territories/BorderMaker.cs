using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// Lays pieces of border on the sides of tiles. Each relation has a shape as well as a colour: own land a double line, that of allies
/// dashes, that of enemies a line with teeth, nobody's dots.
/// </summary>
/// <param name="size">Breadth of the lines.</param>
sealed class BorderMaker(StillModels into, float size)
{
    /// <summary>From the middle of a tile to the middle of a side, the length of a piece, and how far it reaches around an inner corner.</summary>
    const float ToSide = .98597f,
        Half = 1.1385f / 2,
        Join = .127f,
        Height = .15f;

    static readonly Rgba dots = new(new Vector3(.98f, .95f, .86f), .55f);

    Vector3 middle,
        outward,
        along;

    /// <param name="isOutside">Whether the land beyond a side is somebody else's. Sides are counted like <see cref="Hex.Dirs"/>.</param>
    public void AddTile(Loc tile, Relation relation, ReadOnlySpan<bool> isOutside)
    {
        for (int side = 0; side < 6; side++)
        {
            if (!isOutside[side])
                continue;
            outward = ModelMaker.OnRing(side, 6, 1);
            along = new(-outward.Z, 0, outward.X);
            middle = Hex.World(tile) + outward * ToSide + new Vector3(0, Height, 0);
            // Where the border goes on along the next tile, the piece reaches around the corner.
            float from = -Half - (isOutside[(side + 5) % 6] ? 0 : Join),
                to = Half + (isOutside[(side + 1) % 6] ? 0 : Join);
            AddSide(relation, from, to);
        }
    }

    void AddSide(Relation relation, float from, float to)
    {
        var team = relation.Color();
        Rgba color = new(team, .95f),
            light = new(Vector3.Lerp(team, Vector3.One, .55f), .95f);
        switch (relation)
        {
            case Relation.Own:
                Strip(-.13f * size, .05f * size, from, to, color);
                Strip(.05f * size, .11f * size, from, to, light);
                break;
            case Relation.Ally:
                Strip(-.09f * size, .05f * size, -Half, -.12f, color);
                Strip(-.09f * size, .05f * size, .12f, Half, color);
                break;
            case Relation.Enemy:
                Strip(-.08f * size, .02f, from, to, color);
                Tooth(-.28f, color);
                Tooth(.28f, color);
                break;
            default:
                Strip(-.05f * size, .05f * size, -.08f * size, .08f * size, dots);
                break;
        }
    }

    void Strip(float inner, float outer, float from, float to, Rgba color)
    {
        Vector3 a = middle + outward * inner + along * from,
            b = middle + outward * outer + along * from,
            c = middle + outward * outer + along * to,
            d = middle + outward * inner + along * to;
        into.AddFlat(a, c, b, color);
        into.AddFlat(a, d, c, color);
    }

    void Tooth(float at, Rgba color)
    {
        var foot = middle + along * at;
        into.AddFlat(foot - along * .17f * size, foot + along * .17f * size, foot + outward * .26f * size, color);
    }
}
