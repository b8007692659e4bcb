using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>What takes a colour over its own: white leaves it as it is.</summary>
public interface ITinted
{
    SKColor Tint { get; set; }
}
