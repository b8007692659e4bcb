using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>
/// Keeps the labels of all cities and camps in their places and apart. Which of two neighbours tells its name is decided for a whole level of detail,
/// never for a position of the camera: so labels do not change while the map moves.
/// </summary>
public sealed class CityLabels : Component
{
    const float fadeTime = .15f,
        recount = .5f;

    readonly List<CityUI> all = [];
    readonly List<PveMarauders> camps = [];
    readonly List<SKRect> taken = [];
    bool isDirty;
    double nextCount;
    HudRoom? hud;

    static CameraConfigSO conf => hub.camController.conf;

    protected override void OnStart() => hud = Scene.First<HudRoom>(true);

    public void Add(CityUI city)
    {
        Take(city.Filler.Label);
        city.Filler.Label.Active = true;
        all.Add(city);
    }

    /// <summary>Places lie below all that moves: the words of an attack must be seen wherever it marches.</summary>
    public void Take(Widget label)
    {
        if (label.Parent == null)
            label.MoveTo(Node, 0);
    }

    public void Remove(CityUI city)
    {
        all.Remove(city);
        city.Filler.Label.Active = false;
        city.Filler.Label.Opacity = 0;
    }

    public void Add(PveMarauders camp) => camps.Add(camp);

    public void Remove(PveMarauders camp) => camps.Remove(camp);

    /// <summary>A label has changed.</summary>
    public void Rearrange() => isDirty = true;

    /// <summary>Armies grow while nothing else changes.</summary>
    protected override void OnUpdate()
    {
        if (Scene.Clock.Now < nextCount)
            return;
        nextCount = Scene.Clock.Now + recount;
        foreach (var city in all.Where(city => city.Filler.Visible))
            city.Filler.CountArmy();
    }

    protected override void OnLateUpdate()
    {
        if (((Widget)Node).Canvas is not { } canvas)
            return;
        if (isDirty)
            Arrange(canvas);
        var (renderer, window) = (Scene.Renderer, Scene.Renderer.Size);
        foreach (var city in all)
        {
            var label = city.Filler.Label;
            var foot = renderer.Camera.ToScreen(city.Foot, window);
            var corner = foot / canvas.Density - new Vector2(label.Box.Width / 2, 0);
            Fade(label, corner, city.Filler.Visible && IsInPicture(foot / window));
        }
    }

    /// <summary>Puts a label in its place, and lets it go where it would look out from behind the HUD.</summary>
    public void Fade(Widget label, Vector2 corner, bool shows)
    {
        shows = shows && !IsUnderHud(SKRect.Create(corner.X, corner.Y, label.Box.Width, label.Box.Height));
        float step = Scene.Clock.Delta / fadeTime;
        label.Opacity = Math.Clamp(label.Opacity + (shows ? step : -step), 0, 1);
        if (label.Opacity > 0)
            label.Move = corner;
    }

    public bool IsUnderHud(SKRect place) => hud?.Covers(place) == true;

    /// <summary>A city's name can be read there, in canvas units.</summary>
    public bool Names(SKRect place) =>
        all.Exists(city =>
            city.Filler.Label is { Opacity: > 0, Shows: > CityLabel.Detail.Crest } label
            && place.IntersectsWith(SKRect.Create(label.Move.X, label.Move.Y, label.Box.Width, label.Box.Height))
        );

    static bool IsInPicture(Vector2 at)
    {
        var room = GameSettings.hideUIinBorder ? conf.cityUIRect : (-.15f, -.15f, 1.3f, 1.3f);
        return at.X >= room.Item1 && at.X < room.Item1 + room.Item3 && 1 - at.Y >= room.Item2 && 1 - at.Y < room.Item2 + room.Item4;
    }

    /// <summary>The more important a city is to the player, the sooner it gets room for its name. The crest is always shown.</summary>
    void Arrange(Canvas canvas)
    {
        isDirty = false;
        taken.Clear();
        var plan = new LabelPlan(canvas, hub.camController);
        foreach (var city in all.Where(city => city.Filler.Visible).OrderBy(Rank).ThenByDescending(city => city._lastCityData!.level))
        {
            var label = city.Filler.Label;
            var shows = city.Filler.Wanted;
            while (shows > CityLabel.Detail.Crest && taken.Exists(Room(shows).IntersectsWith))
                shows--;
            label.Shows = shows;
            taken.Add(Room(shows));

            SKRect Room(CityLabel.Detail detail) => plan.Room(city.Foot, label.SizeOf(detail));
        }
        foreach (var camp in camps)
            camp.FindRoom(plan, taken);
    }

    static int Rank(CityUI city) =>
        Relations.To(city._lastCityData!) switch
        {
            Relation.Own => 0,
            Relation.Enemy => 1,
            Relation.Ally => 2,
            _ => 3,
        };
}
