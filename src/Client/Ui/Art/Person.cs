using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Who a portrait shows. The numbers choose the parts.</summary>
public sealed record Person(
    SKColor Skin,
    SKColor Hair,
    SKColor Coat,
    int HairStyle = 0,
    int Beard = 0,
    int Head = 0,
    int Ears = 0,
    SKColor? Back = null
);
