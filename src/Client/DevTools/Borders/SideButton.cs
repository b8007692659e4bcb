/*
 * Shows one choice of brush as a card with a coloured disc, a name and a live count; Side is fixed
 * at creation, while the owner sets Count and Chosen from outside.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A colour to paint a side with, and how many tiles have it.</summary>
public sealed class SideButton : Button
{
    readonly Label count = new()
    {
        Style = Theme.Strong,
        Anchor = Anchor.Right,
        Margin = 14,
    };

    public SideButton(int side)
    {
        Side = side;
        Height = 46;
        Add(
            new Label
            {
                Text = side < 0 ? "No side" : $"Side {side}",
                Style = Theme.Strong,
                Anchor = Anchor.Left,
                Move = new(58, 0),
            }
        );
        Add(count);
    }

    public int Side { get; }

    public int Count
    {
        set => count.Text = $"{value}";
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        var room = SKRect.Create(size.X, size.Y);
        Frames.Card(c, room, Chosen);
        // A square of 24 with corners of 12 is a disc. The test for a negative side comes first,
        // since Colours has no entry at -1.
        Brush.Fill(c, SKRect.Create(16, size.Y / 2 - 12, 24, 24), 12, Side < 0 ? Theme.InkSoft : RimView.Colours[Side]);
    }
}
