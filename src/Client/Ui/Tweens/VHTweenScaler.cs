using System.Numerics;

namespace Vardholm.Client;

/// <summary>Scales its widget by a curve, then snaps to the final size. A widget keeps its proportions: x counts.</summary>
public sealed class VHTweenScaler : VHTweenPlayer
{
    public Vector3 baseScale = Vector3.One,
        finalScale;
    public Action? endCurveCallback;

    protected override void Apply(float value) => Widget.Scale = baseScale.X * value;

    protected override void End() => Widget.Scale = finalScale.X;

    protected override void Ended() => endCurveCallback?.Invoke();
}
