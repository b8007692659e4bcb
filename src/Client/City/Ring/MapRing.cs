using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>
/// A ring of buttons round a place on the map. It stays on that place while the map moves, and grows out of it.
/// </summary>
public sealed class MapRing : Panel
{
    /// <summary>From the place to the middle of each button.</summary>
    public const float Radius = 236;
    static readonly Vector2 half = new(344, 376);

    /// <summary>What the ring leaves free at the upper left and lower right edges of the window: room for the HUD's buttons.</summary>
    static readonly Vector2 before = new(96, 84),
        behind = new(96, 24);

    /// <summary>Between the plates at the upper left and the upper right the head of the ring finds room, beside that only below them.</summary>
    const float RightOfPlayer = 960,
        LeftOfMission = 820,
        BelowPlates = 610;

    readonly Dictionary<Widget, Vector2> places = [];

    public MapRing()
    {
        (Width, Height, Anchor) = (2 * half.X, 2 * half.Y, Anchor.TopLeft);
        Active = false;
        Add(new Follower());
    }

    /// <summary>The place, in the world.</summary>
    public Vector3 At { get; set; }

    /// <summary>The part of the ring that is drawn: its middle in degrees from the top, clockwise, and its share of the whole.</summary>
    public (float Middle, float Share) Arc
    {
        get;
        set => Set(ref field, value);
    } = (0, 1);

    /// <summary>Puts a button on the ring, or to another place on it.</summary>
    /// <param name="degrees">From the top, clockwise.</param>
    public void Stand(Widget button, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        Stand(button, new Vector2(sin, -cos) * Radius);
    }

    public void Stand(Widget widget, Vector2 offset)
    {
        if (places.TryAdd(widget, offset))
            Add(widget);
        else if (places[widget] != offset)
        {
            places[widget] = offset;
            Refit();
        }
    }

    protected override void Place(Vector2 size)
    {
        foreach (var (widget, offset) in places)
        {
            var own = widget.Measure();
            var top = widget is RingButton button ? button.Diameter / 2 : own.Y / 2; // names hang below the ring
            var corner = size / 2 + offset - new Vector2(own.X / 2, top);
            widget.Arrange(SKRect.Create(corner.X, corner.Y, own.X, own.Y));
        }
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        var circle = SKRect.Create(size.X / 2 - Radius, size.Y / 2 - Radius, 2 * Radius, 2 * Radius);
        using var b = new SKPathBuilder();
        if (Arc.Share < 1)
            b.AddArc(circle, Arc.Middle - 90 - 180 * Arc.Share, 360 * Arc.Share);
        else
            b.AddOval(circle);
        using var ring = b.Detach();
        Brush.Line(c, ring, 17, new(0xb81f1008));
        Brush.Line(c, ring, 9, Theme.Gold.Light, Theme.Gold.Dark);
    }

    /// <summary>Grows out of a place. Where that is too near the edge of the window, the map comes to meet it.</summary>
    public void Open(Vector3 at)
    {
        At = at;
        Follow();
        this.RingOpens();
        if (Canvas is not { } canvas)
            return;
        var window = new Vector2(canvas.Box.Width, canvas.Box.Height);
        var middle = Seen(canvas);
        var inside = Vector2.Clamp(middle, half + before, Vector2.Max(half + before, window - half - behind));
        if (inside.X < RightOfPlayer || inside.X > window.X - LeftOfMission)
            inside.Y = Math.Max(inside.Y, BelowPlates);
        if (inside != middle)
            GameManager.instance?.camController.SmoothBringTo(at, inside * canvas.Density);
    }

    Vector2 Seen(Canvas canvas) => Scene!.Renderer.Camera.ToScreen(At, Scene.Renderer.Size) / canvas.Density;

    void Follow()
    {
        if (Canvas is { } canvas)
            Move = Seen(canvas) - half;
    }

    sealed class Follower : Component
    {
        protected override void OnLateUpdate() => ((MapRing)Node).Follow();
    }
}
