namespace Vardholm.Client;

/// <summary>What the prop ids from <paramref name="min"/> to <paramref name="max"/> mean in a biome.</summary>
/// <param name="pve">The tile is kept free for camps and treasures.</param>
public sealed record BiomeAsset(int min, int max, bool pve, TilePropsSO? tileProp = null);
