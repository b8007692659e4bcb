using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Paper on the page: a row, an offer, a group of facts. Cards do not lie on cards; use a <see cref="Well"/> inside them.</summary>
public class Card : Stack
{
    /// <summary>The row in focus, or the player's own.</summary>
    public bool Chosen
    {
        get;
        set => Set(ref field, value);
    }

    protected override void Draw(SKCanvas c, Vector2 size) => Frames.Card(c, SKRect.Create(size.X, size.Y), Chosen);
}
