using SkiaSharp;

namespace Vardholm.Client;

/// <summary>What an event changes on the map: for each biome by name, the colours of its ground that differ from the usual ones.</summary>
public sealed class MapContentScriptable(Dictionary<string, Dictionary<string, string>> themes)
{
    readonly Lazy<BiomeDB> biomes = new(() => new(Themed(MapArt.Biomes.baseBiome, themes), [.. MapArt.Biomes.biomes.Select(b => Themed(b, themes))]));

    /// <summary>Made when the map first asks, on whatever thread that is, since the usual biomes take their time.</summary>
    public BiomeDB eventBiome => biomes.Value;

    static BiomeSO Themed(BiomeSO biome, Dictionary<string, Dictionary<string, string>> themes)
    {
        if (!themes.TryGetValue(biome.name, out var colours))
            return biome;
        var usual = biome.regionMatValues;
        return biome with
        {
            regionMatValues = usual with
            {
                grassColor = Colour(nameof(usual.grassColor), usual.grassColor),
                lightGrassColor = Colour(nameof(usual.lightGrassColor), usual.lightGrassColor),
                forestColor = Colour(nameof(usual.forestColor), usual.forestColor),
                fieldColor = Colour(nameof(usual.fieldColor), usual.fieldColor),
                earthColor = Colour(nameof(usual.earthColor), usual.earthColor),
                beachColor = Colour(nameof(usual.beachColor), usual.beachColor),
                baseMountainColor = Colour(nameof(usual.baseMountainColor), usual.baseMountainColor),
                mountainColor = Colour(nameof(usual.mountainColor), usual.mountainColor),
                snowColor = Colour(nameof(usual.snowColor), usual.snowColor),
                waterColor = Colour(nameof(usual.waterColor), usual.waterColor),
            },
        };

        SKColor Colour(string name, SKColor or) => SKColor.TryParse(colours.GetValueOrDefault(name), out var found) ? found : or;
    }
}
