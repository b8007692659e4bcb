using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>A box of tiles between two corners in any order, both included.</summary>
readonly struct Box
{
    readonly Loc low,
        high;

    public Box(Loc[] corners)
    {
        if (corners is not [var a, var b])
            throw new JsonException("A box has two corners.");
        low = new(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y));
        high = new(Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));
    }

    public bool Holds(Loc tile) => tile.X >= low.X && tile.X <= high.X && tile.Y >= low.Y && tile.Y <= high.Y;
}
