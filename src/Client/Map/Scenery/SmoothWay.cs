using System.Numerics;

namespace Vardholm.Client;

/// <summary>A curve without corners through given points.</summary>
public static class SmoothWay
{
    /// <param name="at">0 is the first point, 1 the second.</param>
    public static Vector3 At(ReadOnlySpan<Vector3> points, float at)
    {
        int i = Math.Clamp((int)at, 0, Math.Max(0, points.Length - 2));
        float t = at - i;
        Vector3 a = points[Math.Max(0, i - 1)],
            b = points[i],
            c = points[Math.Min(i + 1, points.Length - 1)],
            d = points[Math.Min(i + 2, points.Length - 1)];
        return .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }
}
