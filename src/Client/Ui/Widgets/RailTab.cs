/*
 * Lays an icon and a counter on a disc whose wanted diameter and colour both follow Chosen, which
 * comes from TabButton.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A tab of the <see cref="Rail"/>: a medallion, the chosen one larger and of lacquer.</summary>
public sealed class RailTab : TabButton
{
    const float Small = 72,
        Large = 88;

    readonly Icon icon;

    public RailTab(string icon)
    {
        Add(this.icon = new Icon(icon));
        Add(Badge);
    }

    float Diameter => Chosen ? Large : Small;

    protected override Vector2 Content(float room) => new(Diameter);

    protected override void Place(Vector2 size)
    {
        // Inset by 17% of the diameter on each side, which leaves the icon 66% of it: about 58 of
        // 88 when chosen, 47.5 of 72 otherwise.
        icon.Arrange(SKRect.Create(size.X, size.Y).Grown(-Diameter * .17f));
        var counter = Badge.Measure();
        // Overhangs the upper right corner by 8; a wider counter grows to the left.
        Badge.Arrange(SKRect.Create(size.X - counter.X + 8, -8, counter.X, counter.Y));
    }

    protected override void Ground(SKCanvas c, Vector2 size, State state, byte alpha) =>
        Fittings.Disc(c, SKRect.Create(size.X, size.Y), Chosen ? Theme.Lacquer : Theme.Walnut, state, alpha);
}
