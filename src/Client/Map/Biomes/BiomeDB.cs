namespace Vardholm.Client;

/// <summary>All kinds of country. The biome code of a region is an index into <paramref name="biomes"/>.</summary>
public sealed record BiomeDB(BiomeSO baseBiome, IReadOnlyList<BiomeSO> biomes)
{
    public BiomeSO GetBiomesFromID(int id) => id >= 0 && id < biomes.Count ? biomes[id] : baseBiome;
}
