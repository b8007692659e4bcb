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

public sealed class Picture : Widget
{
    /// <summary>Paints the pictures that have a material, by the material's name: filled once by the game.</summary>
    public static Dictionary<string, Action<SKCanvas, Vector2, Material>> Painters { get; } = [];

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

    public Material? Material
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>A value of the material has changed.</summary>
    public new void Repaint() => base.Repaint();

    protected override Vector2 Content(float room) => Image is { } i ? new(i.Width, i.Height) : default;

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        if (Material != null && Painters.TryGetValue(Material.Shader, out var paint))
            paint(c, size, Material);
        else if (Image != null)
            c.DrawImage(Image, SKRect.Create(size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear));
    }
}
