using System.Text.Json.Serialization;

namespace Vardholm.Rules;

/// <summary>Location of a tile: cube x and y; the third coordinate is -x-y. Written in JSON as [x, y].</summary>
[JsonConverter(typeof(LocJson))]
public readonly record struct Loc(int X, int Y)
{
    public int Z => -X - Y;

    /// <summary>Steps from (0, 0). Wide enough for any two numbers that a request may name.</summary>
    public int Ring => (int)Math.Min(int.MaxValue, Math.Max(Math.Abs((long)X), Math.Max(Math.Abs((long)Y), Math.Abs((long)X + Y))));

    /// <summary>The plain squared length of the pair, which some rules compare instead of steps.</summary>
    public int Square => X * X + Y * Y;

    public int StepsTo(Loc other) => (other - this).Ring;

    public static Loc operator +(Loc a, Loc b) => new(a.X + b.X, a.Y + b.Y);

    public static Loc operator -(Loc a, Loc b) => new(a.X - b.X, a.Y - b.Y);

    public static Loc operator *(Loc a, int k) => new(a.X * k, a.Y * k);

    public override string ToString() => $"Loc[{X},{Y}]";
}
