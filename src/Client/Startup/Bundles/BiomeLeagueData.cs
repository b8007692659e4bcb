namespace Vardholm.Client;

/// <summary>The kinds of country as flat art knows them; the number is the biome code of a region.</summary>
public enum Biomes
{
    middle = 1,
    south = 2,
    north = 3,
    none = 4,
}

/// <summary>Flat art of the countries that a league plays in.</summary>
public sealed class BiomeLeagueData
{
    public BiomeData middleBiome { get; } = new(Biomes.middle);
    public BiomeData southBiome { get; } = new(Biomes.south);
    public BiomeData northBiome { get; } = new(Biomes.north);

    public BiomeData? this[Biomes biome] =>
        biome switch
        {
            Biomes.middle => middleBiome,
            Biomes.south => southBiome,
            Biomes.north => northBiome,
            _ => null,
        };
}
