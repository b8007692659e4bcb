using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vardholm.Engine;

/// <summary>
/// Triangles for the world. A renderer uploads them when they are first drawn and they never change after that, except for <see cref="Tint"/>.
/// A mesh that comes and goes is disposed of by its owner; others live as long as the program.
/// </summary>
public sealed class Mesh : IDisposable
{
    readonly byte[] vertices;
    readonly Lazy<(Vector3, float)> bounds;

    Mesh(ReadOnlySpan<byte> data, VertexPart[] layout, ushort[]? triangles)
    {
        Layout = layout;
        Stride = layout.Sum(p => p.Size);
        Triangles = triangles;
        vertices = data.ToArray();
        bounds = new(Enclose);
    }

    /// <summary>Vertices of any kind. Without <paramref name="triangles"/> every three of them are one, and their number has no limit.</summary>
    public static Mesh Of<T>(ReadOnlySpan<T> vertices, ushort[]? triangles = null, Rgba[]? tint = null)
        where T : unmanaged, IVertex
    {
        var mesh = new Mesh(MemoryMarshal.AsBytes(vertices), T.Layout, triangles) { Tint = tint };
        if (mesh.Stride != Unsafe.SizeOf<T>())
            throw new ArgumentException($"The layout of {typeof(T).Name} does not cover its fields");
        return mesh;
    }

    public ReadOnlySpan<byte> Vertices => vertices;
    public IReadOnlyList<VertexPart> Layout { get; }
    public int Stride { get; }
    public ushort[]? Triangles { get; }

    /// <summary>Corners of all triangles: what a range of <see cref="IRenderer.Draw(Mesh, Material, int, int)"/> counts.</summary>
    public int Corners => Triangles?.Length ?? vertices.Length / Stride;

    /// <summary>One more colour for each vertex, the only thing that may be replaced later.</summary>
    public Rgba[]? Tint
    {
        get;
        set
        {
            if (value != null && value.Length != vertices.Length / Stride)
                throw new ArgumentException("One tint for each vertex");
            field = value;
            TintVersion++;
        }
    }
    public int TintVersion { get; private set; }

    /// <summary>The sphere around all points.</summary>
    public Vector3 Centre => bounds.Value.Item1;
    public float Radius => bounds.Value.Item2;

    /// <summary>What the renderer keeps of this mesh. Only the renderer touches it.</summary>
    public IDisposable? Copy { get; set; }

    /// <summary>Call it on the frame's thread.</summary>
    public void Dispose()
    {
        Copy?.Dispose();
        Copy = null;
    }

    /// <summary>Every layout begins with the point.</summary>
    Vector3 Point(int vertex) => MemoryMarshal.Read<Vector3>(vertices.AsSpan(vertex * Stride));

    (Vector3, float) Enclose()
    {
        int count = vertices.Length / Stride;
        if (count == 0)
            return default;
        Vector3 low = Point(0),
            high = low;
        for (int i = 1; i < count; i++)
            (low, high) = (Vector3.Min(low, Point(i)), Vector3.Max(high, Point(i)));
        var middle = (low + high) / 2;
        float far = 0;
        for (int i = 0; i < count; i++)
            far = MathF.Max(far, Vector3.DistanceSquared(middle, Point(i)));
        return (middle, MathF.Sqrt(far));
    }
}
