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

    /// <summary>Between the places that are tried for a ring which does not find room where it is.</summary>
    const float Step = 40;

    /// <summary>Between the ring and what lies beside it.</summary>
    const float Gap = 10;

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
        canvas.Layout();
        var middle = Seen(canvas);
        var free = FreePlace(canvas, middle);
        if (free != middle)
            GameManager.instance?.camController.SmoothBringTo(at, free * canvas.Density);
    }

    /// <summary>The nearest place where nothing of the ring leaves the window or lies over the HUD; the best one where there is none.</summary>
    Vector2 FreePlace(Canvas canvas, Vector2 middle)
    {
        var hud = Scene!.First<HudRoom>(true);
        var parts = places.Keys.Where(part => part is { Active: true, Opacity: > 0 }).Select(part => part.Box.Grown(Gap)).ToList();
        var window = SKRect.Create(canvas.Box.Width, canvas.Box.Height).Grown(Gap - Theme.Margin);
        if (Hidden(middle) == 0)
            return middle;
        var others =
            from x in Enumerable.Range(0, (int)(window.Width / Step))
            from y in Enumerable.Range(0, (int)(window.Height / Step))
            select new Vector2(window.Left + x * Step, window.Top + y * Step);
        return others.MinBy(at => (Hidden(at), Vector2.DistanceSquared(at, middle)));

        float Hidden(Vector2 at)
        {
            float sum = 0;
            foreach (var part in parts)
            {
                var place = part;
                place.Offset(at.X - half.X, at.Y - half.Y);
                var inside = SKRect.Intersect(place, window);
                sum += place.Width * place.Height - inside.Width * inside.Height + (hud?.Covered(place) ?? 0);
            }
            return sum;
        }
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
