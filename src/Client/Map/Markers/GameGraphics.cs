using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>
/// Marks on the map: a hexagon around the chosen city or camp in the colour of whose it is, a breathing one around the own city that waits
/// for an order, the ring of a touch, and short effects where armies arrive.
/// </summary>
public sealed partial class GameGraphics : Component
{
    /// <summary>Seconds for which a hexagon stays that only points something out.</summary>
    const double flash = .2;

    /// <summary>From this level of detail on, cities are drawn as from far away.</summary>
    const int farMeshes = 3;

    readonly HexagonMarker cityHexagon = new(),
        actionHexagon = new() { Color = Theme.Mine };
    readonly TouchRing touchRing = new();
    CityData? _city,
        actionHexagonCity;
    int _lod;

    double Now => Scene.Clock.Game;

    protected override void OnEnable() => UIEventManager.StartListening(nameof(FSMEvents.EventsName.HexagonOFF), RemoveHexagon, WhileShown);

    public void TouchGround(Vector3 at) => touchRing.Start(at);

    /// <summary>A city was tapped.</summary>
    public void DisplayHexagonOnClick(CityData city)
    {
        var orders = hub.actionController;
        if (city.isMainCity)
        {
            if (orders.lastSelectedCity == null)
                return;
            actionHexagonCity = null;
            actionHexagon.Hide(Now, flash);
        }
        else if (orders.WaitForTargetCity)
            return;
        else if (Utils.isMe(city.player_id))
        {
            RemoveHexagon();
            ShowActionHexagon(city);
        }
        else
        {
            _city = city;
            cityHexagon.Color = GetHexagonColor(city);
            cityHexagon.Show(city.worldPosition, HexagonSize(city), Now);
        }
    }

    /// <summary>Points a city out without choosing it.</summary>
    public void DisplayHexagonOnSetFocus(CityData city)
    {
        if (city.isMainCity)
            return;
        bool isSelected = IsSelected(city);
        if (isSelected)
            actionHexagon.Remove();
        cityHexagon.Color = GetHexagonColor(city);
        cityHexagon.Show(city.worldPosition, HexagonSize(city), Now, End);

        void End()
        {
            if (!isSelected || !IsSelected(city))
            {
                cityHexagon.Hide(Now, flash);
                return;
            }
            cityHexagon.Remove();
            ShowActionHexagon(city);
        }
    }

    static bool IsSelected(CityData city) => Utils.isMe(city.player_id) && hub.actionController.lastSelectedCity == city;

    void ShowActionHexagon(CityData city)
    {
        actionHexagonCity = city;
        actionHexagon.Show(city.worldPosition, HexagonSize(city), Now, () => actionHexagon.Pulse(Now));
    }

    /// <summary>A camp was tapped.</summary>
    public void DisplayHexagon(MaraudersData camp, Action? callback = null)
    {
        if (hub.actionController.WaitForTargetCity)
            return;
        _city = null;
        cityHexagon.Color = Theme.Marauder;
        cityHexagon.Show(camp.worldPos, HexagonSize(camp.meshSO, camp.matrix), Now, callback);
    }

    /// <summary>Takes the mark of the chosen city or camp away; that of the own selected city stays.</summary>
    public void RemoveHexagon(string _ = "")
    {
        _city = null;
        cityHexagon.Hide(Now);
    }

    /// <summary>Cities look larger or smaller from far away: the marks follow.</summary>
    public void SetHexagonScaleByLOD(int lod)
    {
        bool changes = lod >= farMeshes != _lod >= farMeshes;
        _lod = lod;
        if (!changes)
            return;
        if (_city != null)
            cityHexagon.Resize(HexagonSize(_city), Now);
        if (actionHexagonCity == null || !actionHexagon.IsShown)
            return;
        actionHexagon.Resize(HexagonSize(actionHexagonCity), Now);
        actionHexagon.Pulse(Now);
    }

    float HexagonSize(CityData city) => HexagonSize(MeshOf(city, _lod >= farMeshes), city.matrix);

    /// <summary>Leaves a little room around the model.</summary>
    static float HexagonSize(MeshSO mesh, Matrix4x4 place) =>
        mesh.lodMesh[0].Radius * new Vector3(place.M11, place.M12, place.M13).Length() * 1.12f + .35f;

    static MeshSO MeshOf(CityData city, bool far) => hub.citySkinDataBase.GetMeshSO(city, far);

    /// <summary>Tells whose a city is.</summary>
    public SKColor GetHexagonColor(CityData city) =>
        Relations.To(city) switch
        {
            Relation.Own => Theme.Mine,
            Relation.Ally => Theme.Ally,
            Relation.Enemy => city.isTemple ? Theme.Enemy : GetEnemyColorDiff(city),
            _ => Theme.Neutral,
        };

    /// <summary>The same for labels, where the strength of an enemy is told of temples too.</summary>
    public SKColor GetOwnerColor(CityData city) => Relations.To(city) == Relation.Enemy ? GetEnemyColorDiff(city) : GetHexagonColor(city);

    /// <summary>Compares an enemy with the player.</summary>
    public SKColor GetEnemyColorDiff(CityData city) =>
        Utils.GetPowerDiff(GameManager.Data!.player.valorPoint, city.GetPlayer?.valorPoint ?? 0) switch
        {
            < 0 => Theme.WeakEnemy,
            0 => Theme.Enemy,
            _ => Theme.StrongEnemy,
        };

    public SKColor GetRarityColor(IRarity rarity) => (Enum.IsDefined(rarity) ? Theme.Rarity[(int)rarity] : Theme.Rarity[0]).Mid;

    protected override void OnUpdate()
    {
        if (actionHexagonCity is { } city && !Utils.isMe(city.player_id))
        {
            actionHexagonCity = null; // it has been lost
            actionHexagon.Hide(Now);
        }
        cityHexagon.Step(Now);
        actionHexagon.Step(Now);
    }

    protected override void OnDraw()
    {
        actionHexagon.Draw(Scene.Renderer);
        cityHexagon.Draw(Scene.Renderer);
        touchRing.Draw(Scene.Renderer);
    }
}
