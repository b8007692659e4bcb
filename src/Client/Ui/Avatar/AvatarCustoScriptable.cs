using SkiaSharp;

namespace Vardholm.Client;

/// <summary>One part of an avatar or a banner.</summary>
public sealed class AvatarCustoScriptable
{
    public required string _id { get; init; }

    /// <summary>The races that it suits.</summary>
    public RaceMask race { get; init; } = RaceMask.All;
    public CustoType type { get; init; }

    /// <summary>The category: an avatar's layer × 2, or a banner's layer.</summary>
    public int targetLayerImage0 { get; init; }

    /// <summary>Where the second picture goes. Odd layers lie between the categories.</summary>
    public int targetLayerImage1 { get; init; }
    public PartPainter? image0 { get; init; }
    public PartPainter? image1 { get; init; }

    /// <summary>Of a colour part; of an avatar's part, what it gives to the whole face: skin or hair.</summary>
    public SKColor color { get; init; }

    /// <summary>Of a banner's picture: the pattern's number, or the icon's name.</summary>
    public string motif { get; init; } = "";
    public bool isEtendard { get; init; }

    /// <summary>Key of the name.</summary>
    public required string custoNameKey { get; init; }
    public string custoName => Utils.Text(custoNameKey);
}
