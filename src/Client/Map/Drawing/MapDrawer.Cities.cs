using System.Numerics;

namespace Vardholm.Client;

/// <summary>The cities and camps in view.</summary>
public sealed partial class MapDrawer
{
    const int maxCityUI = 80,
        secondsBetweenRefreshes = 5;

    Pool<CityUI> uiPool = null!;
    Pool<PveMarauders> campPool = null!;
    List<CityData> cities = [];
    List<MaraudersData> marauders = [];
    CityState state = CityState.Base;
    readonly Material spot = FlatShapes.Paint(new(1, .2f, .9f, 1));

    /// <summary>For which level of detail the list was made.</summary>
    int listedLod = -1;
    double nextRefresh;

    /// <summary>When the cities in view were last heard of, on average and on the engine's clock.</summary>
    double heard = double.PositiveInfinity;

    /// <summary>How old the news of the cities in view are, in seconds.</summary>
    double refreshAverage => Scene.Clock.Now - heard;

    /// <summary>For testers: a ring around every city near the camera, also around those that the player does not see.</summary>
    void DrawPositionsOIfAllCities()
    {
        const float size = 4,
            height = .3f;
        Matrix4x4[] places =
        [
            .. cities.Select(city => Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(city.worldPosition with { Y = height })),
        ];
        Scene.Renderer.Draw(FlatShapes.Ring, spot, places);
    }

    void MakeLabels()
    {
        uiPool = new(CityUI.Make, maxCityUI, Node, true);
        campPool = new(PveMarauders.Make, 0, Node, true);
    }

    void HideEnemiesUI(string _) => Show(CityState.AttackFromTarget);

    void DisplayUI(string _) => Show(CityState.Base);

    void HideCitiesUI(string _) => Show(CityState.OpenCity);

    void Show(CityState next)
    {
        state = next;
        RefreshCityList();
    }

    void RefreshCityList(string _ = "")
    {
        standing.Clear();
        listedLod = lod;
        var before = uiPool.elements.Where(label => label.Node.Active).ToDictionary(label => label._lastCityData!);
        var labelled = new HashSet<CityUI>();
        var drawn = cities.Where(IsDrawn).ToList();
        foreach (var city in drawn)
        {
            var mesh = GetMeshSO(city);
            standing.Add(mesh, lod, Relations.To(city), city.matrix);
            if (IsInKingdomOverview() && !city.isTemple && !(city.isMainCity && Utils.isMe(city.player_id)))
                continue;
            var label = before.GetValueOrDefault(city) ?? uiPool.GetFree()!;
            label.Node.Active = true;
            label.Refresh(city, lod, state, mesh);
            labelled.Add(label);
        }
        foreach (var label in before.Values)
            if (!labelled.Contains(label))
                label.Node.Active = false;
        heard =
            drawn.Count == 0
                ? double.PositiveInfinity // nothing to renew
                : Scene.Clock.Now - drawn.Average(city => (Utils.dateNow - city.lastRefresh).TotalSeconds);
        RefreshTerritory();
        RefreshMarauderList();
    }

    /// <summary>From very far away only temples and the own cities are to be seen.</summary>
    bool IsDrawn(CityData city) => city.IsVisible() && (!IsInKingdomOverview() || city.isTemple || Utils.isMe(city.player_id));

    MeshSO GetMeshSO(CityData city) => hub.citySkinDataBase.GetMeshSO(city, lod >= minimap);

    void RefreshMarauderList()
    {
        campPool.Clear();
        if (hub.gameInfo.IsInOnboardingTutorial)
            return;
        foreach (var camp in marauders.Where(camp => camp.isAlive))
        {
            standing.Add(camp.meshSO, lod, Relation.Neutral, camp.matrix);
            if (state != CityState.Base || IsInKingdomOverview())
                continue;
            var label = campPool.GetFree()!;
            label.Node.Active = true;
            label.Setup(camp, lod);
        }
    }

    public void RefreshMarauderListAfterSuccessfulAttack() => RefreshCityList();

    /// <summary>Asks for the cities in view when what is known of them has grown old.</summary>
    void RefreshOldCities()
    {
        if (
            Scene.Clock.Game <= nextRefresh
            || refreshAverage <= GameSettings.cityRefreshAverage
            || lastRefreshBoxes is not var (low, high)
            || hub.gameInfo.IsInOnboardingTutorial
            || lod >= minimap
        )
            return;
        hub.httpService.SendRequest(VHApi.GetCitiesByBox(low, high), OnRefreshCities, VHService.Tile);
        heard = Scene.Clock.Now;
        nextRefresh = Scene.Clock.Game + secondsBetweenRefreshes;
    }

    /// <summary>Takes what the server says of cities. Those of strangers wait for their owners; the player's own would grow old meanwhile.</summary>
    public void OnRefreshCities(VHResponseInfo response)
    {
        var store = hub.gameData;
        var tiles = (response.Read<Tile[]>() ?? []).ToLookup(tile => tile.c?.p is { Length: > 0 } owner && !store.PlayerExist(owner));
        UpdateCitiesFromServer(tiles[false]);
        string[] strangers = [.. tiles[true].Select(tile => tile.c!.p!).Distinct()];
        if (strangers.Length > 0)
            store.UpdatePlayers(strangers, () => UpdateCitiesFromServer(tiles[true]));
    }

    void UpdateCitiesFromServer(IEnumerable<Tile> tiles)
    {
        if (hub.gameInfo.IsInOnboardingTutorial)
            return;
        foreach (var tile in tiles)
            if (tile.IsCity)
                hub.gameData.UpdateCity(tile.ToCityData(), false);
        RefreshCityList();
        UIEventManager.TriggerEvent(Events.RefreshTerritories);
    }
}
