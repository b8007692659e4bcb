namespace Vardholm.Client;

/// <summary>The looks of a city as it grows, one for each 25 levels, and one for all of them from afar.</summary>
public sealed class CitySkinSO(string skinName, IReadOnlyList<MeshSO> cities, MeshSO lodCity)
{
    const int levelsEach = 25;

    public string skinName { get; } = skinName;
    public IReadOnlyList<MeshSO> cities { get; } = cities;
    public MeshSO lodCity { get; } = lodCity;

    public MeshSO GetMeshSOFromLevel(int level, bool lod) => lod ? lodCity : cities[Math.Clamp(level / levelsEach, 0, cities.Count - 1)];
}
