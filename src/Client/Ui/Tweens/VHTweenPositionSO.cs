using System.Numerics;

namespace Vardholm.Client;

/// <summary>How a panel moves: away from its place by x and y, in canvas units, y down.</summary>
public sealed record VHTweenPositionSO
{
    public Curve curve = Curve.EaseInOut;
    public float duration = .2f;
    public Vector3 basePosition = Vector3.One,
        finalPosition;
    public bool activateAtStart,
        desactivateAtFinished;
}
