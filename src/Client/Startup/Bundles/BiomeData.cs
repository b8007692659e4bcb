using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Flat art of one kind of country. Pictures of the map's models take their time, so each is made when it is first asked for.</summary>
public sealed class BiomeData(Biomes code)
{
    BiomeSO biome => MapArt.Biomes.GetBiomesFromID((int)code);

    /// <summary>What grows on the tiles.</summary>
    public SpriteListScriptableObject props =>
        field ??= new(
            biome
                .assetList.SelectMany(asset => asset.tileProp?.tilePreset ?? [])
                .Select(preset => preset.mesh)
                .Distinct()
                .Select((mesh, i) => new SpriteListScriptableObject.SpriteAndValue(i, ModelPicture.Of(mesh, Vector3.One)))
        );

    public SKImage temple => ModelPicture.Of(MapArt.RuinedTemple, Vector3.One);

    /// <summary>The ground that a city stands on, with its village.</summary>
    public SKImage ilot => ModelPicture.Of(MapArt.Villages.cities[0], Vector3.One);
    public SKColor tileColor => biome.regionMatValues.grassColor;
    public SKColor noiseColor => biome.regionMatValues.forestColor;
}
