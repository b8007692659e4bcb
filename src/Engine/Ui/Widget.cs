using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>A rectangle of the interface. Box is its place within its parent, in canvas units, y down.</summary>
public abstract class Widget : Node
{
    public float Width
    {
        get;
        set => Set(ref field, value);
    } // 0: as large as the content
    public float Height
    {
        get;
        set => Set(ref field, value);
    }
    public float Grow
    {
        get;
        set => Set(ref field, value);
    } // share of the free room of a Row or Column
    public float Margin
    {
        get;
        set => Set(ref field, value);
    }
    public Anchor Anchor
    {
        get;
        set => Set(ref field, value);
    }
    public Vector2 Move
    {
        get;
        set
        {
            field = value;
            Posed();
        }
    } // Move, Scale and Opacity change the picture, not the layout
    public float Scale
    {
        get;
        set
        {
            field = value;
            Posed();
        }
    } = 1;
    public float Opacity
    {
        get;
        set
        {
            field = value;
            Posed();
        }
    } = 1;
    public SKRect Box { get; private set; }

    Vector2? wanted; // none: something below has changed
    protected internal IEnumerable<Widget> Items => Children.OfType<Widget>().Where(w => w.Active);
    Panel? Sheet => this as Panel ?? (Parent as Widget)?.Sheet; // whose texture shows this widget

    /// <summary>Every property that changes the layout or the content is set through here.</summary>
    protected void Set<T>(ref T old, T value)
    {
        if (EqualityComparer<T>.Default.Equals(old, value))
            return;
        old = value;
        Changed();
    }

    protected internal override void Changed()
    {
        Sheet?.Stale = true;
        for (var w = this; w != null; w = w.Parent as Widget)
            w.wanted = null;
    }

    protected bool Measured => wanted != null;

    void Posed()
    {
        if (this is not Panel)
            Sheet?.Stale = true;
    }

    /// <summary>The size wanted, margin included.</summary>
    public Vector2 Measure()
    {
        if (wanted is { } known)
            return known;
        var own = Content();
        return (wanted = new Vector2(Width > 0 ? Width : own.X, Height > 0 ? Height : own.Y) + new Vector2(2 * Margin)).Value;
    }

    public void Arrange(SKRect room)
    {
        room.Inflate(-Margin, -Margin);
        if (this is not Panel || room.Size != Box.Size)
            Sheet?.Stale |= room != Box;
        Box = room;
        Place(new(room.Width, room.Height));
    }

    protected virtual Vector2 Content() => default;

    protected virtual void Place(Vector2 size) { }

    protected virtual void Draw(SKCanvas c, Vector2 size) { }

    /// <summary>From this widget's units to its parent's.</summary>
    protected internal virtual Matrix3x2 Pose =>
        Matrix3x2.CreateScale(Scale, new Vector2(Box.Width, Box.Height) / 2) * Matrix3x2.CreateTranslation(Box.Left + Move.X, Box.Top + Move.Y);

    /// <summary>The middle of what is seen, in window pixels.</summary>
    public Vector2 Centre
    {
        get
        {
            var at = new Vector2(Box.Width, Box.Height) / 2;
            for (var w = this; w != null; w = w.Parent as Widget)
                at = Vector2.Transform(at, w.Pose);
            return at;
        }
    }

    internal void Paint(SKCanvas c)
    {
        Draw(c, new(Box.Width, Box.Height));
        foreach (var w in Items.Where(w => w is not Panel))
        {
            var save = w.Opacity < 1 ? c.SaveLayer(new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * w.Opacity)) }) : c.Save();
            c.Concat(w.Pose.ToSkia());
            w.Paint(c);
            c.RestoreToCount(save);
        }
    }

    /// <summary>The topmost shown widget under a point of the parent's units.</summary>
    public Widget? Hit(Vector2 at)
    {
        Matrix3x2.Invert(Pose, out var back);
        at = Vector2.Transform(at, back);
        return Items.Reverse().Select(w => w.Hit(at)).FirstOrDefault(w => w != null)
            ?? (Solid && at.X >= 0 && at.Y >= 0 && at.X < Box.Width && at.Y < Box.Height ? this : null);
    }

    protected virtual bool Solid => false;
}
