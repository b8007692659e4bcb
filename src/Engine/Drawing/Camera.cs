using System.Numerics;

namespace Vardholm.Engine;

/// <summary>Left-handed, Y up, like every place and angle of the game. The field of view is the upright one, in radians.</summary>
public sealed record Camera(Vector3 Place, Vector3 Forward, float FieldOfView, float Near = .1f, float Far = 1000)
{
    public Matrix4x4 View => Matrix4x4.CreateLookToLeftHanded(Place, Forward, Vector3.UnitY);

    /// <summary>Depth runs from -1 to 1, as the graphics library has it.</summary>
    public Matrix4x4 Projection(float aspect)
    {
        float zoom = 1 / MathF.Tan(FieldOfView / 2),
            deep = Far - Near;
        return new(zoom / aspect, 0, 0, 0, 0, zoom, 0, 0, 0, 0, (Far + Near) / deep, 1, 0, 0, -2 * Near * Far / deep, 0);
    }

    /// <summary>The pixel that shows a point, Y down. Only points before the eye have one.</summary>
    public Vector2 ToScreen(Vector3 point, Vector2 window)
    {
        var seen = Vector4.Transform(point, View * Projection(window.X / window.Y));
        return new Vector2(seen.X / seen.W + 1, 1 - seen.Y / seen.W) / 2 * window;
    }

    /// <summary>The line of all points that a pixel shows; Along has the length 1.</summary>
    public (Vector3 From, Vector3 Along) Ray(Vector2 pixel, Vector2 window)
    {
        var (ahead, right, up) = Axes();
        float slope = MathF.Tan(FieldOfView / 2);
        var at = (pixel / window * 2 - Vector2.One) * slope;
        return (Place, Vector3.Normalize(ahead + right * at.X * (window.X / window.Y) - up * at.Y));
    }

    /// <summary>The point with Y = 0 under a pixel. Above the horizon there is none: that gives the farthest point of the ray.</summary>
    public Vector3 Ground(Vector2 pixel, Vector2 window)
    {
        var (from, along) = Ray(pixel, window);
        float length = along.Y * from.Y < 0 ? Math.Min(-from.Y / along.Y, Far) : Far;
        return (from + along * length) with { Y = 0 };
    }

    /// <summary>Whether any of a sphere may be in the picture.</summary>
    public bool Sees(Vector3 centre, float radius, Vector2 window)
    {
        var (ahead, right, up) = Axes();
        var to = centre - Place;
        float deep = Vector3.Dot(to, ahead),
            high = MathF.Tan(FieldOfView / 2),
            wide = high * window.X / window.Y;
        return deep > Near - radius
            && deep < Far + radius
            && MathF.Abs(Vector3.Dot(to, up)) - deep * high <= radius * MathF.Sqrt(1 + high * high)
            && MathF.Abs(Vector3.Dot(to, right)) - deep * wide <= radius * MathF.Sqrt(1 + wide * wide);
    }

    (Vector3 Ahead, Vector3 Right, Vector3 Up) Axes()
    {
        var ahead = Vector3.Normalize(Forward);
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, ahead));
        return (ahead, right, Vector3.Cross(ahead, right));
    }
}
