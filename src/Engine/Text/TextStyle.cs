using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>How a text looks. Fill2 makes a vertical gradient; Edge draws a dark rim for text on colour or on the map.</summary>
public readonly record struct TextStyle(Face Face, float Size, SKColor Fill, SKColor? Fill2 = null, SKColor? Edge = null, float EdgeWidth = 0)
{
    public TextStyle At(float size) => this with { Size = size };

    public TextStyle In(SKColor c) => this with { Fill = c, Fill2 = null };
}
