using System.Numerics;

namespace Vardholm.Client;

/// <summary>Moves its widget away from its place, in canvas units, y down. A curve may shoot over.</summary>
public sealed class VHTweenTranslate : VHTweenPlayer
{
    public Vector3 basePosition = Vector3.One,
        finalPosition;

    protected override void Begin(float value) => Apply(Math.Clamp(value, 0, 1));

    protected override void Apply(float value) => Widget.Move = Between(basePosition, finalPosition, value);

    protected override void End() => Widget.Move = Between(finalPosition, finalPosition, 0);

    internal static Vector2 Between(Vector3 from, Vector3 to, float share)
    {
        var at = from + (to - from) * share;
        return new(at.X, at.Y);
    }
}
