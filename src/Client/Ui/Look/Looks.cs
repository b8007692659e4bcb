/*
 * Wraps the drawing calls of Frames, Grain and Fittings as painters that fill a widget from its
 * own origin to its size.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Grounds for the engine's own widgets: <c>new Panel { Look = Looks.Plate }</c>.</summary>
public static class Looks
{
    /// <summary>
    /// The limit follows half the height: 24 high gives 12, and from 36 on it stays 18.
    /// </summary>
    public static readonly Painter Plate = (c, size, _) => Frames.Plate(c, SKRect.Create(size.X, size.Y), Math.Min(18, size.Y / 2)),
        Card = (c, size, _) => Frames.Card(c, SKRect.Create(size.X, size.Y)),
        Parchment = (c, size, _) => Grain.Parchment(c, SKRect.Create(size.X, size.Y), 0),
        Wood = (c, size, _) => Grain.Wood(c, SKRect.Create(size.X, size.Y), 0),
        Dim = (c, _, _) => Frames.Dim(c),
        ScrollBar = (c, size, _) => Fittings.Thumb(c, SKRect.Create(size.X, size.Y));
}
