using System.Numerics;
using System.Runtime.InteropServices;

namespace Vardholm.Client;

/// <summary>A tile's corner of the ground.</summary>
/// <param name="Light">Sunlight left by hills, sky left by slopes and woods, depth of the water.</param>
/// <param name="Kind">Height of mountains, noise, water, prop id / 1000.</param>
[StructLayout(LayoutKind.Sequential)]
readonly record struct GroundVertex(Vector3 Point, Rgba Light, Rgba Kind) : IVertex
{
    public static VertexPart[] Layout { get; } =
    [new(VertexSlot.Point, VertexForm.Float3), new(VertexSlot.Extra, VertexForm.Unit4), new(VertexSlot.Color, VertexForm.Unit4)];
}
