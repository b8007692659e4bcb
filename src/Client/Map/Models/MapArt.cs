namespace Vardholm.Client;

/// <summary>All models of the map, each made once when it is first needed.</summary>
public static class MapArt
{
    static readonly Lazy<BiomeDB> biomes = new(BiomeMaker.Make);
    static readonly Lazy<CitySkinSO> city = new(() => CitySkin("city", CityModels.Count)),
        neutral = new(() => new("neutral", [Cities.cities[1]], Cities.lodCity));
    static readonly Lazy<MeshSO[]> temples = new(() => [Same(TempleModels.Ruin()), Same(TempleModels.Friendly()), Same(TempleModels.Hostile())]);
    static readonly Lazy<MeshSO[]> camps = new(() => [.. Enumerable.Range(0, 3).Select(tier => Same(CampModels.Make(tier)))]);
    static readonly Lazy<MeshSO> bridge = new(() => Same(ObjectModels.Bridge())),
        army = new(() => Same(ObjectModels.Army())),
        treasure = new(() => Same(ObjectModels.Treasure())),
        star = new(() => Same(ObjectModels.Star()));

    public static BiomeDB Biomes => biomes.Value;

    /// <summary>The skin that everybody has.</summary>
    public static CitySkinSO Cities => city.Value;

    /// <summary>Villages that nobody rules.</summary>
    public static CitySkinSO Villages => neutral.Value;
    public static MeshSO RuinedTemple => temples.Value[0];
    public static MeshSO FriendlyTemple => temples.Value[1];
    public static MeshSO HostileTemple => temples.Value[2];

    /// <summary>Of marauders, the weakest first.</summary>
    public static IReadOnlyList<MeshSO> Camps => camps.Value;
    public static MeshSO Bridge => bridge.Value;
    public static MeshSO Army => army.Value;
    public static MeshSO Treasure => treasure.Value;
    public static MeshSO Star => star.Value;

    /// <summary>Makes everything now: to be called on another thread, before the map is shown.</summary>
    public static bool Prepare()
    {
        Parallel.Invoke(
            () => _ = Villages,
            () => _ = Biomes,
            () => _ = temples.Value,
            () => _ = camps.Value,
            () => _ = (bridge.Value, army.Value, treasure.Value, star.Value),
            () => _ = NoisePicture.Image
        );
        return true;
    }

    static CitySkinSO CitySkin(string name, int looks)
    {
        var far = Same(CityModels.MakeFar());
        MeshSO[] cities =
        [
            .. ParallelEnumerable.Range(0, looks).AsOrdered().Select(i => new MeshSO(name + i, CityModels.Make(i, true), CityModels.Make(i, false))),
        ];
        return new(name, cities, far);
    }

    static MeshSO Same(Model model) => new(model.Name, model, model);
}
