using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>A rectangle of the interface. All lengths are canvas units, Y down.</summary>
public abstract class Widget : Node
{
    Widget[]? items;
    Vector2 wanted;
    float? measuredFor;
    bool placed;

    /// <summary>0: as wide as the content.</summary>
    public float Width
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>0: as high as the content.</summary>
    public float Height
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Share of the free room of a Row or Column.</summary>
    public float Grow
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Empty room on all four sides.</summary>
    public float Margin
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Place within a Stack, or across the direction of a Row or Column.</summary>
    public Anchor Anchor
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Moves the picture, not the layout, as do the next three: made for animation.</summary>
    public Vector2 Move
    {
        get;
        set => SetPose(ref field, value);
    }

    /// <summary>About the middle.</summary>
    public float Scale
    {
        get;
        set => SetPose(ref field, value);
    } = 1;

    /// <summary>Degrees about the middle, clockwise.</summary>
    public float Turn
    {
        get;
        set => SetPose(ref field, value);
    }

    /// <summary>Of the whole subtree. What cannot be seen at all cannot be touched.</summary>
    public float Opacity
    {
        get;
        set => SetPose(ref field, value);
    } = 1;

    /// <summary>False: no control in the subtree answers.</summary>
    public bool Interactable
    {
        get;
        set => Set(ref field, value);
    } = true;

    /// <summary>Interactable, and so is everything above.</summary>
    public bool Answers
    {
        get
        {
            for (var w = this; w != null; w = w.Parent as Widget)
                if (!w.Interactable)
                    return false;
            return true;
        }
    }

    /// <summary>The place within the parent, after the last layout.</summary>
    public SKRect Box { get; private set; }

    /// <summary>From this widget's units to its parent's.</summary>
    public virtual Matrix3x2 Pose
    {
        get
        {
            var middle = new Vector2(Box.Width, Box.Height) / 2;
            var turned = Turn == 0 ? Matrix3x2.Identity : Matrix3x2.CreateRotation(Turn * MathF.PI / 180, middle);
            return Matrix3x2.CreateScale(Scale, middle) * turned * Matrix3x2.CreateTranslation(Box.Left + Move.X, Box.Top + Move.Y);
        }
    }

    /// <summary>From this widget's units to window pixels.</summary>
    public Matrix3x2 OnWindow
    {
        get
        {
            var all = Pose;
            for (var w = Parent as Widget; w != null; w = w.Parent as Widget)
                all *= w.Pose;
            return all;
        }
    }

    /// <summary>The middle of what is seen, in window pixels.</summary>
    public Vector2 Centre => Vector2.Transform(new Vector2(Box.Width, Box.Height) / 2, OnWindow);

    /// <summary>Children that take part in layout, drawing and touching, the last on top.</summary>
    protected internal ReadOnlySpan<Widget> Items => items ??= [.. Children.OfType<Widget>().Where(w => w.Active)];

    /// <summary>The interface that the widget is part of.</summary>
    public Canvas? Canvas => this as Canvas ?? (Parent as Widget)?.Canvas;

    /// <summary>A panel, unless something around it paints it like any other widget.</summary>
    bool HasTexture
    {
        get
        {
            if (this is not Panel)
                return false;
            for (var w = Parent; w != null; w = w.Parent)
                if (w is Panel { HoldsPanels: false })
                    return false;
            return true;
        }
    }

    /// <summary>Every property that changes the layout or the picture is set through here.</summary>
    protected void Set<T>(ref T old, T value)
    {
        if (EqualityComparer<T>.Default.Equals(old, value))
            return;
        old = value;
        Refit();
    }

    void SetPose<T>(ref T old, T value)
    {
        if (EqualityComparer<T>.Default.Equals(old, value))
            return;
        RepaintPlace(); // where it was
        old = value;
        RepaintPlace();
    }

    protected internal override void ChildrenChanged()
    {
        Repaint(); // where a child was
        items = null;
        Refit();
    }

    /// <summary>The picture has changed, the size has not.</summary>
    protected void Repaint() => Soil(false);

