using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// Cities and camps: models that stand in many places in the same way. Each is lit once for each owner's colour and then only drawn in
/// other places.
/// </summary>
sealed class StandingModels
{
    /// <summary>Above those of the landscape.</summary>
    const float shadowHeight = .11f;

    readonly record struct Kind(MeshSO Thing, int Lod, Relation Relation, Matrix4x4 Pose);

    readonly Dictionary<Kind, List<Matrix4x4>> places = [];
    readonly Dictionary<Kind, StillMeshes> lit = [];

    public void Clear()
    {
        foreach (var list in places.Values)
            list.Clear();
    }

    public void Add(MeshSO thing, int lod, Relation relation, Matrix4x4 place)
    {
        var at = Matrix4x4.CreateTranslation(place.Translation);
        place.Translation = default;
        var kind = new Kind(thing, lod, relation, place);
        if (!places.TryGetValue(kind, out var list))
            places[kind] = list = [];
        list.Add(at);
    }

    /// <summary>What is to be drawn now, and where.</summary>
    public void Collect(List<(StillMeshes Meshes, List<Matrix4x4> Places)> into)
    {
        foreach (var (kind, list) in places)
            if (list.Count > 0)
                into.Add((lit.GetValueOrDefault(kind) ?? Light(kind), list));
    }

    StillMeshes Light(Kind kind)
    {
        var models = new StillModels(shadowHeight);
        if (kind.Thing.GetLodMesh(kind.Lod) is { } model)
            models.Add(model, kind.Pose, kind.Relation.Color());
        return lit[kind] = models.Finish();
    }
}
