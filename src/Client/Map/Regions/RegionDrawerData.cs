using System.Numerics;

namespace Vardholm.Client;

/// <summary>Cities and camps in a leaf of a region.</summary>
public sealed class RegionDrawerData
{
    public readonly Dictionary<Loc, CityData> cities = [];
    public readonly Dictionary<Loc, MaraudersData> pve = [];

    /// <summary>The corners of the box around the cities; none without any.</summary>
    public (Loc min, Loc max)? box { get; private set; }

    public void Add(CityData city)
    {
        cities[city.cubePosition] = city;
        box = Around(box, (city.cubePosition, city.cubePosition));
    }

    public static (Loc min, Loc max)? Around((Loc min, Loc max)? a, (Loc min, Loc max)? b) =>
        a is not var (aMin, aMax) ? b
        : b is not var (bMin, bMax) ? a
        : (new(Math.Min(aMin.X, bMin.X), Math.Min(aMin.Y, bMin.Y)), new(Math.Max(aMax.X, bMax.X), Math.Max(aMax.Y, bMax.Y)));

    /// <param name="size">In tiles' corner radii.</param>
    public CityData? GetCityInRange(Vector3 at, float size) => cities.Values.FirstOrDefault(city => IsNear(city.worldPosition, at, size));

    public MaraudersData? GetMarauderInRange(Vector3 at, float size) => pve.Values.FirstOrDefault(camp => IsNear(camp.worldPos, at, size));

    static bool IsNear(Vector3 a, Vector3 b, float size) => Vector3.Distance(a, b) < GameSettings.gridSize * size;
}
