/*
 * Joins one city on the map to its label and draws the star and domes around it. Refresh stores
 * the city, level of detail, state and mesh together and hands them to the filler, which writes
 * the label; OnDraw reads the same stored values. Enabling enters the city in CityLabels, which
 * places and fades the label, and disabling takes it out again.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>What floats around a city on the map: its label, the star and the dome of a main city, the dome of a watcher.</summary>
public sealed class CityUI : Component
{
    const double untilNamed = .5;

    static readonly Material moving = new("moving"),
        dome = new("flat") { Blended = true, Hides = false };

    readonly CityUIFiller filler = new();
    CityLabels? labels;
    int _lastLod;
    CityState _lastState;
    MeshSO? _lastMeshSO;

    public CityData? _lastCityData { get; private set; }

    public CityUIFiller Filler => filler;

    /// <summary>Where the label hangs: before the gate.</summary>
    public Vector3 Foot { get; private set; }

    public static CityUI Make()
    {
        var made = new CityUI();
        _ = new Node { Components = [made] };
        return made;
    }

    protected override void OnEnable() => (labels = Scene.First<CityLabels>(true))?.Add(this);

    protected override void OnDisable()
    {
        filler.Deactivate();
        labels?.Remove(this);
    }

    /// <summary>
    /// CityLabels.Take hangs the label under its own node, so it does not go when this city's node
    /// does and has to be destroyed here.
    /// </summary>
    protected override void OnDestroy() => filler.Label.Destroy();

    public CityData? GetCityData() => _lastCityData;

    public void Refresh(CityData cityData, int lod, CityState state, MeshSO meshSO)
    {
        (_lastCityData, _lastLod, _lastState, _lastMeshSO) = (cityData, lod, state, meshSO);
        // The foot moves outward with the mesh: a radius of 2 at scale 1 puts it 2.2 from the
        // centre, towards smaller X.
        Foot = cityData.worldPosition - new Vector3(meshSO.lodMesh[0].Radius * GameSettings.city3DScale + .2f, 0, 0);
        if (cityData.name == "")
        {
            filler.Deactivate();
            After(untilNamed, Again);
            return;
        }
        filler.Fill(cityData, lod, TypeOf(cityData), state);
        // New text or another level of detail changes what room the label needs, so all labels are
        // arranged again in the next late update.
        labels?.Rearrange();
    }

    /// <summary>
    /// Looks again at the stored city after the delay; if its name has arrived in the same object,
    /// Refresh runs with the last values.
    /// </summary>
    void Again()
    {
        if (Node.Active && _lastCityData is { name.Length: > 0 } city)
            Refresh(city, _lastLod, _lastState, _lastMeshSO!);
    }

    /// <summary>
    /// The first match wins: a temple stays TEMPLE whoever holds it, and a city without an owner
    /// counts as NEUTRAL.
    /// </summary>
    static CityType TypeOf(CityData city) =>
        city.isTemple ? CityType.TEMPLE
        : city.isNeutral || city.GetPlayer is not { } owner ? CityType.NEUTRAL
        : Utils.isMe(owner._id) ? CityType.PLAYER
        : owner.IsInMyClan ? CityType.FRIENDS
        : CityType.ENEMY;

    protected override void OnDraw()
    {
        // Before the first Refresh there is no city and nothing is drawn; past this line the mesh
        // is set too, as both are stored together.
        if (_lastCityData is not { isTemple: false, GetPlayer: { } owner } city)
            return;
        float radius = _lastMeshSO!.lodMesh[0].Radius * GameSettings.city3DScale;
        if (city.isMainCity)
        {
            DrawStar(city);
            DrawDome(city, radius * 1.15f, ShaderMainCityShield.ChangeShield(Relations.To(city)));
        }
        // The watcher's dome is the wider one, so both can be seen at once: a radius of 2 gives
        // 2.3 and 2.8.
        if (owner.IsWatcherActive)
            DrawDome(city, radius * 1.4f, new(Relations.To(city).Color(), 1));
    }

    void DrawStar(CityData city)
    {
        const float aboveFlag = 2.1f;
        double time = Scene.Clock.Game;
        float top = _lastMeshSO!.lodMesh[0].Height * GameSettings.city3DScale + aboveFlag;
        // The translation comes last, so the star tilts and swings about its own centre. Farther
        // levels of detail make it larger and higher: level 2 gives a scale of 2.3 and lifts it by
        // 1.6.
        var place =
            Matrix4x4.CreateScale(1.6f + _lastLod * .35f)
            * Matrix4x4.CreateRotationX(.75f)
            * Matrix4x4.CreateRotationY(MathF.PI / 2 + (float)Math.Sin(time) * .5f)
            * Matrix4x4.CreateTranslation(city.worldPosition + new Vector3(0, top + _lastLod * .8f + (float)Math.Sin(time * 2) * .1f, 0));
        Scene.Renderer.Draw(MapArt.Star.lodMesh[0].Mesh, moving, [place]);
    }

    void DrawDome(CityData city, float radius, Vector4 color)
    {
        // The material is shared by all domes, so the colour is set anew before each draw.
        dome.Values["_MainColor"] = color;
        Scene.Renderer.Draw(FlatShapes.Dome, dome, [Matrix4x4.CreateScale(radius) * Matrix4x4.CreateTranslation(city.worldPosition)]);
    }
}
