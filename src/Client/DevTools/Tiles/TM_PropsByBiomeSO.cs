namespace Vardholm.Client;

/// <summary>The props to compose a biome's tiles with.</summary>
public sealed record TM_PropsByBiomeSO(string biomeName, BiomeSO biome)
{
    public IReadOnlyList<MeshSO> Props { get; } = [.. TileLayouts.Props(biome.assetList.OrderBy(asset => asset.min))];

    public static IReadOnlyList<TM_PropsByBiomeSO> All() =>
        [.. MapArt.Biomes.biomes.Distinct().Select(biome => new TM_PropsByBiomeSO(biome.name, biome))];
}
