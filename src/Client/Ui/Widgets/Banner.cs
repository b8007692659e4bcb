/*
 * Draws a standard at any height and keeps the proportions of the full size, 116 by 160.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The banner of a player or a clan.</summary>
public sealed class Banner : Widget
{
    static readonly Vector2 full = new(116, 160);

    public Banner(Standard standard, float height = 160) => (Standard, Height) = (standard, height);

    public Standard Standard
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>
    /// The width follows from Height: 80 gives 58 by 80.
    /// </summary>
    protected override Vector2 Content(float room) => full * Height / full.Y;

    /// <summary>
    /// Scales by the height alone and centres the result in whatever width it was given.
    /// </summary>
    protected override void Draw(SKCanvas c, Vector2 size) =>
        BannerArt.Draw(c, (size.X - full.X * size.Y / full.Y) / 2, 0, size.Y / full.Y, Standard);
}
