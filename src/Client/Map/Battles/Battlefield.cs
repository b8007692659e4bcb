using System.Numerics;

namespace Vardholm.Client;

/// <summary>Where a battle is fought, and how much room the walls take there.</summary>
public readonly record struct Battlefield(Vector3 Place, float Radius, float Height)
{
    /// <param name="city">None for a camp.</param>
    public static Battlefield At(Vector3 place, CityData? city)
    {
        if (city == null)
            return new(place, 1.5f, 1.2f);
        var walls = hub.citySkinDataBase.GetMeshSO(city).lodMesh[0];
        return new(place, walls.Radius * GameSettings.city3DScale, walls.Height * GameSettings.city3DScale);
    }
}
