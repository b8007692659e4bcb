namespace Vardholm.Client;

/// <summary>Something that stands on the map, with one model for each level of detail. Where there is none, it is not seen from so far away.</summary>
public sealed class MeshSO(string name, params Model[] lodMesh)
{
    public string name { get; } = name;
    public IReadOnlyList<Model> lodMesh { get; } = lodMesh;

    /// <summary>To draw it on its own, in a place of its own.</summary>
    public Material material { get; init; } = new("moving");

    public Model? GetLodMesh(int lod) => lod >= 0 && lod < lodMesh.Count ? lodMesh[lod] : null;
}
