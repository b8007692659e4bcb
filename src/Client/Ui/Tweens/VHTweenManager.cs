namespace Vardholm.Client;

/// <summary>Runs the tweens in real time, the newest first, after all updates of the frame.</summary>
public sealed class VHTweenManager : Component
{
    public static VHTweenManager? instance;
    public static bool verbose;

    readonly List<VHTween> _tweens = [],
        pass = [];
    int _id;

    /// <summary>Seconds since the start of the program, also while the game stands still.</summary>
    internal static double Now => instance?.Scene.Clock.Now ?? 0;

    public static VHTween AddTween(
        Curve curve,
        float delay,
        float duration,
        VHTween.OnEvent? onStart,
        VHTween.OnEvent? onUpdate,
        VHTween.OnEvent? onFinished
    ) => Add(id => new(id, curve, delay, duration, onStart, onUpdate, onFinished));

    public static VHTween AddTween(Curve curve, float duration, VHTween.OnEvent? onUpdate, VHTween.OnEvent? onFinished) =>
        AddTween(curve, 0, duration, null, onUpdate, onFinished);

    public static VHTween AddSimpleTween(float duration, VHTween.OnEvent onUpdate) => AddTween(Curve.Linear, duration, onUpdate, null);

    public static VHTween AddSimpleEaseTween(float duration, VHTween.OnEvent onUpdate) => AddTween(Curve.EaseInOut, duration, onUpdate, null);

    public static void AddTween() => Add(id => new(id));

    /// <summary>Ends it where it is: no callback, no linked tween.</summary>
    public static void DestroyTween(VHTween? tween)
    {
        if (tween != null)
            instance?._tweens.Remove(tween);
    }

    public static void CheckInit()
    {
        Initialize();
        Tell($"VHTween : Adding tween {instance?._id}");
    }

    public static void Initialize()
    {
        if (instance != null)
            return;
        Tell("VHTween : Initializing...");
        instance = GameManager.instance?.Scene.Find("VHTweenManager", true)?.Get<VHTweenManager>();
        Tell(
            instance != null
                ? "VHTween : Initialization ok"
                : "VHTween : Initialization failed\nThe scene must hold an object \"VHTweenManager\" with its manager."
        );
    }

    internal static void Tell(string line)
    {
        if (verbose)
            Log.Info(line);
    }

    static VHTween Add(Func<int, VHTween> make)
    {
        CheckInit();
        if (instance is not { } manager)
            throw new InvalidOperationException("The scene has no VHTweenManager.");
        var tween = make(manager._id++);
        manager._tweens.Add(tween);
        return tween;
    }

    // Hidden objects may register tweens while the scene is being set up.
    protected override void OnSetUp() => instance ??= this;

    protected override void OnCreate()
    {
        if (instance != this)
            Node.Destroy();
    }

    protected override void OnDestroy()
    {
        if (instance == this)
            instance = null;
    }

    protected override void OnLateUpdate()
    {
        if (_tweens.Count == 0)
            return;
        pass.AddRange(_tweens); // callbacks add and remove
        for (int i = pass.Count - 1; i >= 0; i--)
            if (_tweens.Contains(pass[i]) && !Evaluate(pass[i]))
            {
                _tweens.Remove(pass[i]);
                Tell("VHTween : Removing tween");
            }
        pass.Clear();
    }

    /// <summary>One that fails is reported once and ends: most often its target has gone.</summary>
    bool Evaluate(VHTween tween)
    {
        try
        {
            return tween.Evaluate(Scene.Clock.Now);
        }
        catch (Exception e)
        {
            Scene.Failed(tween, e);
            return false;
        }
    }
}
