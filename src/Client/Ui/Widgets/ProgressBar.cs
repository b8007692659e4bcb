/*
 * Paints a bar filled by Value in the colours of Face, with a centred label as its child; Text
 * lives in that label, while the other two are fields of the bar.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>How far something has come, with the numbers in the middle.</summary>
public sealed class ProgressBar : Stack
{
    readonly Label label = new() { Style = Theme.OnMap.At(26), Align = .5f };

    public ProgressBar()
    {
        Height = 40;
        Add(label);
    }

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get;
        // Handed to Fittings.Bar as it is: nothing here clamps it, so the caller keeps it within
        // the range.
        set => Set(ref field, value);
    }

    public Ramp Face
    {
        get;
        set => Set(ref field, value);
    } = Theme.Green;

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    protected override Vector2 Content(float room) => new(200, 40);

    protected override void Draw(SKCanvas c, Vector2 size) => Fittings.Bar(c, SKRect.Create(size.X, size.Y), Value, Face);
}
