using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Four values from 0 to 1 in a byte each, in the order in which the graphics library reads them.</summary>
public readonly record struct Rgba(byte R, byte G, byte B, byte A)
{
    public Rgba(Vector3 color, float a = 1)
        : this(Byte(color.X), Byte(color.Y), Byte(color.Z), Byte(a)) { }

    public static implicit operator Rgba(SKColor c) => new(c.Red, c.Green, c.Blue, c.Alpha);

    static byte Byte(float value) => (byte)MathF.Round(Math.Clamp(value, 0, 1) * 255);
}
