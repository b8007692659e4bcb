using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// From where the map is seen. The camera moves and comes nearer but never turns: so what stands still is lit once, and faces that look
/// away are left out.
/// </summary>
public static class MapView
{
    /// <summary>Degrees below the horizon, and the upright field of view in degrees.</summary>
    public const float Tilt = 52,
        FieldOfView = 30;

    public static readonly Vector3 Forward = Direction();

    /// <summary>The edges of the widest picture, 21:9. What looks away from all four is never seen.</summary>
    static readonly Vector3[] corners = Corners();

    public static bool Hides(Vector3 normal)
    {
        foreach (var corner in corners)
            if (Vector3.Dot(normal, corner) < .02f)
                return false;
        return true;
    }

    static Vector3 Direction()
    {
        var (sin, cos) = MathF.SinCos(Tilt * MathF.PI / 180);
        return new(cos, -sin, 0);
    }

    static Vector3[] Corners()
    {
        const float widest = 2.4f;
        var up = new Vector3(-Forward.Y, Forward.X, 0);
        float half = MathF.Tan(FieldOfView * MathF.PI / 360);
        return
        [
            .. from high in (float[])[-1, 1] from aside in (float[])[-widest, widest] select Forward + (up * high + Vector3.UnitZ * aside) * half,
        ];
    }
}
