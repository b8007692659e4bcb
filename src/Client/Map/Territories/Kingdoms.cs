namespace Vardholm.Client;

/// <summary>
/// Shares the land of a region among its cities. A tile looks first among the cities in its own direction from the region's centre, and
/// only without any among all. All places are relative to the region's centre.
/// </summary>
/// <remarks>Distances are plain squares of the pair, so that kingdoms lean a little along the grid.</remarks>
sealed class Kingdoms
{
    const int NotMet = 524_288,
        Beside = 5,
        Sectors = 8;
    const float SectorAngle = 360f / Sectors;

    /// <summary>Where each ring ends for land; for cities the rings overlap.</summary>
    static readonly (int From, int To)[] rings = [(0, 275), (275, 1475), (1475, 3075), (3075, int.MaxValue)],
        cityRings = [(0, 400), (275, 1600), (1475, 3200), (3075, int.MaxValue)];

    /// <summary>How far from the middle of a sector a tile still belongs to it alone, in degrees.</summary>
    static readonly int[] clear = [0, 6, 8, 12];

    readonly List<Loc>[,] bySector = new List<Loc>[rings.Length, Sectors];
    readonly IReadOnlyList<Loc> cities;

    public Kingdoms(IReadOnlyList<Loc> cities)
    {
        this.cities = cities;
        for (int ring = 0; ring < rings.Length; ring++)
            foreach (var city in cities)
                if (IsWithin(city, cityRings[ring]))
                    (bySector[ring, ring == 0 ? 0 : SectorOf(city).Sector] ??= []).Add(city);
    }

    /// <summary>The city that a tile belongs to; none when there are no cities.</summary>
    public Loc? Find(Loc tile)
    {
        int ring = Array.FindIndex(rings, r => IsWithin(tile, r));
        var (first, second) = ring == 0 ? (0, 0) : Directions(tile, clear[ring]);
        (Loc? City, int Distance) best = (null, NotMet);
        if (Search(bySector[ring, first], tile, ref best) || first != second && Search(bySector[ring, second], tile, ref best))
            return best.City;
        if (best.City == null)
            Search(cities, tile, ref best);
        return best.City;
    }

    /// <summary>True when a city lies so near that nothing else counts.</summary>
    static bool Search(IReadOnlyList<Loc>? among, Loc tile, ref (Loc? City, int Distance) best)
    {
        foreach (var city in among ?? [])
        {
            int distance = (city - tile).Square;
            if (distance < best.Distance)
                best = (city, distance);
            if (distance < Beside)
            {
                best = (city, distance);
                return true;
            }
        }
        return false;
    }

    static bool IsWithin(Loc at, (int From, int To) ring) => at.Square >= ring.From && at.Square < ring.To;

    static (int First, int Second) Directions(Loc tile, int clear)
    {
        var (sector, angle) = SectorOf(tile);
        return angle > SectorAngle / 2 + clear ? (sector, (sector + 1) % Sectors)
            : angle < SectorAngle / 2 - clear ? ((sector + Sectors - 1) % Sectors, sector)
            : (sector, sector);
    }

    /// <summary>The sector that holds a place, and the angle within it.</summary>
    static (int Sector, float Angle) SectorOf(Loc at)
    {
        float angle = MathF.Atan2(-at.X, at.Y) * 180 / MathF.PI + 180;
        int sector = Math.Max(0, (int)MathF.Ceiling(angle / SectorAngle) - 1);
        return (sector, angle - sector * SectorAngle);
    }
}
