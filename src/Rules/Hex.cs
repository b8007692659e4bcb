using System.Numerics;

namespace Vardholm.Rules;

/// <summary>The hexagonal grid. World axes are left-handed: x into the picture, y up, z to the left.</summary>
public static class Hex
{
    /// <summary>Corner radius of a tile. Border pieces fit only this value.</summary>
    public const float Size = 1.265f;

    /// <summary>Distance between the centres of two neighbouring tiles.</summary>
    public const float Step = Size * Sqrt3;

    const float Sqrt3 = 1.7320508f,
        Sqrt3Third = 0.57735026f;

    public static readonly Loc[] Dirs = [new(1, 0), new(0, 1), new(-1, 1), new(-1, 0), new(0, -1), new(1, -1)];

    // Both conversions keep this order of single-precision steps, so that every machine lands on the same tile.
    public static Vector3 World(Loc l)
    {
        float z = 2 * Size * 0.75f * l.Y;
        return new(Size * Sqrt3 * l.X + z * Sqrt3Third, 0, z);
    }

    public static Loc At(Vector3 p)
    {
        float x = (p.X * Sqrt3Third - p.Z / 3) / Size,
            y = (p.Z + p.Z) / 3 / Size,
            z = -x - y;
        float a = MathF.Round(x),
            b = MathF.Round(z),
            c = MathF.Round(y);
        float da = MathF.Abs(a - x),
            db = MathF.Abs(b - z),
            dc = MathF.Abs(c - y);
        if (da > db && da > dc)
            a = -b - c;
        else if (db <= dc)
            c = -a - b;
        return new((int)a, (int)c);
    }

    /// <summary>Every tile from `min` to `max` steps around the centre, by x and then by y.</summary>
    public static IEnumerable<Loc> Area(Loc centre, int max, int min = 0)
    {
        for (int x = -max; x <= max; x++)
        for (int y = Math.Max(-max, -x - max); y <= Math.Min(max, max - x); y++)
            if (new Loc(x, y).Ring >= min)
                yield return new(centre.X + x, centre.Y + y);
    }

    /// <summary>Number of tiles within `radius` steps of a tile, itself included.</summary>
    public static int AreaTiles(int radius) => 1 + 3 * radius * (radius + 1);
}
