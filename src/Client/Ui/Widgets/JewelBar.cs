/*
 * Lays a ProgressBar and a drawing of two gems over one another in a Stack; Value and Text are
 * kept by the bar alone and only passed through here.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The golden bar between two sapphires on the loading screens.</summary>
public sealed class JewelBar : Stack
{
    readonly ProgressBar bar = new() { Face = Theme.Yellow, Height = 48 };

    public JewelBar()
    {
        Height = 60;
        Add(bar);
        Add(new Drawing(Stones));
    }

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => bar.Value;
        set => bar.Value = value;
    }

    public string Text
    {
        get => bar.Text;
        set => bar.Text = value;
    }

    protected override void Place(Vector2 size)
    {
        base.Place(size);
        // Comes after base.Place so that this box is the one that stays. The inset of 30 ends the
        // bar at the centres of the gems; at a height of 60 it is 48 high.
        bar.Arrange(new(30, 6, size.X - 30, size.Y - 6));
    }

    static void Stones(SKCanvas c, Vector2 size)
    {
        Brush.Gem(c, 30, size.Y / 2, 30, Theme.Blue);
        Brush.Gem(c, size.X - 30, size.Y / 2, 30, Theme.Blue);
    }
}
