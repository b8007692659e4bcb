namespace Vardholm.Client;

/// <summary>Finds the way of armies over the built regions, and that from region to region.</summary>
public sealed class PathController : Component
{
    static GameData? gameData => GameManager.Data;

    /// <summary>
    /// The path from the goal back to the start, both included; none when there is no way.
    /// </summary>
    /// <param name="isRegionPath">The places are those of regions, in the small grid of <see cref="RegionGrid.Reduce"/>.</param>
    public Loc[]? GetPathFinding(Loc start, Loc goal, bool isRegionPath)
    {
        if (!isRegionPath)
            return PathFinder.FindTiles(start, goal, Ground());
        return gameData is { } data ? PathFinder.FindRegions(start, goal, data.regions.reducedRamRegionLocs.Contains) : null;
    }

    /// <summary>Whether an army may stand on a tile. Beyond the regions that have been built there is no ground.</summary>
    static Func<Loc, bool> Ground()
    {
        var map = hub.mapRegionCreator;
        var near = default(Loc?);
        return tile => !map.blockedTiles.Contains(tile) && IsBuilt(tile);

        bool IsBuilt(Loc tile)
        {
            if (near?.StepsTo(tile) <= RegionGrid.Radius)
                return true;
            var centre = RegionGrid.CentreOf(tile);
            if (!map.regionList.Any(region => region.cubePosition == centre))
                return false;
            near = centre;
            return true;
        }
    }
}
