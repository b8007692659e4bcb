namespace Vardholm.Client;

/// <summary>Plays one motion at a time on its widget, in real time. A new one takes over; a widget that is hidden is at once at the end.</summary>
public sealed class Mover : Component
{
    const double Longest = 1 / 20.0; // a screen that takes long to paint must not eat the motion that shows it
    Action<float>? step;
    Func<float, float> ease = Ease.Linear;
    Action? then;
    double seconds,
        passed,
        last;

    public Mover() => Enabled = false;

    /// <summary>The widget is on its way out.</summary>
    public bool IsLeaving { get; private set; }

    public static Mover Of(Node node)
    {
        if (node.Get<Mover>() is { } known)
            return known;
        var made = new Mover();
        node.Add(made);
        return made;
    }

    /// <summary>Steps from 0 at once to exactly 1 at the end.</summary>
    public void Play(double seconds, Func<float, float> ease, Action<float> step, double delay = 0, Action? then = null, bool leaves = false)
    {
        this.step?.Invoke(this.ease(1)); // the one before may have moved something else
        (this.seconds, this.ease, this.step, this.then, IsLeaving) = (seconds, ease, step, then, leaves);
        if (!Node.Shown)
        {
            Finish();
            return;
        }
        (passed, last) = (-delay, Scene.Clock.Now);
        Enabled = true;
        step(ease(0));
    }

    protected override void OnUpdate()
    {
        passed += Math.Min(Scene.Clock.Now - last, Longest);
        last = Scene.Clock.Now;
        if (passed >= seconds)
            Finish();
        else if (passed > 0)
            step?.Invoke(ease((float)(passed / seconds)));
    }

    protected override void OnDisable() => Finish();

    void Finish()
    {
        if (step is not { } end)
            return;
        var next = then;
        (step, then, IsLeaving) = (null, null, false);
        end(ease(1));
        next?.Invoke();
        if (step == null)
            Enabled = false;
    }
}
