namespace Vardholm.Client;

// What the rest of the client needs of city screens until src/Client/City has it.

public sealed class CitySkinDataBase : Component
{
    /// <summary>What stands for a city on the map.</summary>
    /// <param name="skin">The owner's family of skins.</param>
    /// <param name="lod">From far away.</param>
    public MeshSO GetMeshSOFromSkinAndLevel(int skin, CityData? city, bool lod)
    {
        if (city is { isTemple: true, isNeutral: true })
            return MapArt.RuinedTemple;
        if (city is { isTemple: true })
            return city.GetPlayer is { IsInMyClan: true } ? MapArt.FriendlyTemple : MapArt.HostileTemple;
        return city is not { isNeutral: false } ? MapArt.Villages.GetMeshSOFromLevel(1, lod) : MapArt.Cities.GetMeshSOFromLevel(city.level, lod);
    }
}

public sealed class TemplierPanelScript : Component
{
    public void Init() { }
}
