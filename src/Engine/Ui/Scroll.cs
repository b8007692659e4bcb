using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Shows a part of one child that may be longer than the room. What comes into view is painted once and then only moved.
/// It has a texture of its own, so like a panel it lies above what stands around it.</summary>
public class Scroll : Panel
{
    const float BarWidth = 14,
        BarGap = 10,
        ShortestThumb = 56;

    readonly RowPictures pictures;
    float asked,
        at,
        goal,
        grabbed;
    Widget? revealed;

    public Scroll() => pictures = new(this);

    /// <summary>From left to right instead of downwards.</summary>
    public bool Sideways
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>How far the child has moved, from 0 to <see cref="End"/>. A larger value stays at the end while the child grows.</summary>
    public float Position
    {
        get => at;
        set
        {
            asked = value;
            goal = Math.Clamp(value, 0, End);
            Go(goal);
        }
    }

    public float End { get; private set; }

    /// <summary>The player moved it. Setting the position from code calls nothing.</summary>
    public Action<float>? Moved { get; set; }

    /// <summary>Paints the thumb of the bar; without it there is none.</summary>
    public Painter? Bar
    {
        get;
        set => Set(ref field, value);
    }

    protected override bool Solid => true;
    internal override bool HoldsPanels => false;

    Widget? Page => Items.Length > 0 ? Items[0] : null;
    float View => Sideways ? Box.Width : Box.Height;

    /// <summary>At least a part of a widget of the child is in view.</summary>
    public bool Sees(Widget widget) => Along(widget) is var (from, to) && to > 0 && from < View;

    /// <summary>Moves as far as needed to have all of a widget in view, after the next layout if one is due.</summary>
    public void Reveal(Widget widget)
    {
        if (!Placed)
            revealed = widget;
        else if (Along(widget) is var (from, to))
        {
            if (from < 0 || to - from > View)
                Position = at + from;
            else if (to > View)
                Position = at + to - View;
        }
    }

    (float From, float To)? Along(Widget widget)
    {
        var area = SKRect.Create(widget.Box.Width, widget.Box.Height);
        var w = widget;
        for (; w != null && w != this; w = w.Parent as Widget)
            area = w.Pose.Around(area);
        if (w == null)
            return null;
        return Sideways ? (area.Left, area.Right) : (area.Top, area.Bottom);
    }

    // ---- layout ----

    float Room(float width) => Bar != null && !Sideways ? Math.Max(0, width - BarWidth - BarGap) : width;

    protected override Vector2 Content(float room)
    {
        var own = Page?.Measure(Sideways ? float.PositiveInfinity : Room(room)) ?? default;
        return own with { X = Math.Min(room, own.X + (Bar != null && !Sideways ? BarWidth + BarGap : 0)) };
    }

    protected override void Place(Vector2 size)
    {
        if (Page is not { } page)
            return;
        var own = page.Measure(Sideways ? float.PositiveInfinity : Room(size.X));
        page.Arrange(Sideways ? SKRect.Create(Math.Max(own.X, size.X), size.Y) : SKRect.Create(Room(size.X), Math.Max(own.Y, size.Y)));
        End = Math.Max(0, Sideways ? own.X - size.X : own.Y - size.Y);
        goal = Math.Clamp(goal == at ? asked : goal, 0, End);
        Go(Math.Clamp(asked, 0, End));
        if (revealed is not { } widget)
            return;
        revealed = null;
        Reveal(widget);
    }

    void Go(float position)
    {
        at = position;
        Page?.Move = Sideways ? new(-at, 0) : new(0, -at);
    }

    // ---- painting ----

    internal override void Soil(Widget changed, bool onlyMoved)
    {
        pictures.Forget(changed, onlyMoved);
        base.Soil(this, onlyMoved);
    }

    internal override void Free()
    {
        pictures.Clear();
        base.Free();
    }

    internal override void Paint(SKCanvas c)
    {
        var size = new Vector2(Box.Width, Box.Height);
        Draw(c, size);
        c.Save();
        // Across its direction a list may throw shadows beyond its edge.
        c.ClipRect(Sideways ? new(0, -Reach, size.X, size.Y + Reach) : new(-Reach, 0, size.X + Reach, size.Y));
        if (Page is { } page)
            pictures.Paint(c, page, Canvas?.Density ?? 1);
        c.Restore();
        if (Bar == null || End <= 0)
            return;
        var thumb = Thumb();
        c.Save();
        c.Translate(thumb.Left, thumb.Top);
        Bar(c, new(thumb.Width, thumb.Height), grabbed > 0 ? State.Pressed : State.Normal);
        c.Restore();
    }

    SKRect Thumb()
    {
        float length = Math.Min(View, Math.Max(ShortestThumb, View * View / (View + End))),
            start = (View - length) * at / End;
        return Sideways
            ? SKRect.Create(start, Box.Height - BarWidth, length, BarWidth)
            : SKRect.Create(Box.Width - BarWidth, start, BarWidth, length);
    }

    // ---- the hand ----

    public override Widget? Hit(Vector2 at)
    {
        if (Opacity <= 0 || !Matrix3x2.Invert(Pose, out var back))
            return null;
        var own = Vector2.Transform(at, back);
        if (!SKRect.Create(Box.Width, Box.Height).Contains(own.X, own.Y))
            return null;
        return OnBar(own) ? this : base.Hit(at);
    }

    internal bool OnBar(Vector2 own) =>
        Bar != null && End > 0 && (Sideways ? own.Y >= Box.Height - BarWidth - BarGap : own.X >= Box.Width - BarWidth - BarGap);

    /// <summary>The thumb follows the hand from where it was taken; elsewhere on the bar its middle comes to the hand.</summary>
    internal void GrabBar(Vector2 own)
    {
        var thumb = Thumb();
        float length = Sideways ? thumb.Width : thumb.Height,
            on = (Sideways ? own.X - thumb.Left : own.Y - thumb.Top) / length;
        grabbed = on is > 0 and < 1 ? on : .5f;
        DragBar(own);
    }

    internal void DragBar(Vector2 own)
    {
        var thumb = Thumb();
        float length = Sideways ? thumb.Width : thumb.Height,
            start = (Sideways ? own.X : own.Y) - grabbed * length;
        ByHand(start / Math.Max(1, View - length) * End);
    }

    internal void LetGo()
    {
        grabbed = 0;
        Repaint();
    }

    internal void ByHand(float position)
    {
        float before = at;
        Position = Math.Clamp(position, 0, End);
        if (at != before)
            Moved?.Invoke(at);
    }

    internal bool CanMove(float by) => by < 0 ? goal > 0 : goal < End;

    internal void GlideBy(float way) => goal = Math.Clamp(goal + way, 0, End);

    /// <summary>Comes nearer to where it glides. False: it is there.</summary>
    internal bool Glide(double seconds)
    {
        const double left = 1e-6; // of the way, after a second
        float to = goal,
            next = at + (goal - at) * (float)(1 - Math.Pow(left, seconds));
        bool there = Math.Abs(to - next) < .5f;
        ByHand(there ? to : next);
        goal = to;
        return !there;
    }
}
