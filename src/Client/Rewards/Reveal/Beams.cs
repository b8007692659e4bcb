using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Light behind what was won: rays that turn slowly around a glow. Painted once and small: light needs no sharp edge.</summary>
public sealed class Beams : Panel
{
    const float Degrees = 12, // a second
        Coarse = 3;
    readonly float radius;
    readonly int count;

    public Beams(float radius, SKColor light, int count = 18)
    {
        (this.radius, this.count, Light) = (radius / Coarse, count, light);
        (Width, Height) = (2 * this.radius, 2 * this.radius);
        Anchor = Anchor.Centre;
        Grown = 1;
        Add(new Turning());
    }

    public SKColor Light
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Of its full size.</summary>
    public float Grown
    {
        get;
        set
        {
            field = value;
            Scale = Coarse * value;
        }
    }

    protected override float Reach => 0;

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        var middle = new SKPoint(size.X / 2, size.Y / 2);
        Brush.Glow(c, middle, radius * .9f, Light.WithAlpha((byte)(Light.Alpha * .5f)));
        Glitter.Rays(c, middle.X, middle.Y, radius, Light, count);
    }

    sealed class Turning : Component
    {
        protected override void OnUpdate() => ((Beams)Node).Turn = (float)(Scene.Clock.Game * Degrees % 360);
    }
}
