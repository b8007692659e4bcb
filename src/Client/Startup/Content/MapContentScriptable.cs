/*
 * Derives an event's biomes, bridge and treasure from the usual ones in MapArt by applying a
 * theme's dyes and colours and the delivered pictures. Each result is made at its first request
 * and then kept, so later changes to the theme or the pictures would not show in it. Biomes go
 * through MakeBiomes, which themes the ground, props, crags and air of those that the theme names.
 * Models, there as well as for bridge and treasure, end in the Themed that takes factors, which
 * dyes first and then paints.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The map as an event shows it: the usual things in other colours.</summary>
/// <param name="pictures">By name: the noise of the ground, and those that are laid around things.</param>
public sealed class MapContentScriptable(MapTheme theme, IReadOnlyDictionary<string, SKImage> pictures)
{
    const string Noise = "noise";
    /// <summary>
    /// Lazy lets one thread make the biomes while others that ask meanwhile wait for the same
    /// result.
    /// </summary>
    readonly Lazy<BiomeDB> biomes = new(() => MakeBiomes(theme.biomes, pictures));

    /// <summary>Made when the map first asks, on whatever thread that is, since the usual biomes take their time.</summary>
    public BiomeDB eventBiome => biomes.Value;

    public MeshSO bridgeMesh => field ??= Themed(MapArt.Bridge, theme.bridge, pictures);

    /// <summary>The treasure that holds the event's currency.</summary>
    public MeshSO currency3DRecolter => field ??= Themed(MapArt.Treasure, theme.treasure, pictures);

    static BiomeDB MakeBiomes(Dictionary<string, MapTheme.BiomeTheme> themes, IReadOnlyDictionary<string, SKImage> pictures)
    {
        var usual = MapArt.Biomes;
        return new(Apply(usual.baseBiome), [.. usual.biomes.Select(Apply)]);

        // A biome that the theme does not name is passed on as the same object, unchanged.
        BiomeSO Apply(BiomeSO biome) => themes.TryGetValue(biome.name, out var theme) ? Themed(biome, theme, pictures) : biome;
    }

    static BiomeSO Themed(BiomeSO biome, MapTheme.BiomeTheme theme, IReadOnlyDictionary<string, SKImage> pictures)
    {
        // A tree that stands on many tiles stays one model.
        var dyed = new Dictionary<MeshSO, MeshSO>();
        // Worked out before the props, because Grown compares its grass colour with the usual one.
        var ground = Ground(theme.ground, biome.regionMatValues);
        return biome with
        {
            regionMatValues = ground with
            {
                snowThreshold = theme.snowThreshold ?? biome.regionMatValues.snowThreshold,
                lightMult = theme.lightMult,
                mountainElevationMultiplicator = theme.mountainElevationMultiplicator,
                noise = pictures.GetValueOrDefault(Noise),
            },
            assetList = [.. biome.assetList.Select(asset => asset.pve ? asset : asset with { tileProp = Props(asset.tileProp) })],
            crags = [.. biome.crags.Select(Prop)],
            psList = Dye(theme.air) is { } air ? [.. biome.psList.Select(effect => effect.Dyed(air))] : biome.psList,
        };

        TilePropsSO? Props(TilePropsSO? props) =>
            props == null ? null : new([.. props.tilePreset.Select(preset => preset with { mesh = Prop(preset.mesh) })]);

        // A model's own dye from the theme wins over the one Grown derives. The cache lives for
        // one biome, so the same hill can take another colour in the next.
        MeshSO Prop(MeshSO mesh) =>
            dyed.TryGetValue(mesh, out var known)
                ? known
                : dyed[mesh] = MapContentScriptable.Themed(mesh, theme.props.GetValueOrDefault(mesh.name) ?? Grown(mesh), pictures);

        // Hills are of grass, as the ground below them.
        float[] Grown(MeshSO mesh) => mesh.name.StartsWith(GroundModels.HillName) ? Ratio(ground.grassColor, biome.regionMatValues.grassColor) : [];
    }

    /// <summary>
    /// Factors that turn the usual colour into the shown one: red 150 over a usual 100 gives 1.5,
    /// and equal colours give 1, which changes nothing.
    /// </summary>
    static float[] Ratio(SKColor shown, SKColor usual) =>
        [(float)shown.Red / usual.Red, (float)shown.Green / usual.Green, (float)shown.Blue / usual.Blue];

    static RegionValues Ground(Dictionary<string, string> colours, RegionValues usual)
    {
        // Values not listed here stay as usual; the caller sets the snow threshold, light,
        // mountain height and noise on top.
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

        // A colour that is absent or cannot be parsed falls back to the usual one.
        SKColor Colour(string name, SKColor or) => SKColor.TryParse(colours.GetValueOrDefault(name), out var found) ? found : or;
    }

    /// <summary>
    /// The picture is looked up by the name of the undyed mesh, and a mesh with neither dye nor
    /// picture comes back as it is.
    /// </summary>
    static MeshSO Themed(MeshSO mesh, float[] factors, IReadOnlyDictionary<string, SKImage> pictures)
    {
        var shown = Dye(factors) is { } dye ? mesh.Dyed(dye, "event") : mesh;
        return pictures.TryGetValue(mesh.name, out var picture) ? shown.Painted(picture) : shown;
    }

    /// <summary>
    /// Exactly three factors make a dye; any other count, such as the empty array that is the
    /// theme's default, means none.
    /// </summary>
    static Vector3? Dye(float[] factors) => factors is [var red, var green, var blue] ? new(red, green, blue) : null;
}
