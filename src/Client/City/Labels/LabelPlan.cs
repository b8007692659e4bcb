using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>
/// The labels of the map as seen from the farthest place of a level of detail. Those that lie apart there lie apart from everywhere:
/// so labels neither come nor go while the camera moves.
/// </summary>
public readonly struct LabelPlan
{
    /// <summary>At the upper edge of the picture things look nearer to each other than in its middle.</summary>
    const float farEdge = .8f;

    readonly float scale;

    public LabelPlan(Canvas canvas, CamController camera)
    {
        var lodDist = camera.conf.lodDist;
        float farthest = lodDist[Math.Min(camera.lodValue.value, lodDist.Length - 1)];
        scale = farEdge * canvas.Box.Height / (2 * MathF.Tan(MapView.FieldOfView * MathF.PI / 360) * farthest);
    }

    /// <summary>Of a label that hangs in the middle under a place.</summary>
    public SKRect Room(Vector3 place, Vector2 size) =>
        SKRect.Create(-place.Z * scale - size.X / 2, -place.X * scale * -MapView.Forward.Y, size.X, size.Y);
}
