using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Five stars to click on, or to sweep over.</summary>
public sealed class StarSlider : Slider
{
    public const int Most = 5;
    const float Star = 122,
        Gap = 14;

    public StarSlider()
    {
        // Each star takes the clicks on all of its width.
        (Min, Max, Whole) = (.5f, Most + .5f, true);
        (Width, Height) = (Most * (Star + Gap), Star);
        Look = (c, size, _, _) => Paint(c, size);
    }

    /// <summary>0 as long as none was given.</summary>
    public int Stars
    {
        get => (int)Value;
        set => Value = value;
    }

    void Paint(SKCanvas c, Vector2 size)
    {
        for (int i = 0; i < Most; i++)
            Icons.Draw(c, i < Stars ? "star" : "star-empty", (i + .5f) * (Star + Gap), size.Y / 2, Star);
    }
}
