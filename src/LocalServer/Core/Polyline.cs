namespace Vardholm.LocalServer;

/// <summary>A table read with straight lines between its entries; beyond the ends the last one holds.</summary>
static class Polyline
{
    public static double At(ReadOnlySpan<(double X, double Y)> points, double x)
    {
        int next = 0;
        while (next < points.Length && points[next].X < x)
            next++;
        if (next == 0 || next == points.Length)
            return points[Math.Max(0, next - 1)].Y;
        var (from, to) = (points[next - 1], points[next]);
        return from.Y + (to.Y - from.Y) * (x - from.X) / (to.X - from.X);
    }
}
