using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>How a picture that has other proportions than its room is fitted in.</summary>
public enum Fit
{
    /// <summary>All of it is seen.</summary>
    Inside,

    /// <summary>It covers the room; what stands out is cut off.</summary>
    Cover,
    Stretch,
}

/// <summary>The part of a picture that is seen, from 0 to 1.</summary>
public enum FillFrom
{
    Left,
    Right,
    Top,
    Bottom,

    /// <summary>Round the middle, clockwise from the top.</summary>
    Clockwise,
    Anticlockwise,
}

public sealed class Picture : Widget, ITinted
{
    public SKImage? Image
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Multiplies the colours.</summary>
    public SKColor Tint
    {
        get;
        set => Set(ref field, value);
    } = SKColors.White;

    /// <summary>The pixels at each side that are not stretched; 0: the picture is scaled as a whole.</summary>
    public float Slice
    {
        get;
        set => Set(ref field, value);
    }

    public Fit Fit
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The share that is seen.</summary>
    public float Fill
    {
        get;
        set => Set(ref field, value);
    } = 1;

    public FillFrom FillFrom
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Paints in the place of an image.</summary>
    public Painter? Look
    {
        get;
        set => Set(ref field, value);
    }

    protected override Vector2 Content(float room) => Image is { } i ? new(i.Width, i.Height) : default;

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        if (Fill <= 0)
            return;
        c.Save();
        if (Fill < 1)
            Clip(c, size);
        Look?.Invoke(c, size, State.Normal);
        if (Image != null)
            Draw(c, Image, size);
        c.Restore();
    }

    void Draw(SKCanvas c, SKImage image, Vector2 size)
    {
        using var filter = Tint == SKColors.White ? null : SKColorFilter.CreateBlendMode(Tint, SKBlendMode.Modulate);
        using var paint = new SKPaint { IsAntialias = true, ColorFilter = filter };
        if (Slice > 0)
        {
            int edge = (int)Math.Min(Slice, (Math.Min(image.Width, image.Height) - 1) / 2f);
            var middle = new SKRectI(edge, edge, image.Width - edge, image.Height - edge);
            c.DrawImageNinePatch(image, middle, SKRect.Create(size.X, size.Y), SKFilterMode.Linear, paint);
            return;
        }
        var own = new Vector2(image.Width, image.Height);
        var scale = size / own;
        if (Fit != Fit.Stretch)
            scale = new(Fit == Fit.Inside ? Math.Min(scale.X, scale.Y) : Math.Max(scale.X, scale.Y));
        var corner = (size - own * scale) / 2;
        if (Fit == Fit.Cover)
            c.ClipRect(SKRect.Create(size.X, size.Y));
        c.DrawImage(
            image,
            SKRect.Create(corner.X, corner.Y, own.X * scale.X, own.Y * scale.Y),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear),
            paint
        );
    }

    void Clip(SKCanvas c, Vector2 size)
    {
        var rect = SKRect.Create(size.X, size.Y);
        if (FillFrom is FillFrom.Clockwise or FillFrom.Anticlockwise)
        {
            float turn = 360 * Fill * (FillFrom == FillFrom.Clockwise ? 1 : -1),
                radius = size.Length() / 2;
            using var builder = new SKPathBuilder();
            builder.MoveTo(size.X / 2, size.Y / 2);
            builder.ArcTo(new(size.X / 2 - radius, size.Y / 2 - radius, size.X / 2 + radius, size.Y / 2 + radius), -90, turn, false);
            builder.Close();
            using var wedge = builder.Detach();
            c.ClipPath(wedge, SKClipOperation.Intersect, antialias: true);
            return;
        }
        c.ClipRect(
            FillFrom switch
            {
                FillFrom.Left => rect with { Right = size.X * Fill },
                FillFrom.Right => rect with { Left = size.X * (1 - Fill) },
                FillFrom.Top => rect with { Bottom = size.Y * Fill },
                _ => rect with { Top = size.Y * (1 - Fill) },
            }
        );
    }
}
