namespace Vardholm.Client;

public sealed partial class GameData
{
    public CityData? GetCity(Loc position) => citiesData.GetValueOrDefault(position);

    public bool IsCity(Loc position) => citiesData.ContainsKey(position);

    public bool IsMyCity(Loc position) => player.cities.Contains(position);

    public CityData? GetCityFromID(string id)
    {
        foreach (var city in citiesData.Values)
            if (city._id == id)
                return city;
        return null;
    }

    /// <summary>The amount may be negative.</summary>
    public void AddCityArmy(Loc position, double amount)
    {
        if (GetCity(position) is { } city)
            city.armyAmount = Math.Max(city.armyAmount + amount, 0);
    }

    /// <summary>Takes what the server says of a city. The stored object stays the same, so that whoever holds it sees the change.</summary>
    /// <param name="updateArmy">The record tells the army; it does so of own cities only.</param>
    public void UpdateCity(CityData? city, bool updateArmy)
    {
        if (city == null)
            return;
        bool isMine = Utils.isMe(city.player_id);
        if (citiesData.TryGetValue(city.cubePosition, out var known))
        {
            known.Take(city, keepLevel: hub.cityGrowth.IsGrowing(known));
            if (isMine && updateArmy)
                known.armyAmount = city.armyAmount;
        }
        else
            citiesData.Add(city.cubePosition, city);
        if (!isMine)
        {
            player.cities.Remove(city.cubePosition);
            return;
        }
        if (city.isMainCity)
            player.mainCityLoc = city.cubePosition;
        if (player.cities.Contains(city.cubePosition))
            return;
        player.cities.Add(city.cubePosition);
        regions.RefreshMyRegions(false);
    }
}
