using System.Numerics;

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

/// <summary>The banner that drops onto a chosen target.</summary>
public sealed class TargetCityScript(Vector3 place) : Component
{
    public readonly Vector3 place = place;
    public readonly Curve curve = Curve.EaseInOut;
    public readonly float duration = .4f;

    public void OnUpdate(float value) { }

    public void OnFinished(float value) => Node.Destroy();
}

/// <summary>What is to be seen at a city while levels are bought.</summary>
public sealed class LvlUpFxScript : Component
{
    public static LvlUpFxScript Make()
    {
        var made = new LvlUpFxScript();
        _ = new Node { Components = [made] };
        return made;
    }

    public void Setup(CityData city) => Node.Active = false;
}

/// <summary>One for each level bought.</summary>
public sealed class LvlUpCharge : Component
{
    public static LvlUpCharge Make()
    {
        var made = new LvlUpCharge();
        _ = new Node { Components = [made] };
        return made;
    }
}
