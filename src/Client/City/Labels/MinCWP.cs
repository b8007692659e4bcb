/*
 * Shows the crest and, if the info carries a banner, the court beside it. Refresh switches the
 * court on or off, and Content adds its width only while it is active.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The crest alone. On the small map the banner of a court stands beside it.</summary>
public sealed class MinCWP : CityWorldPanel
{
    readonly CityMinimapSetup court = new();

    public MinCWP() => Add(court);

    protected override void Refresh()
    {
        court.SetGlowUpCity(info.etendard != null);
        if (info.etendard == null)
            return;
        // setEtendard replaces the whole standard, rim included, so the contour colour must be set
        // after it.
        court.setEtendard(info.etendard);
        court.setContourColor(info.color);
    }

    protected override Vector2 Content(float room) => new(CrestSize + (court.Active ? court.Measure().X : 0), CrestSize);

    protected override void Place(Vector2 size)
    {
        base.Place(size);
        court.Arrange(SKRect.Create(CrestSize - 4, -4, court.Measure().X, court.Measure().Y));
    }
}
