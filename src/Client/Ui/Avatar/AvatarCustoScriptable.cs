using SkiaSharp;

namespace Vardholm.Client;

/// <summary>One part of an avatar or a banner.</summary>
public sealed class AvatarCustoScriptable
{
    public string _id = "";
    public CustoType type;

    /// <summary>Where the pictures go: an avatar's layer × 2, or a banner's layer.</summary>
    public int targetLayerImage0;
    public int targetLayerImage1;
    public SKImage? image0;
    public SKImage? image1;
    public SKColor color;
    public bool isEtendard;
}
