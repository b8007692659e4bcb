using System.Runtime.ExceptionServices;

namespace Vardholm.Engine;

/// <summary>The tree, its clock and its frame loop. Everything in it runs on one thread.</summary>
public sealed class Scene
{
    /// <summary>Of the tree.</summary>
    MainThread thread = new();

    /// <summary>For those who drive or watch the scene from outside.</summary>
    readonly MainThread onlookers = new();

    /// <summary>What the thread awaited with before it had a scene.</summary>
    readonly SynchronizationContext? outside = SynchronizationContext.Current;
    readonly Waits waits = new();
    Node root = new();
    readonly List<Component> due = [];
    bool reorder = true;
    Action? renewal;

    public Scene(Clock clock)
    {
        Clock = clock;
        SynchronizationContext.SetSynchronizationContext(onlookers);
        root.Enter(this);
    }

    public Clock Clock { get; }
    public Input Input { get; } = new();
    public IRenderer Renderer { get; init; } = new PictureRenderer(1280, 720);
    public IAudio Audio { get; init; } = new SilentAudio();
    public IDevice Device { get; init; } = new TestDevice();
    public Texts Texts { get; init; } = new();

    /// <summary>Who failed, and how. A test fails at once; the game logs it and goes on.</summary>
    public Action<object, Exception> Failed { get; set; } = (_, e) => ExceptionDispatchInfo.Throw(e);

    /// <summary>Something seen has changed: the next frame must be drawn.</summary>
    public bool Stale { get; set; } = true;

    /// <summary>Seconds that one picture may spend on painting panels; what is left waits for the next. Endless for tests and saved pictures.</summary>
    public double PaintingTime { get; init; } = double.PositiveInfinity;

    /// <summary>Between the updates and the late updates.</summary>
    public event Action? Updated;

    /// <summary>For those who look on from outside: another tree has taken the place of the one that they knew.</summary>
    public event Action? Renewed;

    /// <summary>Where the tree's own code goes on after it has awaited something.</summary>
    public SynchronizationContext Frames => thread;

    public void Add(Node node)
    {
        var outside = Enter();
        root.Add(node);
        SynchronizationContext.SetSynchronizationContext(outside);
    }

    public Node? Find(string name, bool inactive = false) => root.Below(inactive).FirstOrDefault(n => n.Name == name);

    public T? First<T>(bool inactive = false) => root.All<T>(inactive).FirstOrDefault();

    /// <summary>Every public field that is still empty gets the scene's first component of its very type, also where that is hidden.</summary>
    public void Fill(Component holder)
    {
        var components = root.All<Component>(true).DistinctBy(component => component.GetType()).ToDictionary(component => component.GetType());
        foreach (var field in holder.GetType().GetFields())
            if (components.TryGetValue(field.FieldType, out var component) && field.GetValue(holder) == null)
                field.SetValue(holder, component);
    }

    /// <summary>One frame: time, answers from outside, waits, updates, late updates.</summary>
    public void Step(double seconds, DateTime? utc = null)
    {
        var outside = Enter();
        Clock.Advance(seconds, utc);
        bool begins = renewal != null;
        if (begins)
            BeginAnew();
        thread.Run(Failed);
        waits.Step();
        if (!begins) // else the new tree has no place yet for what could be seen or touched
            onlookers.Run(Failed);
        if (reorder)
        {
            reorder = false;
            due.Clear();
            root.Collect(due);
        }
        Each(Moment.Update);
        Updated?.Invoke();
        Each(Moment.LateUpdate);
        Input.Next(Clock.Now);
        SynchronizationContext.SetSynchronizationContext(outside);
    }

    /// <summary>May be left out: a test that looks at no picture never draws.</summary>
    public void Draw()
    {
        var outside = Enter();
        Stale = false;
        Each(Moment.Draw);
        SynchronizationContext.SetSynchronizationContext(outside);
    }

    public Task Until(Func<bool> done, CancellationToken stop = default) => waits.Add(done, stop);

    /// <summary>A pure, heavy sum on another thread. It must touch nothing of the scene and nothing that changes meanwhile.</summary>
    public Task<T> Work<T>(Func<T> compute) => Task.Run(compute);

    /// <summary>The window was minimised, or came back.</summary>
    public void Focus(bool on)
    {
        var outside = Enter();
        foreach (var c in root.All<Component>().ToList())
        {
            try
            {
                c.Focus(on);
            }
            catch (Exception e)
            {
                Failed(c, e);
            }
        }
        SynchronizationContext.SetSynchronizationContext(outside);
    }

    /// <summary>
    /// At the beginning of the next frame the whole tree is destroyed, and the given action fills an empty one. Whatever the old tree still
    /// awaits never comes back.
    /// </summary>
    public void Renew(Action fill) => renewal = fill;

    void BeginAnew()
    {
        var fill = renewal!;
        renewal = null;
        End();
        (thread, root, Updated) = (new(), new(), null);
        (reorder, Stale) = (true, true);
        Enter();
        root.Enter(this);
        fill();
        Renewed?.Invoke();
    }

    /// <summary>The end of the program: everything may save, then the tree is destroyed.</summary>
    public void Quit()
    {
        Enter();
        foreach (var c in root.All<Component>().ToList())
            Call(c, Moment.Quit);
        End();
        SynchronizationContext.SetSynchronizationContext(outside);
    }

    void End()
    {
        root.Destroy();
        waits.End(thread); // routines end here, with their finally blocks
    }

    /// <summary>
    /// From here on, what awaits something goes on in the frame loop, also when a test runner has put a context of its own in front.
    /// Give the result to <see cref="SynchronizationContext.SetSynchronizationContext"/> at the end.
    /// </summary>
    internal SynchronizationContext? Enter()
    {
        var outside = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(thread);
        return outside;
    }

    internal void Reorder() => reorder = true;

    internal void Call(Component c, Moment m)
    {
        try
        {
            c.Call(m);
        }
        catch (Exception e)
        {
            Failed(c, e);
        }
    }

    void Each(Moment m)
    {
        for (int i = 0; i < due.Count; i++)
            Call(due[i], m);
    }
}
