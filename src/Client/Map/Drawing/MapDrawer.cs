using System.Numerics;
using System.Runtime.InteropServices;

namespace Vardholm.Client;

/// <summary>
/// The map on the screen: knows which regions, cities and camps the camera is near, keeps what is known of them fresh, and says what lies
/// under a touch.
/// </summary>
public sealed partial class MapDrawer : Component
{
    /// <summary>Levels of detail from which on the small map is shown, and only kingdoms are.</summary>
    const int minimap = 3,
        kingdomOverview = 4;
    const double secondsBetweenLoads = 1;

    readonly StandingModels standing = new();
    readonly Material gizmo = FlatShapes.Paint(new(1, .92f, .016f, 1));
    MapPainter? painter;
    Vector3 lastCenter;
    float lastRange = -1;
    (Loc, Loc)? lastRefreshBoxes;
    int lod,
        lastLod;
    bool drawMap = true,
        isBigLod;
    double nextcheckregionload;

    /// <summary>Every region built, by its place.</summary>
    public readonly DistanceTree<RegionDrawer?> regions = new(head: true);

    /// <summary>Shows where the map looks for cities and camps.</summary>
    public bool drawGizmos { get; set; }

    public bool IsInKingdomOverview() => lod >= kingdomOverview;

    public void AddRegionToDistanceTree(RegionDrawer region, Vector3 center, float range) => regions.AddChild(new(center, range, region));

    protected override void OnCreate() => MakeLabels();

    protected override void OnStart()
    {
        hub.camController.lodValue.RegisterAndCallback(SetLOD);
        foreach (var (name, listener) in Listeners())
            UIEventManager.StartListening(name, listener, Life);
    }

    protected override void OnDestroy() => GameManager.instance?.camController.lodValue.Unregister(SetLOD);

    (string, Action<string>)[] Listeners() =>
        [
            (Events.RefreshVisibleCities, RefreshCityList),
            (nameof(FSMEvents.EventsName.LoadComplete), InitialRefreshFocus),
            (nameof(FSMEvents.EventsName.HideEnemiesUI), HideEnemiesUI),
            (nameof(FSMEvents.EventsName.DisplayUI), DisplayUI),
            (nameof(FSMEvents.EventsName.HideCitiesUI), HideCitiesUI),
            (nameof(FSMEvents.EventsName.HideMap), HideMap),
            (nameof(FSMEvents.EventsName.ShowMap), ShowMap),
            (Events.RefreshTerritories, RefreshTerritory),
        ];

    /// <summary>The camera looks at another place, or from another distance.</summary>
    public void OnFocusChanged(Vector3 center, float range)
    {
        if (center == lastCenter && range == lastRange)
            return;
        (lastCenter, lastRange) = (center, range);
        RefreshFocus(false);
        if (Scene.Clock.Game <= nextcheckregionload)
            return;
        nextcheckregionload = Scene.Clock.Game + secondsBetweenLoads;
        hub.gameData.regions.RefreshRegionWithCameraPos(center);
    }

    /// <summary>Finds what lies near the camera.</summary>
    /// <param name="isHardRefresh">Renews the list of cities even when the same areas are near.</param>
    public void RefreshFocus(bool isHardRefresh)
    {
        var visible = regions.GetDataInRange(lastCenter, lastRange).OfType<RegionDrawer>().ToList();
        foreach (var region in hub.mapRegionCreator.regionList)
            if (!visible.Contains(region))
                region.Node.Active = false;
        var before = (cities, marauders);
        (cities, marauders) = ([], []);
        (Loc, Loc)? box = null;
        foreach (var region in visible)
            box = RegionDrawerData.Around(box, region.ActivateVisibleAndGetCityList(lastCenter, lastRange, cities, marauders));
        // Other areas may lie in the same box.
        bool isSame = box == lastRefreshBoxes && cities.SequenceEqual(before.cities) && marauders.SequenceEqual(before.marauders);
        if (!isSame || isHardRefresh || listedLod != lod)
            RefreshCityList();
        lastRefreshBoxes = box;
    }

    void InitialRefreshFocus(string _) => After(.8, () => RefreshFocus(false));

    void SetLOD(int newLOD)
    {
        lod = newLOD;
        UIEventManager.TriggerEvent(Events.MapLODChange, $"{lod}");
        RefreshTerritory();
        UIEventManager.TriggerEvent(lod >= minimap ? Events.ShowMinimap : Events.HideMinimap);
        hub.gameGraphics.SetHexagonScaleByLOD(lod);
        if (lod != lastLod && IsInKingdomOverview() != isBigLod)
        {
            Ways.Close();
            hub.gameGraphics.RemoveHexagon();
        }
        isBigLod = IsInKingdomOverview();
        lastLod = lod;
    }

    void RefreshTerritory(string _ = "")
    {
        if (hub.battleStage.KeepsBorders)
            return;
        foreach (var region in hub.mapRegionCreator.regionList)
            if (region.Node.Active)
                region.Territory.DrawTerritory(lod);
    }

    /// <summary>The tile of the treasure, city or camp under a touch. False when there is none, or none that may be touched.</summary>
    public bool CheckClick(Vector3 clickPos, out Loc pos)
    {
        pos = default;
        if (IsInKingdomOverview() || regions.GetClosestChild(clickPos).data is not { } region)
            return false;
        if (hub.harvestManager.Under(clickPos) is { } treasure)
        {
            pos = treasure;
            return true;
        }
        float distance = hub.camController.conf.cityClickDist;
        if (region.GetCity(clickPos, distance) is { } city)
        {
            pos = city.cubePosition;
            return !(city.isNeutral && city.level == 0) || Utils.CanAttackNeutral();
        }
        if (region.GetMarauder(clickPos, distance) is not { } camp)
            return false;
        pos = camp.position;
        return true;
    }

    /// <summary>Under a screen the map stands still, and its last picture is kept; not under a question about what it shows.</summary>
    bool StandsStill => !drawMap || hub.camController.IsLocked && !hub.areaMeshCreator.IsShown;

    void HideMap(string _) => drawMap = false;

    void ShowMap(string _) => drawMap = true;

    protected override void OnUpdate()
    {
        if (StandsStill)
            return;
        Scene.Stale = true; // water, clouds and flags move
        RefreshOldCities();
    }

    protected override void OnDraw()
    {
        if (hub.mapRegionCreator.regionList.Count == 0)
            return;
        Scene.Renderer.Still = StandsStill;
        painter ??= new(Scene);
        painter.Draw(hub.mapRegionCreator, standing, lod);
        if (hub.isShowingAllCitiesSpot)
            DrawPositionsOIfAllCities();
        if (drawGizmos)
            OnDrawGizmos();
    }

    /// <summary>Of spheres only the widest circle, as the map is flat.</summary>
    void OnDrawGizmos()
    {
        const float height = .6f;
        var places = new List<Matrix4x4>();
        regions.DrawGizmos(Outline);
        foreach (var region in hub.mapRegionCreator.regionList.Where(region => region.Node.Active))
            region.DrawGizmos(Outline);
        Scene.Renderer.Draw(FlatShapes.Circle, gizmo, CollectionsMarshal.AsSpan(places));

        void Outline(Vector3 middle, float radius) =>
            places.Add(Matrix4x4.CreateScale(radius) * Matrix4x4.CreateTranslation(middle with { Y = height }));
    }
}
