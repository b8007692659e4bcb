/*
 * Plays once from OnStart, scaling the widget it sits on along the curve, then sets the end scale
 * exactly.
 */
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
        var title = (Widget)Node;
        // Only X counts: from 0 to 1, the scale is simply the curve's value.
        Mover.Of(title).Play(duration, t => curve[t], v => title.Scale = (finalScale - baseScale).X * v, then: () => title.Scale = finalScale.X);
    }
}
