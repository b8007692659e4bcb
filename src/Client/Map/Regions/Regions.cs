using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// The regions of the map: which the server has, which lie on disk, which are loaded. A region that is wanted is read from disk or
/// downloaded, one at a time, and then handed out.
/// </summary>
public sealed partial class Regions(DataFolder files)
{
    /// <summary>So far around the player the regions are asked for: the whole world.</summary>
    const int boxHalfSize = MapSettings.preloadingRegionBoxSize * 100_000;

    /// <summary>Regions whose middle is this near to the camera are loaded, squared.</summary>
    const float nearCamera = 40_000;

    /// <summary>The regions that exist.</summary>
    public readonly HashSet<Loc> serverRegion = [];

    /// <summary>The regions on disk.</summary>
    public readonly List<Loc> allRegionLocs = LoadRegionList(files);

    /// <summary>The regions handed out in this run.</summary>
    public readonly List<Loc> ramRegionLocs = [];

    /// <summary>The same on the small grid that region paths use.</summary>
    public readonly List<Loc> reducedRamRegionLocs = [];
    public bool verbose = true;

    /// <summary>Told each region when it is loaded.</summary>
    public event Action<RegionData>? OnNewRegionLoaded;

    /// <summary>Loads the regions of the own cities and their neighbours.</summary>
    /// <param name="isInit">All of them; otherwise only when an own city lies in a region that is new to the player.</param>
    public void RefreshMyRegions(bool isInit)
    {
        var fresh = new HashSet<Loc>();
        foreach (var place in me.cities)
            if (hub.gameData.GetCity(place) is { } city && (me.regions.Add(city.regionLoc) || isInit) && fresh.Add(city.regionLoc))
                Note($"add to {city.regionLoc} dl");
        if (fresh.Count == 0)
            return;
        var neighbours = GetNeighborRegion(fresh, GameSettings.nbNeighborToDL);
        Note($"got {neighbours.Count} neighbor");
        foreach (var region in me.regions.Concat(neighbours).ToList())
            DownloadRegionAtLoc(region);
    }

    /// <summary>Regions of the server near the given ones, without these.</summary>
    /// <param name="remain">Each step doubles the squared distance; 0 and 1 both mean the adjacent regions.</param>
    public HashSet<Loc> GetNeighborRegion(HashSet<Loc> regions, int remain)
    {
        double near = 30_000 * (remain == 1 ? 1 : Math.Pow(2, remain));
        return [.. serverRegion.Where(b => !regions.Contains(b) && regions.Any(a => (a - b).Square < near))];
    }

    public void RefreshRegionWithCameraPos(Vector3 focus)
    {
        foreach (var region in serverRegion)
            if (Vector3.DistanceSquared(Hex.World(region), focus) < nearCamera && !ramRegionLocs.Contains(region) && !IsOnItsWay(region))
                DownloadRegionAtLoc(region);
    }

    /// <summary>Asks the server which regions there are.</summary>
    public void RequestRegionLocsOnPreloadingBox(Loc mainLoc, Action? OnCompleted = null, Action? failed = null)
    {
        var corner = new Loc(boxHalfSize, boxHalfSize);
        hub.httpService.SendRequest(VHApi.GetRegionLocs(mainLoc - corner, mainLoc + corner), Take, VHService.Base, failed);

        void Take(VHResponseInfo answer)
        {
            serverRegion.UnionWith(answer.Read<Loc[]>() ?? []);
            Note($"Init regions with {serverRegion.Count} regions");
            OnCompleted?.Invoke();
        }
    }

    /// <summary>The world may have grown.</summary>
    public void RefreshServerRegion() => RequestRegionLocsOnPreloadingBox(default);

    public void FillReducedRamRegionLocs()
    {
        reducedRamRegionLocs.Clear();
        reducedRamRegionLocs.AddRange(ramRegionLocs.Select(RegionGrid.Reduce));
    }

    void Note(string text)
    {
        if (verbose)
            Log.Info("R=>" + text);
    }
}
