using System.Numerics;
using System.Runtime.InteropServices;

namespace Vardholm.Engine;

/// <summary>A struct that may be a vertex: it tells what its fields are to the shaders, in their order, the point first.</summary>
public interface IVertex
{
    static abstract VertexPart[] Layout { get; }
}

public readonly record struct VertexPart(VertexSlot Slot, VertexForm Form)
{
    public int Size => Form == VertexForm.Float3 ? 12 : 4;
}

/// <summary>The number of the shader input. Extra is the normal in most shaders, Tint is <see cref="Mesh.Tint"/>.</summary>
public enum VertexSlot
{
    Point,
    Extra,
    Color,
    Tint,
}

public enum VertexForm
{
    Float3,
    Unit4, // four bytes from 0 to 1
    Signed4, // four bytes from -1 to 1
}

/// <summary>For all that stands still: the light is already in the colour. Alpha is the opacity, or how far the wind moves the vertex.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct LitVertex(Vector3 Point, Rgba Color) : IVertex
{
    public static VertexPart[] Layout { get; } = [new(VertexSlot.Point, VertexForm.Float3), new(VertexSlot.Color, VertexForm.Unit4)];
}

/// <summary>For models that are lit while they are drawn. A colour with alpha 0 takes the colour of the team.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct ModelVertex(Vector3 Point, Normal Normal, Rgba Color) : IVertex
{
    public static VertexPart[] Layout { get; } =
    [new(VertexSlot.Point, VertexForm.Float3), new(VertexSlot.Extra, VertexForm.Signed4), new(VertexSlot.Color, VertexForm.Unit4)];
}

/// <summary>A direction in four bytes, and how far the wind moves the vertex.</summary>
public readonly record struct Normal(sbyte X, sbyte Y, sbyte Z, sbyte Sway)
{
    public Normal(Vector3 direction, float sway = 0)
        : this(Byte(direction.X), Byte(direction.Y), Byte(direction.Z), Byte(sway)) { }

    public Vector3 Direction => new Vector3(X, Y, Z) / 127;

    static sbyte Byte(float value) => (sbyte)MathF.Round(Math.Clamp(value, -1, 1) * 127);
}
