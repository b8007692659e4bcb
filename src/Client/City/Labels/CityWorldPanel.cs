/*
 * Holds what all kinds of city panel share: the crest and the info they are built from. Build is
 * the way in; it sets the crest and then lets the subclass write its own parts in Refresh.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A city's own words on the map, beginning with its crest. Each kind says more.</summary>
public abstract class CityWorldPanel : Widget
{
    protected const float CrestSize = 64;
    readonly CityCrest crest = new();

    protected CityWorldPanel() => Add(crest);

    protected CWPInfo info { get; private set; } = new();

    public void Build(CWPInfo info)
    {
        this.info = info;
        (crest.Shape, crest.Face, crest.Golden) = (info.shape, Ramp.Of(info.color), info.isMain);
        (crest.Level, crest.Icon) = (info.cityLevel, info.temple);
        // Refresh reads info, so that is stored first; Refit follows because the size depends on
        // what Refresh has written.
        Refresh();
        Refit();
    }

    protected abstract void Refresh();

    public virtual void UpdateLastKnowArmy(string value) { }

    protected override Vector2 Content(float room) => new(CrestSize);

    protected override void Place(Vector2 size) => crest.Arrange(SKRect.Create(CrestSize, CrestSize));
}
