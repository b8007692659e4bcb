using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A currency: its icon, the amount, and a plus when more can be had.</summary>
public sealed class Chip : Stack
{
    readonly Medallion plus = new("plus", 52) { Face = Theme.Green, Active = false };

    public Chip(string icon, string amount = "")
    {
        Height = 60;
        Add(Icon = new Icon(icon, 64));
        Add(
            Amount = new Label
            {
                Style = Theme.LightStrong.At(34),
                Align = 1,
                Text = amount,
            }
        );
        Add(plus);
        Add(Change);
    }

    public Icon Icon { get; }

    /// <summary>The number; what rolls or counts sits on this label.</summary>
    public Label Amount { get; }

    /// <summary>Below the number: by how much it has just changed.</summary>
    public Label Change { get; } =
        new()
        {
            Style = Theme.OnMap.At(28),
            Align = 1,
            Active = false,
        };

    /// <summary>What the plus does; none hides it.</summary>
    public Action? Plus
    {
        get => plus.Clicked;
        set
        {
            plus.Clicked = value;
            plus.Active = value != null;
        }
    }

    float Right => plus.Active ? 68 : 22;

    protected override bool Solid => true;

    protected override Vector2 Content(float room) => new(Math.Max(200, 70 + Amount.TextWidth + Right), 60);

    protected override void Place(Vector2 size)
    {
        Icon.Arrange(SKRect.Create(-2, size.Y / 2 - 32, 64, 64));
        Amount.Arrange(new(66, 0, size.X - Right, size.Y));
        Change.Arrange(new(0, size.Y, size.X - Right, size.Y + 40));
        plus.Arrange(SKRect.Create(size.X - 56, size.Y / 2 - 26, 52, 52));
    }

    protected override void Draw(SKCanvas c, Vector2 size) => Frames.Plate(c, SKRect.Create(size.X, size.Y), size.Y / 2);
}
