namespace Vardholm.Client;

/// <summary>
/// Plays one tween on the widget it sits on: when its bus event arrives, also while the widget is hidden, or when a panel asks for it.
/// A second play does not stop the first; each ends at the final value.
/// </summary>
public abstract class VHTweenPlayer : Component
{
    public string eventName = "";
    public Curve curve = Curve.EaseInOut;
    public float duration = .2f;
    public bool activateAtStart,
        desactivateAtFinished;
    protected bool initialized;

    protected Widget Widget => (Widget)Node;

    protected override void OnSetUp() => Initialization();

    public void Initialization()
    {
        if (initialized)
            return;
        initialized = true;
        if (eventName != "")
            UIEventManager.StartListening(eventName, CreateTween, Life);
    }

    public void CreateTween(string payload = "")
    {
        Initialization();
        VHTweenManager.AddTween(curve, duration, OnUpdate, OnFinished);
        Begin(curve[0]); // no frame shows what the last play left
        if (activateAtStart)
            Node.Active = true;
    }

    public void OnUpdate(float value)
    {
        if (Alive)
            Apply(value);
    }

    public void OnFinished(float value)
    {
        if (!Alive)
            return;
        End();
        if (desactivateAtFinished)
            Node.Active = false;
        Ended();
    }

    protected virtual void Begin(float value) => Apply(value);

    protected abstract void Apply(float value);

    /// <summary>Sets the final value exactly.</summary>
    protected abstract void End();

    protected virtual void Ended() { }
}
