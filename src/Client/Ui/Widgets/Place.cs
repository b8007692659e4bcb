using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The picture of a city or a temple in its landscape.</summary>
public sealed class Place : Stack
{
    public Place(string building = "place-city") => Building = building;

    public string Building
    {
        get;
        set => Set(ref field, value);
    }

    public bool Dusk
    {
        get;
        set => Set(ref field, value);
    }

    protected override void Draw(SKCanvas c, Vector2 size) => Scenery.Place(c, SKRect.Create(size.X, size.Y), Building, Dusk);
}
