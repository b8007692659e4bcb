using System.Numerics;

namespace Vardholm.Client;

/// <summary>Lets a title grow when it is first shown.</summary>
public sealed class AnimTitleTween : Component
{
    public Curve curve = Curve.EaseInOut;
    public float duration = .8f;
    public Vector3 baseScale = Vector3.One,
        finalScale;

    protected override void OnStart() => CreateTween();

    public void CreateTween()
    {
        VHTweenManager.AddTween(curve, duration, OnUpdate, OnFinished);
        OnUpdate(curve[0]);
    }

    public void OnUpdate(float value)
    {
        if (Alive)
            ((Widget)Node).Scale = (finalScale - baseScale).X * value;
    }

    public void OnFinished(float value)
    {
        if (Alive)
            ((Widget)Node).Scale = finalScale.X;
    }
}
