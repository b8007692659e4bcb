using System.Numerics;

namespace Vardholm.Client;

/// <summary>A low-poly model: plain triangles whose colours already hold the shade that their neighbours cast on them.</summary>
/// <param name="Radius">From the vertical axis to the farthest vertex.</param>
/// <param name="Outlines">For each part a few outermost points. Pushed along the light they give its shadow.</param>
/// <param name="baked">Shading takes long: it waits until the model is to be seen.</param>
public sealed record Model(string Name, float Radius, Vector3[][] Outlines, Lazy<ModelVertex[]> baked)
{
    Mesh? mesh;

    public ModelVertex[] Vertices => baked.Value;

    /// <summary>The same of another colour. What shows whose it is stays.</summary>
    public Model Dyed(Vector3 tint) =>
        new(Name, Radius, Outlines, new Lazy<ModelVertex[]>(() => [.. Vertices.Select(v => v with { Color = Dye(v.Color, tint) })]));

    static Rgba Dye(Rgba own, Vector3 tint) => own.A == 0 ? own : new Rgba(new Vector3(own.R, own.G, own.B) * tint / 255, own.A / 255f);

    /// <summary>For the material "moving": lit where it stands.</summary>
    public Mesh Mesh => mesh ??= Engine.Mesh.Of<ModelVertex>(Vertices);
}
