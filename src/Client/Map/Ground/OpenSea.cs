using System.Numerics;

namespace Vardholm.Client;

/// <summary>Water under and between the regions, as far as one can see.</summary>
static class OpenSea
{
    const int Cells = 40;
    const float Step = 50,
        Height = -.08f;

    /// <summary>Around the origin; it is drawn where the camera is.</summary>
    public static Mesh Make()
    {
        const int row = Cells + 1;
        var corners = new GroundVertex[row * row];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = new(
                new((i % row - Cells / 2) * Step, Height, (i / row - Cells / 2) * Step),
                new(255, 255, 255, 255),
                new(new Vector3(0, .5f, 1), 0)
            );
        var triangles = new List<ushort>();
        for (int i = 0; i < Cells * Cells; i++)
        {
            int a = i / Cells * row + i % Cells,
                b = a + row;
            triangles.AddRange([(ushort)a, (ushort)b, (ushort)(a + 1), (ushort)(a + 1), (ushort)b, (ushort)(b + 1)]);
        }
        return Mesh.Of<GroundVertex>(corners, [.. triangles]);
    }
}
