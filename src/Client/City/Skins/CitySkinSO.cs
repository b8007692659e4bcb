using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The looks of a city as it grows, one for each five levels, and one for all of them from afar. Every 25 levels it is built anew.</summary>
/// <param name="id">Also its place in the catalogue.</param>
public sealed class CitySkinSO(string name, IReadOnlyList<MeshSO> cities, MeshSO lodCity, int id = 0)
{
    const int levelsEach = 5;

    public int id { get; } = id;

    /// <summary>In the player's language where the name is known by a key.</summary>
    public string skinName => Utils.Text(name);
    public IReadOnlyList<MeshSO> cities { get; } = cities;
    public MeshSO lodCity { get; } = lodCity;

    /// <summary>Behind its picture in lists.</summary>
    public SKColor skinBgColor { get; init; } = Theme.Walnut.Mid;

    public MeshSO GetMeshSOFromLevel(int level, bool lod) => lod ? lodCity : cities[Math.Clamp(level / levelsEach, 0, cities.Count - 1)];
}
