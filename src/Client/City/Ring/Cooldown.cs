using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A shadow over a round button that runs out clockwise while the button rests.</summary>
public sealed class Cooldown : Widget
{
    static readonly SKColor shade = new(0xb0120a06);

    /// <summary>From 1, just used, to 0, ready.</summary>
    public float Left
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Runs from full to empty.</summary>
    public void Start(float seconds, Action? then = null)
    {
        Left = 1;
        VHTweenManager.AddTween(Curve.Linear, seconds, t => Left = 1 - t, End);

        void End(float _)
        {
            Left = 0;
            then?.Invoke();
        }
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        if (Left <= 0)
            return;
        using var paint = new SKPaint { Color = shade, IsAntialias = true };
        c.DrawArc(SKRect.Create(size.X, size.Y).Grown(-8), -90 + 360 * (1 - Left), 360 * Left, true, paint);
    }
}
