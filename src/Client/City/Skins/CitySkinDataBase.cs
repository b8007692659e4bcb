using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Says what stands for a city, on the map and in pictures, and keeps the pictures made of it.</summary>
public sealed class CitySkinDataBase() : ContentGroup("CitySkinScriptable", 6)
{
    /// <summary>How much of a skin's colour its walls take on.</summary>
    const float dye = .6f;

    readonly Dictionary<string, SKImage> citySkinTextures = [];
    bool _hasSendExceptionOnSlack;

    /// <summary>The catalogue by skin id; it may have gaps.</summary>
    public CitySkinSO?[] skins { get; private set; } = [defaultCitySkin];

    /// <summary>A skin as it is delivered.</summary>
    sealed class Delivered
    {
        public int id { get; init; }
        public string skinName { get; init; } = "";
        public string skinBgColor { get; init; } = "";
    }

    protected override void Apply(IReadOnlyList<ContentFile> files)
    {
        UIEventManager.TriggerEvent(Events.CitySkinStatus, "started");
        List<Delivered> delivered =
        [
            .. files.Where(file => file.IsText).SelectMany(file => Json.Read<Delivered[]>(file.Data)).Where(skin => skin.id >= 0),
        ];
        var all = new CitySkinSO?[delivered.Select(skin => skin.id + 1).Append(0).Max()];
        foreach (var skin in delivered)
            all[skin.id] = Make(skin);
        skins = all;
        UIEventManager.TriggerEvent(Events.CitySkinStatus, "complete");
    }

    /// <summary>The first skin is the usual one; the others build the same cities of other stone and adorn them.</summary>
    static CitySkinSO Make(Delivered skin)
    {
        var color = SKColor.TryParse(skin.skinBgColor, out var known) ? known : Theme.Walnut.Mid;
        if (skin.id == 0)
            return new(skin.skinName, defaultCitySkin.cities, defaultCitySkin.lodCity) { skinBgColor = color };
        var stone = new Vector3(color.Red, color.Green, color.Blue);
        var tint = Vector3.Lerp(Vector3.One, stone / MathF.Max(stone.X, MathF.Max(stone.Y, stone.Z)), dye);
        var cities = defaultCitySkin.cities.Chunk(CityModels.Steps).SelectMany(Built);
        return new(skin.skinName, [.. cities], defaultCitySkin.lodCity.Dyed(tint, $"{skin.id}"), skin.id) { skinBgColor = color };

        IEnumerable<MeshSO> Built(MeshSO[] look)
        {
            var ornaments = SkinOrnaments.Make(skin.id, look[0].lodMesh[0].Radius);
            return look.Select(city => new MeshSO(
                $"{city.name} {skin.id}",
                [.. city.lodMesh.Select(model => Adorned(model.Rebuilt(tint), ornaments))]
            ));
        }
    }

    static Model Adorned(Model city, Model? ornaments) => ornaments == null ? city : city.With(ornaments);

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
            null or { isNeutral: true } => defaultNeutralSkin.GetMeshSOFromLevel(cityData?.level ?? 1, lod),
            _ => SkinOrDefault(skin).GetMeshSOFromLevel(cityData.level, lod),
        };

    /// <summary>What draws a city under its present owner.</summary>
    public MeshSO GetMeshSO(CityData city, bool lod = false) => GetMeshSOFromSkinAndLevel(city.GetPlayer?.citySkinFamily ?? 0, city, lod);

    public MeshSO GetMaxMeshSOFromSkin(int skin) => SkinOrDefault(skin).cities[^1];

    public MeshSO GetMinMeshSOFromSkin(int skin) => SkinOrDefault(skin).cities[0];

    public MeshSO GetMeshSOFromTemples() => MapArt.RuinedTemple;

    CitySkinSO SkinOrDefault(int skin)
    {
        if (skins.ElementAtOrDefault(skin) is { } known)
            return known;
        if (IsLoaded)
            SendSlackException($"No city skin {skin} among {skins.Length}");
        return defaultCitySkin;
    }

    /// <summary>Once a run: the same city asks again in every picture.</summary>
    void SendSlackException(string msg)
    {
        if (!_hasSendExceptionOnSlack)
            hub.httpService.SendSlackError(msg);
        _hasSendExceptionOnSlack = true;
    }

    public bool IsTextureAlreadyGenerated(string name) => citySkinTextures.ContainsKey(name);

    public SKImage GetGeneratedTexture(string name) => citySkinTextures[name];

    /// <summary>The first picture of a name stays.</summary>
    public void AddGeneratedTexture(string name, SKImage texture) => citySkinTextures.Add(name, texture);
}
