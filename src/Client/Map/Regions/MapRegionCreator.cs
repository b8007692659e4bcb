using System.Numerics;

namespace Vardholm.Client;

/// <summary>Builds regions, one after the other, and joins bridges whose ends may lie in two of them.</summary>
public sealed class MapRegionCreator : Component
{
    /// <summary>Bridges span at most this much, squared.</summary>
    const int longestBridge = 5;

    readonly Queue<RegionData> regionToLoad = [];
    readonly List<Loc> borderA = [],
        borderB = [];
    readonly List<Matrix4x4> joinMatrixes = [];
    Workshop workshop = null!;
    bool isBuilding;

    /// <summary>What all regions show. None before the first one.</summary>
    MapContentScriptable? content;

    /// <summary>The region of the main city has been built.</summary>
    public bool isMainRegionLoaded;

    /// <summary>Where no army may go.</summary>
    public readonly HashSet<Loc> blockedTiles = [];

    /// <summary>Free for camps and treasures.</summary>
    public readonly HashSet<Loc> pveFreeTiles = [];

    /// <summary>The regions built so far.</summary>
    public readonly List<RegionDrawer> regionList = [];

    /// <summary>Where bridges stand; their model lies along z.</summary>
    public IReadOnlyList<Matrix4x4> bridges => joinMatrixes;

    public MeshSO bridgeMesh => content?.bridgeMesh ?? MapArt.Bridge;

    protected override void OnSetUp() => workshop = new(Scene);

    public void Initialize() => hub.gameData.regions.OnNewRegionLoaded += CreateRegion;

    public void CreateRegion(RegionData region)
    {
        regionToLoad.Enqueue(region);
        if (!isBuilding)
            Run(BuildAll);
    }

    /// <summary>A fair may open or end at any moment.</summary>
    protected override void OnUpdate()
    {
        if (!isBuilding && content != null && content != hub.liveOpsContentServices.GetMapContent())
            Run(BuildAll);
    }

    async Task BuildAll()
    {
        isBuilding = true;
        try
        {
            await Dress(hub.liveOpsContentServices.GetMapContent());
            while (regionToLoad.TryDequeue(out var region))
                await Build(region);
        }
        finally
        {
            isBuilding = false;
        }
    }

    /// <summary>Shows the regions that stand already in another look, all at once, so that no seam is seen.</summary>
    async Task Dress(MapContentScriptable look)
    {
        if (content == look)
            return;
        content = look;
        var built = await Task.WhenAll(regionList.Select(region => Make(region.View.Data, look)));
        foreach (var (region, next) in regionList.Zip(built))
            region.View.Change(next);
    }

    Task<BuiltRegion> Make(RegionData region, MapContentScriptable look)
    {
        bool hasTemples = hub.seasonController.myLeagueId >= 2;
        return workshop.Make(() => new BuiltRegion(region, look.eventBiome.GetBiomesFromID(region.Biome), hasTemples));
    }

    async Task Build(RegionData region)
    {
        var built = await Make(region, content!);
        var drawer = new RegionDrawer(built, workshop);
        Node.Add(new Node { Name = $"Region {region.Centre}", Components = [drawer] });
        regionList.Add(drawer);
        blockedTiles.UnionWith(built.Blocked);
        pveFreeTiles.UnionWith(built.Clearings);
        borderA.AddRange(built.BridgeStarts);
        borderB.AddRange(built.BridgeEnds);
        Createjoin();
        hub.mapDrawer.AddRegionToDistanceTree(drawer, Hex.World(region.Centre), RegionDrawer.Radius);
        AskForCities(region.Centre);
        if (isMainRegionLoaded)
            hub.mapDrawer.RefreshFocus(false); // it may lie in view
        else if (region.Centre == RegionGrid.CentreOf(me.mainCityLoc))
        {
            isMainRegionLoaded = true;
            UIEventManager.TriggerEvent(Events.MainRegionLoaded);
        }
    }

    /// <summary>Joins the ends that lie near each other. An end without a partner waits for the next region.</summary>
    void Createjoin()
    {
        for (int i = borderA.Count - 1; i >= 0; i--)
        {
            var start = borderA[i];
            int partner = borderB.FindLastIndex(end => (start - end).Square < longestBridge);
            if (partner < 0)
                continue;
            joinMatrixes.Add(Bridge(Hex.World(start), Hex.World(borderB[partner])));
            blockedTiles.Remove(start);
            borderA.RemoveAt(i);
            borderB.RemoveAt(partner);
        }
    }

    static Matrix4x4 Bridge(Vector3 from, Vector3 to) =>
        Matrix4x4.CreateScale(1.5f)
        * Matrix4x4.CreateRotationY(MathF.Atan2(to.X - from.X, to.Z - from.Z))
        * Matrix4x4.CreateTranslation((from + to) / 2 - new Vector3(0, .05f, 0));

    /// <summary>For all regions that stand already: during the onboarding their cities were left as the map has them, without lords.</summary>
    public void AskForCities()
    {
        foreach (var region in regionList)
            AskForCities(region.View.Data.Centre);
    }

    /// <summary>Two boxes hold a region and little besides.</summary>
    static void AskForCities(Loc region)
    {
        const int size = RegionGrid.Radius;
        Ask(region - new Loc(size, size), region + new Loc(0, size));
        Ask(region - new Loc(0, size), region + new Loc(size, size));

        static void Ask(Loc low, Loc high) =>
            hub.httpService.SendRequest(VHApi.GetCitiesByBox(low, high), hub.mapDrawer.OnRefreshCities, VHService.Tile);
    }
}