    void Soil(bool onlyMoved)
    {
        for (var w = this; w != null; w = w.Parent as Widget)
            if (w is Panel panel)
            {
                panel.Soil(this, onlyMoved);
                if (panel.HasTexture)
                    return;
            }
    }

    /// <summary>It has come, gone or moved. A panel brings its picture along.</summary>
    void RepaintPlace()
    {
        if (HasTexture)
            Scene?.Stale = true;
        else
            Soil(true);
    }

    /// <summary>The part of a panel's picture that this widget may have painted, generously: shadows and badges reach out of the box.</summary>
    internal SKRect AreaOn(Panel sheet)
    {
        const float reach = 32;
        var area = SKRect.Create(Box.Width, Box.Height);
        foreach (var w in Items)
            area.Union(w.Pose.Around(SKRect.Create(w.Box.Width, w.Box.Height)));
        area = area.Grown(reach);
        for (var w = this; w != sheet; w = (Widget)w.Parent!)
            area = w.Pose.Around(area);
        return area;
    }

    /// <summary>The size may have changed too.</summary>
    protected void Refit()
    {
        Repaint();
        for (var w = this; w != null; w = w.Active ? w.Parent as Widget : null)
        {
            w.measuredFor = null;
            w.placed = false;
        }
    }

    protected bool Placed => placed;

    /// <summary>The language is another one.</summary>
    internal virtual void TextsChanged() { }

    /// <summary>The size wanted when so much width is to be had, margin included.</summary>
    public Vector2 Measure(float room = float.PositiveInfinity)
    {
        if (measuredFor == room)
            return wanted;
        var own = Content(Width > 0 ? Width : Math.Max(0, room - 2 * Margin));
        measuredFor = room;
        return wanted = new Vector2(Width > 0 ? Width : own.X, Height > 0 ? Height : own.Y) + new Vector2(2 * Margin);
    }

    /// <summary>Gives the widget its place, margin included.</summary>
    public void Arrange(SKRect room)
    {
        room = new(room.Left + Margin, room.Top + Margin, room.Right - Margin, room.Bottom - Margin);
        bool sameSize = room.Size == Box.Size;
        if (room != Box)
        {
            RepaintPlace();
            Box = room;
            RepaintPlace();
        }
        if (!sameSize)
            Repaint();
        if (placed && sameSize)
            return;
        placed = true;
        Place(new(room.Width, room.Height));
    }

    /// <summary>The size that the content wants when so much width is to be had.</summary>
    protected virtual Vector2 Content(float room) => default;

    /// <summary>Arranges the children.</summary>
    protected virtual void Place(Vector2 size) { }

    protected virtual void Draw(SKCanvas c, Vector2 size) { }

    /// <summary>Catches touches.</summary>
    protected virtual bool Solid => false;

    /// <summary>Whether a point of its own units meets it.</summary>
    protected virtual bool Covers(Vector2 at) => at.X >= 0 && at.Y >= 0 && at.X < Box.Width && at.Y < Box.Height;

    internal void PaintSelf(SKCanvas c) => Draw(c, new(Box.Width, Box.Height));

    internal virtual void Paint(SKCanvas c)
    {
        PaintSelf(c);
        foreach (var w in Items)
        {
            if (w.Opacity <= 0 || w.HasTexture)
                continue;
            int save = w.Opacity < 1 ? c.SaveLayer(new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * w.Opacity)) }) : c.Save();
            c.Concat(w.Pose.ToSkia());
            w.Paint(c);
            c.RestoreToCount(save);
        }
    }

    /// <summary>The topmost solid widget under a point of the parent's units.</summary>
    public virtual Widget? Hit(Vector2 at)
    {
        if (Opacity <= 0 || !Matrix3x2.Invert(Pose, out var back))
            return null;
        at = Vector2.Transform(at, back);
        for (int i = Items.Length - 1; i >= 0; i--)
            if (Items[i].Hit(at) is { } found)
                return found;
        return Solid && Covers(at) ? this : null;
    }
}
