/*
 * Scrolls a countryside past a traveller, in layers that each move at a speed of their own. Walk
 * moves the shared position at on, at most thirty times a second, and asks for a repaint. Draw
 * then has each Strip shift its stored image, or paint a new one once the view has left the
 * stretch it covers. Setting Region replaces the strips but leaves at where it was.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The country passing by. Each layer is painted once for a good stretch of the way, and then only shifted.</summary>
public sealed class TravelPicture : Panel
{
    const double Frame = 1 / 30.0;

    Strip[] strips = [];
    float at;

    public TravelPicture() => Add(new Walk());

    protected override float Reach => 8;

    /// <summary>Of the traveller, to the right, in units of the country a second.</summary>
    public float Speed { get; set; }

    public Region Region
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            // The old strips hold images that must be disposed before the array is replaced, as
            // nothing refers to them afterwards.
            Clear();
            strips = [.. Countryside.Layers(value).Select(layer => new Strip(layer.Speed, layer.Paint))];
            Repaint();
        }
    }

    /// <summary>Lies over the country, such as the dusk.</summary>
    public Action<SKCanvas, SKRect>? Over
    {
        get;
        set => Set(ref field, value);
    }

    void Clear()
    {
        foreach (var strip in strips)
            strip.Dispose();
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        var r = SKRect.Create(size.X, size.Y);
        using var edge = Brush.Box(r, 16);
        c.Save();
        c.ClipPath(edge, SKClipOperation.Intersect, true);
        foreach (var strip in strips)
            strip.Draw(c, size, at, Speed < 0);
        Over?.Invoke(c, r);
        c.Restore();
        Brush.Line(c, edge, 5, Theme.Outline);
        Brush.Line(c, r.Grown(-3), 14, 3, Theme.Gold.Light, Theme.Gold.Dark);
    }

    sealed class Walk : Component
    {
        double last;

        protected override void OnUpdate()
        {
            var picture = (TravelPicture)Node;
            double passed = Scene.Clock.Now - last;
            if (passed < Frame)
                return;
            // Set even when the traveller stands still, so that the time spent standing isn't
            // counted as travel once he moves again.
            last = Scene.Clock.Now;
            if (picture.Speed == 0)
                return;
            // A longer gap counts as a tenth of a second. After 5 seconds without updates the
            // country moves by .1 * Speed and doesn't leap.
            picture.at += (float)Math.Min(passed, .1) * picture.Speed;
            picture.Repaint();
        }

        /// <summary>
        /// Frees the images but keeps the strips. Each paints itself anew at the next Draw, because
        /// its image is null.
        /// </summary>
        protected override void OnDisable() => ((TravelPicture)Node).Clear();
    }

    /// <summary>One layer.</summary>
    sealed class Strip(float speed, Countryside.Painter paint) : IDisposable
    {
        /// <summary>What is painted ahead, in the layer's own units.</summary>
        const float Ahead = 300;

        SKImage? image;
        float from,
            density;
        Vector2 size;

        public void Draw(SKCanvas c, Vector2 size, float at, bool back)
        {
            float k = size.Y / Countryside.High,
                now = at * speed;
            // Going right, an image painted at 1000 serves until 1300. Going back it is begun 300
            // earlier, at 700, and serves down to 700. A layer of speed 0 stays at 0 and is
            // painted again only after a Dispose or a change of size or pixel scale.
            if (image == null || now < from || now > from + Ahead || size != this.size || density != Theme.PixelScale)
                Paint(size, back && speed > 0 ? now - Ahead : now);
            // The image begins at from, so it slides left by the way gone since: 50 units on, it
            // is drawn at -50 * k. It was painted in device pixels, hence the division by density.
            c.DrawImage(
                image,
                SKRect.Create((from - now) * k, 0, image!.Width / density, image.Height / density),
                new SKSamplingOptions(SKFilterMode.Linear)
            );
        }

        void Paint(Vector2 size, float first)
        {
            (this.size, from, density) = (size, first, Theme.PixelScale);
            // Wide enough for the view plus the stretch ahead, so the right edge is still covered
            // when now reaches from + Ahead. A still layer needs the view alone.
            float k = size.Y / Countryside.High,
                wide = size.X / k + (speed > 0 ? Ahead : 0);
            var info = new SKImageInfo(
                (int)MathF.Ceiling(wide * k * density),
                (int)MathF.Ceiling(size.Y * density),
                Surface.Pixel,
                SKAlphaType.Premul
            );
            using var surface = SKSurface.Create(info);
            surface.Canvas.Scale(k * density);
            paint(surface.Canvas, wide, first);
            image?.Dispose();
            image = surface.Snapshot();
        }

        public void Dispose()
        {
            image?.Dispose();
            image = null;
        }
    }
}
