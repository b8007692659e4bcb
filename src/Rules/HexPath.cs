namespace Vardholm.Rules;

/// <summary>Paths run from the target back to the start. They travel as corner points and are used tile by tile.</summary>
public static class HexPath
{
    /// <summary>Keeps the ends and every tile where the direction changes.</summary>
    public static Loc[] Reduce(Loc[] path)
    {
        if (path.Length < 3)
            return path;
        var corners = new List<Loc> { path[0] };
        for (int i = 2; i < path.Length; i++)
            if (path[i] - path[i - 1] != path[i - 1] - path[i - 2])
                corners.Add(path[i - 1]);
        corners.Add(path[^1]);
        return [.. corners];
    }

    /// <summary>All tiles of a reduced path. Corners that lie on no common grid line, or farther apart than any way is long, are kept without tiles between them.</summary>
    public static Loc[] Rebuild(IReadOnlyList<Loc> corners)
    {
        if (corners.Count == 0)
            return [];
        var path = new List<Loc> { corners[0] };
        for (int i = 1; i < corners.Count; i++)
        {
            if (IsStraight(corners[i - 1], corners[i]) && path.Count + Distance(corners[i - 1], corners[i]) <= RegionGrid.Tiles)
            {
                var step = new Loc(Math.Sign(corners[i].X - corners[i - 1].X), Math.Sign(corners[i].Y - corners[i - 1].Y));
                for (var at = corners[i - 1] + step; at != corners[i]; at += step)
                    path.Add(at);
            }
            path.Add(corners[i]);
        }
        return [.. path];
    }

    /// <summary>Of two tiles on one line.</summary>
    static long Distance(Loc a, Loc b) => Math.Max(Math.Abs((long)a.X - b.X), Math.Abs((long)a.Y - b.Y));

    /// <summary>Whether two different tiles lie on one line of neighbours.</summary>
    public static bool IsStraight(Loc a, Loc b) => a != b && (a.X == b.X || a.Y == b.Y || a.Z == b.Z);
}
