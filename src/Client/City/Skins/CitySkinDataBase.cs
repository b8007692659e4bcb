using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Says what stands for a city, on the map and in pictures, and keeps the pictures made of it.</summary>
public sealed class CitySkinDataBase : Component
{
    readonly Dictionary<string, SKImage> citySkinTextures = [];

    /// <summary>The catalogue by skin id; it may have gaps.</summary>
    public CitySkinSO?[] skins { get; private set; } = [];

    static CitySkinSO defaultCitySkin => MapArt.Cities;
    static CitySkinSO defaultNeutralSkin => MapArt.Villages;

    /// <summary>What draws a city.</summary>
    /// <param name="skin">The owner's family of skins; 0 for nobody's city.</param>
    /// <param name="lod">From far away. Temples look the same from everywhere.</param>
    public MeshSO GetMeshSOFromSkinAndLevel(int skin, CityData? cityData, bool lod) =>
        cityData switch
        {
            { isTemple: true, isNeutral: true } => MapArt.RuinedTemple,
            { isTemple: true } => cityData.GetPlayer is { IsInMyClan: true } ? MapArt.FriendlyTemple : MapArt.HostileTemple,
            null or { isNeutral: true } => defaultNeutralSkin.GetMeshSOFromLevel(1, lod),
            _ => SkinOrDefault(skin).GetMeshSOFromLevel(cityData.level, lod),
        };

    /// <summary>What draws a city under its present owner.</summary>
    public MeshSO GetMeshSO(CityData city, bool lod = false) => GetMeshSOFromSkinAndLevel(city.GetPlayer?.citySkinFamily ?? 0, city, lod);

    public MeshSO GetMaxMeshSOFromSkin(int skin) => SkinOrDefault(skin).cities[^1];

    public MeshSO GetMinMeshSOFromSkin(int skin) => SkinOrDefault(skin).cities[0];

    public MeshSO GetMeshSOFromTemples() => MapArt.RuinedTemple;

    CitySkinSO SkinOrDefault(int skin) => skins.ElementAtOrDefault(skin) ?? defaultCitySkin;

    public bool IsTextureAlreadyGenerated(string name) => citySkinTextures.ContainsKey(name);

    public SKImage GetGeneratedTexture(string name) => citySkinTextures[name];

    /// <summary>The first picture of a name stays.</summary>
    public void AddGeneratedTexture(string name, SKImage texture) => citySkinTextures.Add(name, texture);
}
