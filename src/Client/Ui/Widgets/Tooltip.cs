/*
 * Stacks a title over a text on a plate and draws a triangular tip at its edge. Title and Text
 * write through to their labels, and an empty string turns that label's Active off. Draw reads Tip
 * and Under to place the tip.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A plate that points at what it explains.</summary>
public sealed class Tooltip : Panel
{
    readonly Label title = new() { Style = Theme.LightStrong.In(Theme.Gold.Light) },
        text =
            new()
            {
                Style = Theme.Light.At(26),
                Lines = 0,
                Strong = Theme.GainLight,
            };

    public Tooltip()
    {
        Width = 360;
        Add(
            new Column
            {
                Margin = 20,
                Gap = 6,
                Children = [title, text],
            }
        );
    }

    public string Title
    {
        get => title.Text;
        set
        {
            title.Text = value;
            title.Active = value != "";
        }
    }

    public string Text
    {
        get => text.Text;
        set
        {
            text.Text = value;
            text.Active = value != "";
        }
    }

    /// <summary>Where along its edge it points; below means that it stands under what it explains.</summary>
    public float Tip { get; set; } = .5f;

    public bool Under { get; set; }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        // The tip reaches 18 to each side, so at Tip 0 it spans 16 to 52. Math.Clamp throws when
        // the plate is narrower than 68.
        float x = Math.Clamp(size.X * Tip, 34, size.X - 34);
        Frames.Plate(c, SKRect.Create(size.X, size.Y), 16);
        c.Save();
        // Mirrors about half the height: at a height of 100 the point moves from 118 to -18, above
        // the plate.
        if (Under)
            c.Scale(1, -1, 0, size.Y / 2);
        // Invariant, since a decimal comma would break the path.
        using var tip = Brush.Svg(FormattableString.Invariant($"M{x - 18} {size.Y - 3} L{x} {size.Y + 18} L{x + 18} {size.Y - 3}"));
        Brush.Fill(c, tip, Under ? Theme.Smoke.Light : Theme.Smoke.Dark);
        Brush.Line(c, tip, 3, Theme.Gold.Dark);
        c.Restore();
    }
}
