/*
 * Plans the roads of a region once, in the constructor, and afterwards only answers queries. Each
 * city is paired with its nearest cities, a path is searched over free land, and its smoothed
 * curve is cut into short pieces filed by tile. Cities and paths are relative to the region's
 * centre, the pieces are in world space.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>Cart tracks from each city of a region to its nearest neighbours. They are only seen, but they tie the country together.</summary>
sealed class Roads
{
    const int farthest = 13,
        neighbours = 2,
        detour = 5,
        piecesOnTile = 3;

    readonly RegionData region;
    /// <summary>
    /// By tile index; null where no road passes.
    /// </summary>
    readonly List<(Vector3 From, Vector3 To)>?[] pieces = new List<(Vector3, Vector3)>?[RegionGrid.Tiles];

    public Roads(RegionData region)
    {
        this.region = region;
        Loc[] cities = [.. RegionGrid.Offsets.Where((_, i) => TileTypes.IsCity(region.Type(i)))];
        var done = new HashSet<(Loc, Loc)>();
        // A pair is tried from one end only: once (A, B) is in the set, (B, A) is added but
        // skipped, even if no way was found.
        foreach (var city in cities)
        foreach (var other in cities.Where(c => c != city && c.StepsTo(city) <= farthest).OrderBy(c => c.StepsTo(city)).Take(neighbours))
            if (done.Add((city, other)) && !done.Contains((other, city)) && Find(city, other) is { } way)
                Lay(way);
    }

    /// <summary>The pieces whose middle lies on a tile.</summary>
    public IReadOnlyList<(Vector3 From, Vector3 To)> On(int tile) => pieces[tile] ?? [];

    public bool IsNear(int tile, Vector3 at, float distance)
    {
        foreach (var (from, to) in On(tile))
        {
            var way = to - from;
            // Clamped so that the nearest point stays on the piece; the floor avoids dividing by
            // zero for one without length.
            float part = Math.Clamp(Vector3.Dot(at - from, way) / MathF.Max(way.LengthSquared(), 1e-6f), 0, 1);
            if (Vector3.DistanceSquared(at, from + way * part) < distance * distance)
                return true;
        }
        return false;
    }

    Loc[]? Find(Loc from, Loc to)
    {
        // Bounds the search: for cities 6 steps apart, a tile's distances to both may add up to
        // 11.
        int longest = from.StepsTo(to) + detour;
        return PathFinder.FindTiles(from, to, IsFree);

        // The target comes first, since as a city it would fail the last test.
        bool IsFree(Loc at) =>
            at == to
            || at.StepsTo(from) + at.StepsTo(to) <= longest
                && RegionGrid.Index(at) is >= 0 and var tile
                && region.Altitude(tile) == TileCode.Land
                && !TileTypes.IsCity(region.Type(tile));
    }

    void Lay(Loc[] way)
    {
        Vector3[] points = [.. way.Select((at, i) => Place(region.Centre + at, i == 0 || i == way.Length - 1))];
        var from = points[0];
        for (int i = 0; i + 1 < points.Length; i++)
        for (int k = 1; k <= piecesOnTile; k++)
        {
            // With 4 points this gives 9 pieces, at 1/3, 2/3, 1 and so on to 3.
            var to = SmoothWay.At(points, i + k / (float)piecesOnTile);
            if (RegionGrid.Index(Hex.At((from + to) / 2) - region.Centre) is >= 0 and var tile)
                (pieces[tile] ??= []).Add((from, to));
            // Moves on even when the piece fell outside the region and was dropped, so the next
            // one starts in the right place.
            from = to;
        }
    }

    /// <summary>Nobody builds along a grid.</summary>
    static Vector3 Place(Loc at, bool isCity) =>
        Hex.World(at) + (isCity ? default : new Vector3(Noise.Unit(at, 11) - .5f, 0, Noise.Unit(at, 12) - .5f) * .9f);
}
