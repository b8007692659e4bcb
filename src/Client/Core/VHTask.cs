namespace Vardholm.Client;

/// <summary>
/// Runs the asynchronous steps of loading, one look a frame, and knows which answers they wait for. An error of loading ends them all.
/// </summary>
public sealed class VHTask : Component
{
    const float timeBeforeTimeout = 15;
    static CancellationTokenSource _cancellationTokenSource = new();
    static readonly Dictionary<string, TaskedCallback> Callbacks = [];
    readonly List<double> timeouts = [];

    public static VHTask? instance { get; private set; }
    public static CancellationToken CancellationToken => _cancellationTokenSource.Token;

    public static void CancelAllTasks()
    {
        Callbacks.Clear();
        _cancellationTokenSource.Cancel();
    }

    public static void GenerateNewCancellationSource() => _cancellationTokenSource = new();

    /// <summary>Ends with the action or with loading. A failure of the action is logged, not passed on.</summary>
    public static async Task RunSingleTask(Task action)
    {
        var cancelled = CancellationToken;
        if (!cancelled.IsCancellationRequested && !action.IsCompleted)
            await instance!.Scene.Until(() => action.IsCompleted || cancelled.IsCancellationRequested);
        if (action.Exception is { } failure)
            Log.Error(failure.GetBaseException().Message);
    }

    /// <summary>Ends with the last of them or with loading. A failure among them is the caller's.</summary>
    public static async Task RunParallelizedTasks(Task[] actions, bool hasTimeout)
    {
        var (cancelled, scene) = (CancellationToken, instance!.Scene);
        float elapsed = 0;
        for (bool done = false; !done && !cancelled.IsCancellationRequested; )
        {
            done = actions.All(a => a.IsCompleted);
            await scene.Until(() => true);
            elapsed += scene.Clock.Delta;
            if (done || !hasTimeout || elapsed <= timeBeforeTimeout)
                continue;
            Log.Warning("Parallelized tasks : timeout!");
            GameManager.instance?.mainScreen?.ThrowLoadingErrorTimeOut();
        }
        if (!cancelled.IsCancellationRequested)
            await Task.WhenAll(actions);
    }

    public static void AddWaitedCallback(string key, bool hasTimeout)
    {
        if (instance == null)
            return;
        Callbacks.TryAdd(key, new());
        if (hasTimeout)
            instance.timeouts.Add(instance.Scene.Clock.Game + timeBeforeTimeout);
    }

    /// <summary>Any answer shows that the backend is alive, so it disarms every time-out.</summary>
    public static void GotWaitedCallback(string key)
    {
        if (Callbacks.TryGetValue(key, out var callback))
            callback.IsCallbackWaited = false;
        instance?.timeouts.Clear();
    }

    public static bool IsCallBackWaited(string key) => Callbacks.TryGetValue(key, out var callback) && callback.IsCallbackWaited;

    public static void RemoveWaitedCallback(string key) => Callbacks.Remove(key);

    public static void GotAndRemoveWaitedCallback(string key)
    {
        GotWaitedCallback(key);
        RemoveWaitedCallback(key);
    }

    protected override void OnEnable()
    {
        instance = this;
        GenerateNewCancellationSource();
    }

    protected override void OnUpdate()
    {
        if (timeouts.RemoveAll(due => due <= Scene.Clock.Game) > 0)
            GameManager.instance?.mainScreen?.ThrowLoadingErrorTimeOut();
    }

    protected override void OnDisable() => CancelAllTasks();

    protected override void OnDestroy()
    {
        if (instance == this)
            instance = null;
    }
}
