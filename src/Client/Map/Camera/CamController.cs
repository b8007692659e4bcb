using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// The eye above the map. It hangs high over the ground, slides along its line of sight to zoom, and never turns. Tells the map what it
/// looks at.
/// </summary>
public sealed partial class CamController : Component
{
    /// <summary>The map is told of a move of this length only: to find out what is near takes time.</summary>
    const float smallestMove = 3;
    const float near = 4,
        far = 420;

    public readonly CameraConfigSO conf = new();

    /// <summary>How closely the map is seen: 0 is the nearest level of detail.</summary>
    public readonly EventVar<int> lodValue = new();

    readonly Glide glide;
    Vector3 place,
        lastCenter;
    Vector2 lastWindow;
    float lastCamDist = -10;
    bool _isMoveable = true;

    public CamController()
    {
        glide = new(conf);
        dist = conf.startDist;
        place = conf.cameraOffsetCenter;
    }

    /// <summary>How far the eye has slid towards the ground.</summary>
    public float dist { get; private set; }

    /// <summary>The point of the ground in the middle of the picture.</summary>
    public Vector3 focus => place - conf.cameraOffsetCenter;

    IRenderer Renderer => Scene.Renderer;

    /// <summary>Something lies over the map and must be dealt with first.</summary>
    public bool IsLocked => !_isMoveable || hub.popup.PopupIsActive;

    protected override void OnCreate()
    {
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.LockCamera), LockCamera, Life);
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.UnlockCamera), UnlockCamera, Life);
        Look();
    }

    protected override void OnStart() => ZoomCam(0);

    void LockCamera(string _) => _isMoveable = false;

    void UnlockCamera(string _) => _isMoveable = true;

    protected override void OnUpdate()
    {
        hub.inputController.BackButton();
        hub.inputController.Shortcuts();
        if (!hub.gameInfo.GameIsLoaded)
            return;
        ReadMouse();
        ReadKeys();
        KeepZooming();
        if (glide.Next(Scene.Clock.Delta) is var step && step != default)
            Place(place + step);
        else if (Renderer.Size != lastWindow)
            SetFocus();
    }

    /// <summary>Comes nearer by so much; farther when it is negative.</summary>
    public void ZoomCam(float value)
    {
        if (IsLocked)
            return;
        dist = Math.Clamp(dist + value, conf.minDist, conf.maxDist);
        Look();
        SetFocus();
    }

    /// <summary>Jumps to a tile.</summary>
    public void GoToPosition(Loc position)
    {
        glide.InertiaClear();
        Place(NewLocalPosition(position));
        UIEventManager.TriggerEvent(Events.RefreshTerritories);
    }

    /// <summary>Glides until a place on the ground is seen at a point of the window.</summary>
    public void SmoothBringTo(Vector3 ground, Vector2 pixel)
    {
        glide.InertiaClear();
        var (from, way) = (place, ground - Ground(pixel));
        Run(() => Animate(.3, Ease.OutCubic, t => Place(from + way * t)));
    }

    Vector3 NewLocalPosition(Loc position) => Hex.World(position) + conf.cameraOffsetCenter;

    void Place(Vector3 target)
    {
        place = target;
        Look();
        SetFocus();
    }

    void Look()
    {
        Renderer.Camera = Eye(place, dist);
        Scene.Stale = true;
    }

    static Camera Eye(Vector3 place, float zoom) =>
        new(place + MapView.Forward * zoom, MapView.Forward, MapView.FieldOfView * MathF.PI / 180, near, far);

    /// <summary>Tells what the eye looks at, once that has changed enough.</summary>
    void SetFocus()
    {
        var (center, window) = (focus, Renderer.Size);
        // Measured between the two places it would waver in its last digits with every move.
        float distance = conf.cameraOffsetCenter.Length() - dist;
        bool sameView = distance == lastCamDist && window == lastWindow;
        if (sameView && Vector3.DistanceSquared(center, lastCenter) < smallestMove * smallestMove)
            return;
        (lastCenter, lastCamDist, lastWindow) = (center, distance, window);
        lodValue.SetValue(conf.GetLOD(distance));
        // The upper corners are the farthest, and move on a little before the map is told again.
        hub.mapDrawer.OnFocusChanged(center, Vector3.Distance(center, Ground(new(window.X, 0))) + smallestMove);
        hub.uiManager.SetUIVisibility(distance);
    }

    Vector3 Ground(Vector2 pixel) => Renderer.Camera.Ground(pixel, Renderer.Size);
}
