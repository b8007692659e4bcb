namespace Vardholm.Client;

/// <summary>All models of the map.</summary>
public static class MapArt
{
    public static readonly BiomeDB Biomes = BiomeMaker.Make();

    /// <summary>The skin that everybody has.</summary>
    public static readonly CitySkinSO Cities = new("city", [.. Enumerable.Range(0, CityModels.Count).Select(City)], One(CityModels.MakeFar()));

    /// <summary>Villages that nobody rules.</summary>
    public static readonly CitySkinSO Villages = new("village", [Cities.cities[1]], One(CityModels.MakeFarVillage()));
    public static readonly MeshSO RuinedTemple = Temple(TempleModels.Ruin),
        FriendlyTemple = Temple(TempleModels.Friendly),
        HostileTemple = Temple(TempleModels.Hostile);

    /// <summary>Of marauders, the weakest first.</summary>
    public static readonly IReadOnlyList<MeshSO> Camps = [.. Enumerable.Range(0, 3).Select(tier => One(CampModels.Make(tier)))];
    public static readonly MeshSO Bridge = One(ObjectModels.Bridge()),
        Army = new("army", ObjectModels.Army(), ObjectModels.FarArmy()),
        Treasure = One(ObjectModels.Treasure()),
        Star = One(ObjectModels.Star());

    /// <summary>Shades and paints what takes long now: to be called on another thread, before the map is seen.</summary>
    public static bool Prepare()
    {
        MeshSO[] large = [.. Cities.cities, Cities.lodCity, Villages.lodCity, RuinedTemple, FriendlyTemple, HostileTemple, .. Camps, Bridge, Star];
        Parallel.ForEach(large.SelectMany(thing => thing.lodMesh).Distinct(), model => _ = model.Vertices);
        Parallel.ForEach(Camps, camp => _ = ModelPicture.Of(camp, Relation.Own.Color()));
        _ = NoisePicture.Image;
        return true;
    }

    static MeshSO City(int look) => new($"city{look}", CityModels.Make(look, true), CityModels.Make(look, false));

    static MeshSO One(Model model) => new(model.Name, model);

    /// <summary>Larger from afar, like the cities.</summary>
    static MeshSO Temple(Func<float, Model> make)
    {
        var near = make(1);
        return new(near.Name, near, near, near, make(CityModels.FarSize));
    }
}
