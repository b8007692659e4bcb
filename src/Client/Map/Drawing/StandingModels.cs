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

    /// <param name="Copies">Where it stands; each place only moves it.</param>
    public sealed record Lit(Mesh? Standing, Mesh? Flat, float Radius);

    readonly Dictionary<(Model, Relation, Matrix4x4), (Lit Mesh, List<Matrix4x4> Places)> known = [];

    public IEnumerable<(Model Model, Lit Mesh, IReadOnlyList<Matrix4x4> Places)> All =>
        from one in known
        where one.Value.Places.Count > 0
        select (one.Key.Item1, one.Value.Mesh, (IReadOnlyList<Matrix4x4>)one.Value.Places);

    public void Clear()
    {
        foreach (var (_, places) in known.Values)
            places.Clear();
    }

    public void Add(Model model, Relation relation, Matrix4x4 place)
    {
        var at = Matrix4x4.CreateTranslation(place.Translation);
        place.Translation = default;
        if (!known.TryGetValue((model, relation, place), out var one))
            known[(model, relation, place)] = one = (Light(model, relation, place), []);
        one.Places.Add(at);
    }

    static Lit Light(Model model, Relation relation, in Matrix4x4 place)
    {
        var models = new StillModels(shadowHeight);
        models.Add(model, place, relation.Color());
        var meshes = models.Finish();
        return new(meshes.Standing, meshes.Flat, model.Radius * 2);
    }
}
