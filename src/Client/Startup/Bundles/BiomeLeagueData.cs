using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The kinds of country as flat art knows them; the number is the biome code of a region.</summary>
public enum Biomes
{
    middle = 1,
    south = 2,
    north = 3,
    none = 4,
}

/// <summary>Flat art of one kind of country.</summary>
public sealed record BiomeData(SpriteListScriptableObject props, SKImage temple, SKImage ilot, SKColor tileColor, SKColor noiseColor);

/// <summary>Flat art of the countries that a league plays in.</summary>
public sealed record BiomeLeagueData(BiomeData middleBiome, BiomeData southBiome, BiomeData northBiome)
{
    /// <summary>Pictures of the map's own models.</summary>
    public static BiomeLeagueData OfMap() => new(Of(Biomes.middle), Of(Biomes.south), Of(Biomes.north));

    public BiomeData? this[Biomes biome] =>
        biome switch
        {
            Biomes.middle => middleBiome,
            Biomes.south => southBiome,
            Biomes.north => northBiome,
            _ => null,
        };

    static BiomeData Of(Biomes code)
    {
        var biome = MapArt.Biomes.GetBiomesFromID((int)code);
        var props = biome.assetList.SelectMany(asset => asset.tileProp?.tilePreset ?? []).Select(preset => preset.mesh).Distinct();
        var ground = biome.regionMatValues;
        return new(
            new(props.Select((mesh, i) => new SpriteListScriptableObject.SpriteAndValue(i, ModelPicture.Of(mesh, Vector3.One)))),
            ModelPicture.Of(MapArt.RuinedTemple, Vector3.One),
            ModelPicture.Of(MapArt.Villages.cities[0], Vector3.One),
            ground.grassColor,
            ground.forestColor
        );
    }
}
