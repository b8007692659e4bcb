using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>A part of the interface with a texture of its own, painted again only where something in it changed.
/// Moving, scaling, turning or fading a whole panel paints nothing. Panels lie above everything else of the panel around them.</summary>
public class Panel : Stack
{
    /// <summary>How far a painting may go beyond the box: shadows, plaques, badges. Many small panels move faster with less of it.</summary>
    protected virtual float Reach => 64;

    readonly Surface surface = new();
    readonly Action<SKCanvas> paint;

    public Panel() => paint = Paint;

    public Painter? Look
    {
        get;
        set => Set(ref field, value);
    }

    // The painter's notes, by the number of the picture; 0: never.
    internal long Seen,
        WaitingSince,
        HeldBack;
    internal double? HiddenSince;

    protected override bool Solid => Look != null;

    protected override void Draw(SKCanvas c, Vector2 size) => Look?.Invoke(c, size, State.Normal);

    /// <summary>False: panels within are painted like any other widget.</summary>
    internal virtual bool HoldsPanels => true;

    /// <summary>Something in it has changed, or only its place: that part is painted again before the next picture.</summary>
    internal virtual void Soil(Widget changed, bool onlyMoved)
    {
        if (changed == this)
            surface.Soil();
        else if (!surface.IsAllSoiled)
            surface.Soil(changed.AreaOn(this));
        Scene?.Stale = true;
    }

    internal bool NeedsPainting(float density) => Box is { Width: > 0, Height: > 0 } && surface.Stale(density);

    /// <summary>All of it, or as much as there is time for.</summary>
    internal void Paint(float density, double seconds) => surface.Paint(SKRect.Create(Box.Width, Box.Height).Grown(Reach), density, paint, seconds);

    /// <summary>Goes through the painting of a hidden panel without keeping it, so that all it is made of is ready when it is first shown.</summary>
    public void Prepare()
    {
        var size = Measure(Canvas!.Box.Width);
        Arrange(SKRect.Create(size.X, size.Y));
        GoThrough();
    }

    void GoThrough()
    {
        using var recorder = new SKPictureRecorder();
        Paint(recorder.BeginRecording(SKRect.Create(Box.Width, Box.Height)));
        Inner(this);

        static void Inner(Widget around)
        {
            foreach (var w in around.Items)
                if (w is not Panel panel)
                    Inner(w);
                else if (panel.HoldsPanels)
                    panel.GoThrough();
        }
    }

    internal virtual void Free() => surface.Dispose();

    /// <summary>Draws its texture, then the panels within.</summary>
    internal virtual void Compose(IRenderer to, Matrix3x2 at, float opacity, long picture)
    {
        Seen = picture;
        if (surface.Image != null && Box is { Width: > 0, Height: > 0 })
            to.Draw(surface, Sharp(surface.Place * at), opacity);
        if (HoldsPanels)
            Inner(this, at, opacity);

        void Inner(Widget around, Matrix3x2 at, float opacity)
        {
            foreach (var w in around.Items)
            {
                if (w.Opacity <= 0)
                    continue;
                if (w is not Panel p)
                    Inner(w, w.Pose * at, opacity * w.Opacity);
                else if (p.HeldBack != picture)
                    p.Compose(to, w.Pose * at, opacity * w.Opacity, picture);
            }
        }
    }

    /// <summary>Pixels that are neither scaled nor turned fall exactly on those of the window.</summary>
    internal static Matrix3x2 Sharp(Matrix3x2 m)
    {
        const float near = 1e-4f;
        bool plain = MathF.Abs(m.M11 - 1) < near && MathF.Abs(m.M22 - 1) < near && MathF.Abs(m.M12) < near && MathF.Abs(m.M21) < near;
        return plain ? Matrix3x2.CreateTranslation(MathF.Round(m.M31), MathF.Round(m.M32)) : m;
    }
}
