using System.Numerics;

namespace Vardholm.Client;

/// <summary>A region of the map: knows its cities and camps by place, and what each city rules.</summary>
public sealed class RegionDrawer : Component
{
    /// <summary>A region's tiles all lie this near to its centre.</summary>
    public const float Radius = 167;

    readonly DistanceTree<RegionDrawerData?> distanceTree;

    internal RegionDrawer(BuiltRegion region, Workshop workshop)
    {
        cubePosition = region.Centre;
        View = new(region, workshop);
        Territory = new(this, workshop);
        var centre = Hex.World(region.Centre);
        distanceTree = new(centre, Radius, null, true);
        for (int area = 0; area < AreaGrid.Areas; area++)
        {
            var branch = new DistanceTree<RegionDrawerData?>(centre + AreaGrid.AreaCentres[area], AreaGrid.AreaRadius, null);
            for (int leaf = area * AreaGrid.LeavesEach; leaf < (area + 1) * AreaGrid.LeavesEach; leaf++)
                branch.AddChild(new(centre + AreaGrid.LeafCentres[leaf], AreaGrid.LeafRadius, new()));
            distanceTree.AddChild(branch);
        }
        foreach (var tile in region.Cities)
            AddCity(tile, region.Kingdoms[tile.GetLoc]);
    }

    public Loc cubePosition { get; }

    /// <summary>All cities of the region, seen or not.</summary>
    public List<CityData> cities { get; } = [];

    internal RegionView View { get; }
    internal TerritoryDrawer Territory { get; }

    /// <summary>The tutorial lets only one city be touched at a time.</summary>
    static Loc? onlyClickable => hub.tutorialFSM.clickableCity;

    /// <summary>What the server has told of a city is kept; else the map knows only that there is one.</summary>
    void AddCity(Tile tile, List<Loc> kingdom)
    {
        var store = hub.gameData;
        if (store.GetCity(tile.GetLoc) == null)
            store.UpdateCity(tile.ToEmptyCityData(), false);
        var city = store.GetCity(tile.GetLoc)!;
        city.territory = kingdom;
        cities.Add(city);
        LeafAt(city.worldPosition).Add(city);
    }

    /// <summary>Collects the cities and camps within reach. Gives the box around the cities of the areas met; none without any.</summary>
    public (Loc min, Loc max)? ActivateVisibleAndGetCityList(Vector3 center, float range, List<CityData> cities, List<MaraudersData> marauders)
    {
        Node.Active = true;
        (Loc, Loc)? box = null;
        foreach (var leaf in distanceTree.GetDataInRange(center, range))
        {
            cities.AddRange(leaf!.cities.Values);
            marauders.AddRange(leaf.pve.Values);
            box = RegionDrawerData.Around(box, leaf.box);
        }
        return box;
    }

    public void DrawGizmos(Action<Vector3, float> drawWireSphere) => distanceTree.DrawGizmos(drawWireSphere);

    /// <summary>The city under a touch.</summary>
    /// <param name="distance">In tiles' corner radii.</param>
    public CityData? GetCity(Vector3 at, float distance) =>
        onlyClickable is { } only
            ? GameManager.Data?.GetCity(only)
            : Near(at, distance)
                .Select(leaf => leaf.GetCityInRange(at, distance))
                .OfType<CityData>()
                .MinBy(c => Vector3.DistanceSquared(c.worldPosition, at));

    public MaraudersData? GetMarauder(Vector3 at, float distance) =>
        Near(at, distance)
            .Select(leaf => leaf.GetMarauderInRange(at, distance))
            .OfType<MaraudersData>()
            .MinBy(c => Vector3.DistanceSquared(c.worldPos, at));

    /// <summary>A camp that is there already stays.</summary>
    public void AddPve(MaraudersData camp) => LeafAt(camp.worldPos).pve.TryAdd(camp.position, camp);

    /// <summary>Empties the leaf around a place.</summary>
    public void ClearPve(Vector3 at) => LeafAt(at).pve.Clear();

    /// <summary>Orders tiles into a walk from neighbour to neighbour, along the edge first. Those that it cannot reach stay in the list.</summary>
    public static List<Loc> OrderList(List<Loc> tiles)
    {
        var walk = new List<Loc>();
        if (tiles.Count == 0)
            return walk;
        int first = tiles.FindIndex(tile => !GotStickNeightbor(tile, tiles)),
            direction = 0;
        Take(first < 0 ? tiles.Count - 1 : first);
        while (tiles.Count > 0)
        {
            var (next, turn) = Enumerable
                .Range(direction, Hex.Dirs.Length)
                .Select(d => (tiles.IndexOf(walk[^1] + Hex.Dirs[d % Hex.Dirs.Length]), d))
                .FirstOrDefault(found => found.Item1 >= 0, (-1, 0));
            if (next < 0)
            {
                Log.Error("paf");
                break;
            }
            Take(next);
            direction = (turn + 4) % Hex.Dirs.Length;
        }
        return walk;

        void Take(int index)
        {
            walk.Add(tiles[index]);
            tiles.RemoveAt(index);
        }
    }

    /// <summary>Whether two neighbours side by side are missing.</summary>
    public static bool GotStickNeightbor(Loc tile, List<Loc> tiles)
    {
        return Enumerable.Range(0, Hex.Dirs.Length).Any(d => IsOutside(d) && IsOutside(d + 1));

        bool IsOutside(int d) => !tiles.Contains(tile + Hex.Dirs[d % Hex.Dirs.Length]);
    }

    protected override void OnDestroy()
    {
        View.Dispose();
        Territory.Dispose();
    }

    RegionDrawerData LeafAt(Vector3 at) => distanceTree.GetClosestChild(at).data!;

    IEnumerable<RegionDrawerData> Near(Vector3 at, float distance) => distanceTree.GetDataInRange(at, distance * GameSettings.gridSize)!;
}
