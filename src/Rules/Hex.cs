using System.Numerics;

namespace Vardholm.Rules;

/// <summary>Hexagonal grid helpers. World axes are left-handed: x into the picture, y up, z to the left.</summary>
public static class Hex
{
    public const float Size = 1.265f,
        Step = Size * 1.7320508f; // corner radius; distance of two tile centres
    public const int Radius = 75,
        Tiles = 17101;
    public static readonly Loc[] Dirs = [new(1, 0), new(0, 1), new(-1, 1), new(-1, 0), new(0, -1), new(1, -1)];

    /// <summary>Centres of the six neighbouring regions; region centres are the sums of these.</summary>
    public static readonly Loc[] RegionDirs = [new(151, -76), new(76, 75), new(-75, 151), new(-151, 76), new(-76, -75), new(75, -151)];

    public static Vector3 World(Loc l) => new(Step * (l.X + l.Y * .5f), 0, 1.5f * Size * l.Y);

    public static Loc At(Vector3 p)
    {
        float y = p.Z / (1.5f * Size),
            x = p.X / Step - y * .5f,
            z = -x - y;
        int a = (int)MathF.Round(x),
            b = (int)MathF.Round(y),
            c = (int)MathF.Round(z);
        float da = MathF.Abs(a - x),
            db = MathF.Abs(b - y),
            dc = MathF.Abs(c - z);
        if (da > db && da > dc)
            a = -b - c;
        else if (db > dc)
            b = -a - c;
        return new(a, b);
    }

    /// <summary>Number of a tile's vertex in the ground mesh: rows by x, then by y. -1 outside the region.</summary>
    public static int Index(int dx, int dy)
    {
        if (Math.Abs(dx) > Radius || Math.Abs(dy) > Radius || Math.Abs(dx + dy) > Radius)
            return -1;
        return dx < 0 ? RowStart[dx + Radius] + dy + Radius + dx : RowStart[dx + Radius] + dy + Radius;
    }

    static readonly int[] RowStart = MakeRows();
    public static readonly Loc[] Offsets = MakeOffsets();

    static int[] MakeRows()
    {
        var r = new int[151];
        for (int i = 1; i < 151; i++)
            r[i] = r[i - 1] + (i - 1 < 76 ? i + 75 : 227 - i);
        return r;
    }

    static Loc[] MakeOffsets()
    {
        var o = new Loc[Tiles];
        int n = 0;
        for (int x = -Radius; x <= Radius; x++)
        for (int y = Math.Max(-Radius, -Radius - x); y <= Math.Min(Radius, Radius - x); y++)
            o[n++] = new(x, y);
        return o;
    }
}
