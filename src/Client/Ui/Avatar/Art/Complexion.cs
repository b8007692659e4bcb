using SkiaSharp;

namespace Vardholm.Client;

/// <summary>What the parts of a face share: the colour of skin or fur, that of hair, brows and mane, and the race.</summary>
public readonly record struct Complexion(SKColor Skin, SKColor Hair, RaceMask Race)
{
    public bool IsFemale => (Race & RaceMask.Females) != 0;
    public Ramp SkinRamp => Ramp.Of(Skin);
    public Ramp HairRamp => Ramp.Of(Hair);
}

/// <summary>Paints one layer of a portrait, in units of 200 × 200.</summary>
public delegate void PartPainter(SKCanvas c, Complexion who);
