namespace Vardholm.Client;

/// <summary>
/// Calls back with the value of a curve until its time has run. A finished or linked tween is a template: only its copies run.
/// </summary>
public sealed class VHTween
{
    public delegate void OnEvent(float value);

    public readonly int id;
    public readonly float duration = 1;
    public readonly Curve curve = Curve.Linear;
    public OnEvent? OnStart,
        OnUpdate,
        OnFinished;
    public readonly double startTime;
    public readonly float delay;
    public List<VHTween>? linkedTweens;
    public bool hasStarted;

    public VHTween(int id)
    {
        this.id = id;
        startTime = VHTweenManager.Now;
    }

    public VHTween(int id, Curve curve, float delay, float duration, OnEvent? onStart, OnEvent? onUpdate, OnEvent? onFinished)
    {
        this.id = id;
        this.curve = curve;
        this.delay = Math.Max(0, delay);
        this.duration = duration;
        startTime = VHTweenManager.Now + this.delay;
        (OnStart, OnUpdate, OnFinished) = (onStart, onUpdate, onFinished);
    }

    public static VHTween Simple(float duration, OnEvent onUpdate) => new(0, Curve.Linear, 0, duration, null, onUpdate, null);

    public static VHTween SimpleEase(float duration, OnEvent onUpdate) => new(0, Curve.EaseInOut, 0, duration, null, onUpdate, null);

    /// <summary>Starts a copy of another tween when this one has finished. Answers this one: A.Link(B.Link(C)).</summary>
    public VHTween Link(VHTween tween)
    {
        (linkedTweens ??= []).Add(tween);
        return this;
    }

    /// <summary>One step. False: it has finished.</summary>
    public bool Evaluate(double time)
    {
        if (time < startTime)
            return true;
        float t = (float)((time - startTime) / duration),
            value = curve[t];
        if (!hasStarted)
        {
            OnStart?.Invoke(value);
            hasStarted = true;
        }
        OnUpdate?.Invoke(value);
        if (t < 1)
            return true;
        var finished = OnFinished;
        (OnUpdate, OnFinished) = (null, null);
        finished?.Invoke(value);
        VHTweenManager.Tell($"VHTween({id}) : Finished");
        DoLink(linkedTweens);
        return false;
    }

    static void DoLink(List<VHTween>? tweens)
    {
        foreach (var next in tweens ?? [])
        {
            var copy = VHTweenManager.AddTween(next.curve, next.delay, next.duration, next.OnStart, next.OnUpdate, next.OnFinished);
            foreach (var later in next.linkedTweens ?? [])
                copy.Link(later);
        }
    }
}
