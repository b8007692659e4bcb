using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A line through points with a dot on each: the charts of the profile and the seasons. Points in canvas units from the upper left.</summary>
public sealed class UILineRenderer : Widget
{
    public IReadOnlyList<Vector2> points
    {
        get;
        set => Set(ref field, value);
    } = [];

    /// <summary>Half the width of the line.</summary>
    public float thickness
    {
        get;
        set => Set(ref field, value);
    } = 1;

    /// <summary>The radius of the dots.</summary>
    public float thicknessPoint
    {
        get;
        set => Set(ref field, value);
    } = 2;

    /// <summary>The corners of a dot: four make a diamond.</summary>
    public int pointDefinition
    {
        get;
        set => Set(ref field, value);
    } = 4;

    public SKColor color
    {
        get;
        set => Set(ref field, value);
    } = SKColors.White;

    public SKColor pointColor
    {
        get;
        set => Set(ref field, value);
    } = SKColors.White;

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        if (points.Count < 2)
            return;
        for (int i = 1; i < points.Count; i++)
            Fill(c, DrawLine(points[i - 1], points[i]), color);
        foreach (var point in points)
            Fill(c, DrawPoint(point, thicknessPoint), pointColor);
    }

    /// <summary>The corners of a segment; all four on one point when it has no length.</summary>
    public Vector2[] DrawLine(Vector2 start, Vector2 end)
    {
        var way = end - start;
        var along = way.Length() <= 1e-5f ? Vector2.Zero : Vector2.Normalize(way);
        var aside = new Vector2(along.Y, -along.X) * thickness;
        return [start + aside, end + aside, end - aside, start - aside];
    }

    public Vector2[] DrawPoint(Vector2 position, float size) =>
        [
            .. Enumerable
                .Range(0, pointDefinition)
                .Select(i => MathF.Tau * i / pointDefinition)
                .Select(turn => position + size * new Vector2(MathF.Cos(turn), MathF.Sin(turn))),
        ];

    static void Fill(SKCanvas c, Vector2[] corners, SKColor colour)
    {
        using var b = new SKPathBuilder();
        b.MoveTo(corners[0].X, corners[0].Y);
        foreach (var corner in corners.Skip(1))
            b.LineTo(corner.X, corner.Y);
        b.Close();
        using var shape = b.Detach();
        Brush.Fill(c, shape, colour);
    }
}
