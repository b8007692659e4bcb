/*
 * Lays up to four widgets side by side over a drawn board. The constructor fills the free places,
 * and Draw paints the dark back and the plank.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A board in the cupboard, for four things.</summary>
sealed class Shelf : Stack
{
    public const int Places = 4;
    const float Board = 66;

    /// <summary>
    /// Three things get one empty filler, so each keeps a quarter of the width. More than Places
    /// would make the count negative and Enumerable.Range throw; callers chunk by Places.
    /// </summary>
    public Shelf(IReadOnlyCollection<Widget> things)
    {
        Height = 270;
        Add(
            new Row
            {
                Margin = 14,
                Children = [.. things, .. Enumerable.Range(things.Count, Places - things.Count).Select(_ => new Stack { Grow = 1 })],
            }
        );
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        float y = size.Y - Board;
        Brush.Fill(c, new SKRect(0, 10, size.X, y), 6, SKColors.Black.WithAlpha(150), SKColors.Black.WithAlpha(40));
        using var board = Brush.Box(new(-6, y, size.X + 6, y + Board - 12), 6);
        Brush.Shadow(c, board, 8, 10, 150);
        Brush.Solid(c, board, Theme.Plain, 5, 4);
    }
}
