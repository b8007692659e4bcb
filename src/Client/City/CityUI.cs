/*
 * Shows a city's label on the map and, above a main city, a swinging star. Refresh stores the city
 * and its level of detail and fills the label. From that stored state OnLateUpdate keeps the label
 * at the city's place on the screen and OnDraw draws the star; both do nothing before the first
 * Refresh.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>What floats around a city on the map: its label, and the star of a main city.</summary>
public sealed class CityUI : Component
{
    /// <summary>Levels of detail up to which the army and the name are told.</summary>
    const int withArmy = 1,
        withName = 2;

    static readonly Material moving = new("moving");
    readonly CityUIFiller touched = new();
    readonly CityLabel label;
    int lod;

    public CityData? _lastCityData { get; private set; }

    CityUI() =>
        label = new()
        {
            Anchor = Anchor.TopLeft,
            Tag = "City",
            Components = [touched],
        };

    public static CityUI Make()
    {
        var made = new CityUI();
        _ = new Node { Components = [made] };
        return made;
    }

    /// <summary>
    /// The label hangs in MapLabels and not under this component's node, so OnDisable and OnDestroy
    /// have to hide and remove it themselves.
    /// </summary>
    protected override void OnCreate() => Scene.Find("MapLabels", true)?.Add(label);

    protected override void OnDestroy() => label.Destroy();

    protected override void OnDisable() => label.Opacity = 0;

    public void Refresh(CityData city, int lod, CityState state, MeshSO mesh)
    {
        (_lastCityData, this.lod) = (city, lod);
        var relation = Relations.To(city);
        bool speaks = state == CityState.Base || state == CityState.AttackFromTarget && relation == Relation.Own;
        // While attacking from a target only own cities keep their label. A neutral city that is
        // no temple loses it from level of detail 2 on.
        label.Opacity = speaks && (relation != Relation.Neutral || lod < withName || city.isTemple) ? 1 : 0;
        touched.CityPos = city.worldPosition;
        label.City = city.name;
        label.Level = city.level;
        label.Army = lod <= withArmy && city.armyAmount >= 0 ? NumberFormat.Format(city.armyAmount) : "";
        label.Whose = relation switch
        {
            Relation.Own => Theme.Mine,
            Relation.Ally => Theme.Ally,
            Relation.Enemy => Theme.Enemy,
            _ => Theme.Neutral,
        };
    }

    protected override void OnLateUpdate()
    {
        if (_lastCityData is not { } city || label.Opacity == 0 || label.Canvas is not { } canvas)
            return;
        var foot = Scene.Renderer.Camera.ToScreen(city.worldPosition - new Vector3(1.9f, 0, 0), Scene.Renderer.Size);
        // Pixels become canvas units, then half the label's width centres it: 800 at density 2 and
        // width 100 gives 350.
        label.Move = foot / canvas.Density - new Vector2(label.Box.Width / 2, 0);
    }

    protected override void OnDraw()
    {
        if (_lastCityData is not { isMainCity: true } city)
            return;
        double time = Scene.Clock.Game;
        // Scaling and turning come before the move, so the star turns round itself. At level of
        // detail 2 its scale is 2.3 and its height 6.2, give or take .1.
        var place =
            Matrix4x4.CreateScale(1.6f + lod * .35f)
            * Matrix4x4.CreateRotationX(.75f)
            * Matrix4x4.CreateRotationY(MathF.PI / 2 + (float)Math.Sin(time) * .5f)
            * Matrix4x4.CreateTranslation(city.worldPosition + new Vector3(0, 4.6f + lod * .8f + (float)Math.Sin(time * 2) * .1f, 0));
        Scene.Renderer.Draw(MapArt.Star.lodMesh[0].Mesh, moving, [place]);
    }
}
