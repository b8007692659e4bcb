namespace Vardholm.Client;

/// <summary>All models of the map.</summary>
public static class MapArt
{
    public static readonly BiomeDB Biomes = BiomeMaker.Make();

    /// <summary>The skin that everybody has.</summary>
    public static readonly CitySkinSO Cities = new("city", [.. Enumerable.Range(0, CityModels.Count).SelectMany(City)], One(CityModels.MakeFar()));

    /// <summary>The same cities while nobody rules them.</summary>
    public static readonly CitySkinSO Villages = new("village", [.. Cities.cities.Select(Unclaimed)], One(CityModels.MakeFarVillage()));
    public static readonly MeshSO RuinedTemple = Temple(TempleModels.Ruin),
        FriendlyTemple = Temple(TempleModels.Friendly),
        HostileTemple = Temple(TempleModels.Hostile);

    /// <summary>Of marauders, the weakest first.</summary>
    public static readonly IReadOnlyList<MeshSO> Camps = [.. Enumerable.Range(0, 3).Select(Camp)];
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

    /// <summary>A look in all its steps.</summary>
    static IEnumerable<MeshSO> City(int look) =>
        CityModels.Make(look, true).Zip(CityModels.Make(look, false), (fine, simple) => new MeshSO(fine.Name, fine, simple));

    static MeshSO Unclaimed(MeshSO city) => new($"free {city.name}", [.. city.lodMesh.Select(model => model.Unclaimed(CityModels.Unruled))]);

    static MeshSO Camp(int tier)
    {
        var near = CampModels.Make(tier, true);
        return new(near.Name, near, near, CampModels.Make(tier, false));
    }

    static MeshSO One(Model model) => new(model.Name, model);

    /// <summary>Larger from afar, like the cities.</summary>
    static MeshSO Temple(Func<float, Model> make)
    {
        var near = make(1);
        return new(near.Name, near, near, near, make(CityModels.FarSize));
    }
}
