using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The colours of a biome's ground.</summary>
public sealed record RegionValues
{
    public required SKColor grassColor { get; init; }
    public required SKColor lightGrassColor { get; init; }
    public required SKColor forestColor { get; init; }
    public required SKColor fieldColor { get; init; }
    public required SKColor earthColor { get; init; }
    public required SKColor beachColor { get; init; }
    public required SKColor baseMountainColor { get; init; }
    public required SKColor mountainColor { get; init; }
    public required SKColor snowColor { get; init; }

    /// <summary>From which height on there is snow; 0 is the foot of a mountain, 1 the highest top.</summary>
    public required float snowThreshold { get; init; }

    /// <summary>How many times higher than usual the mountains stand.</summary>
    public float mountainElevationMultiplicator { get; init; } = 1;

    /// <summary>Of shallow water. The open sea looks the same everywhere, so that regions meet without a seam.</summary>
    public required SKColor waterColor { get; init; }

    /// <summary>Of the foam on the beaches.</summary>
    public SKColor waveColor { get; init; } = new(0xffedfaf5);

    /// <summary>How bright the land lies in the sun.</summary>
    public float lightMult { get; init; } = 1;

    /// <summary>Spreads the colours: broad spots in red, middle ones in green, fine ones in blue. None: the usual ones.</summary>
    public SKImage? noise { get; init; }
}
