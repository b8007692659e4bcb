using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

public enum HandleMode
{
    Move,
    Rotate,
    Scale,
}

/// <summary>Three grips over a prop, one for each axis. Pulling one moves, turns or stretches the prop along it.</summary>
public sealed class TransformHandle
{
    const float Reach = .85f,
        Catch = 16,
        Smallest = .05f;
    const int RingPoints = 40;
    static readonly Vector3[] axes = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];
    static readonly SKColor[] colours = [new(0xffe2503f), new(0xff79c143), new(0xff4a90e0)];

    /// <summary>A grip that the hand holds.</summary>
    /// <param name="Unit">How far a point of it moves in the picture for one unit of the axis.</param>
    sealed record Held(int Axis, Vector2 From, Vector2 Unit, ObjData Before);

    Held? held;

    public HandleMode mode { get; private set; }
    public bool isShown { get; private set; }

    public void Show(HandleMode chosen) => (mode, isShown) = (chosen, true);

    public void Show() => isShown = true;

    public void Hide() => (isShown, held) = (false, null);

    /// <param name="toView">Where a point of the tile is seen.</param>
    public bool Grab(Vector2 at, ObjData target, Func<Vector3, Vector2> toView)
    {
        held = null;
        if (!isShown)
            return false;
        float nearest = Catch;
        for (int axis = 0; axis < axes.Length; axis++)
        {
            var points = Points(axis, target);
            for (int i = 1; i < points.Length; i++)
            {
                Vector2 a = toView(points[i - 1]),
                    b = toView(points[i]);
                float distance = Vector2.Distance(at, Closest(a, b, at));
                if (distance >= nearest)
                    continue;
                nearest = distance;
                float length = mode == HandleMode.Rotate ? MathF.Tau / RingPoints : Reach;
                held = new(axis, at, (b - a) / length, target);
            }
        }
        return held != null;
    }

    /// <summary>The prop as the hand has it now; none when no grip is held.</summary>
    public ObjData? Pull(Vector2 to)
    {
        if (held is not { } grip || grip.Unit.LengthSquared() < 1)
            return null; // the axis points at the eye
        float amount = Vector2.Dot(to - grip.From, grip.Unit) / grip.Unit.LengthSquared();
        var (axis, before) = (axes[grip.Axis], grip.Before);
        return mode switch
        {
            HandleMode.Move => before with { pos = before.pos + axis * amount },
            HandleMode.Rotate => before with { rot = Quaternion.CreateFromAxisAngle(axis, amount) * before.rot },
            _ => before with { scale = Vector3.Max(before.scale + axis * amount, new(Smallest)) },
        };
    }

    public void Release() => held = null;

    public void Draw(SKCanvas c, ObjData target, Func<Vector3, Vector2> toView)
    {
        if (!isShown)
            return;
        for (int axis = 0; axis < axes.Length; axis++)
        {
            Vector2[] points = [.. Points(axis, target).Select(toView)];
            var colour = held?.Axis == axis ? Theme.Gold.Light : colours[axis];
            for (int i = 1; i < points.Length; i++)
                Brush.Line(c, points[i - 1].X, points[i - 1].Y, points[i].X, points[i].Y, 5, colour);
            if (mode == HandleMode.Rotate)
                continue;
            var tip = SKRect.Create(points[^1].X - 9, points[^1].Y - 9, 18, 18);
            Brush.Fill(c, tip, mode == HandleMode.Scale ? 2 : 9, colour);
        }
    }

    /// <summary>Sizes belong to the prop and turn with it; moves and turns belong to the tile.</summary>
    Vector3[] Points(int axis, ObjData target)
    {
        if (mode == HandleMode.Rotate)
            return [.. Enumerable.Range(0, RingPoints + 1).Select(i => target.pos + OnRing(axis, i * MathF.Tau / RingPoints))];
        var way = mode == HandleMode.Scale ? Vector3.Transform(axes[axis], target.rot) : axes[axis];
        return [target.pos, target.pos + way * Reach];
    }

    static Vector3 OnRing(int axis, float angle) =>
        Vector3.Transform(axes[(axis + 1) % axes.Length] * Reach, Quaternion.CreateFromAxisAngle(axes[axis], angle));

    static Vector2 Closest(Vector2 a, Vector2 b, Vector2 at)
    {
        var way = b - a;
        return a + way * Math.Clamp(Vector2.Dot(at - a, way) / MathF.Max(way.LengthSquared(), 1e-6f), 0, 1);
    }
}
