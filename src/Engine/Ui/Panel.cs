using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>A part of the interface with a texture of its own, painted again only when something in it changed.
/// Moving, scaling, turning or fading a whole panel paints nothing. Panels lie above everything else of the panel around them.</summary>
public class Panel : Stack
{
    bool stale = true;

    public Painter? Look
    {
        get;
        set => Set(ref field, value);
    }

    protected internal Surface Surface { get; } = new();

    protected override bool Solid => Look != null;

    protected override void Draw(SKCanvas c, Vector2 size) => Look?.Invoke(c, size, State.Normal);

    /// <summary>Something in it has changed: it is painted again before the next picture.</summary>
    internal void Soil()
    {
        stale = true;
        Scene?.Stale = true;
    }

    internal void Compose(IRenderer to, Matrix3x2 at, float opacity, float density)
    {
        at = Pose * at;
        opacity *= Opacity;
        if (stale && Box is { Width: > 0, Height: > 0 })
            Surface.Paint(Box.Width, Box.Height, density, this);
        stale = false;
        if (Surface.Image != null)
            to.Draw(Surface, Matrix3x2.CreateScale(1 / density) * at, opacity);
        Inner(this, at, opacity);

        void Inner(Widget w, Matrix3x2 at, float opacity)
        {
            foreach (var i in w.Items)
                if (i is Panel p)
                    p.Compose(to, at, opacity, density);
                else
                    Inner(i, i.Pose * at, opacity * i.Opacity);
        }
    }
}
