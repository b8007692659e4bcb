/*
 * Draws a ring that fades out along its round, with a gem at its head, and lets the nested
 * component turn the whole panel on each update by the scene's clock.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Something is on its way. A panel of its own, so that turning it paints nothing.</summary>
public sealed class Spinner : Panel
{
    public Spinner()
    {
        (Width, Height) = (96, 96);
        Anchor = Anchor.Centre;
        Add(new Turning());
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        float r = size.X * .4f;
        var at = new SKPoint(size.X / 2, size.Y / 2);
        // The sweep starts and ends at the right of the circle, where clear meets brightest; the
        // gem is drawn on that seam.
        using var fade = SKShader.CreateSweepGradient(at, [Theme.Gold.Mid.WithAlpha(0), Theme.Gold.Mid, Theme.Gold.Light], [0, .7f, 1]);
        using var p = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 10,
        };
        p.Color = Theme.Outline.WithAlpha(90);
        c.DrawCircle(at, r, p);
        // The shader gives the colours, but the paint's alpha still counts, so the 90 of the ring
        // beneath must be undone.
        p.Color = SKColors.Black;
        p.Shader = fade;
        c.DrawCircle(at, r, p);
        Brush.Gem(c, at.X + r, at.Y, 10, Theme.Blue);
    }

    sealed class Turning : Component
    {
        /// <summary>
        /// A round takes 1.2 seconds. The remainder is taken in double, before the cast, so a large
        /// clock value does not make the turning jerky.
        /// </summary>
        protected override void OnUpdate() => ((Spinner)Node).Turn = (float)(Scene.Clock.Now * 300 % 360);
    }
}
