using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Children side by side. Those with Grow share what the others leave, whatever they hold, so that rows below each other
/// line up in columns. When the room is too small, children without a fixed width give way.</summary>
public sealed class Row : Line
{
    protected override Vector2 Content(float room)
    {
        var size = new Vector2(Gaps, 0);
        var widths = Widths(room);
        for (int i = 0; i < widths.Length; i++)
            size = new(size.X + widths[i], Math.Max(size.Y, Items[i].Measure(widths[i]).Y));
        return size;
    }

    protected override void Place(Vector2 size)
    {
        var widths = Widths(size.X);
        float x = Math.Max(0, size.X - Gaps - widths.Sum()) * Align;
        for (int i = 0; i < widths.Length; i++)
        {
            var w = Items[i];
            var (y, height) = w.Anchor.Down(size.Y, w.Measure(widths[i]).Y, w.Height > 0);
            w.Arrange(SKRect.Create(x, y, widths[i], height));
            x += widths[i] + Gap;
        }
    }

    float[] Widths(float room)
    {
        var widths = new float[Items.Length];
        float free = room - Gaps,
            soft = 0,
            shares = float.IsInfinity(room) ? 0 : Shares;
        for (int i = 0; i < widths.Length; i++)
        {
            var w = Items[i];
            if (shares > 0 && w.Grow > 0)
                continue;
            widths[i] = w.Measure(room).X;
            free -= widths[i];
            soft += w.Width > 0 ? 0 : widths[i];
        }
        for (int i = 0; i < widths.Length; i++)
            if (shares > 0 && Items[i].Grow > 0)
                widths[i] = Math.Max(0, free) * Items[i].Grow / shares;
            else if (free < 0 && Items[i].Width <= 0)
                widths[i] *= Math.Max(0, 1 + free / soft);
        return widths;
    }
}
