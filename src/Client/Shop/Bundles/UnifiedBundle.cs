using SkiaSharp;

namespace Vardholm.Client;

/// <summary>How a bundle looks. The server's settings name it and say what it holds.</summary>
public sealed class UnifiedBundle
{
    public static readonly IReadOnlyList<UnifiedBundle> All = Json.Read<UnifiedBundle[]>(Assets.Bytes("Bundles"));

    public BundleType Type;

    /// <summary>Key of its title.</summary>
    public string Name = "";

    /// <summary>Key of a description; empty when the list of its goods says enough.</summary>
    public string Desc = "";
    public string UIGIcon = "bundle";
    public string BackgroundDetailColor = "";

    /// <summary>Of its product in the store.</summary>
    public string IAPName = "";
    public string TrackingKey = "";

    /// <summary>The light behind it.</summary>
    public Ramp Light => SKColor.TryParse(BackgroundDetailColor, out var color) ? Ramp.Of(color) : Theme.Lacquer;
}
