using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The map as an event shows it: the usual things in other colours.</summary>
public sealed class MapContentScriptable(MapTheme theme, SKImage? noise = null)
{
    readonly Lazy<BiomeDB> biomes = new(() => MakeBiomes(theme.biomes, noise));

    /// <summary>Made when the map first asks, on whatever thread that is, since the usual biomes take their time.</summary>
    public BiomeDB eventBiome => biomes.Value;

    public MeshSO bridgeMesh => field ??= Dyed(MapArt.Bridge, theme.bridge);

    /// <summary>The treasure that holds the event's currency.</summary>
    public MeshSO currency3DRecolter => field ??= Dyed(MapArt.Treasure, theme.treasure);

    static BiomeDB MakeBiomes(Dictionary<string, MapTheme.BiomeTheme> themes, SKImage? noise)
    {
        var usual = MapArt.Biomes;
        return new(Themed(usual.baseBiome), [.. usual.biomes.Select(Themed)]);

        BiomeSO Themed(BiomeSO biome) => themes.TryGetValue(biome.name, out var theme) ? Apply(theme, noise, biome) : biome;
    }

    static BiomeSO Apply(MapTheme.BiomeTheme theme, SKImage? noise, BiomeSO biome)
    {
        // A tree that stands on many tiles stays one model.
        var dyed = theme.props.Count == 0 ? [] : new Dictionary<MeshSO, MeshSO>();
        return biome with
        {
            regionMatValues = Ground(theme.ground, biome.regionMatValues) with
            {
                snowThreshold = theme.snowThreshold ?? biome.regionMatValues.snowThreshold,
                lightMult = theme.lightMult,
                noise = noise,
            },
            assetList = [.. biome.assetList.Select(asset => asset.pve ? asset : asset with { tileProp = Props(asset.tileProp) })],
            crags = [.. biome.crags.Select(Prop)],
            psList = Dye(theme.air) is { } air ? [.. biome.psList.Select(effect => effect.Dyed(air))] : biome.psList,
        };

        TilePropsSO? Props(TilePropsSO? props) =>
            props == null ? null : new([.. props.tilePreset.Select(preset => preset with { mesh = Prop(preset.mesh) })]);

        MeshSO Prop(MeshSO mesh)
        {
            if (!theme.props.TryGetValue(mesh.name, out var dye))
                return mesh;
            return dyed.TryGetValue(mesh, out var known) ? known : dyed[mesh] = Dyed(mesh, dye);
        }
    }

    static RegionValues Ground(Dictionary<string, string> colours, RegionValues usual)
    {
        return usual with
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
            waveColor = Colour(nameof(usual.waveColor), usual.waveColor),
        };

        SKColor Colour(string name, SKColor or) => SKColor.TryParse(colours.GetValueOrDefault(name), out var found) ? found : or;
    }

    static MeshSO Dyed(MeshSO mesh, float[] factors) => Dye(factors) is { } dye ? mesh.Dyed(dye, "event") : mesh;

    static Vector3? Dye(float[] factors) => factors is [var red, var green, var blue] ? new(red, green, blue) : null;
}
