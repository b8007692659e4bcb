/*
 * Converts between the matrices of System.Numerics and Skia, and works out rectangles for panels
 * that are moved, turned or grown.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

public static class SkiaExtensions
{
    /// <summary>
    /// Skia lists the factors of x first, then those of y, so M21 comes before M12 and the shift
    /// M31 stands third.
    /// </summary>
    public static SKMatrix ToSkia(this Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    /// <summary>
    /// The perspective row has no place in a 3x2 matrix and is dropped.
    /// </summary>
    public static Matrix3x2 ToNumerics(this SKMatrix m) => new(m.ScaleX, m.SkewY, m.SkewX, m.ScaleY, m.TransX, m.TransY);

    /// <summary>The upright rectangle around the turned one.</summary>
    public static SKRect Around(this Matrix3x2 m, SKRect r)
    {
        Vector2 a = Vector2.Transform(new(r.Left, r.Top), m),
            b = Vector2.Transform(new(r.Right, r.Top), m),
            c = Vector2.Transform(new(r.Left, r.Bottom), m),
            d = Vector2.Transform(new(r.Right, r.Bottom), m);
        // After a turn any corner may be the outermost: 0, 0, 2, 1 under a quarter turn becomes
        // -1, 0, 0, 2.
        var (least, most) = (Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
        return new(least.X, least.Y, most.X, most.Y);
    }

    public static SKRect Grown(this SKRect r, float by) => new(r.Left - by, r.Top - by, r.Right + by, r.Bottom + by);
}
