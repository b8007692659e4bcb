using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The outermost tiles of a region as points, to be painted with the colour of their side. The wheel brings them nearer.</summary>
public sealed class RimView : Control
{
    const float Touch = 16,
        Farthest = 1,
        Nearest = 14;
    static readonly Vector2[] points = [.. Positionner.Rim.Select(tile => Flat(Hex.World(tile.pos)))];

    /// <summary>Half of what is seen at first, in lengths of the map.</summary>
    static readonly float reach = points.Max(point => MathF.Max(MathF.Abs(point.X), MathF.Abs(point.Y))) * 1.06f;
    float zoom = Farthest;
    Vector2 middle;

    public static readonly SKColor[] Colours = [new(0xffe2503f), new(0xffe9a23a), new(0xff79b843), new(0xff35b0a6), new(0xff4a7fe0), new(0xffa45bd0)];

    /// <summary>The side of each tile of the rim; -1 for none.</summary>
    public IReadOnlyList<int> Sides
    {
        get;
        set => Set(ref field, value);
    } = [];

    /// <summary>Tiles beyond the sides.</summary>
    public IReadOnlyList<Vector3> Outside
    {
        get;
        set => Set(ref field, value);
    } = [];

    /// <summary>The hand went over these tiles of the rim.</summary>
    public Action<IReadOnlyList<int>> Painted { get; init; } = _ => { };
    public Action Began { get; init; } = () => { };

    protected override bool Grabs => true;

    Vector2 Size => new(Box.Width, Box.Height);
    float PerUnit => MathF.Min(Size.X, Size.Y) / 2 / reach * zoom;

    public void Wheel(float steps, Vector2 pointer)
    {
        if (!Matrix3x2.Invert(OnWindow, out var back))
            return;
        var at = Vector2.Transform(pointer, back) - Size / 2;
        var under = middle + at / PerUnit;
        zoom = Math.Clamp(zoom * MathF.Pow(1.25f, steps), Farthest, Nearest);
        middle = zoom == Farthest ? default : under - at / PerUnit;
        Repaint();
    }

    protected override void Press(Vector2 at)
    {
        Began();
        Drag(at);
    }

    protected override void Drag(Vector2 at) =>
        Painted([.. Enumerable.Range(0, points.Length).Where(i => Vector2.Distance(Seen(points[i]), at) < Touch)]);

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        var room = SKRect.Create(size.X, size.Y);
        float dot = Math.Clamp(PerUnit * .8f, 2.5f, 14);
        Frames.Well(c, room, 14, false);
        c.Save();
        c.ClipRect(room.Grown(-6));
        foreach (var tile in Outside)
            Dot(Flat(tile), dot * .5f, Theme.InkSoft.WithAlpha(120));
        for (int i = 0; i < points.Length; i++)
            Dot(points[i], dot, Sides[i] < 0 ? Theme.InkSoft : Colours[Sides[i]]);
        c.Restore();

        void Dot(Vector2 point, float radius, SKColor colour)
        {
            var at = Seen(point);
            Brush.Fill(c, SKRect.Create(at.X - radius, at.Y - radius, radius * 2, radius * 2), radius, colour);
        }
    }

    Vector2 Seen(Vector2 point) => (point - middle) * PerUnit + Size / 2;

    /// <summary>As the map lies before the eye.</summary>
    static Vector2 Flat(Vector3 at) => new(-at.Z, -at.X);
}
