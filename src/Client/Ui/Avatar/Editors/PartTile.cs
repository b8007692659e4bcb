/*
 * Draws a square picture in a frame whose colour tells chosen, hovered and idle apart. The
 * caller's paint delegate fills the inside, and Ground clips it to the rounded edge.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A small picture to choose by.</summary>
public sealed class PartTile : TouchButton
{
    const float Border = 8,
        Radius = 14;
    readonly float height;
    readonly Action<SKCanvas, SKRect> paint;

    /// <param name="paint">Fills the inside of the frame.</param>
    public PartTile(string name, float height, Action<SKCanvas, SKRect> paint)
    {
        (Name, this.height, this.paint) = (name, height, paint);
        Sound = Sounds.EachTap;
    }

    /// <summary>The face of somebody.</summary>
    public static PartTile Of(string name, Person who, float size, Action choose) =>
        new(name, size, (c, inside) => Portrait.Draw(c, inside, who)) { Grow = 1, Clicked = choose };

    /// <summary>
    /// One argument sets both X and Y, so the tile asks for a square whatever the room.
    /// </summary>
    protected override Vector2 Content(float room) => new(height);

    protected override void Ground(SKCanvas c, Vector2 size, State state, byte alpha)
    {
        // The shorter side counts and the square is centred: 150 by 138 gives a side of 138, 6
        // from the left.
        float side = Math.Min(size.X, size.Y);
        var r = SKRect.Create((size.X - side) / 2, (size.Y - side) / 2, side, side);
        Frames.Portrait(
            c,
            r,
            Chosen ? Theme.Gold
                : state == State.Hover ? Theme.Rarity[0]
                : Theme.Walnut
        );
        var inside = r.Grown(-Border);
        using var edge = Brush.Box(inside, Radius);
        c.Save();
        c.ClipPath(edge, SKClipOperation.Intersect, true);
        paint(c, inside);
        c.Restore();
        // Drawn after Restore, or the clip would cut off the outer half of the line.
        Brush.Line(c, edge, Chosen ? 4 : 3, Chosen ? Theme.Gold.Light : Theme.Outline);
    }
}
