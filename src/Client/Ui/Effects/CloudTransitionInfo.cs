using System.Numerics;

namespace Vardholm.Client;

/// <summary>How one cloud comes in: positions from the middle of the screen, in canvas units, y down.</summary>
public sealed class CloudTransitionInfo
{
    public Vector3 scale = Vector3.One,
        basePosition = Vector3.One,
        finalPosition;
    public Curve curves = Curve.EaseInOut,
        colorCurves = Curve.EaseInOut;
    public bool useColorAnim;

    /// <summary>The size from which it shrinks; a mirrored cloud stays mirrored.</summary>
    public Vector3 bigScale;
}
