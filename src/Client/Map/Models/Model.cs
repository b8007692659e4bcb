using System.Numerics;

namespace Vardholm.Client;

/// <summary>A finished low-poly model: plain triangles whose colours already hold the shade that their neighbours cast on them.</summary>
/// <param name="Outlines">For each part a few outermost points. Pushed along the light they give its shadow.</param>
public sealed record Model(string Name, ModelVertex[] Vertices, Vector3[][] Outlines)
{
    Mesh? mesh;

    public static readonly Model Empty = new("", [], []);

    /// <summary>From the vertical axis to the farthest vertex.</summary>
    public float Radius { get; } = Vertices.Select(v => new Vector2(v.Point.X, v.Point.Z).Length()).DefaultIfEmpty().Max();

    /// <summary>For the material "moving": lit where it stands.</summary>
    public Mesh Mesh => mesh ??= Engine.Mesh.Of<ModelVertex>(Vertices);
}
