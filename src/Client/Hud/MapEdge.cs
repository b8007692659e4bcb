/*
 * Builds two glows, red and gold, each made of four edge strips that start inactive. All calls
 * Glow once for each colour with the names of its two events, and Glow hands the strips and both
 * names to a Bordure. Edge sizes a strip by the direction that leads inwards, and Fade paints its
 * gradient whenever the strip is drawn.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A glow along the edges of the map, from one event to another: an attack is coming, or the watcher protects the player.</summary>
public static class MapEdge
{
    const float Reach = 90;

    public static IEnumerable<Widget> All() =>
        [
            Glow(Theme.Red.Mid, Events.activateBordure, Events.desactivateBordure),
            Glow(Theme.Gold.Mid, Events.ActivateWatcherBordure, Events.DeactivateWactherBordure),
        ];

    static Stack Glow(SKColor colour, string begins, string ends)
    {
        Panel top = Edge(colour, Vector2.UnitY),
            bottom = Edge(colour, -Vector2.UnitY),
            left = Edge(colour, Vector2.UnitX),
            right = Edge(colour, -Vector2.UnitX);
        // The empty stacks grow to fill the middle and so hold the strips at opposite edges: the
        // column for top and bottom, the row for left and right.
        return new()
        {
            Children =
            [
                new Column { Children = [top, new Stack { Grow = 1 }, bottom] },
                new Row { Children = [left, new Stack { Grow = 1 }, right] },
            ],
            Components =
            [
                new Bordure
                {
                    borderList = [top, bottom, left, right],
                    activateEvent = begins,
                    deactivateEvent = ends,
                },
            ],
        };
    }

    /// <param name="inwards">From the edge of the window.</param>
    static Panel Edge(SKColor colour, Vector2 inwards) =>
        new()
        {
            Active = false,
            Width = inwards.X == 0 ? 0 : Reach,
            Height = inwards.Y == 0 ? 0 : Reach,
            Children = [new Drawing((c, size) => Fade(c, size, colour, inwards))],
        };

    static void Fade(SKCanvas c, Vector2 size, SKColor colour, Vector2 inwards)
    {
        // The gradient runs Reach units through the middle of the strip. For the top one, 90 high
        // with inwards (0, 1), way is (0, 45), so it goes from y 0 at the edge to y 90.
        var (middle, way) = (size / 2, inwards * Reach / 2);
        var (from, to) = (middle - way, middle + way);
        using var fade = SKShader.CreateLinearGradient(
            new(from.X, from.Y),
            new(to.X, to.Y),
            [colour.WithAlpha(180), colour.WithAlpha(0)],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = fade };
        c.DrawRect(0, 0, size.X, size.Y, paint);
    }
}
