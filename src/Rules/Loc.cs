namespace Vardholm.Rules;

/// <summary>Location of a tile: cube x and y; the third coordinate is -x-y.</summary>
public readonly record struct Loc(int X, int Y)
{
    public static Loc operator +(Loc a, Loc b) => new(a.X + b.X, a.Y + b.Y);

    public static Loc operator -(Loc a, Loc b) => new(a.X - b.X, a.Y - b.Y);

    public static Loc operator *(Loc a, int k) => new(a.X * k, a.Y * k);

    public int Ring => Math.Max(Math.Abs(X), Math.Max(Math.Abs(Y), Math.Abs(X + Y)));
    public int Sq => X * X + Y * Y;
}
