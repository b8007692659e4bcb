namespace Vardholm.Engine;

enum Moment
{
    SetUp,
    Create,
    Enable,
    Update,
    LateUpdate,
    Draw,
    Disable,
    Destroy,
    Quit,
}

/// <summary>Behaviour on a node. Override what you need; a call comes only when it is due.</summary>
public abstract class Component
{
    bool setUp,
        created,
        running,
        started,
        destroyed;
    CancellationTokenSource shown = new();
    CancellationTokenSource? showing;
    readonly CancellationTokenSource life = new();

    public Node Node { get; internal set; } = null!;
    public Scene Scene => Node.Scene!;

    /// <summary>Ends with the component: for what it registers once.</summary>
    protected CancellationToken Life => life.Token;

    /// <summary>Ends when the component is hidden: for what it registers each time it is shown.</summary>
    protected CancellationToken WhileShown => (showing ??= new()).Token;

    /// <summary>False after <see cref="OnDestroy"/>: look at it after awaiting an answer from outside.</summary>
    public bool Alive => !destroyed;

    public bool Enabled
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (created && Node.Shown)
                Scene.Call(this, value ? Moment.Enable : Moment.Disable);
        }
    } = true;

    /// <summary>Once, on entering the scene, on hidden objects too.</summary>
    protected virtual void OnSetUp() { }

    /// <summary>Once, when the node is first shown.</summary>
    protected virtual void OnCreate() { }

    /// <summary>Each time the node is shown.</summary>
    protected virtual void OnEnable() { }

    /// <summary>Once, before the first update.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnUpdate() { }

    /// <summary>Each frame, after every update.</summary>
    protected virtual void OnLateUpdate() { }

    /// <summary>Each drawn frame: send meshes to the renderer.</summary>
    protected virtual void OnDraw() { }

    /// <summary>Each time the node is hidden, also by a parent, by Destroy and at the end of the program.</summary>
    protected virtual void OnDisable() { }

    /// <summary>Once, also when the node was never shown.</summary>
    protected virtual void OnDestroy() { }

    /// <summary>The window was minimised, or came back.</summary>
    protected virtual void OnFocus(bool on) { }

    /// <summary>The program ends; comes before the last <see cref="OnDisable"/>.</summary>
    protected virtual void OnQuit() { }

    /// <summary>Starts an async method that ends when the component is hidden.</summary>
    protected void Run(Func<Task> routine)
    {
        var outside = Scene.Enter();
        Start(routine);
        SynchronizationContext.SetSynchronizationContext(outside);
    }

    async void Start(Func<Task> routine)
    {
        var scene = Scene;
        try
        {
            await routine();
        }
        catch (OperationCanceledException) { }
        catch (Exception e)
        {
            scene.Failed(this, e);
        }
    }

    protected void StopRoutines()
    {
        var stopped = shown;
        shown = new();
        stopped.Cancel();
    }

    /// <summary>Looks once a frame, first in the next one.</summary>
    protected Task Until(Func<bool> done) => Scene.Until(done, shown.Token);

    protected Task NextFrame() => Until(() => true);

    protected Task Seconds(double seconds)
    {
        var (clock, end) = (Scene.Clock, Scene.Clock.Game + seconds);
        return Until(() => clock.Game >= end);
    }

    protected Task RealSeconds(double seconds)
    {
        var (clock, end) = (Scene.Clock, Scene.Clock.Now + seconds);
        return Until(() => clock.Now >= end);
    }

    /// <summary>Steps a value through an easing: 0 at once, exactly 1 at the end.</summary>
    protected async Task Animate(double seconds, Func<float, float> ease, Action<float> step)
    {
        var (clock, start) = (Scene.Clock, Scene.Clock.Game);
        step(ease(0));
        for (float t = 0; t < 1; )
        {
            await NextFrame();
            t = seconds <= 0 ? 1 : (float)Math.Min(1, (clock.Game - start) / seconds);
            step(ease(t));
        }
    }

    /// <summary>Calls later, also when the component was hidden meanwhile, but not after its end.</summary>
    protected void After(double seconds, Action action)
    {
        var (clock, end) = (Scene.Clock, Scene.Clock.Game + seconds);
        Run(async () =>
        {
            await Scene.Until(() => clock.Game >= end, life.Token);
            action();
        });
    }

    internal void Focus(bool on)
    {
        if (running)
            OnFocus(on);
    }

    internal void Call(Moment m)
    {
        switch (m)
        {
            case Moment.SetUp when !setUp:
                setUp = true;
                OnSetUp();
                break;
            case Moment.Create when !created:
                created = true;
                OnCreate();
                break;
            case Moment.Enable when !running && !destroyed:
                running = true;
                if (shown.IsCancellationRequested)
                    shown = new();
                OnEnable();
                break;
            case Moment.Update when running:
                if (!started)
                {
                    started = true;
                    OnStart();
                }
                if (running)
                    OnUpdate();
                break;
            case Moment.LateUpdate when running:
                OnLateUpdate();
                break;
            case Moment.Draw when running:
                OnDraw();
                break;
            case Moment.Disable when running:
                running = false;
                shown.Cancel();
                showing?.Cancel();
                showing = null;
                OnDisable();
                break;
            case Moment.Destroy when !destroyed:
                destroyed = true;
                life.Cancel();
                OnDestroy();
                break;
            case Moment.Quit when running:
                OnQuit();
                break;
        }
    }
}
